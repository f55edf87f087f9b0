#pragma once

#include "server/Player.h"

namespace server::hall {

// For the events that run
void countRecharge(Player& player, int gold);
void countSpending(Player& player, int gold);

}  // namespace server::hall
