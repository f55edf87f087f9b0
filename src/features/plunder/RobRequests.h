/*
 * Sends a robbery together with a record of its target and chip, the form in which playRobbery
 * takes them.
 */
#pragma once

#include "game/state/Answer.h"
#include "net/commands/RobCmd.h"
#include "records/Arena.h"

namespace features::plunder {

struct Robbery {
  Ref<RobTarget> target;
  int chipId = 0;
};

inline void rob(const Ref<RobTarget>& target, int chipId) {
  requestWith(Robbery{target, chipId}, RobCmd::ROB, target->type, target->id, chipId);
}

}  // namespace features::plunder
