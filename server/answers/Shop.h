#pragma once

#include "game/state/shop/ShopConfigs.h"
#include "server/Player.h"

namespace server::shop {

/// How often the player has bought a row of the mall, also by coupons. Its price rises with that.
int& timesBought(Player& player, const MallConfig& row);

}  // namespace server::shop
