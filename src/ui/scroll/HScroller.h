#pragma once

#include "ui/scroll/AbsScroller.h"
#include "ui/utilities/Direction.h"

namespace ui {

/// Scrolls left and right.
class HScroller : public AbsScroller {
 public:
  HScroller() : AbsScroller(Axis::horizontal(), Direction::HORIZONTAL) {}

 protected:
  /// Subclasses may narrow these for their own moves; the player's still end at the content's.
  virtual double minVPX() const { return lowest(); }
  virtual double maxVPX() const { return highest(); }
  /// The content or the window has changed its size.
  virtual void hBoundary() { updateEdges(); }

  void contentResize() override { hBoundary(); }
  void rollPortResize() override { hBoundary(); }
  double highestAsked() const final { return maxVPX(); }
};

}  // namespace ui
