#pragma once

#include "game/state/estate/DongfuConstant.h"
#include "game/state/estate/DongfuModel.h"

namespace features::estate {

/// When somebody who was taken at that time goes free by himself.
double releaseTime(double takenAt);
int conquestsLeft();
/// As a line to be shown.
std::string revoltsLeftText();

/// What an order of a `ServeType` brings from a servant of that level, by the table.
std::optional<int> serviceYield(int kind, int level);
/// What the player keeps of it: not all, while there is a master.
int keptYield(int yield);

}  // namespace features::estate
