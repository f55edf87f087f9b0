#pragma once

#include "game/Words.h"

namespace fight {

/// For whoever works in steps that wait for something: an animation, a dialogue, a load. A step
/// handed out with `later` is dropped once the work is abandoned, even when the same object has
/// begun new work since.
class Continuing {
 protected:
  template <class T, class... Params, class... Values>
  auto later(void (T::*step)(Params...), Values... values) {
    return [self = Weak<T>(static_cast<T*>(this)), work = _work, step, values...] {
      const Ref<T> kept = self.lock();
      if (kept && static_cast<Continuing&>(*kept)._work == work) (kept.get()->*step)(values...);
    };
  }
  void abandonSteps() { ++_work; }

 private:
  unsigned _work = 0;
};

}  // namespace fight
