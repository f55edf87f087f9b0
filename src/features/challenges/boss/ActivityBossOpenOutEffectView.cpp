/*
 * Moves the damage ranking in and out as a drawer. Handle and ranking share one x, with the open
 * end to the left. A press starts a drag, a release starts a slide to the end opposite to the
 * settled state, and settling switches buttons and refreshing.
 */
#include "features/challenges/boss/ActivityBossOpenOutEffectView.h"

namespace features::challenges {

using Drawer = ActivityBossOpenOutEffectView;

Drawer::ActivityBossOpenOutEffectView(Container& container, Ref<Clip> handle)
    : _handle(std::move(handle)) {
  container.addChild(_ranking);
  container.addChild(_handle);
  // Lines the pack button up with the handle: at 400 and 150, the ranking goes to 250.
  _ranking->setY(_handle->y() - _ranking->packBtn()->y());
  _handle->on(PointerEvent::Down, {this, &Drawer::pressed});
  _ranking->packBtn()->on(PointerEvent::Down, {this, &Drawer::pressed});
  moveTo(_closedX);
  settle(false);
}

void Drawer::pressed() {
  // Forgets the last grip and stops a running slide, which would otherwise pull against the
  // finger.
  _grip.reset();
  _handle->off(Event::Frame, {this, &Drawer::slide});
  Mobile::stage()->on(PointerEvent::Move, {this, &Drawer::moved});
  Mobile::stage()->on(PointerEvent::Up, {this, &Drawer::released});
}

void Drawer::moved(Event& event) {
  const auto* pointer = dynamic_cast<PointerEvent*>(&event);
  if (!pointer || !_handle->parent()) return;
  const double x = _handle->parent()->fromStage({pointer->stageX, pointer->stageY}).x;
  // Fixed at the first move, so the drawer does not jump: handle 300 and pointer 310 give -10, and
  // pointer 250 then gives 240.
  if (!_grip) _grip = _handle->x() - x;
  moveTo(x + *_grip);
}

void Drawer::released() {
  Mobile::stage()->off(PointerEvent::Move, {this, &Drawer::moved});
  Mobile::stage()->off(PointerEvent::Up, {this, &Drawer::released});
  _handle->on(Event::Frame, {this, &Drawer::slide});
}

void Drawer::slide() {
  const bool opens = !isOpen();
  moveTo(_handle->x() + (opens ? -MOVE_SPEED : MOVE_SPEED));
  // The exact comparison works because moveTo clamps the last step onto the end itself.
  if (_handle->x() == (opens ? _openX : _closedX)) settle(opens);
}

void Drawer::moveTo(double x) {
  _handle->setX(std::clamp(x, _openX, _closedX));
  _ranking->setX(_handle->x());
}

void Drawer::settle(bool open) {
  _handle->off(Event::Frame, {this, &Drawer::slide});
  _handle->setVisible(!open);
  _ranking->packBtn()->setVisible(open);
  open ? _ranking->startAutoRefresh() : _ranking->stopAutoRefresh();
}

void Drawer::destroy() {
  dropWatchers();
  _ranking->removeFromParent();
  _ranking->destroy();
}

}  // namespace features::challenges
