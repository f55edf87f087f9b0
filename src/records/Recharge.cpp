/*
 * Ties the records for drawing heroes and buying gold to their class names, field names and wire
 * kinds. Only PlayerRecharge nests another record, RechargeRewardVO.
 */
#include "records/Recharge.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerRecharge() {
  // With roundAmount 10 and amount 7, three draws are left in the round. Rule out roundAmount 0
  // first, since such a kind has no round to count down.
  describe<RecruitInfo>("com.dat.vo.RecruitInfo")
      .field("type", &RecruitInfo::type, Wire::Byte)
      .field("endTime", &RecruitInfo::endTime, Wire::Long)
      .field("firstRecruit", &RecruitInfo::firstRecruit, Wire::Byte)
      .field("amount", &RecruitInfo::amount, Wire::Byte)
      .field("roundAmount", &RecruitInfo::roundAmount, Wire::Byte)
      .field("rounds", &RecruitInfo::rounds, Wire::Byte);
  describe<RechargeConfig>("com.dat.vo.RechargeConfig")
      .field("id", &RechargeConfig::id, Wire::Byte)
      .field("type", &RechargeConfig::type, Wire::Byte)
      .field("rmb", &RechargeConfig::rmb, Wire::Int)
      .field("gold", &RechargeConfig::gold, Wire::Int)
      .field("extra", &RechargeConfig::extra, Wire::Int);
  describe<RechargeRewardVO>("com.dat.vo.RechargeRewardVO")
      .field("type", &RechargeRewardVO::type, Wire::Byte)
      .field("rewardId", &RechargeRewardVO::rewardId, Wire::Short)
      .field("rewarded", &RechargeRewardVO::rewarded, Wire::Byte)
      .field("dailyAmount", &RechargeRewardVO::dailyAmount, Wire::Byte);
  // An endTime of 0 means that there is no card, not one that ran out, so test for it before
  // comparing times.
  describe<PlayerRecharge>("com.dat.vo.PlayerRecharge")
      .field("firstRecharge", &PlayerRecharge::firstRecharge, Wire::Boolean)
      .field("infos", &PlayerRecharge::infos, Wire::Record)
      .field("endTime", &PlayerRecharge::endTime, Wire::Long)
      .field("receiveTime", &PlayerRecharge::receiveTime, Wire::Long);
}

}  // namespace records
