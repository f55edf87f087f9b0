#pragma once

#include <string>
#include <vector>

#include "core/Links.h"

namespace app {

using core::Callback;
using core::Link;

/// What the road into the game asks of features that are still to come. Each is connected here when
/// its feature lands.
struct Links {
  // What begins with each login
  Link<bool()> hasTaskRewardNotGet{"hasTaskRewardNotGet"};  ///< DailyTaskUtil
};

Links& links();

}  // namespace app
