#pragma once

#include "game/Words.h"

namespace game {

/// A gift for reaching a level.
struct LevelRewardConfig : Counted {
  int id = 0;
  int level = 0;
  std::string rewards;
};

/// The gift for the player's login day `id`.
struct KaiFuRewardConfig : Counted {
  int id = 0;
  std::string rewards;
};

/// A gift for staying online; they come in the order of their ids, from 1.
struct OnlineGiftConfig : Counted {
  int id = 0;
  int onlineTime = 0;  ///< seconds after the gift before
  std::string rewards;
};

/// The gift for logging in `id` days in a row.
struct ContinueLoginRewardConfig : Counted {
  int id = 0;
  std::string rewards;
};

/// A growth fund: bought once, it pays gold day by day.
struct FundConfig : Counted {
  int id = 0;
  std::string name;
  int vipLevel = 0;
  int level = 0;
  int price = 0;
  int days = 0;
  int golden = 0;  ///< a day
};

/// This table and the next two are the server's; no rule here reads them.
struct SingleExchangeConfig : Counted {
  int id = 0;
  int type = 0;
  int gold = 0;
  std::string rewards;
};

struct AccumulaationExchangeConfig : Counted {
  int id = 0;
  int type = 0;
  int gold = 0;
  std::string rewards;
};

struct DailyLoginRewardConfig : Counted {
  int id = 0;
};

/// The world boss. Attack bonuses are in hundredths of a percent.
struct BossConfig : Counted {
  int id = 0;
  int monsterId = 0;
  std::string openTime;  ///< hour_minute_minutes
  int background = 0;
  int openLevel = 0;
  int initLevel = 0;
  int initHp = 0;
  int autoCostGold = 0;   ///< paid once a boss
  int addPrestige = 0;    ///< of every attack
  int koAddPrestige = 0;  ///< more, for the killing blow
  int inspireAddAttack = 0;
  int inspireMaxAttack = 0;
  int inspireCostSilver = 0;
  int inspireCoolTime = 0;
  int inspireSilverRate = 0;
  int inspireCostGold = 0;
  int inspireCostGoldAdd = 0;  ///< with each gold inspire
  int inspireGoldRate = 0;
  int allianceAddAttack = 0;
  int allianceMaxAttack = 0;
  int rewardRate = 0;
  int winAddPrestige = 0;
  std::string initReward;  ///< kind_id
};

/// A daily challenge.
struct DailyActivityConfig : Counted {
  int id = 0;
  std::string name;
  int openLevel = 0;
  std::string npcIds;  ///< one entry a wave
  int background = 0;
  std::string openTime;  ///< the free windows
  int dropIds = 0;
  int dailyAmount = 0;  ///< challenges a day without a ticket
  int rewardFail = 0;
  int forceGolden = 0;  ///< to enter outside the free windows
  int maxRounds = 0;
  int itemId = 0;
};

/// A tier of a challenge that pays by damage; they stand in rising order.
struct DamageRewardConfig : Counted {
  int id = 0;
  int activityId = 0;
  int damage = 0;
  int atrrKey = 0;
  int vale = 0;            ///< the bonus for reaching the tier
  double damageRatio = 0;  ///< the share of the damage that is paid at this tier
};

void registerActivityConfigs();

}  // namespace game
