/*
 * Adapts the general victory and defeat windows to the treasure and horse challenges, giving them
 * the challenge's title and three stars in total. The difficulty goes in as mode on a win and as
 * lv on a defeat.
 */
#include "features/challenges/daily/ChallengeResultViews.h"

#include "game/state/Answer.h"
#include "game/state/activities/ActivityTypes.h"

namespace features::challenges {

namespace {

constexpr int Difficulties = 3;

// Anything but the horse challenge gets the treasure title.
std::string challengeTitle(int activityId) {
  constexpr int HorseText = 2032, TreasureText = 2033;
  return textOf(activityId == ActivityType::ACTIVITY_HORSE ? HorseText : TreasureText);
}

}  // namespace

DailyActivityWinView::DailyActivityWinView(int activityId, int mode, Gains gains)
    : LevelBattleWin({.totalStar = Difficulties, .mode = mode, .gains = std::move(gains)}),
      _activityId(activityId) {}

void DailyActivityWinView::updateInfo() {
  showInfo(challengeTitle(_activityId), 0, 0, 0);
}

void DailyActivityWinView::onClickHandler() {
  close();
  SceneMgr::instance().back();
}

DailyActivityLoseView::DailyActivityLoseView(int activityId, int mode)
    : LevelBattleLoseWin({.totalStar = Difficulties, .lv = mode}) {
  // The defeat window has its title written directly, whereas the victory window supplies it
  // through updateInfo.
  _levelName->setHtmlText(challengeTitle(activityId));
}

}  // namespace features::challenges
