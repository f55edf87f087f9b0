#pragma once

#include "runtime/display/Node.h"

namespace ui {

/// The direction in which a scroller moves, a list goes on and a row is laid out, so that each is
/// written once.
class Axis {
 public:
  static constexpr Axis horizontal() { return Axis(false); }
  static constexpr Axis vertical() { return Axis(true); }
  friend constexpr bool operator==(Axis, Axis) = default;

  double of(runtime::Point point) const { return _vertical ? point.y : point.x; }

  double begin(const runtime::Rect& area) const { return _vertical ? area.y : area.x; }
  double size(const runtime::Rect& area) const { return _vertical ? area.height : area.width; }
  double end(const runtime::Rect& area) const { return begin(area) + size(area); }
  void setBegin(runtime::Rect& area, double begin) const { (_vertical ? area.y : area.x) = begin; }

  double begin(const runtime::Node& node) const { return _vertical ? node.y() : node.x(); }
  double size(const runtime::Node& node) const { return _vertical ? node.height() : node.width(); }
  void setBegin(runtime::Node& node, double begin) const {
    _vertical ? node.setY(begin) : node.setX(begin);
  }

  /// Whether something from `begin` on shows in the window; touching its edge is not enough.
  bool overlaps(double begin, double size, const runtime::Rect& window) const {
    return begin < end(window) && begin + size > this->begin(window);
  }

 private:
  explicit constexpr Axis(bool vertical) : _vertical(vertical) {}

  bool _vertical;
};

}  // namespace ui
