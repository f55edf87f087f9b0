/*
 * Keeps the client's state of activities and tells listeners when it changes. The updaters store
 * first and then call `updateData` with the kind of change, so a listener reads the new state.
 * `updateActivityDetail` is an exception: it only stores, and `updateActivityInfos` has to be
 * called separately. For the recruit result and the boss attack, the model also reaches the open
 * scene through its page.
 */
#include "game/state/activities/ActivityModel.h"

#include "game/state/Pages.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/shop/RecruitModel.h"

namespace game {

Ref<ActivityModel> ActivityModel::ins() {
  return Managers::models().getInstance<ActivityModel>();
}

std::optional<double> ActivityModel::nextOnlineGiftTime() const {
  // Gift ids run without gaps from 1, so the next gift is the last id plus one, and a missing row
  // means that all are taken.
  const auto next = LocalDataMgr::getCfg<OnlineGiftConfig>(onLineAwardId + 1);
  if (!next) return {};
  // The seconds already counted are taken off before the change to milliseconds: a gift of 300
  // seconds with 120 counted is due 180000 ms after `onLineAwardTime`.
  return onLineAwardTime + (static_cast<double>(next->onlineTime) - onLineTime) * 1000;
}

/// Who has had all the gifts for days in a row gets the last one again.
void ActivityModel::nextDay() {
  const auto gifts = LocalDataMgr::getAllCfgsByName<ContinueLoginRewardConfig>();
  // This compares the streak of the day that is ending, so it must come before the increment
  // below.
  if (cLoingDays == std::ssize(gifts) && playerActivity && !playerActivity->dailyReward.empty()) {
    playerActivity->dailyReward.pop_back();
  }
  ++cLoingDays;
  ++loginDays;
  // The count of challenges is per day. `updateDailyInfo` stores no null records, which this loop
  // relies on.
  for (const auto& info : dailyActivityInfoHash.values()) info->amount = 0;
  updateActivityInfo();
}

void ActivityModel::updateFundInfo(const std::vector<Ref<FundInfo>>& funds) {
  for (const auto& fund : funds) {
    if (fund) fundInfoHash.put(fund->fundId, fund);
  }
  updateData({UpdateType::UPDATE_FUND_INFO});
}

void ActivityModel::updateActivityDetail(const ActivityDetails& arr, bool needClear) {
  if (needClear) activityDetailHash.clear();
  for (const auto& detail : arr) {
    // `alike` is a copy of the type's list, so it has to be put back after the change. A record
    // with the same activity id is replaced in its place, and a new one goes to the end. Entries
    // of `arr` must not be null.
    ActivityDetails alike = activityDetailHash.getValue(detail->type);
    const auto held = std::ranges::find(alike, detail->activityId, &ActivityDetail::activityId);
    (held == alike.end() ? alike.emplace_back() : *held) = detail;
    activityDetailHash.put(detail->type, std::move(alike));
  }
}

Ref<ActivityDetail> ActivityModel::getActivityDetailByActID(int actID) const {
  // Records are filed by type, so an id alone means looking through the list of each type.
  for (const auto& [type, alike] : activityDetailHash._content) {
    const auto found = std::ranges::find(alike, actID, &ActivityDetail::activityId);
    if (found != alike.end()) return *found;
  }
  return nullptr;
}

void ActivityModel::updateActRank(int actId, ActivityRanking list) {
  activityRankHash.put(actId, std::move(list));
  updateData({UpdateType::UPDATE_ACTIVITY_RANK});
}

void ActivityModel::updatRecruitResult() {
  updateData({UpdateType::ACTIVITY_RECRUIT_RESULT});
  // The scene is shown only from the loader's callback, when the files of the reveal have been
  // asked for.
  Managers::loaders().load(RecruitModel::revealFiles(recruitHeros, &RolePathUtil::roleCard3URL),
                           {this, &ActivityModel::showRecruitResult});
}

void ActivityModel::showRecruitResult() {
  const auto scene = pages::hallRecruitResult.view().as<IRecruitResultScene>();
  // A result page that is already up is refreshed in place, as when the player draws again from
  // it.
  scene ? scene->updateHero() : pages::hallRecruitResult.visit();
}

void ActivityModel::updateWhiteDemon(int isAttack, int process) {
  _isAttackWhiteDemon = isAttack;
  _whiteDemonProcess = process;
  updateData({UpdateType::UPDATE_WHITE_DEMON});
}

void ActivityModel::updateDailyInfo(const std::vector<Ref<DailyActivityInfo>>& infos) {
  for (const auto& info : infos) {
    if (info) dailyActivityInfoHash.put(info->activityId, info);
  }
  updatePopActivityTip();
}

Ref<BossRankPlayer> ActivityModel::getBossRankPlayerById(double playerId) const {
  const auto found = std::ranges::find(bossRankPlayer, playerId, &BossRankPlayer::playerId);
  return found == bossRankPlayer.end() ? nullptr : *found;
}

bool ActivityModel::bossStatus(int flag) const {
  // Before a `playerBoss` is there, each flag reads as false.
  return playerBoss && BitUtil::getNumberByIndex(playerBoss->status, flag);
}

void ActivityModel::setBossStatus(int flag, bool value) {
  if (playerBoss)
    playerBoss->status = BitUtil::updateNumberByIndex(playerBoss->status, flag, value);
}

void ActivityModel::attackBoss() {
  // Listeners of the model hear of the attack first, then the scene, if the page has one.
  updateAttackBoss();
  if (auto scene = pages::worldBoss.view().as<IBossScene>()) scene->attackBossResp();
}

void ActivityModel::destroy() {
  dailyActivityInfoHash.clear();
  fundInfoHash.clear();
  activityRankHash.clear();
  recruitHeros.clear();
  preBossBestThree.clear();
  bossRankPlayer.clear();
  damageRankInfo.clear();
  bossDamageInfo.clear();
  playerActivity = nullptr;
  dailyReward = nullptr;
  whiteDemonReward = {};
  recruitActivityInfo = nullptr;
  playerBoss = nullptr;
  playerBossFightReport = nullptr;
  playerBossResult.reset();
}

}  // namespace game
