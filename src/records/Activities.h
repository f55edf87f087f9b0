#pragma once

#include "records/Record.h"

namespace records {

/// One activity that the server's operators set up. Its tiers, progress and claims are joined
/// texts.
struct ActivityDetail : Counted {
  int activityId = 0;
  int type = 0;  ///< of `ActivityType`
  std::string name;
  double startTime = Unset;
  double endTime = Unset;
  std::string rewards;       ///< one tier of goods after another, joined by ","
  std::string imgPath1;      ///< name of its picture
  double closeTime = Unset;  ///< when counting ends; rewards can be claimed until `endTime`
  std::string conditions;    ///< "kind_from_to", one a tier, joined by ","
  std::string introduce;     ///< html
  std::string info;          ///< what the type needs besides, joined by ","
  std::string received;      ///< numbers of the tiers claimed, from 1, joined by "_"
  std::string values;        ///< the player's progress, joined by "_"
  int value2 = 0;            ///< the player's points
};

/// The earlier form of an activity; only an answer that nobody asks for carries it.
struct ActivityInfo : Counted {
  int activityId = 0;
  int type = 0;
  std::string name;
  double startTime = Unset;
  double endTime = Unset;
  std::string rewards;
  std::string imgPath1;
};

/// When the player took the reward of an `ActivityInfo`.
struct PlayerActivityInfo : Counted {
  int activityId = 0;
  double receiveTime = Unset;
};

/// One row of an activity's ranking.
struct PlayerActivityRankVO : Counted {
  double playerId = Unset;
  std::string name;
  int rank = 0;  ///< from 1; 0 and less for none
  int value = 0;
};

/// The gifts that the player has claimed, by the ids of their tables.
struct PlayerActivity : Counted {
  std::vector<int> kaifuReward;   ///< for the opening of the server
  std::vector<int> dailyReward;   ///< for logging in day after day
  std::vector<int> levelRewards;  ///< for reaching a level
  double eatDate = Unset;         ///< the last peach meal
};

/// How far the player is in one daily challenge.
struct DailyActivityInfo : Counted {
  int activityId = 0;
  int amount = 0;  ///< challenges made today
  int mode = 0;    ///< highest difficulty won
};

/// A growth fund that the player bought.
struct FundInfo : Counted {
  int fundId = 0;
  int days = 0;           ///< paid out so far
  bool received = false;  ///< today's income is taken
};

/// The player's part in today's fight against the world boss.
struct PlayerBoss : Counted {
  int totalDamage = 0;
  int totalSilver = 0;  ///< earned by attacks, as is the prestige
  int totalPrestige = 0;
  int addAttack = 0;                 ///< bonus of the inspires, in hundredths of a percent
  int rank = 0;                      ///< 0 for none
  int status = 0;                    ///< flags of `PlayerBossStatusType`
  int inspireUseGolds = 0;           ///< inspires paid with gold
  int revivalAmount = 0;             ///< attacks lost
  double revivalTime = Unset;        ///< until when the player cannot attack
  double silverInspireTime = Unset;  ///< until when silver buys no inspire
  int allianceMorale = 0;            ///< the alliance's attack bonus in percent
};

/// One row of the last world boss's ranking.
struct BossRankPlayer : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int totalDamage = 0;
  std::string allianceName;
  int rank = 0;  ///< 0 for none
};

/// One row of the ranking while the world boss is fought.
struct DamageRankInfo : Counted {
  std::string playerName;
  int damage = 0;
  int totalSilver = 0;
  int rank = 0;
};

/// Another player's hit on the world boss.
struct BossDamageInfo : Counted {
  std::string playerName;
  int damage = 0;
};

}  // namespace records
