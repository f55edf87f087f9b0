#pragma once

#include "records/Record.h"

/// Drawing heroes and buying gold.
namespace records {

/// One kind of hero draw. After `roundAmount` draws of a round a good hero is certain.
struct RecruitInfo : Counted {
  int type = 0;
  double endTime = Unset;  ///< when the next draw is free
  int firstRecruit = 0;    ///< above 0 until the first draw
  int amount = 0;          ///< draws in this round
  int roundAmount = 0;     ///< 0 for a kind without rounds
  int rounds = 0;
};

/// An amount of gold that can be bought. Not the table row of the same name.
struct RechargeConfig : Counted {
  int id = 0;
  int type = 0;  ///< 1 for the first purchase, 2 for any
  int rmb = 0;   ///< price in yuan
  int gold = 0;
  int extra = 0;  ///< gold on top
};

struct RechargeRewardVO : Counted {
  int type = 0;
  int rewardId = 0;
  int rewarded = 0;
  int dailyAmount = 0;
};

struct PlayerRecharge : Counted {
  bool firstRecharge = false;  ///< the player has bought no gold yet
  std::vector<Ref<RechargeRewardVO>> infos;
  double endTime = Unset;      ///< of the month card, 0 when none was bought
  double receiveTime = Unset;  ///< when the card's gift was last taken
};

}  // namespace records
