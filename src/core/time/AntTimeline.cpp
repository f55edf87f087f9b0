/*
 * Starts the shared timeline when an animation is added and stops it when none is left.
 */
#include "core/time/AntTimeline.h"

#include "core/ActiveStateMgr.h"

namespace core {

void AntTimeline::start() {
  // An animation added while the app is not active is only queued.
  if (running() || ActiveStateMgr::instance().activeState() != ActiveStateType::ACTIVATE) return;
  Timeline::start();
}

void AntTimeline::add(const Ref<IAnt>& animation) {
  Timeline::add(animation);
  start();
}

void AntTimeline::remove(const Ref<IAnt>& animation) {
  Timeline::remove(animation);
  if (numAnimate() == 0) stop();
}

}  // namespace core
