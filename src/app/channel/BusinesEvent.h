/*
 * Carries one of the channel's answers to its listeners, with the event's type telling which
 * answer it is and how data is to be read.
 */
#pragma once

#include "runtime/objects/Event.h"
#include "runtime/objects/Value.h"

namespace app {

/// What the distribution channel tells the login road.
class BusinesEvent : public runtime::Event {
 public:
  explicit BusinesEvent(std::string type, runtime::Value data = {}, bool bubbles = false,
                        bool cancelable = false)
      : Event(std::move(type), bubbles, cancelable), data(std::move(data)) {}

  // Listeners are matched by these texts, so each has to differ from the others.
  static constexpr const char* TQ_INIT_COMPLETE = "tq_init_complete";
  static constexpr const char* TQ_VERIFY_GAME_COMPLETE = "tq_verify_game_complete";
  static constexpr const char* TQ_ACC_LOGIN_SUCCESS =
      "tq_acc_login_success";                                            ///< `LoginVerifyData`
  static constexpr const char* TQ_ACC_LOGIN_FAIL = "tq_acc_login_fail";  ///< `LoginErrorCode`
  static constexpr const char* TQ_ACC_LOGOUT = "tq_acc_logout";
  static constexpr const char* TQ_PAY_SUCCESS = "tq_pay_success";
  static constexpr const char* TQ_PAY_FAIL = "tq_pay_fail";  ///< the text to show

  // Stays none for types sent without data, such as TQ_INIT_COMPLETE. It is const because one
  // event object may pass through several listeners.
  const runtime::Value data;
};

}  // namespace app
