#include "game/widgets/lists/HSingleList.h"

namespace game {

void HSingleList::accessItem(int index, bool tween, Callback<> tweenNotice, bool immediateRefresh,
                             bool onFront) {
  if (!getItem(index)) return;
  _currentIndex = index;
  if (!isTween()) _isSnapping = false;
  HList::accessItem(index, tween, std::move(tweenNotice), immediateRefresh, onFront);
}

/// The finger's last step tells the way, not the whole drag.
double HSingleList::calculateSpeed() {
  const double speed = HList::calculateSpeed();
  if (swipeCounts()) {
    if (speed > 0 && _currentIndex + 1 < itemCount()) ++_currentIndex;
    if (speed <= 0 && _currentIndex > 0) --_currentIndex;
  }
  _isSnapping = bool(getItem(_currentIndex));
  return _isSnapping && std::abs(speed) < GoOn ? GoOn : speed;
}

double HSingleList::autoTween(double speed) {
  if (!getItem(_currentIndex)) return HList::autoTween(speed);
  const double from = position(), page = buffer().itemBegin(_currentIndex);
  const bool isFar = std::abs(page - from) >= 1;
  effectivePos(isFar ? (from + page) / 2 : page);
  if (isFar && position() != from) return GoOn;  // else it has arrived, or a limit holds it
  _isSnapping = false;
  dispatch(make<SelectEvent>(SelectEvent::SELECTED, _currentIndex));
  return 0;
}

/// A tap in mid-glide does not leave the list between two pages.
void HSingleList::onLeaveHandler() {
  const bool wasPressed = isMouseDown();
  HList::onLeaveHandler();
  if (wasPressed && _isSnapping) startTween();
}

}  // namespace game
