#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"

namespace fight {

/// Pauses that are counted in frames of the fight.
class FightDelay final : public Counted, public IAnt, public IDestroy {
 public:
  /// Lets so many frames pass and calls back in the next. Asking again counts anew.
  void regist(int delayFrames, const Callback<>& callback);
  void remove(const Callback<>& callback);
  void clear();

  void frameHandler() override;
  void destroy() override { clear(); }

 private:
  struct DelayHandler {
    int framesLeft;
    Callback<> callback;
  };
  WalkedList<DelayHandler> _delays;
};

}  // namespace fight
