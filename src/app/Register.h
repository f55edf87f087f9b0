#pragma once

namespace app {

/// Joins all modules of the program. Called once, before anything else.
void registerApp();

}  // namespace app
