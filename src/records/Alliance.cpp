/*
 * Describes the alliance records to the runtime: alliances to join, the player's own one, its
 * members, applicants, log, tasks, servants and donation ranking. `registerAlliance` does this in
 * one run of independent chains, each tying a class name to a struct and its field names to
 * members and wire kinds. Player ids and times are `double` members that travel as Long.
 */
#include "records/Alliance.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerAlliance() {
  // `members` travels as a Short here but as a Byte in `AllianceMainInfoVO`; the kind belongs to
  // the record, not to the field name.
  describe<AllianceVO>("com.dat.vo.AllianceVO")
      .field("allianceId", &AllianceVO::allianceId, Wire::Int)
      .field("allianceName", &AllianceVO::allianceName, Wire::String)
      .field("allianceLevel", &AllianceVO::allianceLevel, Wire::Byte)
      .field("leaderName", &AllianceVO::leaderName, Wire::String)
      .field("playerLevel", &AllianceVO::playerLevel, Wire::Short)
      .field("declaration", &AllianceVO::declaration, Wire::String)
      .field("members", &AllianceVO::members, Wire::Short)
      .field("applyed", &AllianceVO::applyed, Wire::Boolean);
  // `anger` stays in tenths of a percent, so 125 means 12.5 percent. `voted` has a meaning only
  // while `accused` is true.
  describe<AllianceMainInfoVO>("com.dat.vo.AllianceMainInfoVO")
      .field("name", &AllianceMainInfoVO::name, Wire::String)
      .field("fund", &AllianceMainInfoVO::fund, Wire::Int)
      .field("anger", &AllianceMainInfoVO::anger, Wire::Short)
      .field("notice", &AllianceMainInfoVO::notice, Wire::String)
      .field("members", &AllianceMainInfoVO::members, Wire::Byte)
      .field("accused", &AllianceMainInfoVO::accused, Wire::Boolean)
      .field("voted", &AllianceMainInfoVO::voted, Wire::Boolean);
  // A `logoutTime` of 0 is a real value that marks a member as online, so it must not be taken for
  // a missing time or shown as a date.
  describe<AllianceMemberVO>("com.dat.vo.AllianceMemberVO")
      .field("playerId", &AllianceMemberVO::playerId, Wire::Long)
      .field("level", &AllianceMemberVO::level, Wire::Short)
      .field("name", &AllianceMemberVO::name, Wire::String)
      .field("fight", &AllianceMemberVO::fight, Wire::Int)
      .field("contribute", &AllianceMemberVO::contribute, Wire::Int)
      .field("totalDonate", &AllianceMemberVO::totalDonate, Wire::Int)
      .field("offerFund", &AllianceMemberVO::offerFund, Wire::Int)
      .field("allianceTitle", &AllianceMemberVO::allianceTitle, Wire::Byte)
      .field("logoutTime", &AllianceMemberVO::logoutTime, Wire::Long);
  describe<ApplyInfoVO>("com.dat.vo.ApplyInfoVO")
      .field("playerId", &ApplyInfoVO::playerId, Wire::Long)
      .field("name", &ApplyInfoVO::name, Wire::String)
      .field("level", &ApplyInfoVO::level, Wire::Short)
      .field("fight", &ApplyInfoVO::fight, Wire::Int)
      .field("applyTime", &ApplyInfoVO::applyTime, Wire::Long);
  // `info` holds only the values for the template's marks: "5_20" supplies two of them, 5 and 20.
  // The line can be built only together with the template that `templateId` names.
  describe<AllianceRecord>("com.dat.vo.AllianceRecord")
      .field("templateId", &AllianceRecord::templateId, Wire::Byte)
      .field("createTime", &AllianceRecord::createTime, Wire::Long)
      .field("info", &AllianceRecord::info, Wire::String);
  // `endTime` also tells whether the task runs at all, so test it for 0 or less before working out
  // the time left.
  describe<AllianceTaskVO>("com.dat.vo.AllianceTaskVO")
      .field("taskId", &AllianceTaskVO::taskId, Wire::Byte)
      .field("endTime", &AllianceTaskVO::endTime, Wire::Long);
  // Two players share this record: `memberId` is the one held and `masterId` the holder. The
  // combat power is the holder's; the record carries none for the member.
  describe<AllianceServantVO>("com.dat.vo.AllianceServantVO")
      .field("memberId", &AllianceServantVO::memberId, Wire::Long)
      .field("name", &AllianceServantVO::name, Wire::String)
      .field("icon", &AllianceServantVO::icon, Wire::Short)
      .field("vipLevel", &AllianceServantVO::vipLevel, Wire::Byte)
      .field("masterId", &AllianceServantVO::masterId, Wire::Long)
      .field("masterName", &AllianceServantVO::masterName, Wire::String)
      .field("masterFightCapcity", &AllianceServantVO::masterFightCapcity, Wire::Int);
  // The row holds no rank, unlike the board rows described in `Arena.cpp`.
  describe<DonateRankVO>("com.dat.vo.DonateRankVO")
      .field("name", &DonateRankVO::name, Wire::String)
      .field("contribution", &DonateRankVO::contribution, Wire::Int);
}

}  // namespace records
