#pragma once

#include "core/Links.h"
#include "game/state/story/DialogueConfigs.h"

namespace fight {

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
