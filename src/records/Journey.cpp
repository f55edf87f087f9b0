/*
 * Ties the records of three separate features, the escort, the tower and the blood war, to their
 * class names, field names and wire kinds. The records of one feature don't refer to those of
 * another. Only PlayerTower nests records, its shop purchases; the rest are flat, apart from the
 * list of numbers in TowerTarget.
 */
#include "records/Journey.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerJourney() {
  // In this record baseId is the kind of the caravan. EscortPlayer keeps the kind in type and has
  // a baseId besides, so the two records can't be copied field by field by name.
  describe<PlayerEscort>("com.dat.vo.PlayerEscort")
      .field("score", &PlayerEscort::score, Wire::Int)
      .field("baseId", &PlayerEscort::baseId, Wire::Short)
      .field("robs", &PlayerEscort::robs, Wire::Short)
      .field("robbeds", &PlayerEscort::robbeds, Wire::Short)
      .field("protects", &PlayerEscort::protects, Wire::Short)
      .field("endTime", &PlayerEscort::endTime, Wire::Long)
      .field("rank", &PlayerEscort::rank, Wire::Int)
      .field("freshAmount", &PlayerEscort::freshAmount, Wire::Short)
      .field("amount", &PlayerEscort::amount, Wire::Byte)
      .field("speed", &PlayerEscort::speed, Wire::Byte);
  // The flags combine: flag 3 is an enemy's caravan that is also sped up, so test single bits
  // rather than compare the whole value. The other protecter fields mean something only when
  // protecter is not 0.
  describe<EscortPlayer>("com.dat.vo.EscortPlayer")
      .field("playerId", &EscortPlayer::playerId, Wire::Long)
      .field("name", &EscortPlayer::name, Wire::String)
      .field("level", &EscortPlayer::level, Wire::Short)
      .field("baseId", &EscortPlayer::baseId, Wire::Short)
      .field("type", &EscortPlayer::type, Wire::Byte)
      .field("robbeds", &EscortPlayer::robbeds, Wire::Byte)
      .field("endTime", &EscortPlayer::endTime, Wire::Long)
      .field("flag", &EscortPlayer::flag, Wire::Byte)
      .field("protecter", &EscortPlayer::protecter, Wire::Long)
      .field("protecterName", &EscortPlayer::protecterName, Wire::String)
      .field("protecterLevel", &EscortPlayer::protecterLevel, Wire::Short)
      .field("protecterFightCapcity", &EscortPlayer::protecterFightCapcity, Wire::Int);
  describe<EscortInvitee>("com.dat.vo.EscortInvitee")
      .field("playerId", &EscortInvitee::playerId, Wire::Long)
      .field("name", &EscortInvitee::name, Wire::String)
      .field("level", &EscortInvitee::level, Wire::Short)
      .field("fightCapcity", &EscortInvitee::fightCapcity, Wire::Int);
  describe<EscortRank>("com.dat.vo.EscortRank")
      .field("playerId", &EscortRank::playerId, Wire::Long)
      .field("name", &EscortRank::name, Wire::String)
      .field("level", &EscortRank::level, Wire::Short)
      .field("score", &EscortRank::score, Wire::Int)
      .field("rank", &EscortRank::rank, Wire::Int)
      .field("fightCapcity", &EscortRank::fightCapcity, Wire::Int);
  // Holds two counts since one runs for today and the other overall: three bought yesterday and
  // one today give amount 1 and totalAmount 4.
  describe<TowerSwopInfo>("com.dat.vo.TowerSwopInfo")
      .field("swopId", &TowerSwopInfo::swopId, Wire::Short)
      .field("amount", &TowerSwopInfo::amount, Wire::Short)
      .field("totalAmount", &TowerSwopInfo::totalAmount, Wire::Short);
  // Spending lowers stars but not totalStars: after gaining 12 and paying 5 for a bonus, stars is
  // 7 and totalStars still 12. Check the price of a bonus against stars.
  describe<PlayerTower>("com.dat.vo.PlayerTower")
      .field("type", &PlayerTower::type, Wire::Byte)
      .field("challenges", &PlayerTower::challenges, Wire::Byte)
      .field("layer", &PlayerTower::layer, Wire::Short)
      .field("stars", &PlayerTower::stars, Wire::Short)
      .field("maxLayer", &PlayerTower::maxLayer, Wire::Short)
      .field("maxStars", &PlayerTower::maxStars, Wire::Short)
      .field("estimateRank", &PlayerTower::estimateRank, Wire::Int)
      .field("totalStars", &PlayerTower::totalStars, Wire::Short)
      .field("topLayer", &PlayerTower::topLayer, Wire::Short)
      .field("status", &PlayerTower::status, Wire::Byte)
      .field("revives", &PlayerTower::revives, Wire::Short)
      .field("swopInfo", &PlayerTower::swopInfo, Wire::Record);
  // The order of heroBaseIds matters, as each entry stands for a place: 40, 0, 41 puts monsters on
  // the first and third places and none on the second. Dropping the zeros would move the later
  // monsters forward.
  describe<TowerTarget>("com.dat.vo.TowerTarget")
      .field("baseId", &TowerTarget::baseId, Wire::Short)
      .field("name", &TowerTarget::name, Wire::String)
      .field("level", &TowerTarget::level, Wire::Short)
      .field("heroBaseIds", &TowerTarget::heroBaseIds, Wire::Short);
  // Looks like AttributeVO but must not be used as one: a value of 15 is a bonus of fifteen
  // percent, whereas an AttributeVO value is the attribute's new total.
  describe<TowerAttribute>("com.dat.vo.TowerAttribute")
      .field("key", &TowerAttribute::key, Wire::Byte)
      .field("value", &TowerAttribute::value, Wire::Int)
      .field("costStar", &TowerAttribute::costStar, Wire::Short);
  // The field is maxLayers here but maxLayer in PlayerTower, and each string follows the spelling
  // of its own record.
  describe<TowerRankPlayer>("com.dat.vo.TowerRankPlayer")
      .field("playerId", &TowerRankPlayer::playerId, Wire::Long)
      .field("name", &TowerRankPlayer::name, Wire::String)
      .field("level", &TowerRankPlayer::level, Wire::Short)
      .field("maxLayers", &TowerRankPlayer::maxLayers, Wire::Short)
      .field("maxStars", &TowerRankPlayer::maxStars, Wire::Short)
      .field("continueRank", &TowerRankPlayer::continueRank, Wire::Short);
  // Holds only the id of the fight, not the fight itself: no FightReport is nested here.
  describe<BloodWarReport>("com.dat.vo.BloodWarReport")
      .field("monsterType", &BloodWarReport::monsterType, Wire::Byte)
      .field("playerName", &BloodWarReport::playerName, Wire::String)
      .field("fightCapcity", &BloodWarReport::fightCapcity, Wire::Int)
      .field("fightRecordId", &BloodWarReport::fightRecordId, Wire::Long);
}

}  // namespace records
