#pragma once

#include "data/AntData.h"
#include "data/ImgData.h"
#include "runtime/display/Container.h"
#include "ui/pictures/SmoothBitmap.h"

namespace ui {

/// One layer of a sequence animation: shows the picture of its material that belongs to the frame.
class BitAnt final : public runtime::Container {
 public:
  BitAnt();

  /// Takes up a layer, whose pictures come from this material; without one it shows nothing.
  void begin(core::Ref<data::AntMaterialDataSet> material, bool smoothEnable);
  void enterFrame(int rootFrame, const data::AntChildData& layer);
  /// Hides it until it takes up another layer.
  void clear();

  int rootFrame() const { return _rootFrame; }  ///< the animation's frame it shows; -1 for none

 private:
  core::Ref<data::AntMaterialData> picture(int frame) const;

  const core::Ref<SmoothBitmap> _bitmap = core::make<SmoothBitmap>(false);
  core::Ref<data::AntMaterialDataSet> _material;
  int _rootFrame = -1;
};

}  // namespace ui
