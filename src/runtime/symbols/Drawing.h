#pragma once

#include "runtime/display/BitmapData.h"
#include "runtime/symbols/Element.h"

namespace runtime::symbols {

/// Draws a `<picture>`: its shapes one over the other, in a bitmap of its size.
Ref<BitmapData> drawPicture(pugi::xml_node picture, const Palette& palette);
/// Finds what is wrong with a picture, at next to no cost.
void checkPicture(pugi::xml_node picture, const Palette& palette, Problems& problems);

/// The picture at another size: the corners (as wide and high as `corner`) keep theirs.
Ref<BitmapData> stretched(const BitmapData& picture, double corner, int width, int height);

}  // namespace runtime::symbols
