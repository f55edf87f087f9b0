#pragma once

#include "server/Player.h"

namespace server::gear {

/// The silver that the levels of the piece have cost.
int silverSpentOn(const UserEquip& piece);

}  // namespace server::gear
