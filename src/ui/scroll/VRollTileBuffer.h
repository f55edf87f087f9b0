#pragma once

#include <functional>

#include "ui/scroll/BaseListBuffer.h"

namespace ui {

/// Tiles in rows of the same number, one row below the other.
class VRollTileBuffer : public BaseListBuffer {
 public:
  /// Tells the "width" or the "height" of a tile's slot, in place of the tile's own. Without such a
  /// name the height is wanted.
  using ItemSpace = std::function<double(IRollTileRenderer& item, const core::Value& data,
                                         std::string_view side)>;

  /// The row gap lies between the tiles of a row, the column gap between the rows.
  VRollTileBuffer(const runtime::ClassInfo& itemRenderer, int tile, int rowGap, int colGap,
                  int buffsize)
      : BaseListBuffer(Axis::vertical(), itemRenderer, buffsize),
        _tile(std::max(tile, 1)),
        _rowGap(rowGap),
        _colGap(colGap) {}

  void setItemSpace(ItemSpace space) { _customItemSpace = std::move(space); }
  double itemSpace(int index) const override { return side(index, {}); }
  void layout() override;

 private:
  double side(int index, std::string_view name) const;

  const int _tile, _rowGap, _colGap;
  ItemSpace _customItemSpace;
};

}  // namespace ui
