/*
 * Describes the records of activities, funds and the world boss to the runtime. For each struct,
 * `describe` takes the class name as text, and the chained `field` calls tie a field name to a
 * member and a wire kind. The C++ types are coarser than the wire kinds: an `int` member may
 * travel as Byte, Short or Int, and a `double` holds what travels as Long. Nothing is described
 * until `registerActivities` runs.
 */
#include "records/Activities.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

// The compiler checks that each member pointer names a real member, but not that the quoted name
// matches it. Renaming a member therefore leaves the quoted name as it was, and the two can drift
// apart unnoticed.
void registerActivities() {
  // The joined texts are described as plain strings, so splitting them is left to whoever reads
  // the record. A `received` of "1_3", for instance, says that the first and third tiers are
  // claimed and the second is not.
  describe<ActivityDetail>("com.dat.vo.ActivityDetail")
      .field("activityId", &ActivityDetail::activityId, Wire::Int)
      .field("type", &ActivityDetail::type, Wire::Byte)
      .field("name", &ActivityDetail::name, Wire::String)
      .field("startTime", &ActivityDetail::startTime, Wire::Long)
      .field("endTime", &ActivityDetail::endTime, Wire::Long)
      .field("rewards", &ActivityDetail::rewards, Wire::String)
      .field("imgPath1", &ActivityDetail::imgPath1, Wire::String)
      .field("closeTime", &ActivityDetail::closeTime, Wire::Long)
      .field("conditions", &ActivityDetail::conditions, Wire::String)
      .field("introduce", &ActivityDetail::introduce, Wire::String)
      .field("info", &ActivityDetail::info, Wire::String)
      .field("received", &ActivityDetail::received, Wire::String)
      .field("values", &ActivityDetail::values, Wire::String)
      .field("value2", &ActivityDetail::value2, Wire::Int);
  // These seven fields have the same names, kinds and order as the first seven of
  // `ActivityDetail`.
  describe<ActivityInfo>("com.dat.vo.ActivityInfo")
      .field("activityId", &ActivityInfo::activityId, Wire::Int)
      .field("type", &ActivityInfo::type, Wire::Byte)
      .field("name", &ActivityInfo::name, Wire::String)
      .field("startTime", &ActivityInfo::startTime, Wire::Long)
      .field("endTime", &ActivityInfo::endTime, Wire::Long)
      .field("rewards", &ActivityInfo::rewards, Wire::String)
      .field("imgPath1", &ActivityInfo::imgPath1, Wire::String);
  describe<PlayerActivityInfo>("com.dat.vo.PlayerActivityInfo")
      .field("activityId", &PlayerActivityInfo::activityId, Wire::Int)
      .field("receiveTime", &PlayerActivityInfo::receiveTime, Wire::Long);
  describe<PlayerActivityRankVO>("com.dat.vo.PlayerActivityRankVO")
      .field("playerId", &PlayerActivityRankVO::playerId, Wire::Long)
      .field("name", &PlayerActivityRankVO::name, Wire::String)
      .field("rank", &PlayerActivityRankVO::rank, Wire::Int)
      .field("value", &PlayerActivityRankVO::value, Wire::Int);
  // The first three members are lists; the wire kind names the type of one element, and the call
  // looks the same as for a single number. Only the member's C++ type shows the difference.
  describe<PlayerActivity>("com.dat.vo.PlayerActivity")
      .field("kaifuReward", &PlayerActivity::kaifuReward, Wire::Byte)
      .field("dailyReward", &PlayerActivity::dailyReward, Wire::Byte)
      .field("levelRewards", &PlayerActivity::levelRewards, Wire::Short)
      .field("eatDate", &PlayerActivity::eatDate, Wire::Long);
  // The `activityId` here travels as a Byte, while those of the records above travel as an Int.
  describe<DailyActivityInfo>("com.dat.vo.DailyActivityInfo")
      .field("activityId", &DailyActivityInfo::activityId, Wire::Byte)
      .field("amount", &DailyActivityInfo::amount, Wire::Byte)
      .field("mode", &DailyActivityInfo::mode, Wire::Byte);
  // `received` is a single Boolean here, unlike the text of the same name in `ActivityDetail`.
  describe<FundInfo>("com.dat.vo.FundInfo")
      .field("fundId", &FundInfo::fundId, Wire::Short)
      .field("days", &FundInfo::days, Wire::Short)
      .field("received", &FundInfo::received, Wire::Boolean);
  // The two attack bonuses use different units, so they must be scaled before they are added: 1250
  // in `addAttack` is 12.5 percent, while 12 in `allianceMorale` is 12 percent.
  describe<PlayerBoss>("com.dat.vo.PlayerBoss")
      .field("totalDamage", &PlayerBoss::totalDamage, Wire::Int)
      .field("totalSilver", &PlayerBoss::totalSilver, Wire::Int)
      .field("totalPrestige", &PlayerBoss::totalPrestige, Wire::Int)
      .field("addAttack", &PlayerBoss::addAttack, Wire::Short)
      .field("rank", &PlayerBoss::rank, Wire::Int)
      .field("status", &PlayerBoss::status, Wire::Byte)
      .field("inspireUseGolds", &PlayerBoss::inspireUseGolds, Wire::Short)
      .field("revivalAmount", &PlayerBoss::revivalAmount, Wire::Short)
      .field("revivalTime", &PlayerBoss::revivalTime, Wire::Long)
      .field("silverInspireTime", &PlayerBoss::silverInspireTime, Wire::Long)
      .field("allianceMorale", &PlayerBoss::allianceMorale, Wire::Short);
  describe<BossRankPlayer>("com.dat.vo.BossRankPlayer")
      .field("playerId", &BossRankPlayer::playerId, Wire::Long)
      .field("name", &BossRankPlayer::name, Wire::String)
      .field("level", &BossRankPlayer::level, Wire::Short)
      .field("totalDamage", &BossRankPlayer::totalDamage, Wire::Int)
      .field("allianceName", &BossRankPlayer::allianceName, Wire::String)
      .field("rank", &BossRankPlayer::rank, Wire::Int);
  // This row carries no player id, unlike `BossRankPlayer`, so a player can be recognised in it
  // only by name.
  describe<DamageRankInfo>("com.dat.vo.DamageRankInfo")
      .field("playerName", &DamageRankInfo::playerName, Wire::String)
      .field("damage", &DamageRankInfo::damage, Wire::Int)
      .field("totalSilver", &DamageRankInfo::totalSilver, Wire::Int)
      .field("rank", &DamageRankInfo::rank, Wire::Int);
  describe<BossDamageInfo>("com.dat.vo.BossDamageInfo")
      .field("playerName", &BossDamageInfo::playerName, Wire::String)
      .field("damage", &BossDamageInfo::damage, Wire::Int);
}

}  // namespace records
