#pragma once

#include "game/state/alliance/AllianceConfigs.h"

// What the alliance's buildings ask and give. These rules read nothing but the tables.
namespace game {

struct IncenseOffer {
  int currency = 0;  ///< the attribute that it is paid in
  int cost = 0, fund = 0, contribution = 0;
};
/// Of an `IncenseType`, by the main city's row.
IncenseOffer incenseOffer(const AllianceBuildConfig& city, int tier);

struct TaskReward {
  int fund = 0;                 ///< with the hall's bonus
  std::optional<int> multiple;  ///< for a task of the day's topic
  int total() const { return fund * multiple.value_or(1); }
};
TaskReward taskReward(const AllianceTaskConfig& task, int hallLevel, int topic);

/// How often a member of that title may buy it.
int buyLimit(const AllianceShopConfig& article, int title);

// The price of the level after that one
int studyPrice(const AllianceTechConfig& skill, int level);
int learnPrice(const AllianceTechConfig& skill, int level);

}  // namespace game
