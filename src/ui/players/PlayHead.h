#pragma once

#include <vector>

#include "core/time/Timeline.h"
#include "runtime/objects/OrderedMap.h"

namespace ui {

/// The play head that both animation players share: the frame that comes next, whether it plays,
/// and scripts that wait for a frame or for the end. Frames count from 0. It has no clock: a
/// timeline calls `frameHandler()` once a frame.
class PlayHead : public core::IAnt, public core::IDestroy {
 public:
  using CompleteScript = core::Callback<>;
  /// Receives the frame.
  using FrameScript = core::Callback<int>;

  int currentFrame() const { return _currentFrame; }  ///< the one that the next step shows
  int totalFrames() const { return _totalFrames; }
  bool playing() const { return _playing; }
  bool loop() const { return _loop; }
  void setLoop(bool loop) { _loop = loop; }

  void play() { setPlayState(true); }
  void pause() { setPlayState(false); }
  void stop();  ///< the next play begins at the start
  /// Both show the frame at once, without its scripts; numbers outside mean the first or the last.
  void gotoAndPlay(int frame);
  void gotoAndStop(int frame);

  /// Called after an animation that does not loop has shown its last frame and stopped.
  void addCompleteScript(CompleteScript script);
  void removeCompleteScript(const CompleteScript& script) { std::erase(_completeScripts, script); }
  void removeAllCompleteScript() { _completeScripts.clear(); }

  /// Called when playing reaches the frame, before it is drawn.
  void addEnterFrameScript(int frame, FrameScript script);
  /// Without a script, all those of the frame.
  void removeEnterFrameScript(int frame, const FrameScript& script = {});
  void removeAllEnterFrameScript() { _enterFrameScripts.clear(); }
  bool hasEnterFrameScript(int frame) const { return _enterFrameScripts.contains(frame); }

  void destroy() override;

 protected:
  /// The only way in which playing begins and ends: a subclass joins and leaves its timeline here.
  virtual void setPlayState(bool state) { _playing = state; }
  virtual void render(int frame) = 0;

  /// Another animation; the head goes to its start.
  void setTotalFrames(int totalFrames);
  /// Whether a step has a frame to show. Past the end the head begins anew, or playing ends.
  bool prepareStep();
  void enterFrame(int frame);

  int _currentFrame = 0;
  int _speed = 1;  // frames a step; backwards when it is not above 0

 private:
  void reset() { _currentFrame = _speed > 0 ? 0 : _totalFrames - 1; }
  void moveTo(int frame);

  int _totalFrames = 0;
  bool _playing = false, _loop = false;
  std::vector<CompleteScript> _completeScripts;
  runtime::OrderedMap<int, std::vector<FrameScript>> _enterFrameScripts;
};

}  // namespace ui
