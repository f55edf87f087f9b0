/*
 * Shows one layer of an animation through a single picture inside a container. `begin` sets the
 * material, `enterFrame` picks the picture and places it, and `clear` makes the view ready for
 * another layer. The picture carries its own offset, while the container carries the layer's
 * matrix, colour and blend mode.
 */
#include "ui/players/BitAnt.h"

namespace ui {

BitAnt::BitAnt() {
  setTouchable(false);
  setTouchChildren(false);
  addChild(_bitmap);
}

void BitAnt::begin(core::Ref<data::AntMaterialDataSet> material, bool smoothEnable) {
  _material = std::move(material);
  _bitmap->setSmoothEnable(smoothEnable);
  setVisible(true);
}

void BitAnt::enterFrame(int rootFrame, const data::AntChildData& layer) {
  _rootFrame = rootFrame;
  core::Ref<data::AntMaterialData> shown = picture(rootFrame - layer.initFrame);
  if (shown && shown->bitmapData()) _bitmap->setPosition(shown->offsetX, shown->offsetY);
  _bitmap->setBitmapData(shown ? shown->bitmapData() : nullptr);

  setMatrix(layer.matrix);
  // The view is used again from frame to frame, so a layer without a colour needs a plain one to
  // replace the last.
  setColorTransform(layer.colorTransform ? *layer.colorTransform : runtime::ColorTransform());
  setBlendMode(layer.blendMode);
}

core::Ref<data::AntMaterialData> BitAnt::picture(int frame) const {
  int count = _material ? static_cast<int>(_material->materials().size()) : 0;
  if (count == 0) return nullptr;
  // With 4 pictures, frame 5 gives 1, frame -1 gives 2 and frame -4 gives 0.
  int index = frame % count;
  if (index < 0) index += count - 1;  // before its start a layer runs one picture ahead
  return _material->materials()[index];
}

void BitAnt::clear() {
  setVisible(false);
  _material = nullptr;
  _bitmap->setBitmapData(nullptr);
  _rootFrame = -1;
}

}  // namespace ui
