#pragma once

namespace features::login {

/// Describes the windows of the login.
void registerLogin();

}  // namespace features::login
