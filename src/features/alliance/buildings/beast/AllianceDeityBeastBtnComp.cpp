/*
 * Shows what feeding and strolling cost and how many of each are left, and sends the requests for
 * both. Updates come through updateData, which needs a known beast and a config row before it
 * fills anything. The click handlers fetch the beast and the row again instead of keeping them, so
 * they judge by the state at the moment of the click.
 */
#include "features/alliance/buildings/beast/AllianceDeityBeastBtnComp.h"

#include "features/alliance/AllianceRequests.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::alliance {

void AllianceDeityBeastBtnComp::updateData(const Topics& typeStack) {
  const Ref<DeityBeastVO> beast = AllianceModel::instance()->deityBeast();
  if (!beast || !typeStack.containsAny(
                    {UpdateType::UPDATE_DEITY_BEAST_INFO, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    return;
  // Cleared before the row is looked up, so that a missing row leaves blanks and not the numbers
  // of an earlier state. showOffers refills four of these fields, showCounts the fifth, weiTF.
  for (const char* text : {"strollGoldTF", "feedGoldTF", "weiTF", "hpTF", "attackTF"})
    _skin.text(text)->setText("");
  const Ref<AllianceBossRewardConfig> garden = AllianceUtil::getAllianceBossCfg();
  if (!garden) return;
  showOffers(*garden);
  showCounts(*garden, *beast);
}

void AllianceDeityBeastBtnComp::showOffers(const AllianceBossRewardConfig& garden) {
  // atkPercent counts tenths of a percent: 125 is shown as 12.5%. The same bonus stands for both
  // hp and attack.
  const std::string bonus = numberToFixed(garden.atkPercent / 10.0, 1) + "%";
  _skin.text("hpTF")->setText(bonus);
  _skin.text("attackTF")->setText(bonus);
  _skin.text("feedGoldTF")->setHtmlText(priceText(PlayerAttributeKeys::SILVER, garden.silver));
  _skin.text("strollGoldTF")
      ->setHtmlText(priceText(PlayerAttributeKeys::SILVER, garden.strollSilver));
}

void AllianceDeityBeastBtnComp::showCounts(const AllianceBossRewardConfig& garden,
                                           const DeityBeastVO& beast) {
  constexpr int FeedsLeft = 2502;
  // Of 3 strolls with 2 taken, 1 is left. The floor of 0 covers a row that allows fewer than were
  // already taken.
  const int strolls = std::max(0, garden.stroll - beast.strollTimes);
  _skin.text("weiTF")->setText(textOf(FeedsLeft, std::max(0, garden.dailyTime - beast.feedTimes)));
  // The badge follows isFeed and is 1 or 0; the number of feeds left stands in weiTF.
  _feedBtn->setCount(beast.isFeed ? 0 : 1);
  _feedBtn->setEnabled(!beast.isFeed);
  // Using up dailyTime makes the button pale but does not disable it, since feed has a tip for
  // that case.
  _feedBtn->setPale(beast.feedTimes >= garden.dailyTime);
  _strollBtn->setCount(strolls);
  _strollBtn->setEnabled(strolls > 0);
}

void AllianceDeityBeastBtnComp::feed() {
  constexpr int NoFeedsLeft = 2579;
  const Ref<DeityBeastVO> beast = AllianceModel::instance()->deityBeast();
  const Ref<AllianceBossRewardConfig> garden = AllianceUtil::getAllianceBossCfg();
  if (!beast || !garden) return;
  if (beast->feedTimes >= garden->dailyTime) return TipsView::showTips(textOf(NoFeedsLeft));
  requestFeed(gainsText(garden->contribute, garden->fund));
}

void AllianceDeityBeastBtnComp::stroll() {
  const Ref<AllianceBossRewardConfig> garden = AllianceUtil::getAllianceBossCfg();
  // Without a garden row or a beast the request still goes out, but with an empty text for the
  // gains. The test of garden also guards its use in the next line.
  const bool isKnown = garden && AllianceModel::instance()->deityBeast();
  requestStroll(isKnown ? gainsText(garden->strollContribute, garden->strollFund) : "");
}

std::string AllianceDeityBeastBtnComp::gainsText(int contribution, int fund) {
  constexpr int ContributionGained = 2571, FundGained = 2572;
  // The break is markup, so the two gains stand on separate lines only where the text is shown as
  // html.
  return textOf(ContributionGained, contribution) + "<br/>" + textOf(FundGained, fund);
}

}  // namespace features::alliance
