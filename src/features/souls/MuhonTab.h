#pragma once

#include "game/Words.h"

namespace features::souls {

/// The page of one tab of the souls' scene.
class MuhonTab : public View {
 public:
  /// The realm or the prices have changed.
  virtual void updateView() {}
  /// The player's souls have changed.
  virtual void updateMuhon() = 0;
};

}  // namespace features::souls
