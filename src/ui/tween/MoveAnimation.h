#pragma once

#include <deque>

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Goes along a list of steps, which is made in advance; in place of the last one it jumps to the
/// target.
class StepwiseMove : public AnimationBase {
 public:
  void launch() override { _moveArr.empty() ? finishHandler() : addHeartbeat(); }

 protected:
  StepwiseMove(Tween tween, runtime::Point endPoint, int moveType)
      : AnimationBase(std::move(tween)), _endPoint(endPoint), _moveType(moveType) {}
  void run() override;
  void revertDisplay() override { _display->setPosition(_endPoint.x, _endPoint.y); }

  bool isEven() const;
  /// `count` equal steps that together go so far in the direction of the target, and one more.
  void addEvenSteps(runtime::Point distance, int count);

  const runtime::Point _endPoint;
  const int _moveType;
  std::deque<runtime::Point> _moveArr;
};

/// A move with a speed.
class MoveAnimation final : public StepwiseMove {
 public:
  MoveAnimation(Tween tween, runtime::Point endPoint, double speed = 2, int moveType = 1);

 private:
  void keepPace(int pixels);
  /// Each covers that share of what is left.
  void slowDown(int share);
};

/// A move with a number of steps.
class MoveAnimation2 final : public StepwiseMove {
 public:
  MoveAnimation2(Tween tween, runtime::Point endPoint, double speed = 2, int moveType = 1);

 private:
  void addSteps(int count);
};

}  // namespace ui
