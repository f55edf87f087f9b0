/*
 * Turns glyphs into bitmaps: a character becomes an id, and the id is drawn from the skin in force
 * on first use. Pictures are kept by skin and id, so a change of `numName` during a roll draws
 * nothing twice.
 */
#include "game/widgets/numbers/RollingResourceManager.h"

#include "runtime/objects/Report.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace game {

int RollingResourceManager::getBitmapId(char16_t glyph) {
  constexpr std::u16string_view Glyphs = u"0123456789万亿/";
  const std::size_t index = Glyphs.find(glyph);
  // '0' gives 1 and '/' gives 13.
  return index == Glyphs.npos ? 0 : static_cast<int>(index) + 1;
}

Ref<BitmapData> RollingResourceManager::getBitmapDataById(int id) {
  Ref<BitmapData>& picture = _drawn[{numName, id}];
  if (!picture) picture = draw(id);
  return picture;
}

Ref<BitmapData> RollingResourceManager::draw(int id) const {
  const std::string name = _isMutileFrame ? numName : numName + std::to_string(id);
  const Ref<Node> glyph = SymbolLibrary::program().createNode(name);
  if (!glyph) {
    reportError("there is no skin " + name);
    // This blank is kept like a picture, so the error is reported once for a skin and id.
    return make<BitmapData>(1, 1);
  }
  if (const Ref<Clip> clip = glyph.as<Clip>()) clip->gotoAndStop(_isMutileFrame ? id : 1);
  const Rect area = glyph->bounds().wholePixels();
  auto picture = make<BitmapData>(toInt32(area.width), toInt32(area.height));
  picture->draw(*glyph);
  return picture;
}

}  // namespace game
