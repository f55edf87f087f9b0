#pragma once

#include "game/Words.h"

namespace game {

/// A kind of caravan; the kinds are numbered from 1 without gaps.
struct EscortConfig : Counted {
  int id = 0;
  std::string name;
  int quality = 0;
  int summon = 0;      ///< above 0: it can be had for gold
  int costTime = 0;    ///< seconds of the trip
  int reduceTime = 0;  ///< what speeding up takes off them
  int rate = 0;
  int silver = 0;  ///< for each level of its owner
  int score = 0;
  int escortRatio = 0;
  int loseRatio = 0;
  int robRatio = 0;  ///< what one robbery takes of both, in `ESCORT_PRESENT`ths
  int robbeds = 0;   ///< robberies that it can suffer

  int tripSeconds(bool spedUp) const { return spedUp ? costTime - reduceTime : costTime; }
};

/// What a band of places on the board is given.
struct EscortRankConfig : Counted {
  int id = 0;
  std::string ranks;  ///< first_last
  std::string rewards;
};

struct EscortType {
  enum : int { SHA = 1, ZHU = 2, KONG = 3, TANG = 4 };
};

/// The bits of a caravan's `flag`.
struct EscortFlag {
  enum : int { ENEMY = 1, SPED_UP = 2 };
};

struct EscortConstant {
  static constexpr double ESCORT_PRESENT = 10000;
  static constexpr double ESCORT_REFRESH_CD = 10000;          ///< ms
  static constexpr double ESCORT_INVITE_FRIEND_TIME = 30000;  ///< ms
};

void registerEscortConfigs();

}  // namespace game
