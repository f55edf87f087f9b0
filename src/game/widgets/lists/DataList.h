#pragma once

#include "game/widgets/lists/RenderBase.h"
#include "ui/scroll/Axis.h"
#include "ui/utilities/Direction.h"

namespace game {

/// One `RenderBase` for each entry, in a line. It does not scroll. A short strip draws all its
/// renders at once; a long list (`requireCount` other than 0) only those within a window of rows.
class DataList : public View {
 public:
  explicit DataList(const ClassInfo& render, int gap = 0,
                    std::string_view direction = Direction::VERTICAL);

  /// The list works on the caller's own entries. None is as good as empty.
  const Ref<List>& dataProvider() const { return _dataProvider; }
  virtual void setDataProvider(const Ref<List>& entries);
  /// Gives the renders their entries again, from that one on.
  void refreshContent(int index = 0);
  /// Draws one render if it is not drawn yet, or anyway.
  void refreshRenderByIndex(int index, bool refresh = false);
  /// Places the renders from that one on.
  virtual void layout(int index);

  const std::vector<Ref<RenderBase>>& renderVector() const { return _renderVector; }
  Ref<RenderBase> renderAt(int index) const;  ///< nothing outside the list
  int selected() const { return _selected; }
  void setSelected(int index);

  // The window: rows, both ends included
  int startIndex() const { return _startIndex; }
  int endIndex() const { return _endIndex; }
  int requireCount() const { return _requireCount; }
  void setRequireCount(int count) { _requireCount = count; }
  void showRenderIndex(int start, int end, bool refresh = false);
  void renderIndexForward(bool refresh = false);
  void renderIndexBack(bool refresh = false);
  /// Called whenever a window has been shown.
  void setRenderInitCallFunc(Callback<> shown) { _renderInitCallFunc = std::move(shown); }

  // Entries come and go; `start` and `end` are the window that the caller wants
  void addRenderByIndex(int index, const Value& data, bool refresh = false);
  void removeRenderByIndex(int index);
  virtual void updateAfterAdd(int index, int start, int end);
  virtual void updateAfterRemove(int index, int start, int end);

  // Sizes that are not measured once they are set
  void setRenderWidth(double width) { _renderWidth = width; }
  void setRenderHeight(double height) { _renderHeight = height; }
  void setContentWidth(double width) { _contentWidth = width; }
  void setContentHieght(double height) { _contentHeight = height; }
  double width() const override;
  double height() const override;

  void destroy() override;

  bool frameRefresh = false;      ///< a window is shown by one newly drawn row a frame
  double startX = 0, startY = 0;  ///< of the first render

 protected:
  int count() const { return static_cast<int>(_renderVector.size()); }
  int totalRow() const { return (count() + _row - 1) / _row; }
  void takeEntries(const Ref<List>& entries);
  void renderIndexShow(int row, bool show, bool refresh = false);
  void showRender(int index, bool show, bool refresh = false);
  /// After a removal: `last` is the last row that the window may reach.
  void closeWindowUp(int last);
  double getRenderWidth(const RenderBase& render) const;
  double getRenderHeight(const RenderBase& render) const;

  int _row = 1;  // entries in a row
  int _startIndex = -1, _endIndex = -1;

 private:
  void insertRender(int index);
  void dropRender(int index);
  void shrinkTo(int count);
  void bind(int index, bool draw);
  bool isRowDrawn(int row) const;
  void showNextRow();
  void stopRenderShowing();

  const ClassInfo& _render;
  const Axis _axis;
  const int _gap;
  Ref<List> _dataProvider = make<List>();
  std::vector<Ref<RenderBase>> _renderVector;
  std::vector<bool> _renderDataRefresh;  // which renders are drawn
  Callback<> _renderInitCallFunc;
  int _requireCount = 0, _selected = -1;
  int _showingIndex = 0;
  bool _showingIndexRefresh = false;
  double _renderWidth = NAN, _renderHeight = NAN, _contentWidth = NAN, _contentHeight = NAN;
};

}  // namespace game
