/*
 * Runs a spin from the click to the shown prize, and displays the price, the counts and the time
 * left. spin asks for a draw, drawn counts the results into the activity and rolls the ring for a
 * single prize, present opens a window for what was won, and settle ends the spin. _isSpinning
 * blocks a second click meanwhile. Each Wheel here is a snapshot of the activity, so it is made
 * anew after the counts change.
 */
#include "features/hall/wheel/RankTurnTableInfo.h"

#include "features/hall/wheel/RankTurnTableTenWin.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::hall {

// detail is not moved into _activity, because the next initialiser still reads it.
RankTurnTableInfo::RankTurnTableInfo(Ref<ActivityDetail> detail, Callback<> counted,
                                     Callback<> settled)
    : _activity(detail),
      _activityId(detail->activityId),
      _counted(std::move(counted)),
      _settled(std::move(settled)) {
  constexpr int TimeText = 8556, SpinsText = 8557, FreeText = 8558, StepText = 8563,
                MarkText = 8564;
  const Wheel wheel(*_activity());
  _ring->updateRewards(wheel.slots);
  _skin.label("cdDescTF", TimeText);
  _skin.label("getLimitDescTF", SpinsText);
  _skin.label("freeDescTF", FreeText);
  _skin.text("desc1TF")->setText(textOf(StepText, wheel.scoreStep));
  _skin.text("desc2TF")->setText(textOf(MarkText, wheel.firstMark));
  _skin.button("onceBtn", {this, &RankTurnTableInfo::spin});
  _skin.button("rewardDescBtn", {this, &RankTurnTableInfo::showRules});
  _countdown.start(_activity()->endTime, {this, &RankTurnTableInfo::showTimeLeft});
}

void RankTurnTableInfo::update() {
  constexpr int FreeText = 8562;
  const Wheel wheel(*_activity());
  const bool isFree = wheel.freeSpinsLeft() > 0;
  _skin.text("getLimitTF")->setText(outOf(wheel.spins, wheel.spinLimit));
  _skin.text("freeTF")->setText(std::to_string(wheel.freeSpinsLeft()));
  _skin.text("onceTF")->setHtmlText(
      isFree ? textOf(FreeText)
             : priceText(PlayerAttributeKeys::GOLDEN, textToNumber(wheel.price)));
  _skin.show("goldTF", !isFree);
  _skin.button("onceBtn")->setPale(wheel.spins >= wheel.spinLimit);
}

void RankTurnTableInfo::showTimeLeft(double left) {
  _skin.text("cdTF")->setText(left > 0 ? ActivityUtil::getCountDownTimeString(_activity()->endTime)
                                       : "");
}

void RankTurnTableInfo::showRules() {
  pages::rules.open(Wheel::rules(*_activity()));
}

void RankTurnTableInfo::spin() {
  constexpr int Patience = 12000;  // the answer may be lost; a later one is shown too
  if (std::exchange(_isSpinning, true)) return;
  // Without an answer, settle runs once and frees the button; drawn removes this timer.
  Managers::timers().add({this, &RankTurnTableInfo::settle}, Patience, 1);
  ActivityRequests::drawLottery(_activityId, {this, &RankTurnTableInfo::drawn});
}

void RankTurnTableInfo::drawn(const std::vector<int>& results) {
  Managers::timers().remove({this, &RankTurnTableInfo::settle});
  if (results.empty()) return settle();
  // Set again, since the timer may have settled the spin before a late answer came.
  _isSpinning = true;
  // Counting comes before _counted and update, as both lead to displays of the new numbers.
  Wheel::countSpins(*_activity(), static_cast<int>(results.size()));
  _counted();
  update();

  const Wheel wheel(*_activity());
  std::vector<RewardVO> prizes;
  for (const int result : results) {
    if (auto prize = wheel.prize(result)) prizes.push_back(*prize);
  }
  // Only a lone result with a known slot rolls the ring. Several results, or one outside the
  // slots, go straight to present.
  if (results.size() == 1 && prizes.size() == 1) {
    _ring->startRoll(Wheel::matchReward2(results.front()),
                     {this, &RankTurnTableInfo::present, prizes});
  } else {
    present(prizes);
  }
}

void RankTurnTableInfo::present(const std::vector<RewardVO>& prizes) {
  GoodsList records;
  std::vector<RewardVO> known;
  for (const RewardVO& prize : prizes) {
    const Ref<Counted> record = ItemUtil::getVO(prize.type, prize.id, prize.num);
    if (!record) continue;
    records.push_back(record);
    known.push_back(prize);
  }
  // The choice goes by the prizes won, not by those with a record: if one of ten has none, this
  // window still opens, with nine cells.
  if (prizes.size() >= RankTurnTableTenWin::COUNT) {
    Managers::windows().open<RankTurnTableTenWin>(known);
  } else if (!records.empty()) {
    pages::goodsReceived.open(records, {});
  }
  // Reached even when there was nothing to show; otherwise the button would stay blocked.
  settle();
}

void RankTurnTableInfo::settle() {
  _isSpinning = false;
  _settled();
}

}  // namespace features::hall
