#pragma once

#include "game/Words.h"
#include "game/state/goods/rewards/RewardData.h"

namespace features::hall {

/// A number as rules point it out.
std::string stressed(int number);
/// "name x2、name x1" as html. Names have the colour of their quality, unless one is given.
std::string goodsWords(const std::vector<RewardVO>& goods, std::optional<int> nameColor = {});

}  // namespace features::hall
