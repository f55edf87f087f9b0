#pragma once

#include "game/Words.h"

namespace game {

/// A level of a building. The main city's row also holds for the alliance as a whole.
struct AllianceBuildConfig : Counted {
  int id = 0;             ///< the level
  int capacity = 0;       ///< members
  int costFund = 0;       ///< to raise the main city from this level
  int buildCostFund = 0;  ///< to raise any other building

  // The three kinds of incense
  int shiCostSilver = 0;
  int shiRewardFund = 0;
  int shiRewardContribute = 0;
  int baiCostGolden = 0;
  int baiRewardFund = 0;
  int baiRewardContribute = 0;
  int qianCostGolden = 0;
  int qianRewardFund = 0;
  int qianRewardContribute = 0;

  int taskAdd = 0;           ///< thousandths more fund from tasks
  std::string donateReward;  ///< for each member, to the first three donors: "5_3_2"
  int rewardGold = 0;        ///< welfare for reaching this level, if any
  int seekFund = 0;          ///< the price of a seek for welfare
  std::string goldRange;     ///< what a seek can bring
};

/// An article of the alliance's shop.
struct AllianceShopConfig : Counted {
  int id = 0;
  std::string goods;
  int type = 0;  ///< of `AllianceShopType`
  int rate = 0;
  int level = 0;        ///< a personal article is offered at exactly this level of the shop
  int totalAmount = 0;  ///< the snap sale's stock, for the whole alliance
  int leaderBuys = 0;
  int viceBuys = 0;
  int normalBuys = 0;
  int costContribute = 0;
};

struct AllianceTaskConfig : Counted {
  int id = 0;
  int quality = 0;
  int type = 0;  ///< its topic
  std::string name;
  std::string icon;
  int costTime = 0;  ///< minutes
  int costGold = 0;  ///< to finish it at once
  int fund = 0;      ///< before the bonuses of the task hall and of the day's topic
  int contribute = 0;
};

/// A skill of the altar. Each level adds the `…Add` to its price.
struct AllianceTechConfig : Counted {
  int id = 0;
  int openLevel = 0;  ///< of the altar
  std::string name;
  std::string desc;
  int attrKey = 0;  ///< the attribute that it raises, by which the server knows it too
  int attrValue = 0;
  int attrValAdd = 0;
  int costFund = 0;  ///< to study it
  int costFundAdd = 0;
  int costContribute = 0;  ///< to learn it
  int costContributeAdd = 0;
};

/// A level of the deity beast, or of its building.
struct AllianceBossRewardConfig : Counted {
  int id = 0;
  int feedTime = 0;   ///< the experience that the next level takes
  int dailyTime = 0;  ///< feeds a day
  int silver = 0;     ///< what a feed costs
  int fund = 0;       ///< and what it brings
  int contribute = 0;
  int stroll = 0;  ///< strolls a day
  int strollSilver = 0;
  int strollFund = 0;
  int strollContribute = 0;
  int hp = 0;
  int atkPercent = 0;  ///< in tenths of a percent
};

/// The text of an event in the log.
struct AllianceRecordConfig : Counted {
  int id = 0;
  std::string content;
};

void registerAllianceConfigs();

}  // namespace game
