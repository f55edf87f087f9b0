/*
 * Describes the records of campaign progress to the runtime. `registerCampaign` ties each struct
 * to its class name and its members to field names and wire kinds. Two of the records hold others:
 * `PlayerDungeon` a list of `ElitePointInfo`, and `PointInfo` a single `PointReferenceVO`.
 */
#include "records/Campaign.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerCampaign() {
  describe<ElitePointInfo>("com.dat.vo.ElitePointInfo")
      .field("baseID", &ElitePointInfo::baseID, Wire::Short)
      .field("starLevel", &ElitePointInfo::starLevel, Wire::Byte);
  // `eliteAttacksInfo` stays one text here: "101_2|102_1" means two attacks on stage 101 and one
  // on stage 102.
  describe<PlayerDungeon>("com.dat.vo.PlayerDungeon")
      .field("stars", &PlayerDungeon::stars, Wire::Short)
      .field("autoCoolTime", &PlayerDungeon::autoCoolTime, Wire::Long)
      .field("eliteStars", &PlayerDungeon::eliteStars, Wire::Short)
      .field("eliteAttacks", &PlayerDungeon::eliteAttacks, Wire::Short)
      .field("elitePointInfos", &PlayerDungeon::elitePointInfos, Wire::Record)
      .field("eliteAttacksInfo", &PlayerDungeon::eliteAttacksInfo, Wire::String)
      .field("vipBuyEliteAmount", &PlayerDungeon::vipBuyEliteAmount, Wire::Short);
  describe<DungeonInfo>("com.dat.vo.DungeonInfo")
      .field("baseID", &DungeonInfo::baseID, Wire::Short)
      .field("starLevel", &DungeonInfo::starLevel, Wire::Byte)
      .field("rewardStatus", &DungeonInfo::rewardStatus, Wire::Byte)
      .field("extraAmount", &DungeonInfo::extraAmount, Wire::Short);
  // The three difficulties are separate pairs of members, not a list, so choosing one by number
  // needs a case for each.
  describe<PointReferenceVO>("com.dat.vo.PointReferenceVO")
      .field("mode1Name", &PointReferenceVO::mode1Name, Wire::String)
      .field("mode1Id", &PointReferenceVO::mode1Id, Wire::Int)
      .field("mode2Name", &PointReferenceVO::mode2Name, Wire::String)
      .field("mode2Id", &PointReferenceVO::mode2Id, Wire::Int)
      .field("mode3Name", &PointReferenceVO::mode3Name, Wire::String)
      .field("mode3Id", &PointReferenceVO::mode3Id, Wire::Int);
  // `referenceInfo` is a single reference, though its wire kind is the same as that of the list in
  // `PlayerDungeon`. It can be empty, so check it before use.
  describe<PointInfo>("com.dat.vo.PointInfo")
      .field("baseID", &PointInfo::baseID, Wire::Short)
      .field("starLevel", &PointInfo::starLevel, Wire::Byte)
      .field("acttackTimes", &PointInfo::acttackTimes, Wire::Byte)
      .field("referenceInfo", &PointInfo::referenceInfo, Wire::Record);
}

}  // namespace records
