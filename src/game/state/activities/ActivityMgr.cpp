/*
 * Opens the world boss page for players who have reached the boss's level and shows a tip to the
 * others; while the window is open, the visit is handed over as the info request's callback.
 */
#include "game/state/activities/ActivityMgr.h"

#include "game/state/Pages.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/UserModel.h"

namespace game {

void ActivityMgr::openBossActivityView() {
  constexpr int OpensAtText = 5;
  const int openLevel = ActivityUtil::boss()->openLevel;
  if (openLevel > playerLevel()) {
    return TipsView::showTips(textOf(OpensAtText, openLevel));
  }
  const auto visit = [] { pages::worldBoss.visit(); };
  ActivityUtil::bossWindow().isOpen() ? ActivityRequests::loadBossInfo(visit) : visit();
}

}  // namespace game
