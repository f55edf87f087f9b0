/*
 * Moves the window along one axis, frame by frame, in two phases. While the finger is down,
 * `followFinger` adds its steps to the position. After the release the last step becomes a speed
 * that shrinks with each frame, and once it is used up `returnToEdge` pulls the position back
 * between the edges and ends the movement.
 */
#include "ui/scroll/AbsScroller.h"

#include "core/Mobile.h"
#include "core/views/DisplayObjectUtil.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace ui {
namespace {

/// Where more follows below, the content ends in a short fade.
void fadeOut(runtime::Container& scroller, const runtime::Rect& window, bool isMore) {
  constexpr const char* Name = "fade";
  // Made when it is first needed, then found by its name and only shown or hidden.
  if (!scroller.child(Name) && isMore) {
    const auto made = runtime::SymbolLibrary::program().createNode("ScrollFade");
    made->setName(Name);
    made->setTouchable(false);
    scroller.addChild(made);
  }
  runtime::Node* fade = scroller.child(Name);
  if (!fade) return;
  fade->setVisible(isMore);
  fade->setWidth(window.width);
  fade->setPosition(window.x, window.bottom() - fade->height());
}

}  // namespace

void AbsScroller::setPosition(double position) {
  effectivePos(position);
  core::DisplayObjectUtil::immediateScrollDisplay(*this);
}

void AbsScroller::effectivePos(double position) {
  if (position == this->position()) return;
  runtime::Rect port = rollPort();
  _axis.setBegin(port, position);
  setRollPort(port);
  viewportChange();
  fadeOut(*this, rollPort(), _axis == Axis::vertical() && position < _highest);
}

void AbsScroller::updateEdges() {
  if (!content()) return;
  // Never below the lowest edge: a content of 800 in a window of 500 gives 300, one of 300 gives
  // 0. The clamp below relies on this order.
  _highest = std::max(lowest(), _axis.size(*content()) - _axis.size(rollPort()));
  effectivePos(std::clamp(position(), lowest(), _highest));
  // Needed although `effectivePos` does the same, for that returns early when only the size has
  // changed.
  fadeOut(*this, rollPort(), _axis == Axis::vertical() && position() < _highest);
}

// The finger

double AbsScroller::finger() const {
  const runtime::Stage* stage = core::Mobile::stage();
  // Without a stage the finger seems to rest, so nothing moves.
  return stage ? _axis.of(stage->pointerOnStage()) : _lastTouch;
}

void AbsScroller::onDownHandler() {
  if (isMouseDown()) return;  // a second finger
  AbsRoll::onDownHandler();
  _firstTouch = _lastTouch = finger();
  _touchApart = 0;
}

void AbsScroller::followFinger() {
  double now = finger();
  if (now == _lastTouch) return;
  // Old minus new: a finger that goes from 300 to 290 gives 10, and the position grows.
  _touchApart = std::exchange(_lastTouch, now) - now;
  if (!isTriggleRoll()) {
    checkTriggleRoll(_firstTouch - now);
    if (!isTriggleRoll()) return;
    setInteractState(false);
  }
  double step = _touchApart / core::Mobile::rootScale();
  // Only the last step counts, so the content does not jump by the threshold: from 300 over 297 to
  // 292 it moves by 5, not 8.
  effectivePos(position() + (isBeyondEdge() ? step * resistModulus() : step));
}

void AbsScroller::onLeaveHandler() {
  if (!isMouseDown()) return;
  bool dragged = isTriggleRoll();
  resetMouseDown();
  if (dragged) _speed = calculateSpeed();
  // A press that caught the content beyond an edge must send it back even without a drag.
  if (dragged || isBeyondEdge()) {
    startTween();
  } else {
    setInteractState(true);
  }
}

// Gliding

void AbsScroller::onEnterFrame() {
  if (isMouseDown()) return followFinger();
  if (!isTween()) return;
  if (std::abs(_speed) > 1) {
    _speed = autoTween(_speed);
  } else {
    _speed = 0;
    returnToEdge();
  }
}

double AbsScroller::calculateSpeed() {
  // With a limit of 50 and a base speed of 3, a step of 80 leaves at 150.
  _touchApart = std::clamp<double>(_touchApart, -_limitSpeed, _limitSpeed);
  return _touchApart * baseSpeed();
}

double AbsScroller::autoTween(double speed) {
  effectivePos(position() + speed);
  return speed * (isBeyondEdge() ? resistModulus() : _retardModulus);
}

void AbsScroller::returnToEdge() {
  double edge = std::clamp(position(), lowest(), highest());
  double step = (edge - position()) * elasticModulus();
  // From -10 with a modulus of 0.5 the position goes to -5, -2.5 and -1.25; the next step would be
  // under 1, so it lands on 0. Between the edges the step is 0 and the movement ends at once.
  if (std::abs(step) >= 1) return effectivePos(position() + step);
  effectivePos(edge);
  stopTween();
}

}  // namespace ui
