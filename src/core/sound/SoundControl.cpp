/*
 * Plays a sound on device channels and holds on to the current channel and to earlier ones that
 * may still sound. `play` stores the request and goes through `start`, as do resuming and seeking.
 * Each channel reports its end to `completed`, which runs the callback once no channel is left and
 * starts a sound with negative loops again.
 */
#include "core/sound/SoundControl.h"

#include <algorithm>

#include "core/Console.h"
#include "runtime/devices/Device.h"

namespace core {

using runtime::SoundChannel;
using runtime::SoundData;
using runtime::SoundTransform;

namespace {

void stopChannel(SoundChannel& channel) {
  // The handler goes first, so that a deliberate stop does not end up in `completed`.
  channel.onComplete({});
  try {
    channel.stop();
  } catch (const std::exception&) {
    Console::print("声道停止异常！！");
  }
}

}  // namespace

void SoundControl::play(Ref<SoundData> sound, double startTime, int loops, bool allowMultiple,
                        double vol, double pan, Complete completeCallback) {
  _sound = std::move(sound);
  _startTime = startTime;
  _loops = loops;
  _allowMultiple = allowMultiple;
  _completeCallback = std::move(completeCallback);
  // Set before `start`, which hands both to the new channel; earlier plays that still sound take
  // them too.
  setVolume(vol);
  setPan(pan);
  start(startTime);
}

void SoundControl::start(double position) {
  if (!_sound) return;
  if (_channel && _allowMultiple) {
    _oldChannels.push_back(_channel);
  } else if (_channel) {
    stopChannel(*_channel);
  }
  // Negative loops reach the device as 0, a single play; `completed` then starts the next round.
  _channel = runtime::device<runtime::SoundOutput>()->play(_sound, position, std::max(_loops, 0),
                                                           audible());
  _isPlaying = _channel != nullptr;
  if (_channel) {
    _channel->onComplete({this, &SoundControl::completed});
  } else {
    Console::print("声道分配失败！！");
  }
}

void SoundControl::completed(SoundChannel& channel) {
  const bool wasCurrent = _channel == &channel;
  if (wasCurrent) {
    _channel = nullptr;
    _pauseTime = 0;
  }
  std::erase_if(_oldChannels, [](const auto& old) { return !old->playing(); });
  // When two plays overlap, the callback waits for whichever ends last.
  if (!_channel && _oldChannels.empty()) {
    _isPlaying = false;
    // Taken out before it runs, so it fires once and a callback set by a `play` inside it
    // survives.
    if (auto complete = std::exchange(_completeCallback, {})) complete(*this);
  }
  const bool untouched = _sound && !_channel;  // the callback may have reused this control
  // Only the end of the current channel leads to a repeat, and not when the callback has reverted
  // the control or begun a new play.
  if (!wasCurrent || !untouched || _loops >= 0) return;
  stopChannel(channel);  // or the device might play its rest as well
  start(_startTime);
}

void SoundControl::stopChannels() {
  if (_channel) stopChannel(*_channel);
  for (const Ref<SoundChannel>& old : std::exchange(_oldChannels, {})) stopChannel(*old);
  _isPlaying = false;
}

void SoundControl::stop() {
  _pauseTime = 0;
  stopChannels();
  _channel = nullptr;
}

void SoundControl::pause() {
  if (!_channel) return;
  // Read before the channels stop. `_channel` itself stays, because `isPaused` asks for it.
  _pauseTime = _channel->position();
  stopChannels();
}

bool SoundControl::isPaused() const {
  return _channel && _sound && _pauseTime > 0 && _pauseTime < _sound->length();
}

void SoundControl::resume(bool force) {
  if (isPaused() || force) start(_pauseTime);
}

void SoundControl::setPosition(double position) {
  // Lets go of the channel first, or `start` would keep it as an earlier play when several are
  // allowed.
  if (_channel) stopChannel(*std::exchange(_channel, nullptr));
  start(position);
}

// Volume and pan

SoundTransform SoundControl::audible() const {
  // Muting leaves the stored volume alone, so unmuting brings it back.
  return {_muted ? 0 : _soundTransform.volume, _soundTransform.pan};
}

void SoundControl::applyTransform() {
  if (_channel) _channel->setTransform(audible());
  for (const Ref<SoundChannel>& old : _oldChannels) old->setTransform(audible());
}

void SoundControl::setVolume(double volume) {
  _soundTransform.volume = std::clamp(volume, 0.0, 1.0);
  applyTransform();
}

void SoundControl::setPan(double pan) {
  _soundTransform.pan = std::clamp(pan, -1.0, 1.0);
  applyTransform();
}

void SoundControl::setMute(bool mute) {
  _muted = mute;
  applyTransform();
}

void SoundControl::revert() {
  stop();
  _sound = nullptr;
  _completeCallback = {};
}

}  // namespace core
