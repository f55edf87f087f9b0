#pragma once

#include "ui/scroll/ItemScroller.h"

namespace ui {

/// A grid of tiles, `tile` in a row, that scrolls up and down. The row gap lies between the tiles
/// of a row, the column gap between the rows.
class VRollTile : public ItemScroller<VScroller, VRollTileBuffer> {
 public:
  VRollTile(const runtime::ClassInfo& itemRenderer, int tile, int rowGap, int colGap,
            int buffsize = 16)
      : ItemScroller(core::make<VRollTileBuffer>(itemRenderer, tile, rowGap, colGap, buffsize)) {}
};

}  // namespace ui
