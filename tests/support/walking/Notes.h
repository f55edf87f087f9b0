#pragma once

#include "support/walking/Session.h"

namespace walking {

/// Notes what every page shows, logs in anew, and notes it again: where they differ, a line each.
/// Times and the ticker are left out, and so is what two new logins show differently.
std::vector<std::string> differencesToNewLogin(Session& session);

}  // namespace walking
