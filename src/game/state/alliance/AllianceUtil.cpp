/*
 * Answers questions about the player's alliance by joining two sources: table rows, looked up by
 * level, type or id, and the live state in the shared `AllianceModel`. Results are worked out
 * afresh on each call, so they follow the model as it changes. Building levels drive much of it:
 * the main city's level sets the capacity and the welfare reached, the altar's opens skills, and
 * the beast's picks its reward row. Of the functions here only `deleteTaskById` writes to the
 * model.
 */
#include "game/state/alliance/AllianceUtil.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"

namespace game {
namespace {

int levelOfBuilding(int type) {
  return AllianceModel::instance()->getBuildingLevel(type);
}

}  // namespace

int AllianceUtil::getCreateSilver() {
  return constant(ConstantType::SILVER_CREATE_ALLIANCE);
}

int AllianceUtil::getCreateGold() {
  return constant(ConstantType::GOLD_CREATE_ALLIANCE);
}

// A `quitTime` of 0 means no quit to wait for, and without that test it would be read as a real
// moment. The comparison is strict, so the wait is already over at the very millisecond that
// `getQuitAllianceCD` returns.
bool AllianceUtil::isInQuitAllianceCD(double quitTime) {
  return quitTime > 0 && getQuitAllianceCD(quitTime) > Managers::maintimes().time();
}

double AllianceUtil::getQuitAllianceCD(double quitTime) {
  // Times are in milliseconds: a quit at 1000000 ends its wait at 4600000.
  constexpr double OneHour = 3600000;
  return quitTime + OneHour;
}

int AllianceUtil::getCapacityByLevel(int level) {
  const auto row = LocalDataMgr::getCfg<AllianceBuildConfig>(level);
  return row ? row->capacity : 0;
}

int AllianceUtil::getAllianceLevel() {
  return levelOfBuilding(BuildingType::MAIN_CITY);
}

// The titles' texts lie in a row in the order of `AllianceTitleType`, so LEADER (1) reads text
// 2546. A change to the enum's order must be matched in the texts.
std::string AllianceUtil::getAllianceTitle(int title) {
  constexpr int FirstText = 2545;
  const bool known = title >= AllianceTitleType::NONE && title <= AllianceTitleType::NORMAL;
  return known ? textOf(FirstText + title) : "";
}

int AllianceUtil::getMyTitle() {
  const auto self = AllianceModel::instance()->mySelf();
  return self ? self->allianceTitle : AllianceTitleType::NONE;
}

// NONE (0) has no frame, so the clip stays as it was.
void AllianceUtil::setTitleMC(const Ref<Clip>& clip, int title) {
  if (clip && title >= AllianceTitleType::LEADER && title <= AllianceTitleType::NORMAL)
    clip->gotoAndStop(title);
}

std::string AllianceUtil::getBuildingName(int type) {
  constexpr int FirstText = 2549;
  // ALLIANCE_TASK (4) is the last with a text, 2553; ALLIANCE_FIGHT gives "".
  const bool known = type >= BuildingType::MAIN_CITY && type <= BuildingType::ALLIANCE_TASK;
  return known ? textOf(FirstText + type) : "";
}

int AllianceUtil::getBuildingMaxLevel() {
  return constant(ConstantType::ALLAINCE_BUILDING_MX_LEVEL);
}

// `level` picks the row; the main city has its own cost column, and the other types share one.
int AllianceUtil::getUpgradeBuildingCost(int level, int type) {
  const auto row = LocalDataMgr::getCfg<AllianceBuildConfig>(level);
  if (!row) return 0;
  return type == BuildingType::MAIN_CITY ? row->costFund : row->buildCostFund;
}

// The loop stops before ALLIANCE_FIGHT, which has no level and would otherwise be compared too.
// With the city at 3 and the beast at 2 the answer is false.
bool AllianceUtil::canUpgradeMainCity() {
  for (int type = BuildingType::ALLIANCE_SHOP; type <= BuildingType::ALLIANCE_TASK; ++type) {
    if (levelOfBuilding(type) < getAllianceLevel()) return false;
  }
  return true;
}

double AllianceUtil::getRankCountDownTime() {
  // The smallest unit comes first: milliseconds, seconds, minutes, hours.
  return Mobile::configServerDate(999, 59, 59, 23);
}

std::vector<AllianceWelfareTarget> AllianceUtil::getAllianceWelfareList() {
  const std::vector<int> paid = AllianceModel::instance()->welfareList();
  std::vector<AllianceWelfareTarget> targets;
  for (const auto& row : LocalDataMgr::getAllCfgsByName<AllianceBuildConfig>()) {
    if (row->rewardGold != 0) targets.push_back({row->id, std::ranges::count(paid, row->id) > 0});
  }
  // `isArriveFinalTarget` takes the last entry as the highest level, so this order must stay.
  sortBy(targets, &AllianceWelfareTarget::level);
  return targets;
}

bool AllianceUtil::isArriveFinalTarget() {
  const auto targets = getAllianceWelfareList();
  // The test for an empty list must come first, since `back()` on one is undefined.
  return !targets.empty() && isArriveTarget(targets.back().level) &&
         AllianceModel::instance()->getMemberCount() >= getCapacity();
}

double AllianceUtil::getSnapCountDownTime() {
  constexpr double TwoHours = 7200000;
  const double midnight = Mobile::configServerDate(0, 0, 0, 0);
  // At 05:30 this is floor(2.75) = 2 whole periods, so the result is 06:00. At exactly 06:00 it is
  // 3, and the result is already 08:00.
  const double periods = std::floor((Managers::maintimes().time() - midnight) / TwoHours);
  return midnight + (periods + 1) * TwoHours;
}

std::vector<Ref<AllianceShopConfig>> AllianceUtil::getShopItemsByType(int type, int level) {
  return LocalDataMgr::getAlikeCfgs<AllianceShopConfig>({type, level}, {"type", "level"});
}

// `tab` is one of the shop's tabs, counted from 0, and not an article's `type`, which starts at 1.
// An article without a purchase in that list counts 0.
int AllianceUtil::getShopItemSwopTimes(int tab, int id) {
  const Ref<AllianceModel> model = AllianceModel::instance();
  for (auto [article, count] : model->getShopListByType(tab)) {
    if (article == id) return count;
  }
  return 0;
}

std::vector<Ref<AllianceTechConfig>> AllianceUtil::getAltarSkillList() {
  const int level = levelOfBuilding(BuildingType::MAGIC_ALTAR);
  auto skills = LocalDataMgr::getAllCfgsByName<AllianceTechConfig>();
  // A skill that opens at exactly the altar's level is kept.
  std::erase_if(skills, [level](const auto& skill) { return skill->openLevel > level; });
  sortBy(skills, descending(&AllianceTechConfig::id));
  return skills;
}

// Sums over the opened skills only, so a level learned in a skill above the altar's level is not
// counted.
int AllianceUtil::getLearnedAltarSkillLevel() {
  int sum = 0;
  for (const auto& skill : getAltarSkillList()) {
    sum += AllianceModel::instance()->getLearnedLevelByKey(skill->attrKey);
  }
  return sum;
}

Ref<AllianceTaskVO> AllianceUtil::getTaskById(int taskId) {
  for (const auto& task : getTaskArr()) {
    // Entries emptied by `deleteTaskById` are null and must be skipped. With a repeated id this
    // finds the first, whereas `getTaskIndexById` finds the last.
    if (task && task->taskId == taskId) return task;
  }
  return nullptr;
}

int AllianceUtil::getTaskIndexById(int taskId) {
  const auto& tasks = getTaskArr();
  // The size is cast before the subtraction, so an empty list starts at -1 and skips the loop.
  int index = static_cast<int>(tasks.size()) - 1;
  while (index >= 0 && !(tasks[index] && tasks[index]->taskId == taskId)) --index;
  return index;
}

void AllianceUtil::deleteTaskById(int taskId) {
  for (auto& task : getTaskArr()) {
    // Emptying the entry instead of erasing it keeps the indices of the other tasks valid.
    if (task && task->taskId == taskId) task = nullptr;
  }
}

std::string AllianceUtil::getTaskNameByType(int type) {
  const auto row = LocalDataMgr::getCfg<AllianceTaskConfig>(type, "type");
  return row ? row->name : "";
}

int AllianceUtil::getAllianceBossLevel() {
  return levelOfBuilding(BuildingType::DEITY_BEAST);
}

Ref<AllianceBossRewardConfig> AllianceUtil::getAllianceBossCfg() {
  return LocalDataMgr::getCfg<AllianceBossRewardConfig>(getAllianceBossLevel());
}

bool AllianceUtil::popAllianceTip() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  return model->mainInfo() && model->taskTimes < AllianceConstant::DAILY_TASK_COUNT;
}

bool AllianceUtil::popAllianceDeityBeastTip() {
  const Ref<DeityBeastVO> beast = AllianceModel::instance()->deityBeast();
  const auto row = beast ? getAllianceBossCfg() : nullptr;
  if (!row) return false;
  // A stroll count that differs from the row's is enough for the dot. Feeding needs both an unfed
  // beast and a feed left today: with `dailyTime` 3 and `feedTimes` 2 the dot shows until `isFeed`
  // is set.
  return row->stroll != beast->strollTimes || (!beast->isFeed && row->dailyTime > beast->feedTimes);
}

}  // namespace game
