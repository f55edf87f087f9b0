/*
 * Finds sounds by name in the resource cache, loading them first where needed, and plays them as
 * music or effects. Music has one control and a tween for its fades. Each effect name that plays
 * borrows a control from a pool, and `normalStop` gives it back.
 */
#include "core/sound/SoundManager.h"

#include "core/Links.h"
#include "runtime/devices/Device.h"

namespace core {

using runtime::SoundData;
using runtime::SoundOutput;

namespace {

constexpr int IdleControls = 6;
constexpr double FadeInTime = 15000, FadeOutTime = 10000;

Ref<SoundData> cached(const std::string& path) {
  return links().getResource(path).as<SoundData>();
}

}  // namespace

SoundManager::SoundManager() {
  _normalControlsPool.init(IdleControls);
}

void SoundManager::whenLoaded(const std::string& type, Play play) {
  std::string path = getSoundPath(type);
  if (auto sound = cached(path)) return play(sound);
  links().hideload(path, [path, play] {
    // Looks in the cache again: if the load left nothing there, nothing plays.
    if (auto sound = cached(path)) play(sound);
  });
}

void SoundManager::bgPlay(const std::string& type, bool fadeIn) {
  whenLoaded(type, [this, fadeIn](const Ref<SoundData>& sound) {
    // Loops of -1 make the music endless. A fade begins at volume 0, so nothing is heard before
    // the tween raises it.
    _bgSC->play(sound, 0, -1, false, fadeIn ? 0 : 1);
    if (fadeIn) _bgTween->start(0, 1, FadeInTime);
  });
}

void SoundManager::bgStop(bool fadeOut) {
  if (fadeOut) {
    // Starts from the present volume, so stopping in the middle of a fade-in makes no jump.
    _bgTween->start(_bgSC->volume(), 0, FadeOutTime, true);
  } else {
    _bgSC->stop();
  }
}

void SoundManager::normalPlay(const std::string& type) {
  whenLoaded(type, [this, type](const Ref<SoundData>& sound) {
    // Overlapping plays of one name share a control, whose callback comes after the last of them.
    Ref<SoundControl>& control = _normalControls[type];
    if (!control) control = _normalControlsPool.getIns();
    control->play(sound, 0, 0, true, 1, 0, {this, &SoundManager::normalStop, type});
  });
}

void SoundManager::normalStop(const std::string& type) {
  Ref<SoundControl> control = _normalControls[type];
  _normalControls.remove(type);
  _normalControlsPool.inject(control);
}

void SoundManager::setMuted(bool muted) {
  if (_muted == muted) return;
  _muted = muted;
  runtime::device<SoundOutput>()->setVolume(muted ? 0 : 1);
}

void SoundManager::cleanup() {
  _bgTween->stop();
  _bgSC->stop();
  for (const std::string& type : _normalControls.keys()) normalStop(type);
}

}  // namespace core
