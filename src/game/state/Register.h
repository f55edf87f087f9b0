#pragma once

namespace game {

/// Connects the core to the player's part of the game.
void registerState();

}  // namespace game
