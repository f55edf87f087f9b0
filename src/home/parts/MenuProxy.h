#pragma once

#include <vector>

#include "game/state/rules/MenuParts.h"

namespace home {

/// Switches the three views that frame the scenes. They are kept while they are hidden.
struct MenuProxy : game::MenuParts {
  /// Shows the listed parts and hides the others.
  static void handle(const std::vector<int>& proxys);
  static bool newsRun();
};

}  // namespace home
