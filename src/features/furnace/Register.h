#pragma once

namespace features::furnace {

void registerFurnace();

}  // namespace features::furnace
