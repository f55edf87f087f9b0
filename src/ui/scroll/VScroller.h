#pragma once

#include "ui/scroll/AbsScroller.h"

namespace ui {

/// Scrolls up and down.
class VScroller : public AbsScroller {
 public:
  VScroller();
  void setOrientation(const std::string& orientation) override;

 protected:
  /// Subclasses may narrow these for their own moves; the player's still end at the content's.
  virtual double minVPY() const { return lowest(); }
  virtual double maxVPY() const { return highest(); }
  /// The content or the window has changed its size.
  virtual void vBoundary() { updateEdges(); }

  void contentResize() override { vBoundary(); }
  void rollPortResize() override { vBoundary(); }
  double highestAsked() const final { return maxVPY(); }
};

}  // namespace ui
