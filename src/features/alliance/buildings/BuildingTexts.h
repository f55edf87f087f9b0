#pragma once

#include "game/Words.h"

namespace features::alliance {

std::string levelText(int level);
/// What the player has of an attribute, shortened.
std::string heldText(int key);
/// Writes the text of that id with the time left in its mark.
Countdown::Tick timeLeftIn(Ref<EmfontTF> field, int textId);
/// The `content` of a row of rules; nothing when the table lacks it.
std::optional<std::string> rulesText(int id);
/// A file of `assets/pictures/alliance.xml`.
std::string alliancePicture(const std::string& name);

}  // namespace features::alliance
