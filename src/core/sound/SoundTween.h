#pragma once

#include "core/sound/SoundControl.h"

namespace core {

/// Fades the volume of one control, fast at first and then ever slower.
class SoundTween : public runtime::Counted, public IDestroy {
 public:
  explicit SoundTween(Ref<SoundControl> sc) : _sc(std::move(sc)) {}

  /// Takes `duration` ms. A fade that is running is replaced.
  void start(double startVolume, double endVolume, double duration, bool stopAtZero = false);
  /// Leaves the volume as it is.
  void stop();
  void destroy() override;

 private:
  void tick();

  Ref<SoundControl> _sc;
  double _startTime = 0, _duration = 0;
  double _startVolume = 0, _endVolume = 0;
  bool _stopAtZero = false;
};

}  // namespace core
