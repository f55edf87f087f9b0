/*
 * Sends the arena requests that need a context: each puts its subject into a small struct and
 * hands that to `requestWith`, ahead of the command and its arguments.
 */
#pragma once

#include "game/state/Answer.h"
#include "net/commands/ArenaCmd.h"
#include "records/Arena.h"

namespace features::arena {

struct Challenge {
  Ref<ArenaTarget> target;
};
inline void challenge(const Ref<ArenaTarget>& target) {
  // The target is read here, so it must not be null.
  requestWith(Challenge{target}, ArenaCmd::ATTACK_TARGET, target->type, target->id);
}

struct Swop {
  int swopId = 0;
};
inline void swop(int swopId, int count) {
  requestWith(Swop{swopId}, ArenaCmd::SWOP_GOODS, swopId, count);
}

struct Announcement {
  std::string word;
};
inline void announce(const std::string& word) {
  requestWith(Announcement{word}, ArenaCmd::UPDATE_ANNOUNCE, word);
}

}  // namespace features::arena
