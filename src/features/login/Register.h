#pragma once

namespace features::login {

/// Describes the windows of the login, and the scenes of a new player.
void registerLogin();

}  // namespace features::login
