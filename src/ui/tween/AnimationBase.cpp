/*
 * Drives a tween from a timer and sees to its end. Due steps go from heartbeat to run; a finished
 * tween passes through finishHandler, one whose display left the stage through onRemovedFromStage,
 * and both reach end, which destroys the tween and then reports to its owner.
 */
#include "ui/tween/AnimationBase.h"

#include "core/time/SimpleTimer.h"

namespace ui {

using core::Managers;
using runtime::Event;

AnimationBase::AnimationBase(Tween tween)
    : _sn(tween.sn), _display(std::move(tween.display)), _callback(std::move(tween.callback)) {
  listenDisplayRemove();
}

void AnimationBase::listenDisplayRemove() {
  _display->on(Event::RemovedFromStage, {this, &AnimationBase::onRemovedFromStage});
}

void AnimationBase::onRemovedFromStage() {
  end(false);
}

void AnimationBase::addHeartbeat(int interval) {
  Managers::timers().add({this, &AnimationBase::heartbeat}, interval);
}

void AnimationBase::removeHeartbeat() {
  Managers::timers().remove({this, &AnimationBase::heartbeat});
}

void AnimationBase::heartbeat(int fillFrame) {
  // A step may end the tween and clear the display. If three steps are due and the second is the
  // last, the third is not taken.
  for (; fillFrame > 0 && _display; --fillFrame) run();
}

void AnimationBase::finishHandler() {
  if (_display)
    revertDisplay();  // and again in destroy(); a scale around the middle shifts by both
  end(true);
}

void AnimationBase::end(bool callbackAble) {
  // Copied first, because destroy empties the member.
  Ended callback = _callback;
  destroy();
  callback(_sn, callbackAble);
}

// May run twice, from end and again from the registry; the second time there is no display left to
// change.
void AnimationBase::destroy() {
  removeHeartbeat();
  _callback = {};
  if (!_display) return;
  revertDisplay();
  _display->off(Event::RemovedFromStage, {this, &AnimationBase::onRemovedFromStage});
  _display = nullptr;
}

}  // namespace ui
