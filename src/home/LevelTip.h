#pragma once

#include <string>

namespace home {

/// Which feature the player's next levels bring, as html; "" when none is left to announce.
std::string nextFeatureTip();

}  // namespace home
