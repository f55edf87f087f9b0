/*
 * Moves the head and calls the scripts of frames and of the end. A step in a subclass first asks
 * `prepareStep`, which loops or ends playing, and then calls `enterFrame`, which runs the scripts
 * before it draws. Scripts may change the player they are called from, so lists are looked up
 * again between calls.
 */
#include "ui/players/PlayHead.h"

#include <algorithm>

#include "runtime/objects/Report.h"

namespace ui {
namespace {

template <class Script>
void addOnce(std::vector<Script>& scripts, Script script) {
  if (std::ranges::find(scripts, script) == scripts.end()) scripts.push_back(std::move(script));
}

/// Calls those that are there now, but none that an earlier one has removed. `present` finds the
/// list, which may be gone after each call.
template <class Present, class... Args>
void callAll(Present present, Args... args) {
  auto* scripts = present();
  if (!scripts || scripts->empty()) return;
  // Runs over a copy, since a script that adds or removes others would invalidate iterators of the
  // list itself.
  for (const auto& script : std::vector(*scripts)) {
    scripts = present();
    if (!scripts) return;
    if (std::ranges::find(*scripts, script) == scripts->end()) continue;
    runtime::guard([&] { script(args...); });
  }
}

}  // namespace

void PlayHead::stop() {
  setPlayState(false);
  reset();
}

void PlayHead::gotoAndPlay(int frame) {
  moveTo(frame);
  setPlayState(true);
}

void PlayHead::gotoAndStop(int frame) {
  setPlayState(false);
  moveTo(frame);
}

void PlayHead::moveTo(int frame) {
  // With 10 frames, 12 becomes 9 and -3 becomes 0. The inner `max` keeps the upper bound at 0 when
  // there are no frames, as `clamp` needs bounds in order.
  _currentFrame = std::clamp(frame, 0, std::max(_totalFrames - 1, 0));
  render(_currentFrame);
}

void PlayHead::setTotalFrames(int totalFrames) {
  _totalFrames = totalFrames;
  reset();
}

bool PlayHead::prepareStep() {
  if (!_playing) return false;
  // With 3 frames forwards, the head is past at 3, one step after frame 2 was shown. A loop then
  // shows frame 0 in this same step.
  bool isPast = _speed > 0 ? _currentFrame >= _totalFrames : _currentFrame < 0;
  if (!isPast) return true;
  bool goesOn = _loop && _totalFrames > 0;
  if (goesOn) {
    reset();
  } else {
    // Stopped before the scripts run, so that one of them can start playing again and the state
    // stays on.
    setPlayState(false);
    callAll([this] { return &_completeScripts; });
  }
  return goesOn;
}

void PlayHead::enterFrame(int frame) {
  callAll([&] { return _enterFrameScripts.find(frame); }, frame);
  // A script may have put in a shorter animation, so `render` has to check the range itself.
  render(frame);
}

void PlayHead::addCompleteScript(CompleteScript script) {
  if (script) addOnce(_completeScripts, std::move(script));
}

void PlayHead::addEnterFrameScript(int frame, FrameScript script) {
  if (script) addOnce(_enterFrameScripts[frame], std::move(script));
}

void PlayHead::removeEnterFrameScript(int frame, const FrameScript& script) {
  std::vector<FrameScript>* scripts = _enterFrameScripts.find(frame);
  if (!scripts) return;
  if (script) std::erase(*scripts, script);
  // An empty list must go too, because `hasEnterFrameScript` only looks whether the frame has an
  // entry.
  if (!script || scripts->empty()) _enterFrameScripts.remove(frame);
}

void PlayHead::destroy() {
  setPlayState(false);
  setTotalFrames(0);
  removeAllCompleteScript();
  removeAllEnterFrameScript();
}

}  // namespace ui
