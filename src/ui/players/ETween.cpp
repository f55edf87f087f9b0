/*
 * Sets the tween's play state first, then joins or leaves the shared timeline to match.
 */
#include "ui/players/ETween.h"

#include "core/time/AntTimeline.h"

namespace ui {

void ETween::setPlayState(bool state) {
  FrameTween::setPlayState(state);
  auto& timeline = core::AntTimeline::instance();
  state ? timeline.add(this) : timeline.remove(this);
}

}  // namespace ui
