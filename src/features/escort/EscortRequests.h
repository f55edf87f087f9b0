/*
 * Wraps three escort requests so that each sends its command together with a value for the handler
 * of the answer.
 */
#pragma once

#include "game/state/Answer.h"
#include "game/state/escort/EscortUtil.h"
#include "net/commands/EscortCmd.h"

/// The escort's requests that carry something along for their handlers.
namespace features::escort {

// Holds no data: the type alone marks a random draw. EscortSelectRole sends the same command with
// a kind's id, where this sends 0.
struct RandomKind {};
inline void drawAnotherKind() {
  requestWith(RandomKind(), EscortCmd::FRESH_ESCORT_TYPE, 0);
}

struct Robbery {
  std::string owner;
  EscortUtil::Loot loot;
};
inline void rob(const EscortPlayer& caravan, const EscortConfig& kind) {
  // The loot is worked out at sending, from the caravan as it is known then.
  requestWith(Robbery{caravan.name, EscortUtil::lootOf(caravan, kind)}, EscortCmd::ROB,
              caravan.playerId);
}

inline void inviteProtector(const Ref<EscortInvitee>& invited) {
  requestWith(invited, EscortCmd::INVITE_FRIEND_ESCORT, invited->playerId);
}

}  // namespace features::escort
