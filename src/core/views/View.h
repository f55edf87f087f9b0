#pragma once

#include "core/Contracts.h"
#include "runtime/display/Container.h"

namespace core {

/// Base of every screen and every piece of one. Its `destroy` does what nearly all need, so most
/// write none.
class View : public runtime::Container, public IDestroy {
 public:
  /// Every callback made from the view falls silent (listeners, timers, deadlines, tweens, loads),
  /// and all that stands in it is destroyed and taken out. A subclass first takes out what is not
  /// its own, and then calls this.
  void destroy() override;
};

}  // namespace core
