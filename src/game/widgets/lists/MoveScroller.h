#pragma once

#include <optional>

#include "game/widgets/lists/HLimited.h"
#include "ui/scroll/HScroller.h"
#include "ui/scroll/VScroller.h"

namespace game {

/// Where in the window something is to be shown.
struct ShowPosition {
  static constexpr std::string_view LEFT = "left", RIGHT = "right", TOP = "top", BOTTOM = "bottom";
  static constexpr std::string_view VISIBLE = "visible";  ///< wherever is nearest
  static constexpr double MOVE_SPEED = 10;                ///< pixels a frame
};

/// A scroller that can bring a child of its content into view, at once or at an even pace.
template <class Scroller>
class MoveScroller : public Scroller {
 public:
  /// Whether it glides on after a release.
  bool isTweening() const { return this->isTween(); }
  void showViewportChildIndex(int index, bool move = false,
                              std::string_view position = ShowPosition::VISIBLE);
  void destroy() override;

  bool boundaryMoveAble = true;  ///< whether it can be pulled past its bounds

 protected:
  /// Brings that stretch of the content into view.
  void showStretch(double begin, double size, bool move, std::string_view position);
  bool isMoving() const { return _target.has_value(); }
  virtual double withinBounds(double position) const = 0;
  /// Called before a target is brought within the bounds.
  virtual void checkBounds() {}
  void onEnterFrame() override;

 private:
  std::optional<double> _target;
};

extern template class MoveScroller<HLimited<HScroller>>;
extern template class MoveScroller<VScroller>;

class HMoveScroller : public MoveScroller<HLimited<HScroller>> {
 protected:
  double withinBounds(double x) const override { return std::max(std::min(x, maxVPX()), minVPX()); }
  double allowed(double x) const override { return boundaryMoveAble ? x : withinBounds(x); }
  void checkBounds() override { checkBoundary(); }
};

class VMoveScroller : public MoveScroller<VScroller> {
 protected:
  double withinBounds(double y) const override { return std::clamp(y, lowest(), highest()); }
  void effectivePos(double y) override {
    MoveScroller::effectivePos(boundaryMoveAble ? y : withinBounds(y));
  }
};

}  // namespace game
