/*
 * Works out prices, limits and rewards from table rows that the caller passes in, along with the
 * level, title or topic that applies. No state is kept between calls. `taskReward` alone looks up
 * further rows itself, for the hall's bonus and the topic's multiple.
 */
#include "game/state/alliance/BuildingOffers.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "game/state/alliance/AllianceTypes.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace game {

IncenseOffer incenseOffer(const AllianceBuildConfig& city, int tier) {
  using Keys = PlayerAttributeKeys;
  switch (tier) {
    case IncenseType::TEN_MILE_SMELL:
      return {Keys::SILVER, city.shiCostSilver, city.shiRewardFund, city.shiRewardContribute};
    case IncenseType::HUNDRED_MILE_SMELL:
      return {Keys::GOLDEN, city.baiCostGolden, city.baiRewardFund, city.baiRewardContribute};
    case IncenseType::THOUSAND_MILE_SMELL:
      return {Keys::GOLDEN, city.qianCostGolden, city.qianRewardFund, city.qianRewardContribute};
    // An unknown tier yields zeros throughout, its currency included.
    default:
      return {};
  }
}

TaskReward taskReward(const AllianceTaskConfig& task, int hallLevel, int topic) {
  constexpr std::int64_t Whole = AllianceConstant::TASK_ADD_PERCENT;
  const auto hall = LocalDataMgr::getCfg<AllianceBuildConfig>(hallLevel);
  const auto multiple = LocalDataMgr::getCfg<KeyConfig>(ConstantType::ALLIANCE_TASK_TOPIC_REWARD);
  TaskReward reward;
  // Multiplies before dividing, so the bonus is not lost to rounding: 15 with a `taskAdd` of 150
  // gives 15 * 1150 / 1000 = 17. Without a row for the hall the fund stays as it is.
  reward.fund = static_cast<int>(task.fund * (Whole + (hall ? hall->taskAdd : 0)) / Whole);
  // Left unset for other topics, so that `total()` multiplies by 1.
  if (task.type == topic && multiple) reward.multiple = multiple->val;
  return reward;
}

int buyLimit(const AllianceShopConfig& article, int title) {
  switch (title) {
    case AllianceTitleType::LEADER:
      return article.leaderBuys;
    case AllianceTitleType::VICE:
      return article.viceBuys;
    case AllianceTitleType::NORMAL:
      return article.normalBuys;
    default:
      return 0;
  }
}

// A base of 100 and a step of 50 make 250 at level 3; level 0 pays just the base.
int studyPrice(const AllianceTechConfig& skill, int level) {
  return skill.costFund + level * skill.costFundAdd;
}

int learnPrice(const AllianceTechConfig& skill, int level) {
  return skill.costContribute + level * skill.costContributeAdd;
}

}  // namespace game
