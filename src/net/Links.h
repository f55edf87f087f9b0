#pragma once

#include "core/Links.h"

namespace net {

/// What the network needs of the parts that stand on it.
struct Links {
  /// The full-screen view of a wait, with its text: at once, or only when the wait grows long.
  core::Link<void(const std::string& netMatters, bool atOnce)> showNetLoading{"showNetLoading"};
  core::Link<void()> removeNetLoading{"removeNetLoading"};

  /// An answer comes after that to a later request: what it tells may be old. One to a request that
  /// was sent again tells nothing of what the other sending did.
  core::Link<void(int cmd, bool wasSentAgain)> answerOutdated{core::OptionalLink};

  /// A modal alert with a single button.
  core::Link<void(const std::string& content, core::Callback<> sure)> alert{"alert"};
};

Links& links();

}  // namespace net
