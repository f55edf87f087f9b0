/*
 * Switches the look of a display back and forth on a timer, endlessly or for a counted number of
 * changes.
 */
#include "ui/tween/GlintAnimation.h"

#include "runtime/objects/Numbers.h"

namespace ui {

void BlinkAnimation::launch() {
  addHeartbeat(runtime::toInt32(_interval));
}

// Ignores how many steps are due, so a late timer still makes one change. With an amount of 2, two
// beats change the look and the third ends the tween.
void BlinkAnimation::heartbeat(int) {
  if (!_isLoop && _amount-- <= 0) return finishHandler();
  show(_glint);
  _glint = !_glint;
}

GlintAnimation::GlintAnimation(Tween tween, double interval, int amount,
                               std::vector<runtime::Filter> glintFilters)
    : BlinkAnimation(std::move(tween), interval, amount),
      _originaFilters(_display->filters()),
      _glintFilters(std::move(glintFilters)) {
  if (_glintFilters.empty()) _glintFilters = {runtime::Filter::glow(0xFF0000)};
}

}  // namespace ui
