#pragma once

#include "game/Words.h"

namespace game {

/// Gives a horizontal scroller limits within its edges. They bound its own moves, and whatever a
/// subclass holds to them in `allowed`; the elastic return still goes by the edges.
template <class Scroller>
class HLimited : public Scroller {
 public:
  using Scroller::Scroller;

  /// Not a number is no limit. Each reads as brought within the present edges.
  double leftLimitX() const { return withinEdges(_leftLimit); }
  void setLeftLimitX(double x) { _leftLimit = x; }
  double rightLimitX() const { return withinEdges(_rightLimit); }
  void setRightLimitX(double x) { _rightLimit = x; }

  /// Measures again when the content may have changed its width.
  void checkBoundary() {
    const Node* content = this->content();
    if (content && maxVPX() != content->width() - this->rollPort().width) hBoundary();
  }
  bool isStabilize() const { return this->interactState() && !this->isTween(); }

 protected:
  /// The position that the scroller takes when it is asked for that one.
  virtual double allowed(double position) const = 0;

  double minVPX() const override { return std::isnan(_leftLimit) ? this->lowest() : leftLimitX(); }
  double maxVPX() const override {
    return std::isnan(_rightLimit) ? this->highest() : rightLimitX();
  }

  void effectivePos(double position) override {
    _requested = position;
    Scroller::effectivePos(allowed(position));
  }

  /// A position that was refused before may be possible now.
  void hBoundary() override {
    const double requested = _requested;
    Scroller::hBoundary();
    effectivePos(withinEdges(requested));
  }

 private:
  double withinEdges(double x) const {
    return std::isnan(x) ? x : std::clamp(x, this->lowest(), this->highest());
  }

  double _leftLimit = NAN, _rightLimit = NAN;  // as they were given
  double _requested = 0;
};

}  // namespace game
