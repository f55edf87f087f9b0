/*
 * Shows the player's power, the score of the last check and his place in the power ranking, with a
 * button that runs the given callback. The place is drawn twice: from what RankModel holds at
 * first, and again when a rank topic arrives.
 */
#include "features/power/DetectReadyView.h"

#include "data/types/HabitType.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/UserModel.h"
#include "game/state/ranks/RankModel.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::power {

std::string playersAbove(int rank) {
  constexpr int MostCounted = 500;
  if (rank < 1) return "未知";
  // Rank 1 has 0 players above it, rank 501 still shows 500, and from rank 502 on it reads 500+.
  return rank - 1 > MostCounted ? "500+" : std::to_string(rank - 1);
}

DetectReadyView::DetectReadyView(const Callback<>& detectFunc) {
  constexpr int LastScore = 20301, NotToday = 20309, Advice = 20310;
  const HabitMgr& habits = HabitMgr::instance();
  const double power = playerHas(PlayerAttributeKeys::FIGHTING_CAPACITY);
  numberIn(_skin, "positionTxt", "common.detectCapatityNum", NumberComp::CENTER, -20)
      ->setValue(toInt32(power));
  // Before a first check there is no stored score, and the field is left untouched.
  if (habits.hasHabitById(HabitType::DETECT_LAST_SCORE))
    _skin.text("lastScoreTxt")
        ->setHtmlText(textOf(LastScore, habits.getHabitById(HabitType::DETECT_LAST_SCORE)));
  if (!DetectCapacityUtil::isCheckToday()) _skin.label("noCheckTxt", NotToday);
  _skin.label("tipTxt", Advice);
  _skin.button("detectBtn", detectFunc);
  showRank();
  RankRequests::loadOwnPlace(RankSystemType::FIGHT);
}

void DetectReadyView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_MY_RANK, UpdateType::UPDATE_RANK_LIST})) showRank();
}

void DetectReadyView::showRank() {
  constexpr int Above = 20300;
  const auto own = RankModel::instance()->getMyRank(RankSystemType::FIGHT);
  // Without a known place the rank counts as 0, which playersAbove turns into the word for
  // unknown.
  _skin.text("hightTxt")->setHtmlText(textOf(Above, playersAbove(own ? own->rank : 0)));
}

}  // namespace features::power
