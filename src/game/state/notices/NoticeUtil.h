#pragma once

#include "game/state/notices/NoticeModel.h"

namespace game {

struct NoticeUtil {
  /// With `sendCmd` the window asks for the notices anew. One that is open stays as it is.
  static void showNotice(bool sendCmd = false);

  /// The broadcast's template, filled, as html; "" when the template is unknown.
  static std::string lineOf(const Broadcast& broadcast);
  /// Takes the strip's next line: the oldest broadcast that has one, or else any default line.
  /// "" when there is neither.
  static std::string nextLine();
};

}  // namespace game
