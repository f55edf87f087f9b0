#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace game {

/// Adds an animation that plays over and over and lets touches through.
Ref<EAnt> loopEffect(Container& parent, int id, Point at, const std::string& space = "ui");

}  // namespace game
