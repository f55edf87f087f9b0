#pragma once

#include "runtime/display/Stage.h"
#include "support/Steps.h"

namespace support {

/// A finger that a test puts on the stage, by a position or on the middle of a node. A frame passes
/// after every step, as it does on a device.
class Pointer {
 public:
  struct Place : runtime::Point {
    Place(double x, double y) : Point{x, y} {}
    Place(const runtime::Node& node) : Place(node.getBounds(nullptr)) {}
    Place(const runtime::Rect& area) : Point{area.x + area.width / 2, area.y + area.height / 2} {}
  };

  Pointer(runtime::Stage& stage, Steps& steps) : _stage(&stage), _steps(steps) {}

  void press(Place at) {
    _at = at;
    _stage->pressPointer(at.x, at.y);
    _steps.frame();
  }
  void moveTo(Place at) {
    _at = at;
    _stage->movePointer(at.x, at.y);
    _steps.frame();
  }
  /// Moves this far in as many equal steps.
  void drag(double dx, double dy, int steps = 4) {
    for (runtime::Point from = _at; steps > 0; --steps) {
      moveTo({_at.x + (from.x + dx - _at.x) / steps, _at.y + (from.y + dy - _at.y) / steps});
    }
  }
  void release() {
    _stage->releasePointer(_at.x, _at.y);
    _steps.frame();
  }
  void click(Place at) { press(at), release(); }

 private:
  runtime::Ref<runtime::Stage> _stage;
  Steps& _steps;
  runtime::Point _at;
};

}  // namespace support
