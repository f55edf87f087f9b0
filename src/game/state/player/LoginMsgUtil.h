#pragma once

#include "game/state/Links.h"
#include "records/Login.h"

namespace game {

/// The answer to a login holds what many single requests would bring. Each piece is handed to the
/// handler of that request's answer, as if the server had sent it.
struct LoginMsgUtil {
  /// Calls the handler of a command; does nothing when it has none.
  static void handleMsg(int cmd, Ref<List> serverData, Value clientData = {});
  static void handleLoginMsg(const records::LoginMsg& bundle);
  /// Elements as a field of such an answer.
  template <class T>
  static Value piece(const std::vector<T>& elements) {
    return runtime::FieldType<std::vector<T>>::get(elements);
  }
};

}  // namespace game
