/*
 * Fills the panel with the player's own rank, score and name in a rank race and leads it through
 * two phases. While the race runs, a countdown goes to closeTime and the claim button is hidden;
 * at its end beginClaiming hides the preview, shows the claim button and counts on to endTime. The
 * look of the buttons, the preview and the claim all rest on ownTier, which is worked out anew at
 * each use and not stored.
 */
#include "features/hall/race/RankMyRankComp.h"

#include "features/hall/race/RankWindows.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/activities/DailyActUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"

namespace features::hall {

RankMyRankComp::RankMyRankComp(Ref<ActivityDetail> detail) : _activity(std::move(detail)) {
  constexpr int CloseText = 8524, EndText = 8525;
  showScoreHeader(_skin, *_activity());
  _skin.label("closeDescTF", CloseText);
  _skin.label("endDescTF", EndText);
  _skin.button("rankBtn", {this, &RankMyRankComp::showRanking});
  _skin.button("rewardBtn", {this, &RankMyRankComp::preview});
  _skin.button("getBtn", {this, &RankMyRankComp::claim});
  // A panel built after closeTime skips the racing phase, as there is nothing left to count down
  // to.
  _activity()->closeTime > Managers::maintimes().time() ? beginRace() : beginClaiming();
  update();
}

void RankMyRankComp::update() {
  constexpr int UnrankedText = 8532;
  const Ref<PlayerActivityRankVO> own = DailyActUtil::ownRank(*_activity());
  const std::optional<ActivityTier> tier = ownTier();
  // No entry and a rank of 0 both read as unranked; the score falls back to 0 only when there is
  // no entry.
  _skin.text("rankTF")->setText(own && own->rank > 0 ? std::to_string(own->rank)
                                                     : textOf(UnrankedText));
  _skin.text("scoreTF")->setText(std::to_string(own ? own->value : 0));
  _skin.text("nameTF")->setText(UserModel::getIns()->playerName);
  _skin.button("getBtn")->setSelected(tier && tier->claimed);
  for (const char* button : {"rewardBtn", "getBtn"}) _skin.button(button)->setPale(!tier);
}

void RankMyRankComp::beginRace() {
  constexpr int RacingText = 8526;
  _skin.text("endTF")->setHtmlText(colored(textOf(RacingText), ColorType::GREEN));
  _skin.show("getBtn", false);
  // One countdown serves both phases. The part name bound here decides which field gets the time:
  // closeTF during the race, endTF after it.
  _countdown.start(_activity()->closeTime, {this, &RankMyRankComp::showTime, "closeTF"},
                   {this, &RankMyRankComp::beginClaiming});
}

void RankMyRankComp::beginClaiming() {
  constexpr int ClosedText = 8527;
  _skin.text("closeTF")->setHtmlText(colored(textOf(ClosedText), ColorType::RED));
  _skin.show("getBtn", true);
  _skin.show("rewardBtn", false);
  _countdown.start(_activity()->endTime, {this, &RankMyRankComp::showTime, "endTF"});
}

void RankMyRankComp::showTime(const char* part, double left) {
  _skin.text(part)->setHtmlText(colored(timeText(left), ColorType::WHITE));
}

std::string RankMyRankComp::timeText(double milliseconds) {
  constexpr int DaysText = 23;
  // 90061000 ms gives 1 day; the remaining 3661000 ms become 3661 s, shown as 01:01:01. Under a
  // day the day part is left out.
  const int days = toInt32(milliseconds / ActivityUtil::DAY);
  const std::string rest = TimeFormater::getStopwatchString(
      std::floor(std::fmod(milliseconds, ActivityUtil::DAY) / 1000));
  return days > 0 ? std::to_string(days) + textOf(DaysText) + " " + rest : rest;
}

std::optional<ActivityTier> RankMyRankComp::ownTier() const {
  const Ref<ActivityDetail> race = _activity();
  const Ref<PlayerActivityRankVO> own = DailyActUtil::ownRank(*race);
  if (!own) return {};
  const std::vector<ActivityTier> tiers = ActivityConditionUtil::tiersOf(*race);
  const int index = ActivityUtil::getRankInterval(own->rank, race->conditions);
  // The index comes from the conditions and the tiers from a separate parse, so it is also held
  // against the length of the list it is about to read.
  if (index == ActivityUtil::NO_TIER || index >= std::ssize(tiers)) return {};
  return tiers[index];
}

void RankMyRankComp::showRanking() {
  Managers::windows().open<RankActivityRankWin>(_activity());
}

void RankMyRankComp::preview() {
  constexpr int NoTierText = 8533;
  const std::optional<ActivityTier> tier = ownTier();
  if (!tier) return TipsView::showTips(textOf(NoTierText));
  Managers::windows().open<RankActivityWin>(RewardsUtil::handlerRewards(tier->rewards));
}

void RankMyRankComp::claim() {
  constexpr int NothingToClaimText = 9024;
  const std::optional<ActivityTier> tier = ownTier();
  if (!tier) return TipsView::showTips(textOf(NothingToClaimText));
  // A tier that is already claimed sends no request and shows no tip.
  if (!tier->claimed) ActivityRequests::claimTier(tier->activityId, tier->number);
}

}  // namespace features::hall
