#include "fight/Register.h"

#include "core/Links.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

void registerFight() {
  core::Links& links = core::links();
  links.isFightScene = [](Node& scene) { return &scene == FightSceneVar.get(); };
  links.checkFightLayout = &FightLayoutUtil::checkLayout;
  links.revertFightLayout = &FightLayoutUtil::revertLayout;
  links.fighting = [] { return FightMgr::instance().fighting(); };
  links.runFightTimeline = [](bool run) {
    run ? FightTimelineVar->start() : FightTimelineVar->stop();
  };
}

}  // namespace fight
