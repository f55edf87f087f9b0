#pragma once

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Blurs or sharpens. The display loses all other filters for good.
class BlurAnimation final : public AnimationBase {
 public:
  BlurAnimation(Tween tween, int startX, int startY, int endX, int endY, int speed = 2);

  void launch() override;

 protected:
  void run() override;
  void revertDisplay() override { _display->setFilters({}); }

 private:
  /// One direction.
  struct Axis {
    Axis(int start, int end, int speed)
        : current(start),
          end(end),
          speed(start == end  ? 0
                : start < end ? speed
                              : -speed) {}
    void step();
    int current, end, speed;
  };

  void show();

  Axis _x, _y;
  runtime::Filter _blurFilter;
};

}  // namespace ui
