/*
 * Ties the entries of an account's player list and the large login answer to their class names,
 * field names and wire kinds. LoginMsg gathers records of many features in one flat list of
 * fields; the nested types are described by their own register functions, such as Hero in
 * registerGoods, BloodWarReport in registerJourney and RecruitInfo in registerRecharge.
 */
#include "records/Login.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerLogin() {
  describe<LoginVO>("com.dat.vo.LoginVO")
      .field("id", &LoginVO::id, Wire::Long)
      .field("name", &LoginVO::name, Wire::String)
      .field("level", &LoginVO::level, Wire::Short);
  // Some short names belong to one feature only: layer is that of the blood war and stars that of
  // destiny, while PlayerTower uses the same two names for the tower. The lists zhenfaList,
  // zhenfaCardList, beatSet and rewardIdSet are plain numbers bound as Byte or Short; the other
  // lists are vectors of Ref bound as Record. A new list needs the kind that fits its elements.
  describe<LoginMsg>("com.dat.vo.LoginMsg")
      .field("heroList", &LoginMsg::heroList, Wire::Record)
      .field("heroChipList", &LoginMsg::heroChipList, Wire::Record)
      .field("recruitInfoList", &LoginMsg::recruitInfoList, Wire::Record)
      .field("zhenfaList", &LoginMsg::zhenfaList, Wire::Byte)
      .field("zhenfaCardList", &LoginMsg::zhenfaCardList, Wire::Byte)
      .field("stars", &LoginMsg::stars, Wire::Short)
      .field("maxActivateId", &LoginMsg::maxActivateId, Wire::Short)
      .field("destinySkillId", &LoginMsg::destinySkillId, Wire::Short)
      .field("userEquipList", &LoginMsg::userEquipList, Wire::Record)
      .field("equipChipList", &LoginMsg::equipChipList, Wire::Record)
      .field("treasureList", &LoginMsg::treasureList, Wire::Record)
      .field("treasureChipList", &LoginMsg::treasureChipList, Wire::Record)
      .field("userItemList", &LoginMsg::userItemList, Wire::Record)
      .field("muhonList", &LoginMsg::muhonList, Wire::Record)
      .field("layer", &LoginMsg::layer, Wire::Short)
      .field("beatSet", &LoginMsg::beatSet, Wire::Byte)
      .field("rewardIdSet", &LoginMsg::rewardIdSet, Wire::Short)
      .field("bloodWarReportList", &LoginMsg::bloodWarReportList, Wire::Record)
      .field("attrVOList", &LoginMsg::attrVOList, Wire::Record)
      .field("rewardCenterInfo", &LoginMsg::rewardCenterInfo, Wire::Record)
      .field("energyRecoverTime", &LoginMsg::energyRecoverTime, Wire::Long)
      .field("naiLiRecoverTime", &LoginMsg::naiLiRecoverTime, Wire::Long)
      .field("energy", &LoginMsg::energy, Wire::Short)
      .field("naiLi", &LoginMsg::naiLi, Wire::Short)
      .field("noticeList", &LoginMsg::noticeList, Wire::Record)
      .field("dailyActivityInfos", &LoginMsg::dailyActivityInfos, Wire::Record)
      .field("fundInfos", &LoginMsg::fundInfos, Wire::Record)
      .field("conDays", &LoginMsg::conDays, Wire::Byte)
      .field("pointVipBuyAmount", &LoginMsg::pointVipBuyAmount, Wire::Short)
      .field("loginDays", &LoginMsg::loginDays, Wire::Short)
      .field("onlineRewardId", &LoginMsg::onlineRewardId, Wire::Short)
      .field("onlineTimes", &LoginMsg::onlineTimes, Wire::Int);
}

}  // namespace records
