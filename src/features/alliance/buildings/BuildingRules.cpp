/*
 * Works out, from the alliance model and the config tables, what a building costs, how far it may
 * rise, and what is left of the daily tasks and of the shop's articles. No result is stored: each
 * call reads the current state again, so a view gets new numbers by asking again after an update.
 * orderUpgrade is the one that acts, using the others as its checks.
 */
#include "features/alliance/buildings/BuildingRules.h"

#include "features/alliance/AllianceRequests.h"

namespace features::alliance {

int levelOf(int building) {
  return AllianceModel::instance()->getBuildingLevel(building);
}

int upgradePrice(int building) {
  return AllianceUtil::getUpgradeBuildingCost(levelOf(building), building);
}

int levelsLeft(int building) {
  // The cap of an ordinary building is the alliance's level: at alliance level 5, a building of
  // level 3 has 2 left. A building at or past its cap gives 0.
  const int top = building == BuildingType::MAIN_CITY ? AllianceUtil::getBuildingMaxLevel()
                                                      : AllianceUtil::getAllianceLevel();
  return std::max(0, top - levelOf(building));
}

bool waitsForOthers(int building) {
  return building == BuildingType::MAIN_CITY && !AllianceUtil::canUpgradeMainCity();
}

void orderUpgrade(int building) {
  constexpr int TooLittleFund = 2566, OthersLagBehind = 2576;
  // The fund is checked first, so a player who fails both checks is told about the fund alone.
  if (AllianceModel::instance()->fund() <= upgradePrice(building))
    return TipsView::showTips(textOf(TooLittleFund));
  if (waitsForOthers(building))
    return TipsView::showTips(textOf(OthersLagBehind, levelOf(building)));
  requestUpgrade(building);
}

bool isLeader() {
  return AllianceUtil::getMyTitle() == AllianceTitleType::LEADER;
}

Ref<AllianceBuildConfig> mainCityRow() {
  return LocalDataMgr::getCfg<AllianceBuildConfig>(AllianceUtil::getAllianceLevel());
}

int tasksLeft() {
  return std::max(0, AllianceConstant::DAILY_TASK_COUNT - AllianceModel::instance()->taskTimes);
}

int purchasesLeft(const AllianceShopConfig& article) {
  const int bought = AllianceUtil::getShopItemSwopTimes(AllianceShopType::PERSON_TAB, article.id);
  // The limit depends on the player's title, so it can fall below what was already bought; the
  // result is then 0.
  return std::max(0, buyLimit(article, AllianceUtil::getMyTitle()) - bought);
}

int stockLeft(const AllianceShopConfig& article) {
  const int sold = AllianceUtil::getShopItemSwopTimes(AllianceShopType::SNAP_TAB, article.id);
  return std::max(0, article.totalAmount - sold);
}

}  // namespace features::alliance
