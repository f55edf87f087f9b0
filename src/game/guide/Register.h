#pragma once

namespace game {

/// Binds the guide's views, and lets the player's model start it.
void registerGuide();

}  // namespace game
