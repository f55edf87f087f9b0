#pragma once

#include "game/Words.h"

namespace game {

/// Ids of animations of the space "ui".
using EffectIds = std::vector<int>;

Paths effectFiles(const EffectIds& effects);

/// What a screen loads before it shows: the files of its animations, and its background.
Paths backdropFiles(const char* background, const EffectIds& effects);

}  // namespace game
