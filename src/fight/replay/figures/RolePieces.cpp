/*
 * Parts of a fight card: pictures taken from the resource cache and held by one reference while
 * they show, and a name label. The label redraws only when its text or its colour changes.
 */
#include "fight/replay/figures/RolePieces.h"

#include "data/ResourceMgr.h"

namespace fight {

HeldImg::HeldImg() {
  setSmoothEnable(true);
  setSmoothCheckParent(true);
}

void HeldImg::hold(const std::string& path) {
  // The former picture goes first, so a path that is not loaded leaves the piece empty.
  clear();
  if (!Managers::resources().contains(path)) return;
  _path = path;
  Img::setImgData(Managers::resources().getResource(path, false).as<ImgData>());
}

void HeldImg::clear() {
  Img::setImgData(nullptr);
  if (!_path.empty()) Managers::resources().restoreResource(std::exchange(_path, {}));
}

NameBox::NameBox(double size) : EmfontTF(make<TextField>(), false) {
  constexpr double Blur = 2, Strength = 10;
  skinTF()->setAutoSize(TextField::AutoSize::Left);
  skinTF()->setDefaultTextFormat({.size = size, .color = 0xFFFFFF, .bold = true});
  skinTF()->setFilters({Filter::glow(0x000000, 1, Blur, Blur, Strength)});
  setSmoothCheckParent(true);
}

void NameBox::update(const std::string& name, int quality) {
  // The stored quality starts without a value, so the first update sets the colour whatever the
  // quality is.
  const bool recoloured = std::exchange(_quality, quality) != quality;
  if (recoloured) skinTF()->setTextColor(ColorType::colorIntValue(quality));
  if (name != text()) {
    setText(name);
  } else if (recoloured) {
    forceUpdate();
  }
}

}  // namespace fight
