/*
 * Moves a control's volume between two values with a `SimpleTimer` callback. Each step is worked
 * out from the process clock, so missed ticks do not slow the fade.
 */
#include "core/sound/SoundTween.h"

#include "core/time/SimpleTimer.h"
#include "runtime/devices/Device.h"

namespace core {

void SoundTween::start(double startVolume, double endVolume, double duration, bool stopAtZero) {
  _sc->setVolume(startVolume);
  _startVolume = startVolume;
  _endVolume = endVolume;
  _duration = duration;
  _stopAtZero = stopAtZero;
  _startTime = runtime::processTime();
  Managers::timers().add({this, &SoundTween::tick}, 33);
}

void SoundTween::tick() {
  const double elapsed = runtime::processTime() - _startTime;
  if (elapsed < _duration) {
    const double left = 1 - elapsed / _duration;
    // Halfway, `left` is 0.5 and three quarters of the change is done: from 0 to 1 the volume
    // stands at 0.75.
    _sc->setVolume(_startVolume + (_endVolume - _startVolume) * (1 - left * left));
    return;
  }
  stop();
  _sc->setVolume(_endVolume);
  if (_stopAtZero && _endVolume <= 0) _sc->stop();
}

void SoundTween::stop() {
  Managers::timers().remove({this, &SoundTween::tick});
}

void SoundTween::destroy() {
  stop();
  _sc = nullptr;
}

}  // namespace core
