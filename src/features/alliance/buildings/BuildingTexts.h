#pragma once

#include "game/Words.h"

namespace features::alliance {

/// Writes the text of that id with the time left in its mark.
Countdown::Tick timeLeftIn(Ref<EmfontTF> field, int textId);
/// A file of `assets/pictures/alliance.xml`.
std::string alliancePicture(const std::string& name);

}  // namespace features::alliance
