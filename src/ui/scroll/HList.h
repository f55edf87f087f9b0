#pragma once

#include "ui/scroll/ItemScroller.h"

namespace ui {

/// A list from left to right, otherwise like `VList`.
class HList : public ItemScroller<HScroller, ListBuffer> {
 public:
  HList(const runtime::ClassInfo& itemRenderer, int itemGap, int buffsize = 10)
      : ItemScroller(core::make<ListBuffer>(Axis::horizontal(), itemRenderer, itemGap, buffsize)) {}

 protected:
  int itemCount() const { return buffer().count(); }
};

}  // namespace ui
