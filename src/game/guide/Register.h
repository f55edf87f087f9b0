#pragma once

namespace game {

/// Lets the player's model start the guide.
void registerGuide();

}  // namespace game
