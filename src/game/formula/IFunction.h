#pragma once

#include "game/formula/Command.h"

namespace game::formula {

/// A function that the interpreter brings with it. One object serves one place in the text, so it
/// may keep what it needs between a pause and going on.
class IFunction : public runtime::Counted {
 public:
  /// Runs with these argument expressions. It has paused when the state is `DELAY` then.
  virtual Value call(std::span<const Part> param) = 0;
  virtual Value callFromDelay() = 0;
  virtual Ref<IFunction> copy() const = 0;
  virtual void destroy() {}

  virtual std::string name() const = 0;
  virtual Command::State state() const = 0;
};

}  // namespace game::formula
