#pragma once

#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/alliance/AllianceModel.h"

namespace game {

/// A level of the main city that brings gold.
struct AllianceWelfareTarget {
  int level = 0;
  bool paid = false;
  bool operator==(const AllianceWelfareTarget&) const = default;
};

/// The alliance's rules. A row that the tables lack gives 0, "" or nothing.
struct AllianceUtil {
  // Founding and leaving
  static int getCreateSilver();
  static int getCreateGold();
  static bool isInQuitAllianceCD(double quitTime);
  /// When the cool-down after that quit ends.
  static double getQuitAllianceCD(double quitTime);
  /// Whether the player's own is over, so that he may join or found one.
  static bool mayJoin() { return !isInQuitAllianceCD(AllianceModel::instance()->quitAllianceCD); }

  // Members
  static int getCapacityByLevel(int level);
  /// Of the player's own alliance, whose level is that of its main city.
  static int getAllianceLevel();
  static int getCapacity() { return getCapacityByLevel(getAllianceLevel()); }
  static std::string getAllianceTitle(int title);
  static int getMyTitle();
  /// The clip has a frame for each title.
  static void setTitleMC(const Ref<Clip>& clip, int title);

  // Buildings, by `BuildingType`
  static std::string getBuildingName(int type);
  static std::string getAllianceBuildingName(int type) { return getBuildingName(type); }
  static int getBuildingMaxLevel();
  static int getUpgradeBuildingCost(int level, int type);
  /// No other building may lag behind it.
  static bool canUpgradeMainCity();
  /// The last millisecond of the server's day.
  static double getRankCountDownTime();

  // Welfare
  /// The lowest level first.
  static std::vector<AllianceWelfareTarget> getAllianceWelfareList();
  static bool isArriveTarget(int level) { return getAllianceLevel() >= level; }
  /// Every target is reached, and the alliance is full.
  static bool isArriveFinalTarget();

  // The shop
  /// The server's next even hour, when the snap sale and the tasks are renewed.
  static double getSnapCountDownTime();
  static std::vector<Ref<AllianceShopConfig>> getShopItemsByType(int type, int level);
  static int getShopItemSwopTimes(int tab, int id);

  // The altar
  /// The skills that its level opens, the highest id first.
  static std::vector<Ref<AllianceTechConfig>> getAltarSkillList();
  static int getLearnedAltarSkillLevel();

  // Tasks
  static AllianceModel::Tasks& getTaskArr() { return AllianceModel::instance()->taskList(); }
  static Ref<AllianceTaskVO> getTaskById(int taskId);
  /// Of the last one of that id; -1 without one.
  static int getTaskIndexById(int taskId);
  /// Leaves empty entries, and tells nobody.
  static void deleteTaskById(int taskId);
  static std::string getTaskNameByType(int type);

  // The deity beast's building
  static int getAllianceBossLevel();
  static Ref<AllianceBossRewardConfig> getAllianceBossCfg();

  // Red dots: tasks are left today; the beast can be walked or fed
  static bool popAllianceTip();
  static bool popAllianceDeityBeastTip();
};

}  // namespace game
