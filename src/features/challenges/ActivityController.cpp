/*
 * Takes the answers to activity requests, stores what they carry in the models, and then tells the
 * models to announce it. Answers mostly carry new totals, which can be stored again without harm,
 * while counters and claim lists are advanced from what the request had sent. So a handler first
 * checks success, then stores totals and rewards, and goes on to the counting only if
 * answer.sent() still gives the request. Where it does not, several handlers load the state anew
 * instead of guessing. Fights end in a replay, which starts only after the models are up to date.
 */
#include "features/challenges/ActivityController.h"

#include "features/challenges/DemonFight.h"
#include "features/challenges/daily/AcitivityFightMgr.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/ChangeVOUtil.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {

// Ties each command to a member taking a const Answer&. A new command needs its line here besides
// its declaration in the class, and the handlers from LOAD_PRE_BOSS_INFO on are defined in
// BossAnswers.cpp.
void ActivityController::regist() {
  using Self = ActivityController;
  registHandle(ActivityCmd::LOAD_ACTIVTY_INFO, &Self::LOAD_ACTIVTY_INFO);
  registHandle(ActivityCmd::CONTINUE_LOGIN_REWARD, &Self::CONTINUE_LOGIN_REWARD);
  registHandle(ActivityCmd::KAIFU_REWARD, &Self::KAIFU_REWARD);
  registHandle(ActivityCmd::LEVE_REWARD, &Self::LEVE_REWARD);
  registHandle(ActivityCmd::EAT_PEENTO, &Self::eatPeentoHandler);
  registHandle(ActivityCmd::RECEIVE_ONLINE_GIFT, &Self::RECEIVE_ONLINE_GIFT);
  registHandle(ActivityCmd::RECEIVE_CDKEY_GIFT, &Self::RECEIVE_CDKEY_GIFT);
  registHandle(ActivityCmd::BUY_FUND, &Self::BUY_FUND);
  registHandle(ActivityCmd::FUND_INCOME, &Self::FUND_INCOME);
  registHandle(ActivityCmd::RECEIVE_CUSTOM_ACTIVITY_REWARD, &Self::RECEIVE_CUSTOM_ACTIVITY_REWARD);
  registHandle(ActivityCmd::LOAD_CUSTOM_ACTIVITY2, &Self::LOAD_CUSTOM_ACTIVITY2);
  registHandle(ActivityCmd::LIST_ACTIVITY_RANK, &Self::LIST_ACTIVITY_RANK);
  registHandle(ActivityCmd::ACTIVITY_SWOP_GOODS, &Self::ACTIVITY_SWOP_GOODS);
  registHandle(ActivityCmd::ACTIIVTY_LOTTERY, &Self::ACTIIVTY_LOTTERY);
  registHandle(ActivityCmd::ACTIVITY_HERO_RECRUIT, &Self::ACTIVITY_HERO_RECRUIT);
  registHandle(ActivityCmd::LOAD_HIT_WHITE_DEMON, &Self::LOAD_HIT_WHITE_DEMON);
  registHandle(ActivityCmd::CHALLENGE_WHITE_DEMON, &Self::CHALLENGE_WHITE_DEMON);
  registHandle(ActivityCmd::ENTER_DAILY_ACTIVITY, &Self::ENTER_DAILY_ACTIVITY);
  registHandle(ActivityCmd::CHALLENGE_DAILY_ACTIVITY, &Self::CHALLENGE_DAILY_ACTIVITY);
  registHandle(ActivityCmd::LOAD_PRE_BOSS_INFO, &Self::LOAD_PRE_BOSS_INFO);
  registHandle(ActivityCmd::LOAD_BOSS_INFO, &Self::LOAD_BOSS_INFO);
  registHandle(ActivityCmd::RECEIVE_INIT_REWARD, &Self::RECEIVE_INIT_REWARD);
  registHandle(ActivityCmd::UPDATE_AUTO_USE_ITEM, &Self::UPDATE_AUTO_USE_ITEM);
  registHandle(ActivityCmd::ATTACK_BOSS, &Self::ATTACK_BOSS);
  registHandle(ActivityCmd::INSPIRE_GOLD, &Self::INSPIRE_GOLD);
  registHandle(ActivityCmd::INSPIRE_BY_SIVLER, &Self::INSPIRE_BY_SIVLER);
  registHandle(ActivityCmd::LIST_RANK, &Self::LIST_RANK);
  registHandle(ActivityCmd::GET_DAMAGE_LIST, &Self::GET_DAMAGE_LIST);
  registHandle(ActivityCmd::GET_DAMAGE_RANK_LIST, &Self::GET_DAMAGE_RANK_LIST);
  registHandle(ActivityCmd::UPDATE_AUTO_ATTACK, &Self::UPDATE_AUTO_ATTACK);
}

void ActivityController::goldSpent(double gold, const char* purchase) {
  // The old total must be read before storeTotal replaces it, or the difference would be zero.
  // With 500 held and 420 answered, 80 is reported; a total that stayed or rose reports nothing.
  const double spent = playerHas(PlayerAttributeKeys::GOLDEN) - gold;
  storeTotal(PlayerAttributeKeys::GOLDEN, gold);
  if (spent > 0) AnalyticsMgr::instance().OnPurchase(purchase, 1, spent);
}

// Gifts and funds

void ActivityController::LOAD_ACTIVTY_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  answer.markAnswered();
  const Ref<ActivityModel> model = ActivityModel::ins();
  model->playerActivity = answer.record<PlayerActivity>(1);
  model->dailyActivityInfoHash.clear();  // a new day's list may name none of them
  model->updateDailyInfo(answer.records<DailyActivityInfo>(2));
  model->updateFundInfo(answer.records<FundInfo>(3));
  model->cLoingDays = answer.integer(4);
  DungeonModel::ins()->buyChallengeTimes = answer.integer(5);
  model->loginDays = answer.integer(6);
  model->onLineAwardId = answer.integer(7);
  model->onLineTime = answer.integer(8);
  // Taken together with onLineTime, so that the pair describes one moment. RECEIVE_ONLINE_GIFT
  // resets both for the same reason.
  model->onLineAwardTime = Managers::maintimes().time();
  model->updateActivityInfo();
}

void ActivityController::CONTINUE_LOGIN_REWARD(const Answer& answer) {
  giftClaimed(answer, &PlayerActivity::dailyReward);
}

void ActivityController::KAIFU_REWARD(const Answer& answer) {
  giftClaimed(answer, &PlayerActivity::kaifuReward);
}

void ActivityController::LEVE_REWARD(const Answer& answer) {
  giftClaimed(answer, &PlayerActivity::levelRewards);
}

// Shared by the three gift handlers, which differ in the list of PlayerActivity that claims points
// to. Rewards are stored for every successful answer, but the id is noted only when the request is
// known and playerActivity has been loaded.
void ActivityController::giftClaimed(const Answer& answer,
                                     std::vector<int> PlayerActivity::* claims) {
  if (!answer.succeeded()) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  const auto gift = answer.sent<ActivityRequests::Gift>();
  if (gift && model->playerActivity) (*model->playerActivity.*claims).push_back(gift->id);
  // Only the level gift moves the guide on; the other two kinds pass through here without touching
  // it.
  if (gift && answer.cmd() == ActivityCmd::LEVE_REWARD) GuideMgr::instance().nextStep();
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  if (!gift) return;
  // Runs after the id was added above, so that whoever reads the claims now finds this gift among
  // them. The request's own claimed() comes last, when the model is complete.
  model->updateGiftInfo();
  gift->claimed();
}

void ActivityController::eatPeentoHandler(const Answer& answer) {
  constexpr int EatenText = 29;
  if (!answer.succeeded()) return;
  TipsView::showTips(textOf(EatenText));
  // Before the activity info has loaded there is no record to date, yet the two totals below are
  // stored all the same.
  if (auto claims = ActivityModel::ins()->playerActivity)
    claims->eatDate = Managers::maintimes().time();
  storeTotal(PlayerAttributeKeys::ENERGY, answer.number(1));
  storeTotal(PlayerAttributeKeys::NAI_LI, answer.number(2));
}

void ActivityController::RECEIVE_ONLINE_GIFT(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  const auto gift = answer.sent<ActivityRequests::Gift>();
  // Without the request the rewards are kept but the gift id stays. Advancing it for a repeated
  // answer would skip a gift.
  if (!gift) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  // The next gift starts its wait from zero: the id goes up by one, the time served is cleared,
  // and the reference time becomes now.
  ++model->onLineAwardId;
  model->onLineTime = 0;
  model->onLineAwardTime = Managers::maintimes().time();
  model->updateActivityInfo();
  gift->claimed();
}

void ActivityController::RECEIVE_CDKEY_GIFT(const Answer& answer) {
  if (answer.succeeded()) GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
}

void ActivityController::BUY_FUND(const Answer& answer) {
  constexpr int BoughtText = 31;
  if (!answer.succeeded()) return;
  goldSpent(answer.number(1), "购买基金");
  // The answer brings just the fund that was bought, so it goes in as a list of one, through the
  // same method that takes the full list at loading.
  ActivityModel::ins()->updateFundInfo({answer.record<FundInfo>(2)});
  TipsView::showTips(textOf(BoughtText));
}

void ActivityController::FUND_INCOME(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::showAttributeAndSave({{PlayerAttributeKeys::GOLDEN, answer.number(1)}});
  ActivityModel::ins()->updateFundInfo({answer.record<FundInfo>(2)});
}

// What the operators run

void ActivityController::RECEIVE_CUSTOM_ACTIVITY_REWARD(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  const auto claim = answer.sent<ActivityRequests::Tier>();
  if (auto detail = claim ? model->getActivityDetailByActID(claim->activityId) : nullptr) {
    // Claimed tiers are kept as one string with an underscore before each. If "_1" is held and
    // tier 3 is claimed, it becomes "_1_3".
    detail->received += "_" + std::to_string(claim->tier);
  }
  model->receiveActivityInfos();
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  // Without the request nobody knows which tier to mark, so the whole list is loaded again. The
  // rewards above are already stored by then.
  if (!claim) request(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);
}

void ActivityController::LOAD_CUSTOM_ACTIVITY2(const Answer& answer) {
  if (!answer.succeeded()) return;
  ActivityModel::ins()->updateActivityDetail(answer.records<ActivityDetail>(1));
  ActivityModel::ins()->updateActivityInfos();
}

void ActivityController::LIST_ACTIVITY_RANK(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  const Ref<ActivityDetail> detail = model->getActivityDetailByActID(answer.integer(2));
  // Only this type keeps the player's own rank among the detail's values. It is written before
  // updateActRank, so the detail is current when the ranking is taken over.
  if (detail && detail->type == ActivityType::ROULETTE_RANK) {
    constexpr int OwnRank = 1;
    ActivityUtil::setValue(*detail, OwnRank, answer.integer(3));
  }
  model->updateActRank(answer.integer(2), answer.records<PlayerActivityRankVO>(1));
}

void ActivityController::ACTIVITY_SWOP_GOODS(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Both records are stored before the request is looked at, so goods change hands even if the
  // offer is unknown. Only the note of the purchase on the sale depends on the offer.
  ChangeVOUtil::updateRewardsVoToModels(answer.record<ChangeVO>(1));
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(2));
  const auto offer = answer.sent<ActivityShopData>();
  if (!offer) return request(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);
  const Ref<ActivityModel> model = ActivityModel::ins();
  if (auto sale = model->getActivityDetailByActID(offer->actID)) offer->notePurchase(*sale);
  model->receiveActivityInfos();
}

void ActivityController::ACTIIVTY_LOTTERY(const Answer& answer) {
  const auto draw = answer.sent<ActivityRequests::Lottery>();
  // A failed draw still gets its drawn() call, with an empty list, so that the requester is not
  // left waiting. It must stand before the return below.
  if (draw && !answer.succeededQuietly()) draw->drawn({});
  if (!answer.succeeded()) return;
  RewardsUtil::updateRewardsVoToModels(answer.record<RewardsVO>(2));
  // The answer itself names the currency and its new total, so no currency is fixed here. Without
  // this record nothing is stored.
  if (const auto paid = answer.record<AttributeVO>(1)) storeTotal(paid->key, paid->value);
  if (!draw) return request(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);  // for the spins and the score
  draw->drawn(answer.values<int>(3));
}

void ActivityController::ACTIVITY_HERO_RECRUIT(const Answer& answer) {
  if (!answer.succeeded()) return;
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.number(1));
  const Ref<ActivityModel> model = ActivityModel::ins();
  model->recruitHeros = answer.records<Hero>(2);
  const auto activityId = answer.sent<int>();
  // The request carried just the activity's id. Two failures are kept apart: a known id without a
  // detail changes nothing here, while an unknown id leads to a reload at the end.
  if (auto detail = activityId ? model->getActivityDetailByActID(*activityId) : nullptr) {
    detail->value2 = answer.integer(3);
    detail->values = answer.text(4);
  }
  // The heroes enter HeroModel before the recruit result is announced, so that a screen showing
  // the result can already find them there.
  HeroModel::instance()->updateHeroInfos(model->recruitHeros);
  model->updatRecruitResult();
  if (!activityId) request(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);
}

void ActivityController::LOAD_HIT_WHITE_DEMON(const Answer& answer) {
  if (!answer.succeeded()) return;
  answer.markAnswered();
  ActivityModel::ins()->updateWhiteDemon(answer.integer(1), answer.integer(2));
}

void ActivityController::CHALLENGE_WHITE_DEMON(const Answer& answer) {
  if (!answer.succeeded()) return;
  const auto stagesWon = answer.sent<int>();
  // With no request there is no count of stages won to pick a text by, so the rewards are stored
  // directly and no replay starts.
  if (!stagesWon) return RewardsUtil::updateRewardsVoToModels(answer.record<RewardsVO>(2));
  // Set before the replay starts, so that the reward is at hand whenever the fight ends.
  ActivityModel::ins()->whiteDemonReward = GetItemMgr::receive(answer.record<RewardsVO>(2));
  playDemonFight(answer.record<FightReport>(1), *stagesWon);
}

// Daily challenges

namespace {

// Counts one attempt. A defeat counts only in challenges that pay by damage; elsewhere it leaves
// the amount as it was.
void countWave(const ActivityRequests::Challenge& challenge, bool won) {
  if (!won && !ActivityType::paysByDamage(challenge.id)) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  Ref<DailyActivityInfo> info = model->getDailyActilityById(challenge.id);
  // The first counted attempt has no entry yet, as loading clears the hash and may name none. A
  // fresh entry is filled and handed over below like an existing one.
  if (!info) info = make<DailyActivityInfo>();
  info->activityId = challenge.id;
  ++info->amount;
  // Keeps the highest mode won. With 2 held, a win in mode 1 leaves 2 and a win in mode 3 makes it
  // 3; a defeat never raises it.
  if (won) info->mode = std::max(info->mode, challenge.mode);
  model->updateDailyInfo({info});
}

}  // namespace

void ActivityController::ENTER_DAILY_ACTIVITY(const Answer& answer) {
  if (!answer.succeeded()) return;
  goldSpent(answer.number(1), "强制进入日常活动");
  const auto challenge = answer.sent<ActivityRequests::Challenge>();
  if (!challenge) return;
  // CHALLENGE_DAILY_ACTIVITY adds each wave's damage to this sum, so it has to start from zero
  // before the fight is entered.
  ActivityModel::ins()->dailyTotalDamage = 0;
  AcitivityFightMgr::instance().enter(challenge->id, challenge->mode, ActivityType::ACTIVITY_DAILY);
}

// Stores a wave's goods, counts the wave and replays it. A refusal, or an answer without a report,
// ends in requestFailed(), so that the wave manager is told of it either way.
void ActivityController::CHALLENGE_DAILY_ACTIVITY(const Answer& answer) {
  AcitivityFightMgr& waves = AcitivityFightMgr::instance();
  if (!answer.succeeded()) return waves.requestFailed();
  const auto challenge = answer.sent<ActivityRequests::Challenge>();
  const Ref<RewardsVO> goods = answer.record<RewardsVO>(2);
  if (challenge) waves.noteGains(goods);
  RewardsUtil::updateRewardsVoToModels(goods);
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(3));
  // What came before is stored for a repeated answer too. From here on things are added up, so a
  // second pass would count the wave and its damage twice.
  if (!challenge) return;
  const Ref<ActivityModel> model = ActivityModel::ins();
  model->dailyReward = goods;
  const Ref<FightReport> report = answer.record<FightReport>(1);
  // By now the goods are stored and remain so; only the counting and the replay are left out.
  if (!report) return waves.requestFailed();
  model->dailyTotalDamage += report->attackTotalDamage;
  countWave(*challenge, report->win);
  waves.playReport(report);
}

}  // namespace features::challenges
