/*
 * Adds closed limits and move events to a paged list. A press records where finger and content
 * were; later frames and the release measure against that.
 */
#include "game/widgets/lists/HLimitSingleList.h"

namespace game {

// With limits 100 and 500 and the left closed, 60 becomes 100; an open side lets it pass.
double HLimitSingleList::allowed(double position) const {
  if (!leftMoveAble) position = std::max(position, minVPX());
  if (!rightMoveAble) position = std::min(position, maxVPX());
  return position;
}

double HLimitSingleList::fingerX() {
  return Mobile::stage() ? Mobile::stage()->pointerOnStage().x : 0;
}

void HLimitSingleList::onDownHandler() {
  if (isMouseDown()) return;
  _pressX = fingerX();
  _pressPosition = position();
  _isStartSent = false;
  HLimited::onDownHandler();
}

void HLimitSingleList::onEnterFrame() {
  constexpr double InEarnest = 50;
  HLimited::onEnterFrame();
  if (!isMouseDown() || _isStartSent) return;
  // Both must move: a finger pulling against a closed limit moves no content and starts nothing.
  _isStartSent = swiped() >= InEarnest && std::abs(position() - _pressPosition) >= InEarnest;
  if (_isStartSent) dispatch(make<HSingleMoveEvent>(HSingleMoveEvent::START_MOVE));
}

void HLimitSingleList::onLeaveHandler() {
  if (!isMouseDown()) return;
  if (std::exchange(_isStartSent, false)) {
    dispatch(make<HSingleMoveEvent>(HSingleMoveEvent::END_MOVE));
  }
  HLimited::onLeaveHandler();
}

}  // namespace game
