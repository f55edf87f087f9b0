/*
 * Takes a blur from its start to its end values in steps. Each axis moves on its own and waits at
 * its end for the other; when both have arrived, the tween finishes and the filters are taken off.
 */
#include "ui/tween/BlurAnimation.h"

#include <algorithm>

namespace ui {

using runtime::Filter;

BlurAnimation::BlurAnimation(Tween tween, int startX, int startY, int endX, int endY, int speed)
    : AnimationBase(std::move(tween)), _x(startX, endX, speed), _y(startY, endY, speed) {}

void BlurAnimation::launch() {
  const std::vector<Filter>& filters = _display->filters();
  auto present = std::ranges::find(filters, Filter::Kind::Blur, &Filter::kind);
  // A blur that the display already has is taken over, so that only its two sizes change.
  _blurFilter = present == filters.end() ? Filter::blur(0, 0) : *present;
  show();
  addHeartbeat();
}

void BlurAnimation::Axis::step() {
  // The end value is a limit: from 0 to 5 with speed 2 the axis goes 2, 4, 5.
  current = speed < 0 ? std::max(current + speed, end) : std::min(current + speed, end);
}

void BlurAnimation::run() {
  _x.step();
  _y.step();
  bool atEnd = _x.current == _x.end && _y.current == _y.end;
  atEnd ? finishHandler() : show();
}

void BlurAnimation::show() {
  _blurFilter.blurX = _x.current;
  _blurFilter.blurY = _y.current;
  _display->setFilters({_blurFilter});
}

}  // namespace ui
