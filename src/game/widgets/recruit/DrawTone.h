#pragma once

#include "game/Words.h"

namespace game {

/// Dresses the button of a draw anew: in jade when it is the one to go on with, as a free draw is,
/// else in bronze. It keeps its words.
void setDrawTone(const Skin& skin, Skin::Path button, bool goesOn);
/// Writes the number into a line as "再招募9次必得紫色伙伴", and puts its texts together in the
/// middle.
void showDrawsToGo(const Skin& line, int draws);

}  // namespace game
