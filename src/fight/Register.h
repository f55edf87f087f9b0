#pragma once

namespace fight {

/// Tells the core of fights: their layout around a scene switch, their clock in the background.
void registerFight();

}  // namespace fight
