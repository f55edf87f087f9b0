#pragma once

#include <functional>

#include "ui/scroll/BaseListBuffer.h"

namespace ui {

/// Renderers one after the other, with a gap between them.
class ListBuffer : public BaseListBuffer {
 public:
  /// Tells the size of a renderer's slot along the axis, in place of the renderer's own.
  using ItemSpace = std::function<double(IListRenderer& item, const core::Value& data)>;

  ListBuffer(Axis axis, const runtime::ClassInfo& itemRenderer, int itemGap, int buffsize)
      : BaseListBuffer(axis, itemRenderer, buffsize), _itemGap(itemGap) {}

  void setItemSpace(ItemSpace space) { _customItemSpace = std::move(space); }
  double itemSpace(int index) const override;
  void layout() override;

 private:
  const int _itemGap;
  ItemSpace _customItemSpace;
};

}  // namespace ui
