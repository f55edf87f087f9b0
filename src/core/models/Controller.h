#pragma once

#include "core/Links.h"

namespace core {

/// Base of the controllers: each takes the server's answers and pushes of one feature and writes
/// them into models. It names its handlers in `regist()`:
///
///     void HeroController::regist() {
///       registHandle(HeroCmd::LIST_HEROS, &HeroController::LIST_HEROS);
///     }
///     void HeroController::LIST_HEROS(const Answer& answer) { … }
class Controller : public runtime::Counted, public IDestroy {
 public:
  void onMade() { regist(); }
  /// For what a controller started of its own.
  void destroy() override {}

 protected:
  virtual void regist() {}

  /// One handler for each command id; a later one replaces it.
  template <class T, class... P>
  void registHandle(int cmd, void (T::*handler)(P...)) {
    links().registHandle(cmd, {static_cast<T*>(this), handler});
  }
  /// The same for a handler that takes the message in a form that knows its command.
  template <class T, class Answer>
    requires std::is_constructible_v<Answer, int, const net::Message&>
  void registHandle(int cmd, void (T::*handler)(const Answer&)) {
    links().registHandle(
        cmd, [weak = Weak<T>(static_cast<T*>(this)), handler, cmd](const net::Message& message) {
          if (Ref<T> self = weak.lock()) (self.get()->*handler)(Answer(cmd, message));
        });
  }
  void removeHandle(int cmd) { links().removeHandle(cmd); }
};

}  // namespace core
