#pragma once

#include "game/state/alliance/AllianceUtil.h"
#include "game/state/alliance/BuildingOffers.h"

namespace features::alliance {

// By `BuildingType`
int levelOf(int building);
int upgradePrice(int building);
/// How many levels it may still rise: the main city to the maximum, the others to the main city.
int levelsLeft(int building);
/// The main city waits until all the others have its level.
bool waitsForOthers(int building);
/// Sends the request, or tells the player what stands against it.
void orderUpgrade(int building);

bool isLeader();
/// Nothing when the table lacks it.
Ref<AllianceBuildConfig> mainCityRow();
int tasksLeft();

// Of the shop; never below 0
int purchasesLeft(const AllianceShopConfig& article);
int stockLeft(const AllianceShopConfig& article);

}  // namespace features::alliance
