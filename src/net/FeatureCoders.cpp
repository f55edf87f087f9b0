/*
 * Lists the record class behind each coder name that belongs to a single feature, such as
 * alliance, arena or escort. recordCoders appends these rows to the player's own, so both lists
 * end in one table. The function only fills and returns a fresh vector; it keeps no state and does
 * not look into the records.
 */
#include "net/Coders.h"
#include "records/Activities.h"
#include "records/Alliance.h"
#include "records/Arena.h"
#include "records/Campaign.h"
#include "records/Estate.h"
#include "records/Journey.h"
#include "records/Recharge.h"
#include "records/Social.h"

namespace net {

using runtime::classOf;

// The vector belongs to the caller, but its rows only point: the names are string literals, which
// last as long as the program, and the class descriptions from classOf have to outlive the rows as
// well. Copying a row, as recordCoders does, copies just the two pointers.
std::vector<RecordCoderRow> featureCoders() {
  using namespace records;
  // The class has to be written out, since it does not follow from the name: ChatVOD leads to
  // ChatVO, MailVOD to Mail and CellMemberVOD to CellMemberVo. The compiler checks the class but
  // not the string, so a misspelt name still builds. The rows stand in alphabetical order, which
  // makes a name entered twice easy to spot.
  return {
      {"ActivityDetailVOD", &classOf<ActivityDetail>()},
      {"ActivityInfoVOD", &classOf<ActivityInfo>()},
      {"AllianceMainInfoVOD", &classOf<AllianceMainInfoVO>()},
      {"AllianceMemberVOD", &classOf<AllianceMemberVO>()},
      {"AllianceRankVOD", &classOf<AllianceRankVO>()},
      {"AllianceRecordVOD", &classOf<AllianceRecord>()},
      {"AllianceServantVOD", &classOf<AllianceServantVO>()},
      {"AllianceTaskVOD", &classOf<AllianceTaskVO>()},
      {"AllianceVOD", &classOf<AllianceVO>()},
      {"ApplyInfoVOD", &classOf<ApplyInfoVO>()},
      {"ArenaTargetVOD", &classOf<ArenaTarget>()},
      {"BloodWarRankVOD", &classOf<BloodWarRankVO>()},
      {"BloodWarReportVOD", &classOf<BloodWarReport>()},
      {"BossDamageInfoVOD", &classOf<BossDamageInfo>()},
      {"BossRankPlayerVOD", &classOf<BossRankPlayer>()},
      {"BroadcastVOD", &classOf<Broadcast>()},
      {"CellMemberVOD", &classOf<CellMemberVo>()},
      {"ChatVOD", &classOf<ChatVO>()},
      {"DailyActivityInfoVOD", &classOf<DailyActivityInfo>()},
      {"DamageRankInfoVOD", &classOf<DamageRankInfo>()},
      {"DonateRankVOD", &classOf<DonateRankVO>()},
      {"DongfuRecordVOD", &classOf<DongfuRecord>()},
      {"DungeonInfoVOD", &classOf<DungeonInfo>()},
      {"DungeonRankVOD", &classOf<DungeonRankVO>()},
      {"EscortInviteeVOD", &classOf<EscortInvitee>()},
      {"EscortPlayerVOD", &classOf<EscortPlayer>()},
      {"EscortRankVOD", &classOf<EscortRank>()},
      {"FriendFighterVOD", &classOf<FriendFighter>()},
      {"FriendNailiVOD", &classOf<FriendNaili>()},
      {"FriendVOD", &classOf<FriendVO>()},
      {"FruitGrowRecordVOD", &classOf<FruitGrowRecord>()},
      {"FruitVOD", &classOf<Fruit>()},
      {"FundInfoVOD", &classOf<FundInfo>()},
      {"LuckRankPlayerVOD", &classOf<LuckRankPlayer>()},
      {"MailVOD", &classOf<Mail>()},
      {"NoticeVOD", &classOf<Notice>()},
      {"PlayerActivityInfoVOD", &classOf<PlayerActivityInfo>()},
      {"PlayerActivityRankVOD", &classOf<PlayerActivityRankVO>()},
      {"PlayerActivityVOD", &classOf<PlayerActivity>()},
      {"PlayerArenaVOD", &classOf<PlayerArena>()},
      {"PlayerBossVOD", &classOf<PlayerBoss>()},
      {"PlayerDungeonVOD", &classOf<PlayerDungeon>()},
      {"PlayerEscortVOD", &classOf<PlayerEscort>()},
      {"PlayerMazeVOD", &classOf<PlayerMaze>()},
      {"PlayerRankVOD", &classOf<PlayerRankVO>()},
      {"PlayerRechargeVOD", &classOf<PlayerRecharge>()},
      {"PlayerTowerVOD", &classOf<PlayerTower>()},
      {"PlayerTreeVOD", &classOf<PlayerTree>()},
      {"PointInfoVOD", &classOf<PointInfo>()},
      {"PointReferenceVOD", &classOf<PointReferenceVO>()},
      {"RechargeConfigVOD", &classOf<RechargeConfig>()},
      {"RecordInfoVOD", &classOf<RecordInfoVO>()},
      {"RecruitInfoVOD", &classOf<RecruitInfo>()},
      {"RobTargetVOD", &classOf<RobTarget>()},
      {"ServantVOD", &classOf<ServantVO>()},
      {"TowerAttributeVOD", &classOf<TowerAttribute>()},
      {"TowerRankPlayerVOD", &classOf<TowerRankPlayer>()},
      {"TowerTargetVOD", &classOf<TowerTarget>()},
  };
}

}  // namespace net
