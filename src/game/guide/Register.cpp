#include "game/guide/Register.h"

#include "game/guide/GuideMgr.h"
#include "game/state/Links.h"

namespace game {

void registerGuide() {
  links().initStepID = [](int step) { GuideMgr::instance().initStepID(step); };
  // AWAITS GuideView: bind pages::guideOverlay (an IGuideOverlay) and guideTalk in the layer GUIDE
}

}  // namespace game
