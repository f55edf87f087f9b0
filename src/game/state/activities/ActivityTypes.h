#pragma once

#include <array>

namespace game {

struct ActivityType {
  /// Kinds of activity.
  enum : int { ACTIVITY_DAILY = 1, ACTIVITY_BOSS, ACTIVITY_BLOOD };
  /// The daily challenges.
  enum : int { ACTIVITY_SLIVER = 1, ACTIVITY_WAKAN, ACTIVITY_TREASURE, ACTIVITY_HORSE };
  static constexpr int ACTIVITY_BOSS_ID = 1;

  /// The tickets for one challenge more; `ITEM_IDS` has them in the order of the challenges.
  enum : int { ITEM_SILVER = 2012, ITEM_WAKAN = 2013, ITEM_HORSE = 2014, ITEM_TREASURE = 2015 };
  static constexpr std::array<int, 4> ITEM_IDS{ITEM_SILVER, ITEM_WAKAN, ITEM_TREASURE, ITEM_HORSE};

  /// Tabs of the activities hall.
  enum : int {
    ENERGY = 100,
    FUND,
    MYSTERY_SHOP,
    MONTH_CARD,
    ACT_RECRUIT,
    ACT_RANK_TURN,
    BAI_GU_JING,
    ACT_SHOP = 995,
    CHARGE_COST_TOTAL,
    CHARGE_TOTAL,
    ONCE_CHARGE,
    HOLIDAY_ACT,
  };
  static constexpr std::array<int, 5> VIEW_ACTIVITY_TYPES{ACT_SHOP, CHARGE_COST_TOTAL, CHARGE_TOTAL,
                                                          ONCE_CHARGE, HOLIDAY_ACT};

  /// The `type` of an `ActivityDetail`.
  enum : int {
    LOGIN = 1,  ///< a holiday gift
    ACHIEVE,    ///< a race to a level or a power
    SINGLE_RECHARGE,
    CUMULATIVE_RECHARGE,
    CUMULATIVE_COST,
    RANK,
    TURNTABLE,
    SECRET_STORE,  ///< a limited sale
    RECRUIT,
    ROULETTE_RANK,  ///< the prize wheel with its ranking
  };

  /// Silver and wakan pay by the damage dealt; the other two are won or lost.
  static constexpr bool paysByDamage(int challenge) {
    return challenge == ACTIVITY_SLIVER || challenge == ACTIVITY_WAKAN;
  }
};

/// What a tier of an activity measures.
struct ActivityCondition {
  enum : int {
    PLAYER_LEVEL = 1,
    FIGHT_CAPCITY,
    SINGLE_RECHARGE,
    CUMULATIVE_RECHARGE,
    CUMULATIVE_COST,
    ARENA_RANK,
    VIP_LEVEL,
    RECRUIT,
  };
};

/// The meals of the peach feast: for energy, and for stamina.
struct FruitType {
  enum : int { PEENTO = 1, SAPODILLA };
};

/// The flags of `PlayerBoss::status`, as `BitUtil` counts them.
struct PlayerBossStatusType {
  enum : int { GET_ITEM = 1, AUTO_USE_ITEM, AUTO_ATTACK, AUTO_ATTACK_RECHARGE };
};

struct AttackBossType {
  enum : int { NORMAL, ATTACK /* paid, and allowed during the revival wait */ };
};

}  // namespace game
