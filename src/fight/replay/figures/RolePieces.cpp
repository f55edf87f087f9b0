#include "fight/replay/figures/RolePieces.h"

#include "data/ResourceMgr.h"

namespace fight {

HeldImg::HeldImg() {
  setSmoothEnable(true);
  setSmoothCheckParent(true);
}

void HeldImg::hold(const std::string& path) {
  clear();
  if (!Managers::resources().contains(path)) return;
  _path = path;
  Img::setImgData(Managers::resources().getResource(path, false).as<ImgData>());
}

void HeldImg::clear() {
  Img::setImgData(nullptr);
  if (!_path.empty()) Managers::resources().restoreResource(std::exchange(_path, {}));
}

NameBox::NameBox() : EmfontTF(Skin("fight.Name").part<TextField>("nameTF"), false) {
  setSmoothCheckParent(true);
}

void NameBox::update(const std::string& name, int quality) {
  const bool recoloured = std::exchange(_quality, quality) != quality;
  if (recoloured) skinTF()->setTextColor(ColorType::colorIntValue(quality));
  if (name != text()) {
    setText(name);
  } else if (recoloured) {
    forceUpdate();
  }
}

}  // namespace fight
