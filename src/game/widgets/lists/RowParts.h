#pragma once

#include "game/Words.h"

namespace game {

// What rows of many features have in common.

/// The button of a reward, which works once that is due, or in its place the stamp "received".
void showClaim(const Skin& row, Skin::Path button, Skin::Path stamp, bool isDue, bool isClaimed);

/// Of a clip with the three medals and then a plain ground.
int medalFrame(int place);
/// A medal for the first three, a number for the others.
void showPlace(const Skin& row, Skin::Path medal, Skin::Path number, int place);

}  // namespace game
