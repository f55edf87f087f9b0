/*
 * Plays MP3 files on two separate tracks: what is heard and what the program is told. A channel's
 * position and completion follow the clock and a loop timer, whereas the device's thread pulls
 * samples through Speaker, Voice and Decoder at its own pace. The first sound opens the device,
 * and where there is none, plain silent channels take over with the same timing. Voices and the
 * master volume are shared between the two threads and change only under the device's lock.
 */
#include "runtime/devices/Sound.h"

#include <SDL.h>
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <mpg123.h>
#include <span>

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"

namespace runtime {
namespace {

constexpr int Rate = 44100;
constexpr int Ears = 2;

/// Reads an MP3 file in memory as pairs of left and right samples.
class Decoder {
 public:
  // Leaves 44100 Hz stereo floats as the one output format, so all the code below can count in
  // fixed units. Opening hands `this` to mpg123 for its callbacks, which is why a decoder must not
  // be copied. Bytes without a readable MP3 frame leave _open false.
  explicit Decoder(SoundData::File file)
      : _file(std::move(file)), _mpg(mpg123_new(nullptr, nullptr)) {
    mpg123_param(_mpg, MPG123_ADD_FLAGS, MPG123_QUIET | MPG123_SKIP_ID3V2 | MPG123_NO_FRANKENSTEIN,
                 0);
    mpg123_format_none(_mpg);
    mpg123_format(_mpg, Rate, MPG123_STEREO, MPG123_ENC_FLOAT_32);
    mpg123_replace_reader_handle(_mpg, readBytes, seek, nullptr);
    long rate;
    int channels, encoding;
    _open = mpg123_open_handle(_mpg, this) == MPG123_OK &&
            mpg123_getformat(_mpg, &rate, &channels, &encoding) == MPG123_OK;
  }
  ~Decoder() { mpg123_delete(_mpg); }
  Decoder(const Decoder&) = delete;
  Decoder& operator=(const Decoder&) = delete;

  /// In ms; 0 when the file holds no sound.
  double length() {
    if (!_open || mpg123_scan(_mpg) != MPG123_OK) return 0;
    // The length is in pairs of samples: 441000 of them make 10000 ms. An error comes as a
    // negative number and becomes 0.
    return std::max(0.0, double(mpg123_length(_mpg)) * 1000 / Rate);
  }

  // Seeks in pairs of samples, so 500 ms becomes 22050.
  void seekTo(double ms) { mpg123_seek(_mpg, off_t(ms * Rate / 1000), SEEK_SET); }

  /// Fills the samples as far as the sound reaches and returns how many it were.
  std::size_t read(std::span<float> samples) {
    // Counts single floats, two for each pair; fewer than asked for means that the sound has
    // ended.
    std::size_t bytes = 0;
    mpg123_read(_mpg, samples.data(), samples.size_bytes(), &bytes);
    return bytes / sizeof(float);
  }

 private:
  static ssize_t readBytes(void* self, void* to, std::size_t count) {
    auto* decoder = static_cast<Decoder*>(self);
    // copy throws when it starts beyond the end of the string. _at never gets there, because copy
    // returns at most what is left and seek clamps. At the end it gives 0, which mpg123 takes as
    // the end of the file.
    count = decoder->_file->copy(static_cast<char*>(to), count, decoder->_at);
    decoder->_at += count;
    return ssize_t(count);
  }

  static off_t seek(void* self, off_t offset, int whence) {
    auto* decoder = static_cast<Decoder*>(self);
    off_t size = off_t(decoder->_file->size());
    off_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? off_t(decoder->_at) : size;
    // With 1000 bytes, an offset of -128 from the end gives 872.
    decoder->_at = std::size_t(std::clamp<off_t>(from + offset, 0, size));
    return off_t(decoder->_at);
  }

  SoundData::File _file;
  mpg123_handle* _mpg;
  // Each decoder has its own place in the shared bytes, so one sound can play over itself.
  std::size_t _at = 0;
  bool _open;
};

/// What the sound device's thread knows of a channel.
struct Voice {
  Voice(const SoundData& sound, double startTime, int repeats)
      : decoder(sound.file()), startTime(startTime), repeats(repeats) {
    decoder.seekTo(startTime);
  }

  // Panning lowers the far side and never raises the near one: volume 0.8 with pan 0.5 gives 0.4
  // on the left and 0.8 on the right.
  void setTransform(SoundTransform transform) {
    gain[0] = float(transform.volume * std::min(1.0, 1 - transform.pan));
    gain[1] = float(transform.volume * std::min(1.0, 1 + transform.pan));
  }

  /// Adds the next samples; false when the sound and its repeats are over.
  bool addTo(std::span<float> output, std::vector<float>& scratch) {
    scratch.resize(output.size());
    // With 2048 floats wanted, 500 left and one repeat, this mixes 500, goes back to startTime and
    // fills the other 1548, so repeats follow without a gap.
    for (bool restarted = false;; restarted = true) {
      std::size_t count = decoder.read(std::span(scratch).first(output.size()));
      for (std::size_t i = 0; i < count; ++i) output[i] += scratch[i] * gain[i % Ears];
      output = output.subspan(count);
      if (output.empty()) return true;
      // Reading nothing is normal in the first round, when the sound ended exactly with the
      // previous buffer. Right after a restart it means that nothing lies behind startTime, and
      // going on would only burn through the repeats.
      if ((restarted && count == 0) || repeats-- <= 0) return false;
      decoder.seekTo(startTime);
    }
  }

  Decoder decoder;
  double startTime;
  int repeats;
  float gain[Ears] = {1, 1};
};

/// The machine's sound device. Its thread asks for samples; everything here that it shares with the
/// program's own thread is touched under the device's lock only.
class Speaker {
 public:
  Speaker() {
    // Where there is no device at all, opening one would only fill the log.
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || SDL_GetNumAudioDevices(0) == 0) return;
    SDL_AudioSpec wanted{};
    wanted.freq = Rate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = Ears;
    wanted.samples = 1024;
    wanted.userdata = this;
    wanted.callback = [](void* self, Uint8* bytes, int size) {
      static_cast<Speaker*>(self)->fill({reinterpret_cast<float*>(bytes), size / sizeof(float)});
    };
    // Allowing no changes makes SDL convert for the device, so fill gets the format wanted here. A
    // buffer of 1024 pairs lasts about 23 ms. The device opens paused and calls nothing until the
    // next line.
    _device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    SDL_PauseAudioDevice(_device, 0);
  }
  ~Speaker() { SDL_CloseAudioDevice(_device); }
  Speaker(const Speaker&) = delete;
  Speaker& operator=(const Speaker&) = delete;

  bool works() const { return _device != 0; }

  template <class F>
  void locked(F change) {
    SDL_LockAudioDevice(_device);
    change();
    SDL_UnlockAudioDevice(_device);
  }
  void add(std::shared_ptr<Voice> voice) {
    locked([&] { _voices.push_back(std::move(voice)); });
  }
  void remove(const std::shared_ptr<Voice>& voice) {
    locked([&] { std::erase(_voices, voice); });
  }
  void setVolume(double volume) {
    locked([&] { _volume = float(volume); });
  }

 private:
  // Runs on the device's thread, with SDL holding the lock. Voices add to the buffer, so it has to
  // start as silence, and the master volume is applied to the sum. A voice that is over has still
  // added its last samples before it is erased.
  void fill(std::span<float> output) {
    std::ranges::fill(output, 0.f);
    std::erase_if(_voices, [&](auto& voice) { return !voice->addTo(output, _scratch); });
    for (float& sample : output) sample *= _volume;
  }

  SDL_AudioDeviceID _device = 0;
  std::vector<std::shared_ptr<Voice>> _voices;
  std::vector<float> _scratch;
  float _volume = 1;
};

class AudibleChannel : public SoundChannel {
 public:
  AudibleChannel(std::shared_ptr<Speaker> speaker, const Ref<SoundData>& sound, double startTime,
                 int repeats, SoundTransform transform)
      : SoundChannel(sound, startTime, repeats, transform),
        _speaker(std::move(speaker)),
        _voice(std::make_shared<Voice>(*sound, startTime, repeats)) {
    // Needs no lock, as the device's thread does not know the voice until it is added.
    _voice->setTransform(transform);
    _speaker->add(_voice);
  }

  void setTransform(SoundTransform transform) override {
    SoundChannel::setTransform(transform);
    _speaker->locked([&] { _voice->setTransform(transform); });
  }

  void stop() override {
    // Has to come first: the base class cancels the timer, which may hold the last reference to
    // this channel.
    _speaker->remove(_voice);
    SoundChannel::stop();
  }

 private:
  std::shared_ptr<Speaker> _speaker;
  std::shared_ptr<Voice> _voice;
};

class AudibleOutput : public SoundOutput {
 public:
  void setVolume(double volume) override {
    SoundOutput::setVolume(volume);
    if (_speaker) _speaker->setVolume(volume);
  }

 protected:
  Ref<SoundChannel> start(const Ref<SoundData>& sound, double startTime, int repeats,
                          SoundTransform transform) override {
    // A speaker that does not work is kept as well, so the device is not tried again for every
    // sound. Channels share the speaker and keep it open even when the output goes first.
    if (!_speaker) {
      _speaker = std::make_shared<Speaker>();
      _speaker->setVolume(volume());
    }
    if (!_speaker->works() || !sound->file()) {
      return SoundOutput::start(sound, startTime, repeats, transform);
    }
    return make<AudibleChannel>(_speaker, sound, startTime, repeats, transform);
  }

 private:
  std::shared_ptr<Speaker> _speaker;  // opened for the first sound
};

}  // namespace

Ref<SoundData> SoundData::decode(std::string_view mp3) {
  auto file = std::make_shared<const std::string>(mp3);
  // This decoder only measures; each channel later makes its own on the same bytes.
  double length = Decoder(file).length();
  return length > 0 ? make<SoundData>(length, std::move(file)) : nullptr;
}

SoundChannel::SoundChannel(Ref<SoundData> sound, double startTime, int repeats,
                           SoundTransform transform)
    : _sound(std::move(sound)),
      _transform(transform),
      _startTime(startTime),
      _pass(_sound->length() - startTime),
      _begun(processTime()) {
  // A sound of 3000 ms started at 1000 with 2 repeats runs 3 times 2000, so 6000 ms. The 1.0 makes
  // the sum a double, which a huge number of repeats cannot overflow.
  double duration = _pass * (1.0 + repeats);
  // The reference in the timer keeps the channel alive until it completes or is stopped, even if
  // nobody else holds it.
  _timer = Loop::instance().after(duration, [kept = Ref(this)] { kept->complete(); });
}

double SoundChannel::position() const {
  if (!playing()) return _endedAt;
  double played = processTime() - _begun;
  // Started at 1000 with passes of 2000 ms, it is at 1500 after 4500 ms. A pass of 0 is left out
  // because fmod by 0 gives no number.
  return _startTime + (_pass > 0 ? std::fmod(played, _pass) : 0);
}

void SoundChannel::stop() {
  if (!playing()) return;
  // Cancelling may drop the timer's reference, the last one perhaps. The position is taken before
  // _timer becomes 0, since afterwards position would return the old _endedAt.
  Ref<SoundChannel> kept(this);
  _endedAt = position();
  Loop::instance().cancel(std::exchange(_timer, 0));
}

void SoundChannel::complete() {
  _endedAt = _sound->length();
  // Cleared before the call, so the handler finds the channel ended and its place free for another
  // play.
  _timer = 0;
  if (auto call = std::exchange(_complete, {})) call(*this);
}

Ref<SoundChannel> SoundOutput::play(const Ref<SoundData>& sound, double startTime, int repeats,
                                    SoundTransform transform) {
  // Makes room by forgetting channels that ended or are gone; with 32 still playing the next gets
  // nothing. The list holds them weakly, as their timers keep them alive.
  std::erase_if(_channels,
                [](auto& channel) { return !channel.alive() || !channel.get()->playing(); });
  if (!sound || _channels.size() == MostChannels) return nullptr;
  startTime = std::clamp(startTime, 0.0, sound->length());
  // A negative number of repeats would shorten the channel's duration, so it counts as none.
  Ref<SoundChannel> channel = start(sound, startTime, std::max(repeats, 0), transform);
  _channels.push_back(channel);
  return channel;
}

std::vector<Ref<SoundChannel>> SoundOutput::playing() const {
  std::vector<Ref<SoundChannel>> playing;
  for (const Weak<SoundChannel>& weak : _channels) {
    Ref<SoundChannel> channel = weak.lock();
    if (channel && channel->playing()) playing.push_back(channel);
  }
  return playing;
}

Ref<SoundOutput> SoundOutput::standard() {
  return make<AudibleOutput>();
}

}  // namespace runtime
