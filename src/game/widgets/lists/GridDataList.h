#pragma once

#include "game/widgets/lists/DataList.h"

namespace game {

/// A data list in rows of `row` equal cells; its window counts these rows. `vgap` lies between the
/// rows, `hgap` between the cells of one.
class GridDataList : public DataList {
 public:
  GridDataList(const ClassInfo& render, int row, int vgap = 0, int hgap = 0);

  /// The selection stays, also beyond the new entries.
  void setDataProvider(const Ref<List>& entries) override { takeEntries(entries); }
  void layout(int index) override;
  void updateAfterAdd(int index, int start, int end) override;
  void updateAfterRemove(int, int, int) override { closeWindowUp(totalRow()); }

 private:
  const int _vGap, _hGap;
};

}  // namespace game
