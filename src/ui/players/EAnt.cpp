/*
 * Joins or leaves the shared timeline whenever the play state is set, even to the same value.
 */
#include "ui/players/EAnt.h"

#include "core/time/AntTimeline.h"

namespace ui {

void EAnt::setPlayState(bool state) {
  Ant::setPlayState(state);
  auto& timeline = core::AntTimeline::instance();
  state ? timeline.add(this) : timeline.remove(this);
}

}  // namespace ui
