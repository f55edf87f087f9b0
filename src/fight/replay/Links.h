#pragma once

#include "core/Links.h"
#include "game/Words.h"

namespace fight {

/// A moment of a fight at which the story may speak.
struct DialogueTrigger {
  enum Type { BEFORE_FIGHT = 3, AFTER_FIGHT = 4, IN_FIGHT = 5, AID_ENTERED = 7 };

  Type triggerType;
  int value1 = 0;
  int value2 = 0;   ///< the wave
  int value3 = -1;  ///< the attack count
  int value4 = -1;  ///< how many aids have entered
  bool isWin = true;
};

/// What a replay asks of the story and of the campaign. It plays without either.
struct Links {
  /// `DialogueMgr`: calls back when the dialogue is over, or at once when none is due.
  Link<void(const DialogueTrigger&, Callback<> callBack)> checkTrrigger{OptionalLink};
  /// `DungeonFightMgr`: the stage that is being fought, or "".
  Link<std::string()> getLevelName{OptionalLink};
};

Links& links();

/// Lets the story speak, and then goes on.
void checkTrrigger(const DialogueTrigger& trigger, Callback<> goOn);

}  // namespace fight
