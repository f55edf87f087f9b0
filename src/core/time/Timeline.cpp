#include "core/time/Timeline.h"

#include <cmath>

#include "runtime/objects/Report.h"

namespace core {

void Timeline::setFps(int fps) {
  _fps = fps;
  Managers::timers().changeDelay(_tick, period());
}

bool Timeline::contains(const Ref<IAnt>& animation) const {
  return std::ranges::find(_queue, animation) != _queue.end();
}

void Timeline::add(const Ref<IAnt>& animation) {
  if (!contains(animation)) _queue.add(animation);
}

void Timeline::remove(const Ref<IAnt>& animation) {
  _queue.removeIf([&](const Ref<IAnt>& queued) { return queued == animation; });
}

void Timeline::clear() {
  stop();
  _queue.clear();
}

double Timeline::period() const {
  return std::round(1000.0 / _fps);
}

void Timeline::tick(int periods) {
  // Nothing but a loop lasts longer, and a day of its frames would hold the program up
  constexpr int MostMissed = 10'000;
  for (int round = 0; round < std::min(periods, MostMissed) && numAnimate() > 0; ++round) {
    _queue.walk([](const Ref<IAnt>& queued) {
      Ref<IAnt> animation = queued;  // stays until its frame is drawn
      runtime::guard([&] { animation->frameHandler(); });
    });
  }
}

}  // namespace core
