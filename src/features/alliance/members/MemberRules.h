#pragma once

#include "game/state/alliance/AllianceModel.h"

namespace features::alliance {

/// The player, the leader, the vice leaders, the rest. Within a title, who left the game last comes
/// first, and those who are online last.
AllianceModel::Members inListOrder(AllianceModel::Members members, double ownId);

/// In the order of their buttons.
enum class MemberAction { Friend, Chat, AppointVice, RemoveVice, HandOver, Expel };

/// What the player may do about another member. `ownTitle` is `NONE` while it is not known.
std::vector<MemberAction> actionsOn(int title, int ownTitle);

}  // namespace features::alliance
