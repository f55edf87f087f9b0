#pragma once

#include "support/walking/Sight.h"

namespace walking {

/// What no finished screen shows: a text that its box cuts off, one that still holds a mark ("#1"),
/// "NaN" or a tag or that can't be read under another part, a button outside the screen, and one
/// whose middle something else covers. What the player `typed` may hold anything.
std::vector<std::string> flawsIn(const Sight& sight, const std::vector<std::string>& typed = {});

}  // namespace walking
