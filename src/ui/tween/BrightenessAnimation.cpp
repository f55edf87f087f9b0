/*
 * Turns one brightness number into the colour transform of a display.
 */
#include "ui/tween/BrightenessAnimation.h"

#include "runtime/objects/Numbers.h"

namespace ui {

BrightenessAnimation::BrightenessAnimation(Tween tween, double start, double end, double speed)
    : CountedAnimation(std::move(tween),
                       runtime::toInt32(std::abs(std::abs(end) - std::abs(start)) / speed)),
      _brighteness(start),
      _endBrighteness(end),
      _speed(start > end ? -speed : speed) {}

// At 0.5 the colours are halved and 127.5 is added, halfway to white; at -0.5 they are halved and
// nothing is added, halfway to black.
void BrightenessAnimation::show(double brighteness) {
  _brighteness = brighteness;
  // Begins with the present transform, so its alpha values stay as they are.
  runtime::ColorTransform color = _display->colorTransform();
  color.redMultiplier = color.greenMultiplier = color.blueMultiplier = 1 - std::abs(brighteness);
  color.redOffset = color.greenOffset = color.blueOffset = 255 * std::max(brighteness, 0.0);
  _display->setColorTransform(color);
}

}  // namespace ui
