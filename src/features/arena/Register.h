#pragma once

namespace features::arena {

/// Binds the arena's page.
void registerArenaScreens();

}  // namespace features::arena
