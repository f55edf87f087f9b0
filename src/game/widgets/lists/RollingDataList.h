#pragma once

#include "game/widgets/lists/GridDataList.h"
#include "game/widgets/lists/MoveScroller.h"

namespace game {

/// Scrolls a data list of equal rows, and draws only those around the window. A row that was drawn
/// once stays so. `count` is the number of rows that the window shows.
class RollingDataList : public VMoveScroller {
 public:
  static constexpr int DELAY_COUNT = 35;  ///< ms until a new source shows; later ones replace it
  static constexpr int COUNT_OFFSET = 2;  ///< rows drawn below the window

  /// Sizes the window, and tells the list how many rows it shows.
  void visionResize(double width, double height);

  /// The list works on the caller's own entries. The position stays where it can.
  const Ref<List>& source() const { return _source; }
  void setSource(const Ref<List>& entries);
  /// Its renders follow a new source only after the delay.
  DataList& dataList() const { return *_dataList; }
  /// Called whenever other rows have been shown.
  void setRenderInitCallFunc(Callback<> shown) { _renderInitCallFunc = std::move(shown); }

  // Single entries; an index outside the list is ignored
  void updateDataListRenderByIndex(int index) { _dataList->refreshRenderByIndex(index, true); }
  void updateDataListDataByIndex(int index, const Value& data);
  void addDataListRenderByIndex(int index, const Value& data);
  void removeDataListRenderByIndex(int index);

  /// Never beyond the edges. During the delay it is kept for afterwards.
  void setPosition(double position) override;
  using VMoveScroller::setPosition;
  /// The top row, -1 before any is shown.
  int startIndex() const { return _startIndex; }
  void setStartIndex(int row);
  void repositionRenderList();

  double itemWidth() const { return _itemWidth; }
  double itemHeight() const { return _itemHeight; }
  double totalHeight() const;

  void destroy() override;

 protected:
  RollingDataList(Ref<DataList> dataList, const ClassInfo& render, int count, int row, int gap,
                  int requireCount);

  double pitch() const { return std::max(_itemHeight + _gap, 1.0); }
  void measure();
  void effectivePos(double position) override;

  const int _row, _gap;  // entries in a row, and the space between rows
  double _extraHeight = 0;

 private:
  int rowCount() const { return (static_cast<int>(_source->size()) + _row - 1) / _row; }
  void render();
  void showAfresh();
  void rowsShown();

  const Ref<DataList> _dataList;
  const int _count;
  Ref<List> _source = make<List>();
  Callback<> _renderInitCallFunc;
  double _itemWidth = 0, _itemHeight = 0, _destination = 0;
  int _startIndex = -1, _indexOffset = 0;
  bool _isWaiting = true;  // for a source, or for the delay after one
};

/// One entry a row.
class VRollItemDataList : public RollingDataList {
 public:
  VRollItemDataList(int count, const ClassInfo& render, int gap = 0, int requireCount = 10)
      : RollingDataList(make<DataList>(render, gap), render, count, 1, gap, requireCount) {}

  void showIndex(int index, bool move = false, std::string_view showPos = ShowPosition::VISIBLE);
  Ref<RenderBase> getItemByIndex(int index) const { return dataList().renderAt(index); }
  /// Room below the last row, from the next source on.
  double extraHeight() const { return _extraHeight; }
  void setExtraHeight(double height) { _extraHeight = std::isnan(height) ? 0 : height; }
};

/// `row` cells a row; `vgap` lies between the rows, `hgap` between the cells of one.
class RollItemGridDataList : public RollingDataList {
 public:
  RollItemGridDataList(int count, const ClassInfo& render, int row, int vgap = 0, int hgap = 0,
                       int requireCount = 14)
      : RollingDataList(make<GridDataList>(render, row, vgap, hgap), render, count, row, vgap,
                        requireCount),
        _hgap(hgap) {}

  void toBottom() { setPosition(highest()); }
  int row() const { return _row; }
  int vgap() const { return _gap; }
  int hgap() const { return _hgap; }

 private:
  const int _hgap;
};

}  // namespace game
