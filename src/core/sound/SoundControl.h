#pragma once

#include <vector>

#include "core/utilities/Pool.h"
#include "runtime/devices/Sound.h"

namespace core {

/// One playback control. It plays one sound at a time, by request also over its earlier plays.
class SoundControl : public runtime::Counted, public IReuseInstance {
 public:
  using Complete = Callback<SoundControl&>;

  /// Plays from `startTime` (ms) and repeats `loops` times, for ever when negative. Without
  /// `allowMultiple` an earlier play stops. The callback comes once everything has sounded out.
  void play(Ref<runtime::SoundData> sound, double startTime = 0, int loops = 0,
            bool allowMultiple = true, double vol = 1, double pan = 0,
            Complete completeCallback = {});
  void stop();
  void pause();
  /// Goes on where it was paused; `force` also when it was not.
  void resume(bool force = false);

  bool isPlaying() const { return _isPlaying; }
  bool isPaused() const;
  double position() const { return _channel ? _channel->position() : 0; }
  void setPosition(double position);

  double volume() const { return _soundTransform.volume; }
  void setVolume(double volume);
  double pan() const { return _soundTransform.pan; }
  void setPan(double pan);
  bool mute() const { return _muted; }
  void setMute(bool mute);

  void revert() override;
  void destroy() override { revert(); }

 private:
  void start(double position);
  void completed(runtime::SoundChannel& channel);
  void stopChannels();
  runtime::SoundTransform audible() const;
  void applyTransform();

  Ref<runtime::SoundData> _sound;
  runtime::SoundTransform _soundTransform;
  Ref<runtime::SoundChannel> _channel;
  std::vector<Ref<runtime::SoundChannel>> _oldChannels;  // earlier plays that still sound
  double _startTime = 0;
  int _loops = 0;
  bool _allowMultiple = true;
  Complete _completeCallback;
  double _pauseTime = 0;
  bool _muted = false;
  bool _isPlaying = false;
};

}  // namespace core
