#pragma once

namespace features::furnace {

/// Describes the feature's classes.
void registerFurnace();

}  // namespace features::furnace
