#pragma once

#include "game/Words.h"
#include "game/state/activities/ActivityTypes.h"
#include "game/state/goods/rewards/RewardData.h"
#include "records/Activities.h"
#include "records/FightReport.h"
#include "records/Rewards.h"

namespace game {

using ActivityDetails = std::vector<Ref<ActivityDetail>>;
using ActivityRanking = std::vector<Ref<PlayerActivityRankVO>>;

/// The scene behind `pages::hallRecruitResult`.
struct IRecruitResultScene {
  virtual ~IRecruitResultScene() = default;
  /// Shows `ActivityModel::recruitHeros` anew.
  virtual void updateHero() = 0;
};

/// The scene behind `pages::worldBoss`.
struct IBossScene {
  virtual ~IBossScene() = default;
  /// An attack has been answered and stored.
  virtual void attackBossResp() = 0;
};

/// What one attack on the world boss gained.
struct BossResult {
  int damage = 0, silver = 0, prestige = 0;

  bool operator==(const BossResult&) const = default;
};

/// All that is known of activities: gifts, funds, what the server's operators run, the demon fight,
/// the daily challenges and the world boss.
class ActivityModel : public Model {
 public:
  static Ref<ActivityModel> ins();

  // Gifts
  Ref<PlayerActivity> playerActivity;  ///< nothing before the login
  int loginDays = 0;
  int cLoingDays = 0;          ///< in a row
  int onLineAwardId = 0;       ///< the last online gift that was taken
  double onLineAwardTime = 0;  ///< server time from which the next one is counted
  int onLineTime = 0;          ///< seconds that had been counted by then
  /// The server time at which the next online gift falls due; nothing after the last one.
  std::optional<double> nextOnlineGiftTime() const;
  /// The server's day has ended.
  void nextDay();
  void updateActivityInfo() { updateData({UpdateType::UPDATE_ACTIVITY_INFO}); }
  void updateGiftInfo() { updateData({UpdateType::UPDATE_GIFT_INFO}); }
  void updateOnlineTime() { updateData({UpdateType::UPDATE_ACTIVITY_ONLINE_TIME}); }

  // Growth funds
  HashMap<int, Ref<FundInfo>> fundInfoHash;
  void updateFundInfo(const std::vector<Ref<FundInfo>>& funds);
  Ref<FundInfo> getFundById(int id) const { return fundInfoHash.getValue(id); }

  // What the operators run. Handlers write into a record's texts: parse them at each use
  HashMap<int, ActivityDetails> activityDetailHash;  ///< by type
  HashMap<int, ActivityRanking> activityRankHash;    ///< by activity
  void updateActivityDetail(const ActivityDetails& arr, bool needClear = true);
  Ref<ActivityDetail> getActivityDetailByActID(int actID) const;
  void updateActRank(int actId, ActivityRanking list);
  void updateActivityInfos() { updateData({UpdateType::UPDATE_ACTIVITY_INFOS}); }
  void receiveActivityInfos() { updateData({UpdateType::RECEIVE_ACTIVITY_INFOS}); }

  Ref<ActivityDetail> recruitActivityInfo;  ///< the limited recruit whose page was shown last
  std::vector<Ref<Hero>> recruitHeros;      ///< of its last draw
  /// Loads what the reveal of `recruitHeros` needs, and then shows them.
  void updatRecruitResult();

  // The demon fight
  int isAttackWhiteDemon() const { return _isAttackWhiteDemon; }  ///< 1: today's fight is spent
  int whiteDemonProcess() const { return _whiteDemonProcess; }    ///< stages won
  Received whiteDemonReward;  ///< not presented yet: its page does that
  void updateWhiteDemon(int isAttack, int process);

  // Daily challenges
  HashMap<int, Ref<DailyActivityInfo>> dailyActivityInfoHash;
  double dailyTotalDamage = 0;  ///< over the waves of the last entry
  Ref<RewardsVO> dailyReward;   ///< of the last wave
  /// Challenges that are not among them keep their record.
  void updateDailyInfo(const std::vector<Ref<DailyActivityInfo>>& infos);
  Ref<DailyActivityInfo> getDailyActilityById(int id) const {
    return dailyActivityInfoHash.getValue(id);
  }
  void updatePopActivityTip() { updateData({UpdateType::UPDATE_TIP_ACTIVITY_POP}); }

  // The world boss
  int bossHP = 0;  ///< 0 or less: dead, or not there yet
  int bossMaxHP = 0;
  int bossLevel = 0;
  bool bossHpNeedUpdate = false;  ///< `bossHP` lacks the attack that is under way
  Ref<PlayerBoss> playerBoss;
  Ref<FightReport> playerBossFightReport;      ///< of the last attack
  std::optional<BossResult> playerBossResult;  ///< the same
  bool needShowTip = false;                    ///< it was replayed, and its result is still untold
  int liveAttackCount = 0;                     ///< sets the price of the next paid attack
  int randomSilverReward = 0;                  ///< above 0: the last attack found silver
  bool autoAttackBoss = false;                 ///< the player's switch, whatever the server says
  int preBossLevel = 0;
  std::vector<std::string> preBossBestThree;  ///< html
  std::string preBossLastAttack;              ///< html
  std::vector<Ref<BossRankPlayer>> bossRankPlayer;
  std::vector<Ref<DamageRankInfo>> damageRankInfo;  ///< the player's own entry last
  std::vector<Ref<BossDamageInfo>> bossDamageInfo;  ///< hits that the feed has not shown yet

  Ref<BossRankPlayer> getBossRankPlayerById(double playerId) const;
  bool alreadyGetHunReward() const { return bossStatus(PlayerBossStatusType::GET_ITEM); }
  bool autoUseItemReward() const { return bossStatus(PlayerBossStatusType::AUTO_USE_ITEM); }
  bool autoAttack() const { return bossStatus(PlayerBossStatusType::AUTO_ATTACK); }
  bool autoAttackRecharge() const { return bossStatus(PlayerBossStatusType::AUTO_ATTACK_RECHARGE); }
  /// Nothing happens without a `playerBoss`.
  void setBossStatus(int flag, bool value);

  void updateBossInfo() { updateData({UpdateType::UPDATE_ACTIVITY_BOSS_INFO}); }
  void updateDamageList() { updateData({UpdateType::UPDATE_ACTIVITY_DAMAGE_LIST}); }
  void updatePreBossInfo() { updateData({UpdateType::UPDATE_ACTIVITY_PRE_BOSS_INFO}); }
  void updateBossRankPlayer() { updateData({UpdateType::UPDATE_ACTIVITY_LIST_RANK}); }
  void updateBossDamageRankList() { updateData({UpdateType::UPDATE_ACTIVITY_DAMAGE_RANK_LIST}); }
  void updateAutoUseItem() { updateData({UpdateType::UPDATE_ACTIVITY_AUTO_USE_ITEM}); }
  /// An attack was answered, whatever the result.
  void updateAttackBoss() { updateData({UpdateType::UPDATE_ACTIVITY_ATTACK_BOSS}); }
  /// One that went through: the boss scene is also told at once.
  void attackBoss();

  void destroy() override;

 private:
  bool bossStatus(int flag) const;
  void showRecruitResult();

  int _isAttackWhiteDemon = 0, _whiteDemonProcess = 0;
};

}  // namespace game
