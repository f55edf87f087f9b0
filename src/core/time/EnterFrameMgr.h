#pragma once

#include <deque>

#include "core/Managers.h"

namespace core {

/// Drives everything that happens in time. In each frame it runs the calls that were postponed to
/// it, then the interval timers, then the server clock.
class EnterFrameMgr : public runtime::Counted, public IManager {
 public:
  /// Subscribes to the frame event; called once for the process.
  void init();

  /// Has a function called at the start of the next frame; a call posted by such a call still runs
  /// in the same frame. With `isSole`, nothing happens when the function is already waiting: it
  /// keeps the arguments it was posted with.
  void callLater(Callback<> callBack, bool isSole = true);

  void cleanup() override;

 private:
  void frame();
  void runQueue();

  std::deque<Callback<>> _queue;
  Ref<runtime::Node> _frames;  // hears the frame event
};

}  // namespace core
