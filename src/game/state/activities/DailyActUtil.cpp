/*
 * Answers whether something waits for the player in the activities hall, from what ActivityModel
 * holds and the server's clock. Tier rules go through hasClaimableTier. Asked about a whole type,
 * they reach it by way of anyOf, which filters liveActivities; asked about one activity, they test
 * that one alone. The feast, fund and tower rules read the player's own records or level instead.
 * Nothing here is stored, so each call works from the current data.
 */
#include "game/state/activities/DailyActUtil.h"

#include "game/state/activities/ActivityConditionUtil.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/tower/TowerUtil.h"

namespace game {

namespace {

int secondsOfDay(const ServerDate& date) {
  return date.hours * 3600 + date.minutes * 60 + date.seconds;
}

bool hasClaimableTier(const Ref<ActivityDetail>& info) {
  return std::ranges::any_of(ActivityConditionUtil::tiersOf(*info), &ActivityTier::isClaimable);
}

// With `only`, its end time is not looked at: it is enough that the model still holds its type.
// Without it, anyOf passes over activities that have ended.
bool hasClaimableTierOf(int type, const Ref<ActivityDetail>& only) {
  if (!only) return DailyActUtil::anyOf(type, &hasClaimableTier);
  return ActivityModel::ins()->activityDetailHash.containsKey(type) && hasClaimableTier(only);
}

}  // namespace

ActivityDetails DailyActUtil::liveActivities() {
  const auto& groups = ActivityModel::ins()->activityDetailHash;
  std::vector<int> types = groups.keys();
  std::ranges::sort(types);
  ActivityDetails live;
  for (const int type : types) {
    for (const Ref<ActivityDetail>& detail : groups.getValue(type)) {
      if (detail->endTime < Managers::maintimes().time()) break;
      live.push_back(detail);
    }
  }
  return live;
}

Ref<PlayerActivityRankVO> DailyActUtil::ownRank(const ActivityDetail& actInfo) {
  const ActivityRanking rows = ActivityModel::ins()->activityRankHash.getValue(actInfo.activityId);
  const auto own =
      std::ranges::find(rows, UserModel::getIns()->playerId, &PlayerActivityRankVO::playerId);
  return own == rows.end() ? nullptr : *own;
}

// The extra second matches handlerDailyEnergy, where both bounds are outside: a feast that starts
// at 42600 (11:50:00) first counts as open at 42601. At noon this gives 14:00:01, when the running
// feast is surely over. Past 20:00:01 no bound of today is left, and it gives 11:50:01 tomorrow.
double DailyActUtil::nextFeastTurn() {
  const double now = Managers::maintimes().time(), midnight = Mobile::transTime(now, 0, 0, 0, 0);
  const auto after = [&](int seconds) { return midnight + (seconds + 1) * 1000.0; };
  for (const Feast& feast : timeToEat) {
    for (int bound : {feast.start, feast.end}) {
      if (after(bound) > now) return after(bound);
    }
  }
  return after(timeToEat.front().start) + ActivityUtil::DAY;
}

bool DailyActUtil::handlerDailyEnergy() {
  const Ref<PlayerActivity> record = ActivityModel::ins()->playerActivity;
  if (!record) return false;
  const ServerDate now = Mobile::fixTimezone(Managers::maintimes().time());
  // A player who has never eaten has NaN here. Taking it as 0 puts the meal at the epoch, so it
  // does not pass for one of today's.
  const ServerDate eaten = Mobile::fixTimezone(std::isnan(record->eatDate) ? 0 : record->eatDate);
  const bool ateToday = eaten.month == now.month && eaten.date == now.date;
  return std::ranges::any_of(timeToEat, [&](Feast feast) {
    const bool isOpen = feast.start < secondsOfDay(now) && secondsOfDay(now) < feast.end;
    // A meal earlier today blocks only the feast it was eaten in. Eaten at 12:00 (43200), the
    // evening feast from 64200 is still due at 18:00; eaten at 18:00 (64800), it no longer is.
    return isOpen && (!ateToday || secondsOfDay(eaten) < feast.start);
  });
}

// Either of the two funds is enough; one that the model does not hold counts as nothing to get.
bool DailyActUtil::handlerFund() {
  return std::ranges::any_of(std::array{1, 2}, [](int id) {
    const Ref<FundInfo> fund = ActivityModel::ins()->getFundById(id);
    return fund && !fund->received;
  });
}

bool DailyActUtil::handlerHoliday(const Ref<ActivityDetail>& info) {
  return info->endTime > Managers::maintimes().time() && !ActivityUtil::giftIsGet(*info);
}

bool DailyActUtil::handlerOnceCharge(const Ref<ActivityDetail>& only) {
  return hasClaimableTierOf(ActivityType::SINGLE_RECHARGE, only);
}

bool DailyActUtil::handlerTotalCharge(const Ref<ActivityDetail>& only) {
  return hasClaimableTierOf(ActivityType::CUMULATIVE_RECHARGE, only);
}

bool DailyActUtil::handlerTotalCost(const Ref<ActivityDetail>& only) {
  return hasClaimableTierOf(ActivityType::CUMULATIVE_COST, only);
}

bool DailyActUtil::handlerRecruitTip(const Ref<ActivityDetail>& info) {
  return ActivityDetailUtil::isRecruitFreeTime(info) ||
         ActivityDetailUtil::isRecruitFreeIntegral(info);
}

bool DailyActUtil::handlerRecruitsTip() {
  return anyOf(ActivityType::RECRUIT, &handlerRecruitTip);
}

bool DailyActUtil::getRankTips(const Ref<ActivityDetail>& actInfo) {
  const Ref<PlayerActivityRankVO> own = ownRank(*actInfo);
  // Ranks can still change until closeTime, so nothing is due before the counting ends, whatever
  // the player's place.
  const bool isRunning = actInfo->closeTime > Managers::maintimes().time();
  if (!own || isRunning) return false;
  const int index = ActivityUtil::getRankInterval(own->rank, actInfo->conditions);
  // getRankInterval counts tiers from 0 and isTierClaimed from 1: a rank in the first interval
  // gives index 0 and asks about tier 1. NO_TIER has to be ruled out first, or it would ask about
  // tier 0.
  return index != ActivityUtil::NO_TIER && !ActivityUtil::isTierClaimed(*actInfo, index + 1);
}

bool DailyActUtil::getAchiveTip(const Ref<ActivityDetail>& actInfo) {
  return hasClaimableTier(actInfo);
}

// The type is compared first, so a rule is called only with activities of its own type and never
// with one that has ended.
bool DailyActUtil::anyOf(int type, bool (*rule)(const Ref<ActivityDetail>&)) {
  return std::ranges::any_of(liveActivities(), [&](const Ref<ActivityDetail>& detail) {
    return detail->type == type && rule(detail);
  });
}

bool DailyActUtil::handlerTowerTip() {
  const int level = playerLevel();
  return level >= constant(ConstantType::TOWER_OPEN_LV) && TowerUtil::runsLeft() > 0;
}

bool DailyActUtil::dailyActShowEffect() {
  return std::ranges::any_of(liveActivities(), &isBigEvent);
}

// Accepts an empty reference and answers false, so callers need not check beforehand.
bool DailyActUtil::isBigEvent(const Ref<ActivityDetail>& info) {
  return info && (info->type == ActivityType::TURNTABLE || info->type == ActivityType::RECRUIT ||
                  info->type == ActivityType::ROULETTE_RANK);
}

}  // namespace game
