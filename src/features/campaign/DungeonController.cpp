/*
 * Applies the answers of campaign commands to the models and then starts the replay, window or
 * callback that shows the result. regist binds each command to its handler. A handler reads
 * numbered fields from the answer and, through answer.sent, whatever the request attached for it.
 * Fight handlers pass the gains to DungeonFightMgr before they play the report, while purchase
 * handlers store the gold total that the answer brings. Where a callback came with the request, it
 * runs last, so it finds the models already changed.
 */
#include "features/campaign/DungeonController.h"

#include "features/campaign/CampaignRules.h"
#include "features/campaign/DungeonRequests.h"
#include "features/campaign/rewards/LevelAtksRewardWin.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "fight/results/DungeonFightMgr.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/DungeonCmd.h"

namespace features::campaign {

namespace {

using fight::DungeonFightMgr;
using fight::FightMandUtil;

// The parameter is the balance left after the purchase, not the price. With 500 gold held and 480
// in the answer, 20 is recorded as spent. The difference has to be taken before storeTotal
// replaces the old balance.
void storeGoldAfter(const std::string& purchase, double gold) {
  const double spent = playerHas(PlayerAttributeKeys::GOLDEN) - gold;
  AnalyticsMgr::instance().OnPurchase(purchase, 1, spent);
  storeTotal(PlayerAttributeKeys::GOLDEN, gold);
}

// Sets a single flag and keeps the others, since one number holds all the reward flags of a
// chapter. The chapter is changed in place, so screens that hold the same record see it.
void markTaken(DungeonInfo& chapter, int flag) {
  chapter.rewardStatus = BitUtil::updateNumberByIndex(chapter.rewardStatus, flag, 1);
}

void alertAndGoBack(const std::string& message) {
  Managers::alerts().show(message, {AFlagType::SURE}, [] { SceneMgr::instance().back(); });
}

// Stores the rewards and the bonus in the models and gives DungeonFightMgr the gains of both, kept
// apart. Callers run this before playReport, so the gains are in place when the fight starts.
void storeFightRewards(const Ref<RewardsVO>& rewards, const RewardsUtil::Bundles& bonus = {}) {
  Gains gains = DungeonUtil::gainsOf(RewardsUtil::integrateRewardsVO({rewards}));
  RewardsUtil::updateRewardsVoToModels(rewards);
  DungeonFightMgr::instance().setGains(std::move(gains), RewardsUtil::storeGains(bonus));
}

/// No window tells of what the second answer to an attack brings.
void storeUntold(const Answer& attack) {
  // Fields 1 and 3 are the same rewards and bonus that attackPoint reads from an answer with a
  // request. Here they only reach the models; no gains are set and no fight is played.
  if (!attack.succeededQuietly()) return;
  RewardsUtil::updateRewardsVoToModels(attack.record<RewardsVO>(1));
  RewardsUtil::updateRewardsVoArrToModels(attack.records<RewardsVO>(3));
}

// The flag has to be set before play takes over the fight.
void replayStored(const Ref<fight::FightMand>& mand) {
  mand->skipAble = true;
  fight::FightMgr::instance().play(mand);
}

// Passed as the end callback of every stored replay here. The player confirms the message and
// returns to the scene before.
void storedReplayEnded() {
  alertAndGoBack("播放完毕");
}

}  // namespace

// The type that a handler asks of answer.sent must be the type attached by the request of the same
// command. Keep both sides in step when one of them changes.
void DungeonController::regist() {
  using Self = DungeonController;
  registHandle(DungeonCmd::ATTACK_POINT, &Self::attackPoint);
  registHandle(DungeonCmd::RECEIVE_STAR_REWARDS, &Self::receiveStarRewards);
  registHandle(DungeonCmd::LOAD_DUNGEON_INFO, &Self::loadDungeonInfo);
  registHandle(DungeonCmd::LOAD_POINT_INFO, &Self::loadPointInfo);
  registHandle(DungeonCmd::ATTACK_ELITE_DUNGEON, &Self::attackEliteDungeon);
  registHandle(DungeonCmd::LOAD_SWOP_INFO, &Self::loadSwopInfo);
  registHandle(DungeonCmd::STAR_SWOP, &Self::starSwop);
  registHandle(DungeonCmd::BATCH_ATTACK_POINT, &Self::batchAttackPoint);
  registHandle(DungeonCmd::CLEAR_BATCH_ATTACK_COOLTIME, &Self::clearCoolTime);
  registHandle(DungeonCmd::RESURRECTION, &Self::resurrection);
  registHandle(DungeonCmd::BUY_POINT_AMOUNT, &Self::buyPointAmount);
  registHandle(DungeonCmd::GET_FIGHT_REPORT, &Self::getFightReport);
  registHandle(DungeonCmd::GET_POINT_REFERENCE, &Self::getPointReference);
  registHandle(DungeonCmd::RECEIVE_DUNGEON_EXTRA_REWARD, &Self::receiveExtraReward);
  registHandle(DungeonCmd::BUY_ELITE_POINT_AMOUNT, &Self::buyElitePointAmount);
  registHandle(DungeonCmd::TEST_FIGHT, &Self::testFight);
}

void DungeonController::loadDungeonInfo(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DungeonModel> model = DungeonModel::ins();
  model->setPlayerDungeonVO(answer.record<PlayerDungeon>(1));
  model->updateDungeonInfo(answer.records<DungeonInfo>(2));
  model->updateLoadDungeonInfo();
  // Runs after all three model updates, so the waiting code can read the new chapters at once. A
  // request without a callback is fine too.
  if (const auto loaded = answer.sent<Callback<>>()) (*loaded)();
}

void DungeonController::loadPointInfo(const Answer& answer) {
  if (!answer.succeededQuietly()) return;
  const auto stages = answer.records<PointInfo>(1);
  if (const auto sent = answer.sent<LoadPointInfo>()) {
    // The last argument is true only when the request brought no callback. With one, the callback
    // takes the place of the topic.
    DungeonModel::ins()->updatePointInfo(sent->dungeonId, stages, !sent->loaded);
    return sent->loaded();
  }
  // A topic that no screen waits for would open one over what the player does
  const auto first =
      stages.empty() ? nullptr : LocalDataMgr::getCfg<PointConfig>(stages[0]->baseID);
  // Without a request the chapter's id is not at hand, so it is taken from the config row of the
  // first stage. An empty list or a stage without a row changes nothing.
  if (first) DungeonModel::ins()->updatePointInfo(first->dungeonId, stages, false);
}

void DungeonController::loadSwopInfo(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Field 1 pairs the id of an offer with its count. starSwop later updates the same table for one
  // offer.
  for (const auto& [offerId, count] : answer.pairs(1)) {
    DungeonModel::ins()->updateEliteStarGiftHash(offerId, count);
  }
}

void DungeonController::getPointReference(const Answer& answer) {
  const auto pointId = answer.sent<int>();
  const auto entries = answer.records<PointReferenceVO>(1);
  // DungeonRequests::loadReference asks for a single stage, so only the first entry counts. The
  // stage's id comes from the request.
  if (!answer.succeededQuietly() || !pointId || entries.empty()) return;
  DungeonModel::ins()->updatePointReference(*pointId, entries.front());
}

void DungeonController::attackPoint(const Answer& answer) {
  constexpr int ProgressOutOfStep = -305;
  const auto sent = answer.sent<fight::AttackPoint>();
  // An answer with no request attached starts no fight, but its rewards must still reach the
  // models.
  if (!sent) return storeUntold(answer);
  DungeonFightMgr& waves = DungeonFightMgr::instance();
  // Tested before the general check because this refusal has its own ending: the alert's only
  // button leaves the scene. Other failures just report the refused wave.
  if (answer.result() == ProgressOutOfStep) {
    waves.waveRefused(false);
    return alertAndGoBack("副本进度异常,请重新进入");
  }
  if (!answer.succeeded()) return waves.waveRefused();

  storeFightRewards(answer.record<RewardsVO>(1), answer.records<RewardsVO>(3));
  const Ref<DungeonModel> model = DungeonModel::ins();
  // LevelPointView centres a chapter that is already passed on this stage.
  model->atkPointID = sent->pointId;
  waves.playReport(answer.record<FightReport>(2));

  const auto references = answer.records<PointReferenceVO>(4);
  const Ref<PointInfo> stage = model->getPointInfoByBaseID(sent->pointId);
  // The stage may not be loaded, and field 4 may be empty; in both cases the old reference stays.
  if (stage && !references.empty()) stage->referenceInfo = references.front();
}

void DungeonController::attackEliteDungeon(const Answer& answer) {
  DungeonFightMgr& waves = DungeonFightMgr::instance();
  if (!answer.succeeded()) return waves.waveRefused();
  // Applied ahead of the test for a repeated answer, so the goods change is stored either way.
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(3));
  // A repeated answer must not set gains or play the fight again; only its rewards are stored.
  if (!waves.isRequesting())  // it came twice
    return RewardsUtil::updateRewardsVoToModels(answer.record<RewardsVO>(1));
  storeFightRewards(answer.record<RewardsVO>(1));
  waves.playReport(answer.record<FightReport>(2));
}

void DungeonController::batchAttackPoint(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DungeonModel> model = DungeonModel::ins();
  // The cool time and rewards are stored even when no request is attached. What follows needs the
  // number of tries and the stage, so it is left out then.
  model->setAtkCoolTime(answer.number(3));
  const auto fights = answer.records<RewardsVO>(1);
  const double exp = CampaignRules::expGainedBy(fights);
  const Gains gains = RewardsUtil::storeGains(fights);
  const Gains bonus = RewardsUtil::storeGains(answer.records<RewardsVO>(2));
  const auto sweep = answer.sent<Sweep>();
  if (!sweep) return;

  Managers::windows().open<LevelAtksRewardWin>(
      SweepResult{sweep->tries, sweep->mode, sweep->pointId, exp, gains, bonus});
  // Both counters move by the whole number of tries: a sweep of 10 takes a stage from 2 attacks to
  // 12. The stage's own counter is skipped if the stage is not loaded.
  DungeonUtil::handlerDungeonExtraAmount(sweep->pointId, sweep->tries);
  if (auto stage = model->getPointInfoByBaseID(sweep->pointId)) stage->acttackTimes += sweep->tries;
  // Comes last so that the caller sees the raised counters.
  sweep->done();
}

void DungeonController::getFightReport(const Answer& answer) {
  const auto report = answer.record<FightReport>(1);
  const auto sent = answer.sent<StoredReport>();
  if (!answer.succeededQuietly() || !report || !sent) return;
  // Only a stage's report needs the stage and mode from the request, as the contest is built from
  // the report alone. Any other type plays nothing.
  if (sent->type == FightReportType::Normal_Level) {
    replayStored(
        FightMandUtil::createPointFightMand(sent->pointId, sent->mode, report, &storedReplayEnded));
  } else if (sent->type == FightReportType::Activity_BloodWar) {
    replayStored(FightMandUtil::createContestMand(report, &storedReplayEnded));
  }
}

void DungeonController::testFight(const Answer& answer) {
  if (!answer.succeededQuietly()) return;
  replayStored(
      FightMandUtil::createNormalFightMand(answer.record<FightReport>(1), &storedReplayEnded));
}

void DungeonController::receiveStarRewards(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Without a request the claim is empty: the goods are still saved and shown, but no chapter is
  // marked.
  const StarBoxClaim claim = answer.sent<StarBoxClaim>().value_or(StarBoxClaim{});
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1), true, claim.shown);
  if (claim.chapter) markTaken(*claim.chapter, claim.box);
  // Has to follow markTaken, since LevelSelectView redraws its boxes from the chapter's flags on
  // this update.
  DungeonModel::ins()->updateReceiveStarRewards();
}

void DungeonController::receiveExtraReward(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  // The request carries only the chapter's id, so the record is looked up here. Once flagged,
  // LevelSelectView no longer offers the extra reward.
  const auto chapter = CampaignRules::chapter(answer.sent<int>().value_or(0));
  if (chapter) markTaken(*chapter, StarBox::EXTRA_REWARD);
}

void DungeonController::starSwop(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DungeonModel> model = DungeonModel::ins();
  if (const Ref<PlayerDungeon> player = model->playerDungeonVO()) {
    // Field 2 is the number of stars left, so the use is reported before the old number is
    // overwritten. With 30 held and 24 left, 6 are reported.
    AnalyticsMgr::instance().OnUse("精英副本星星", player->eliteStars - answer.integer(2));
    player->eliteStars = answer.integer(2);
  }
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(3));
  // Field 1 is the new count for the offer named in the request.
  if (const auto offerId = answer.sent<int>())
    model->updateEliteStarGiftHash(*offerId, answer.integer(1));
  model->updateEliteStar();
}

void DungeonController::clearCoolTime(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Zero ends the waiting time that batchAttackPoint set from its answer.
  DungeonModel::ins()->setAtkCoolTime(0);
  storeGoldAfter("购买清除战斗10次CD", answer.number(1));
}

void DungeonController::resurrection(const Answer& answer) {
  if (!answer.succeededQuietly()) return;
  storeGoldAfter("购买战斗重生", answer.number(1));
  // The fight goes on only after the new gold total is stored.
  if (const auto sent = answer.sent<fight::Resurrection>()) sent->revived();
}

void DungeonController::buyPointAmount(const Answer& answer) {
  if (!answer.succeededQuietly()) return;
  storeGoldAfter("购买副本战斗次数", answer.number(1));
  const auto stage = answer.sent<Ref<PointInfo>>();
  // The gold is already stored at this point, so a missing request costs only the stage's reset
  // and the purchase count.
  if (!stage) return;
  ++DungeonModel::ins()->buyChallengeTimes;
  DungeonModel::ins()->resetPointAtkTimes(*stage);
}

void DungeonController::buyElitePointAmount(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DungeonModel> model = DungeonModel::ins();
  const auto eliteId = answer.sent<int>();
  // The id decides whether the attacks go back to 0. The count of purchases also needs the
  // player's record, which may not be loaded yet.
  if (eliteId) model->updateEliteInfoAtksTimes(*eliteId, 0);
  if (eliteId && model->playerDungeonVO()) ++model->playerDungeonVO()->vipBuyEliteAmount;
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.number(1));
}

}  // namespace features::campaign
