#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/objects/Callback.h"

namespace runtime {

/// An MP3 file that can be played any number of times, also over itself. It is decoded while it
/// plays, so that long music starts at once and takes no more memory than its file.
class SoundData : public Counted {
 public:
  using File = std::shared_ptr<const std::string>;

  /// Nothing when the bytes are no MP3 file.
  static Ref<SoundData> decode(std::string_view mp3);
  /// Without a file it is silence of that many milliseconds.
  explicit SoundData(double length, File file = nullptr)
      : _length(length), _file(std::move(file)) {}

  double length() const { return _length; }  ///< ms
  const File& file() const { return _file; }

 private:
  double _length;
  File _file;
};

struct SoundTransform {
  double volume = 1;  ///< 0 to 1
  double pan = 0;     ///< -1 is left, 1 is right
  friend bool operator==(const SoundTransform&, const SoundTransform&) = default;
};

/// One play of a sound. It keeps time by the clock, whether or not anything can be heard, and lives
/// at least as long as it plays.
class SoundChannel : public Counted {
 public:
  SoundChannel(Ref<SoundData> sound, double startTime, int repeats, SoundTransform transform);

  const Ref<SoundData>& sound() const { return _sound; }
  bool playing() const { return _timer != 0; }  ///< until it has ended or was stopped
  double position() const;                      ///< ms into the sound; stays where it stopped
  const SoundTransform& transform() const { return _transform; }
  virtual void setTransform(SoundTransform transform) { _transform = transform; }
  /// Called when the sound and its repeats have ended, never after a stop.
  void onComplete(Callback<SoundChannel&> call) { _complete = std::move(call); }
  /// Also takes away what the device still has to play of one that has ended: by the clock it may
  /// be far ahead, as after the machine slept.
  virtual void stop();

 private:
  void complete();

  Ref<SoundData> _sound;
  SoundTransform _transform;
  Callback<SoundChannel&> _complete;
  double _startTime;
  double _pass;  // the time from there to the sound's end
  double _begun;
  double _endedAt = 0;
  int _timer;
};

/// Where sounds play. This one is silent: channels run their time and complete as if they were
/// heard. The standard one is heard where the machine has a sound device.
class SoundOutput : public Counted {
 public:
  static constexpr std::size_t MostChannels = 32;
  static Ref<SoundOutput> standard();

  /// Starts the sound at `startTime` ms; at its end it plays `repeats` more times from there.
  /// Nothing when no channel is free.
  Ref<SoundChannel> play(const Ref<SoundData>& sound, double startTime = 0, int repeats = 0,
                         SoundTransform transform = {});
  /// The channels that play now, the oldest first.
  std::vector<Ref<SoundChannel>> playing() const;

  /// The master volume, 0 to 1.
  double volume() const { return _volume; }
  virtual void setVolume(double volume) { _volume = volume; }

 protected:
  virtual Ref<SoundChannel> start(const Ref<SoundData>& sound, double startTime, int repeats,
                                  SoundTransform transform) {
    return make<SoundChannel>(sound, startTime, repeats, transform);
  }

 private:
  std::vector<Weak<SoundChannel>> _channels;
  double _volume = 1;
};

}  // namespace runtime
