#pragma once

#include "game/Words.h"

/// The campaign is a ladder of chapters ("dungeon" in names) made of stages ("point"), listed under
/// the buildings of a world map ("screen"). Beside it runs a ladder of elite stages. Ids are
/// consecutive: stage n + 1 follows stage n, also across chapters.
namespace game {

struct DungeonType {
  enum : int { NORMAL = 1, ELITE = 2 };
};

/// The difficulties, each worth one star. Elite stages are fought in the first.
struct DungeonMode {
  enum : int { EASY = 1, NORMAL = 2, HARD = 3 };
};

/// What a stored fight report tells of.
struct FightReportType {
  enum : int { Normal_Level = 1, Activity_BloodWar = 2 };
};

/// A chapter.
struct DungeonConfig : Counted {
  int id = 0;
  std::string name;
  int screen = 0;
  int openLevel = 0;
  int background = 0;
  int extraAmount = 0;  ///< attacks after the last star that earn the extra reward; 0 for none
  std::string extraReward;
  std::string reward1, reward2, reward3;  ///< the star boxes, stars_dropId; "" for none
  /// The featured reward: picture, drop id, text id of the hero's line, x and y of the hero and of
  /// the line.
  std::string enterShowID;
  std::string dropReward;  ///< goods that the chapter list shows
};

/// What normal and elite stages have in common.
struct StageConfig : Counted {
  int id = 0;
  std::string name;
  int icon = 0;          ///< the hero who stands for it
  std::string troopIds;  ///< one troop a wave
  int background = 0;
  int costEnergy = 0;
  int dailyAmount = 0;  ///< wins a day; elite stages share `DAILY_EILTE_LEVEL` instead
  int dropId = 0;
  int ratio1 = 0, ratio2 = 0, ratio3 = 0;  ///< above 0 where it offers that difficulty
  int silver1 = 0, silver2 = 0, silver3 = 0;
  int lingqi1 = 0, lingqi2 = 0, lingqi3 = 0;

  // By `DungeonMode`
  int ratio(int mode) const { return pick(mode, ratio1, ratio2, ratio3); }
  int silver(int mode) const { return pick(mode, silver1, silver2, silver3); }
  int lingqi(int mode) const { return pick(mode, lingqi1, lingqi2, lingqi3); }

 private:
  static int pick(int mode, int easy, int normal, int hard);
};

/// A stage of a chapter.
struct PointConfig : StageConfig {
  enum Kind : int { BOSS = 1, LEADER = 2, DOGFACE = 3 };

  int dungeonId = 0;
  int type = 0;  ///< of `Kind`
  std::string clsName;
  std::string position;  ///< x_y on the chapter's picture
  std::string points;    ///< the dots of the path to the next stage
};

struct EliteDungeonConfig : StageConfig {
  int screen = 0;
  int pointId = 0;      ///< it opens with the chapter after this stage's
  int firstDropId = 0;  ///< in place of `dropId` until the first win
};

/// A building of both world maps.
struct DungeonScreenConfig : Counted {
  int id = 0;
  std::string name;
  std::string clsName;   ///< its symbol, "jz_" and the id
  std::string position;  ///< x_y on the map
  std::string points;    ///< the dots of the path to the next building
};

/// An offer of the exchange for elite stars.
struct StarSwopConfig : Counted {
  int id = 0;
  std::string goods;
  int costStar = 0;
  int dailyAmount = 0;  ///< exchanges allowed
  int totalAmount = 0;  ///< not 0: they are counted for good, not by the day
};

/// A wave of enemies. The client gets them with the fight's report.
struct TroopConfig : Counted {
  int id = 0;
  std::string monsterIds;
  std::string name;
  int level = 0;
  std::string scale;
};

void registerCampaignConfigs();

}  // namespace game
