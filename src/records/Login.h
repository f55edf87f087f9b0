#pragma once

#include "records/Activities.h"
#include "records/Journey.h"
#include "records/Recharge.h"
#include "records/Rewards.h"
#include "records/Social.h"

namespace records {

/// One player of an account.
struct LoginVO : Counted {
  double id = Unset;
  std::string name;
  int level = 0;
};

/// The login bundle: all that the player has and is, in one answer. It is taken apart into the
/// answers of the single commands, so it is never kept.
struct LoginMsg : Counted {
  std::vector<Ref<Hero>> heroList;
  std::vector<Ref<HeroChip>> heroChipList;
  std::vector<Ref<RecruitInfo>> recruitInfoList;
  std::vector<int> zhenfaList;      ///< formation cards in use, slot by slot
  std::vector<int> zhenfaCardList;  ///< formation cards opened
  int stars = 0;                    ///< destiny: the star level
  int maxActivateId = 0;            ///< destiny: the last node activated
  int destinySkillId = 0;
  std::vector<Ref<UserEquip>> userEquipList;
  std::vector<Ref<EquipChip>> equipChipList;
  std::vector<Ref<Treasure>> treasureList;
  std::vector<Ref<TreasureChip>> treasureChipList;
  std::vector<Ref<UserItem>> userItemList;
  std::vector<Ref<Muhon>> muhonList;
  int layer = 0;                 ///< blood war: the layer reached
  std::vector<int> beatSet;      ///< blood war: types of the monsters beaten on it
  std::vector<int> rewardIdSet;  ///< blood war: rewards taken
  std::vector<Ref<BloodWarReport>> bloodWarReportList;
  std::vector<Ref<AttributeVO>> attrVOList;  ///< those that the request asked for
  std::vector<Ref<RewardEntity>> rewardCenterInfo;
  double energyRecoverTime = Unset;  ///< start of the running recovery periods
  double naiLiRecoverTime = Unset;
  int energy = 0;
  int naiLi = 0;  ///< stamina
  std::vector<Ref<Notice>> noticeList;
  std::vector<Ref<DailyActivityInfo>> dailyActivityInfos;
  std::vector<Ref<FundInfo>> fundInfos;
  int conDays = 0;            ///< consecutive login days
  int pointVipBuyAmount = 0;  ///< campaign challenges bought
  int loginDays = 0;
  int onlineRewardId = 0;  ///< the last online gift taken
  int onlineTimes = 0;     ///< seconds counted toward the next one
};

}  // namespace records
