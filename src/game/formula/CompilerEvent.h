#pragma once

#include "game/formula/Conversions.h"
#include "runtime/objects/Event.h"

namespace game::formula {

/// What an interpreter tells its listeners. `data` is the message or the printed text.
class CompilerEvent : public runtime::Event {
 public:
  explicit CompilerEvent(std::string type, Value data = {})
      : Event(std::move(type)), data(std::move(data)) {}

  /// Sends it through the `CompilerEventPool`.
  void dispatch();

  static constexpr const char* ERROR = "error";
  static constexpr const char* PRINT = "print";
  static constexpr const char* GO_ON = "goOn";
  static constexpr const char* INPUT = "input";
  static constexpr const char* TEXT_LINK = "textLink";

  const Value data;
};

/// One source of events for the whole process, for hosts that do not know each other.
class CompilerEventPool : public runtime::EventDispatcher {
 public:
  static CompilerEventPool& getInstance();

 private:
  CompilerEventPool() = default;
};

}  // namespace game::formula
