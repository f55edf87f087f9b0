#pragma once

#include "game/Words.h"

namespace home {

/// What the player bar and the player's information both show, in parts of the same names.
struct PlayerFacts {
  /// The VIP badge, and the icon of each attribute that has a place "icon1", "icon2" and so on.
  static void build(const Skin& skin, double badgeScale);
  /// Name, level, VIP level, power, experience, energy and stamina.
  static void show(const Skin& skin, Skin::Path energy, Skin::Path stamina);
};

}  // namespace home
