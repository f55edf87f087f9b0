#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"

namespace fight {

/// Base of motions that take equal steps for some frames, and are exactly at their end in the next.
class SteadyAnt : public Counted, public IAnt {
 public:
  /// Ends it where it is, without its callback.
  void clear();
  void frameHandler() override;

 protected:
  /// In place of the motion that runs.
  void begin(Node& display, int frames, Callback<> completeCallback);
  virtual void step(Node& display) = 0;
  virtual void land(Node& display) = 0;

 private:
  Weak<Node> _display;
  int _framesLeft = 0;
  Callback<> _completeCallback;
};

}  // namespace fight
