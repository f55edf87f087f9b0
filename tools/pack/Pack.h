#pragma once

#include <filesystem>

#include "Tree.h"

/// Each packs one kind of sources of assets/ and throws when something in them is wrong.

/// tables/: the configuration file.
void packTables(const std::filesystem::path& assets, Tree& tree);
/// pictures/: the offset images.
void packPictures(const std::filesystem::path& assets, Tree& tree);
/// effects/: sequence animations with their materials, and frame tweens.
void packEffects(const std::filesystem::path& assets, Tree& tree);
/// sounds/: music and sounds.
void packSounds(const std::filesystem::path& assets, Tree& tree);
/// skins/: the symbol library.
void packSkins(const std::filesystem::path& assets, Tree& tree);
