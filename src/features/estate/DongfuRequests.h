#pragma once

#include "features/estate/servants/FreedomFight.h"
#include "game/state/Answer.h"
#include "game/state/estate/DongfuConstant.h"
#include "net/commands/DongfuCmd.h"
#include "records/Estate.h"

namespace features::estate {

/// The fruit that leaves the tree, as it was then.
struct Harvest {
  int fruitId = 0;
  int operation = 0;  ///< of `OperateType`
  int fruitType = 0;
  int level = 0;
};

inline void takeFruit(const Fruit& fruit, int operation) {
  requestWith(Harvest{fruit.fruitId, operation, fruit.fruitType, fruit.level},
              DongfuCmd::PICKORDISCARD_FRUIT, fruit.fruitId, operation);
}

/// What the hands of the claimed deal are worth.
struct Offering {
  int elements = 0, numbers = 0;
};

inline void claimOffering(Offering hands) {
  requestWith(hands, DongfuCmd::GET_CARD_REWARD);
}

struct CardChange {};
inline void changeCards(const std::vector<int>& chosen) {
  requestWith(CardChange(), DongfuCmd::CHANGE_HAND_PATTERNS, listOf(chosen));
}

struct DiceRoll {
  Callback<> release;  ///< ends a roll that was refused
  int gold = 0;        ///< 0 for one that is paid otherwise
};

inline void rollDice(DiceRoll roll) {
  requestWith(std::move(roll), DongfuCmd::PLAYER_DICE);
}

struct Conquest {
  Callback<const Ref<FightReport>&> play;
};

inline void conquer(double playerId, Conquest conquest) {
  requestWith(std::move(conquest), DongfuCmd::ENSLAVE_TARGET, playerId);
}

/// An order to a servant, or his release.
struct Service {
  int kind = 0;  ///< of `ServeType`
  Ref<CellMemberVo> servant;
  Callback<bool /*hasLeft*/, double /*time*/> served = {};  ///< not when he served and stays
  int yield = 0;                                            ///< as it was shown
};

inline void orderService(const Service& service) {
  requestWith(service, DongfuCmd::LOOK_AFTER_ME, service.servant->playerId, service.kind);
}

/// A revolt, or the help for a friend's.
struct Uprising {
  FreedomFight fight;
  Callback<> close;  ///< the window that asked
  int gold = 0;      ///< for darts and arrows
};

inline void revolt(int darts, int arrows, Uprising uprising) {
  requestWith(std::move(uprising), DongfuCmd::REVOLT, darts, arrows);
}

inline void fightForFriend(double friendId, Uprising uprising) {
  requestWith(std::move(uprising), DongfuCmd::FIGHT_FOR_FRIENDS, friendId);
}

}  // namespace features::estate
