#pragma once

#include "game/Words.h"
#include "runtime/display/Shape.h"

namespace features::estate {

/// Takes every touch while the dice rolls and the figure walks, and shows nothing.
class DongfuModalWin : public Window {
 public:
  DongfuModalWin() {
    const auto cover = make<Shape>();
    cover->fillRect({0, 0, double(Mobile::rootWidth()), double(Mobile::rootHeight())}, 0, 0);
    addChild(cover);
  }
};

}  // namespace features::estate
