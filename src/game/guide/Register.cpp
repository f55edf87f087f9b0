/*
 * Puts the guide's overlay and its talk on one layer, and forwards the saved step through a link
 * to the step machine.
 */
#include "game/guide/Register.h"

#include "game/guide/GuideConverStation.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuideView.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"

namespace game {

void registerGuide() {
  links().initStepID = [](int step) { GuideMgr::instance().initStepID(step); };
  pages::guideOverlay.bind<GuideView>(LayerType::GUIDE);
  pages::guideTalk.bind<GuideConverStation>(LayerType::GUIDE);
}

}  // namespace game
