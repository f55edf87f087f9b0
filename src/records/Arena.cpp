/*
 * Describes the records of the arena, of robbing and of the ranking boards to the runtime.
 * `registerArena` ties each struct to its class name, and its members to field names and wire
 * kinds. Three of the boards share the members of `RankedPlayer`, which gets no description of its
 * own, so each board lists the inherited fields again. A new shared member has to be added to all
 * three chains to be described for each board.
 */
#include "records/Arena.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerArena() {
  describe<ArenaSwopInfo>("com.dat.vo.ArenaSwopInfo")
      .field("swopId", &ArenaSwopInfo::swopId, Wire::Short)
      .field("amount", &ArenaSwopInfo::amount, Wire::Short)
      .field("totalAmount", &ArenaSwopInfo::totalAmount, Wire::Short);
  // `Wire::Record` does not say which record is meant. That the list holds `ArenaSwopInfo` is
  // stated only by the C++ type of `swopInfo`.
  describe<PlayerArena>("com.dat.vo.PlayerArena")
      .field("rank", &PlayerArena::rank, Wire::Int)
      .field("morale", &PlayerArena::morale, Wire::Int)
      .field("swopInfo", &PlayerArena::swopInfo, Wire::Record)
      .field("bestRank", &PlayerArena::bestRank, Wire::Int);
  // `id` and `heros` must be read together with `type`, since a robot's heroes come from another
  // table than a player's. An `icon` of 0 falls back on the list: with `heros` 12 and 30, icon 0
  // means hero 12. If `heros` is empty as well, there is no hero to show, so check before taking
  // the first.
  describe<ArenaTarget>("com.dat.vo.ArenaTarget")
      .field("type", &ArenaTarget::type, Wire::Byte)
      .field("id", &ArenaTarget::id, Wire::Long)
      .field("name", &ArenaTarget::name, Wire::String)
      .field("level", &ArenaTarget::level, Wire::Short)
      .field("rank", &ArenaTarget::rank, Wire::Int)
      .field("status", &ArenaTarget::status, Wire::Byte)
      .field("heros", &ArenaTarget::heros, Wire::Short)
      .field("fightCapcity", &ArenaTarget::fightCapcity, Wire::Int)
      .field("icon", &ArenaTarget::icon, Wire::Short)
      .field("announce", &ArenaTarget::announce, Wire::String);
  describe<LuckRankPlayer>("com.dat.vo.LuckRankPlayer")
      .field("playerId", &LuckRankPlayer::playerId, Wire::Long)
      .field("name", &LuckRankPlayer::name, Wire::String)
      .field("rank", &LuckRankPlayer::rank, Wire::Int);
  // This target has no rank, combat power or `icon`, unlike `ArenaTarget`; `rateType` is a step
  // from 1 to 7, not a percentage.
  describe<RobTarget>("com.dat.vo.RobTarget")
      .field("type", &RobTarget::type, Wire::Byte)
      .field("id", &RobTarget::id, Wire::Long)
      .field("name", &RobTarget::name, Wire::String)
      .field("level", &RobTarget::level, Wire::Short)
      .field("rateType", &RobTarget::rateType, Wire::Byte)
      .field("heros", &RobTarget::heros, Wire::Short);
  // `&PlayerRankVO::id` has the type of a pointer to a member of `RankedPlayer`, because `id` is
  // declared there; `field` has to accept pointers to base members. The chain also places
  // `fightCapcity` between inherited fields, so its order differs from that of the members in
  // memory.
  describe<PlayerRankVO>("com.dat.vo.PlayerRankVO")
      .field("id", &PlayerRankVO::id, Wire::Long)
      .field("name", &PlayerRankVO::name, Wire::String)
      .field("rank", &PlayerRankVO::rank, Wire::Int)
      .field("level", &PlayerRankVO::level, Wire::Short)
      .field("fightCapcity", &PlayerRankVO::fightCapcity, Wire::Int)
      .field("vipLevel", &PlayerRankVO::vipLevel, Wire::Byte)
      .field("allianceName", &PlayerRankVO::allianceName, Wire::String)
      .field("icon", &PlayerRankVO::icon, Wire::Short);
  // This struct does not derive from `RankedPlayer`: its `id` is an alliance's, an `int` that
  // travels as an Int, where player ids are doubles that travel as a Long.
  describe<AllianceRankVO>("com.dat.vo.AllianceRankVO")
      .field("id", &AllianceRankVO::id, Wire::Int)
      .field("name", &AllianceRankVO::name, Wire::String)
      .field("rank", &AllianceRankVO::rank, Wire::Int)
      .field("todayFund", &AllianceRankVO::todayFund, Wire::Int)
      .field("leaderName", &AllianceRankVO::leaderName, Wire::String)
      .field("level", &AllianceRankVO::level, Wire::Byte);
  describe<DungeonRankVO>("com.dat.vo.DungeonRankVO")
      .field("id", &DungeonRankVO::id, Wire::Long)
      .field("name", &DungeonRankVO::name, Wire::String)
      .field("rank", &DungeonRankVO::rank, Wire::Int)
      .field("level", &DungeonRankVO::level, Wire::Short)
      .field("amount", &DungeonRankVO::amount, Wire::Int)
      .field("vipLevel", &DungeonRankVO::vipLevel, Wire::Byte)
      .field("allianceName", &DungeonRankVO::allianceName, Wire::String)
      .field("icon", &DungeonRankVO::icon, Wire::Short);
  // `amount` counts within `layer`, so compare it only between rows of the same layer: 9 in layer
  // 4 says nothing against 2 in layer 5. It travels as a Byte, while the `amount` of
  // `DungeonRankVO` travels as an Int.
  describe<BloodWarRankVO>("com.dat.vo.BloodWarRankVO")
      .field("id", &BloodWarRankVO::id, Wire::Long)
      .field("name", &BloodWarRankVO::name, Wire::String)
      .field("rank", &BloodWarRankVO::rank, Wire::Int)
      .field("level", &BloodWarRankVO::level, Wire::Short)
      .field("layer", &BloodWarRankVO::layer, Wire::Short)
      .field("amount", &BloodWarRankVO::amount, Wire::Byte)
      .field("vipLevel", &BloodWarRankVO::vipLevel, Wire::Byte)
      .field("allianceName", &BloodWarRankVO::allianceName, Wire::String)
      .field("icon", &BloodWarRankVO::icon, Wire::Short);
}

}  // namespace records
