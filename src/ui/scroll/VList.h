#pragma once

#include "ui/scroll/ItemScroller.h"

namespace ui {

/// A list from top to bottom. The renderer's class is an `IListRenderer` that can be made without
/// arguments, as in `make<VList>(classOf<RankRow>(), 10)`.
class VList : public ItemScroller<VScroller, ListBuffer> {
 public:
  VList(const runtime::ClassInfo& itemRenderer, int itemGap, int buffsize = 10)
      : ItemScroller(core::make<ListBuffer>(Axis::vertical(), itemRenderer, itemGap, buffsize)) {}
};

}  // namespace ui
