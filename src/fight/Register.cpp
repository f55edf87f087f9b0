/*
 * Connects the fight engine to code that must not depend on it. The hooks in `core::links()` and
 * `fight::links()` are filled with small functions, and the page handles for dialogues and results
 * are bound to their classes.
 */
#include "fight/Register.h"

#include "core/Links.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/Links.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"
#include "fight/results/DungeonFightMgr.h"
#include "fight/results/LevelBattleWin.h"
#include "fight/story/DialogueFullEffectPage.h"
#include "fight/story/DialogueWin2.h"
#include "game/state/story/DialogueMgr.h"

namespace fight {

void registerFight() {
  core::Links& links = core::links();
  // The global is read at each call, not now, so the hook can be installed before
  // `FightGlobals::init` has made the scene; until then it matches no scene.
  links.isFightScene = [](Node& scene) { return &scene == FightSceneVar.get(); };
  links.checkFightLayout = &FightLayoutUtil::checkLayout;
  links.revertFightLayout = &FightLayoutUtil::revertLayout;
  links.fighting = [] { return FightMgr::instance().fighting(); };
  links.runFightTimeline = [](bool run) {
    run ? FightTimelineVar->start() : FightTimelineVar->stop();
  };

  // Here, too, the manager is fetched only when a trigger is checked, not while the hooks are
  // being installed.
  fight::links().checkTrrigger = [](const DialogueTrigger& moment, const Callback<>& goOn) {
    DialogueMgr::instance().checkTrrigger(moment, goOn);
  };
  fight::links().getLevelName = [] { return DungeonFightMgr::instance().getLevelName(); };
  pages::dialogue.bind<DialogueWin2>();
  pages::storyEffect.bind<DialogueFullEffectPage>();
  pages::stageWon.bind<LevelBattleWin>();
  pages::stageWonNoRewards.bind<LevelBattleWinNoRewardsWin>();
}

}  // namespace fight
