/*
 * Shows default pictures made from symbols, and calls `shown` after each change of image data.
 */
#include "game/widgets/goods/DefaultImg.h"

#include "runtime/symbols/SymbolLibrary.h"

namespace game {

void DefaultImg::setDefaultBmp(const std::string& defaultClass, int offsetX, int offsetY) {
  // A reference into the map, so filling it also stores the picture. The offsets count only on a
  // symbol's first use.
  Ref<ImgData>& picture = _defaults[defaultClass];
  if (!picture) {
    const auto pixels = SymbolLibrary::program().create<BitmapData>(defaultClass);
    picture = make<ImgData>(pixels, offsetX, offsetY);
  }
  clear();
  updateData(picture);
}

void DefaultImg::updateData(const Ref<ImgData>& imgData) {
  SimpleImg::updateData(imgData);
  if (shown) shown();
}

void DefaultImg::destroy() {
  SimpleImg::destroy();
  _defaults.clear();
}

}  // namespace game
