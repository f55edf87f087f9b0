/*
 * Keeps a line of renders in step with a list of entries. `_renderVector` and `_renderDataRefresh`
 * run parallel, so both change together in `insertRender` and `dropRender`. `refreshContent`
 * makes, fills, drops and places renders; `bind` either draws an entry or just hands it over for
 * later. For a long list, `showRenderIndex` then draws the rows of a window, at once or spread
 * over frames, and the forward and back calls slide it by one row. After adding or removing an
 * entry, the matching `updateAfter` call corrects what the window shows.
 */
#include "game/widgets/lists/DataList.h"

#include <stdexcept>

namespace game {

DataList::DataList(const ClassInfo& render, int gap, std::string_view direction)
    : _render(render),
      _axis(direction == Direction::HORIZONTAL ? Axis::horizontal() : Axis::vertical()),
      _gap(gap) {}

void DataList::destroy() {
  stopRenderShowing();
  shrinkTo(0);
  // An empty list rather than null, since the other methods use it unchecked.
  _dataProvider = make<List>();
  _renderInitCallFunc = nullptr;
  View::destroy();
}

// Entries. A render may answer anything to being drawn, so every step looks at the list anew

void DataList::setDataProvider(const Ref<List>& entries) {
  stopRenderShowing();
  // With three new entries, a selection of 2 stays and one of 4 is lost.
  if (!entries || _selected >= std::ssize(entries->items)) _selected = -1;
  takeEntries(entries);
}

void DataList::takeEntries(const Ref<List>& entries) {
  _dataProvider = entries ? entries : make<List>();
  refreshContent(0);
}

void DataList::refreshContent(int index) {
  const Ref<DataList> kept = this;
  const auto entries = [this] { return static_cast<int>(_dataProvider->size()); };
  if (entries() == 0) return shrinkTo(0);
  // A window that did not start at row 0 goes back there, and then the whole list is bound again.
  // This includes the first fill, as the start is -1 until then.
  if (std::exchange(_startIndex, 0) != 0) index = 0;
  _endIndex = entries() - 1;
  if (index < 0 || index >= entries()) return;
  const int before = count();
  // Starting at the first missing render leaves no gap: index 5 with three renders begins at 3.
  // The size is read again at each step because a render may change the list.
  for (int i = std::min(index, before); i < entries(); ++i) {
    if (i == count()) insertRender(i);
    bind(i, _requireCount == 0);
  }
  shrinkTo(entries());
  // Places just the renders made here: going from three to five, 3 and 4 are put behind 2.
  layout(before);
}

void DataList::refreshRenderByIndex(int index, bool refresh) {
  const Ref<RenderBase> render = renderAt(index);
  if (!render) return;
  if (refresh || !_renderDataRefresh[index]) return bind(index, true);
  render->setSelect(index == _selected);
}

// Render, entry and selection are read, and the drawn mark is set, before the render gets its
// data: its answer may change the list, and the index may then mean another entry.
void DataList::bind(int index, bool draw) {
  const Ref<RenderBase> render = _renderVector[index];
  const Value entry = _dataProvider->at(index);
  const bool isSelected = index == _selected;
  _renderDataRefresh[index] = draw;
  draw ? render->setData(entry) : render->holdData(entry);
  render->setSelect(isSelected);
}

void DataList::addRenderByIndex(int index, const Value& data, bool refresh) {
  std::vector<Value>& entries = _dataProvider->items;
  if (index < 0 || index > count() || index > std::ssize(entries)) return;
  const Ref<DataList> kept = this;
  // Inserting at 1 moves a selection of 2 to 3. This comes before `bind`, which compares the new
  // index with it.
  if (_selected >= index) ++_selected;
  entries.insert(entries.begin() + index, data);
  insertRender(index);
  bind(index, refresh);
  layout(std::max(index - 1, 0));
}

void DataList::removeRenderByIndex(int index) {
  if (!renderAt(index)) return;
  std::vector<Value>& entries = _dataProvider->items;
  if (index < std::ssize(entries)) entries.erase(entries.begin() + index);
  if (_selected >= index) _selected = _selected == index ? -1 : _selected - 1;
  dropRender(index);
  layout(std::max(index - 1, 0));
}

void DataList::setSelected(int index) {
  _selected = index;
  for (int i = 0; i < count(); ++i) renderAt(i)->setSelect(i == index);
}

// Renders

Ref<RenderBase> DataList::renderAt(int index) const {
  return index >= 0 && index < count() ? _renderVector[index] : nullptr;
}

void DataList::insertRender(int index) {
  const Ref<RenderBase> render = _render.create().as<RenderBase>();
  if (!render) throw std::logic_error("No render of a data list: " + _render.path);
  if (!std::isnan(_renderWidth)) render->setRenderWidth(_renderWidth);
  if (!std::isnan(_renderHeight)) render->setRenderHeight(_renderHeight);
  _renderVector.insert(_renderVector.begin() + index, render);
  _renderDataRefresh.insert(_renderDataRefresh.begin() + index, false);
  addChildAt(render, index);
}

void DataList::dropRender(int index) {
  const Ref<RenderBase> render = _renderVector[index];
  // Both vectors are shortened before the removal, so code that it runs sees a consistent list.
  _renderVector.erase(_renderVector.begin() + index);
  _renderDataRefresh.erase(_renderDataRefresh.begin() + index);
  DisplayRemover::removeFromParent(render);
}

void DataList::shrinkTo(int count) {
  while (this->count() > count) dropRender(this->count() - 1);
}

// Places and sizes

void DataList::layout(int index) {
  if (!renderAt(index)) return;
  const auto behind = [this](const RenderBase& render) {
    const double pitch =
        _axis == Axis::vertical() ? getRenderHeight(render) : getRenderWidth(render);
    return std::trunc(_axis.begin(render) + pitch + _gap);
  };
  for (int i = index; i < count(); ++i) {
    // Both coordinates are reset, then the one along the axis follows the render before: begin 10,
    // size 50.5 and gap 4 give 64.
    _renderVector[i]->setPosition(std::trunc(startX), std::trunc(startY));
    if (i > 0) _axis.setBegin(*_renderVector[i], behind(*_renderVector[i - 1]));
  }
}

double DataList::getRenderWidth(const RenderBase& render) const {
  return std::isnan(_renderWidth) ? render.width() : _renderWidth;
}

double DataList::getRenderHeight(const RenderBase& render) const {
  return std::isnan(_renderHeight) ? render.height() : _renderHeight;
}

double DataList::width() const {
  return std::isnan(_contentWidth) ? View::width() : _contentWidth;
}

double DataList::height() const {
  return std::isnan(_contentHeight) ? View::height() : _contentHeight;
}

// The window

void DataList::showRenderIndex(int start, int end, bool refresh) {
  const Ref<DataList> kept = this;
  stopRenderShowing();
  _startIndex = std::max(start, 0);
  // The end may lie one row past the last, as `showRender` passes over an index without a render.
  _endIndex = std::min(end, totalRow());
  for (int i = 0; i < count(); ++i) {
    const bool isOutside = i / _row < _startIndex || i / _row > _endIndex;
    if (isOutside && _renderVector[i]->visible()) showRender(i, false);
  }
  if (frameRefresh) {
    _showingIndex = _startIndex;
    _showingIndexRefresh = refresh;
    return on(Event::Frame, {this, &DataList::showNextRow});
  }
  for (int row = _startIndex; row <= _endIndex; ++row) renderIndexShow(row, true, refresh);
  _renderInitCallFunc();
}

void DataList::showNextRow() {
  if (_showingIndex > _endIndex) {
    stopRenderShowing();
    return _renderInitCallFunc();
  }
  // Rows drawn earlier cost little, so they are shown until one had to be drawn. For the window 2
  // to 5 with 2 and 3 drawn, the first frame shows 2, 3 and 4, the second 5, and the third calls
  // back.
  for (bool wasDrawn = true; wasDrawn && _showingIndex <= _endIndex;) {
    wasDrawn = isRowDrawn(_showingIndex);
    renderIndexShow(_showingIndex++, true, _showingIndexRefresh);
  }
}

bool DataList::isRowDrawn(int row) const {
  return row < totalRow() && _renderDataRefresh[row * _row];
}

void DataList::stopRenderShowing() {
  off(Event::Frame, {this, &DataList::showNextRow});
}

void DataList::renderIndexShow(int row, bool show, bool refresh) {
  for (int i = 0; i < _row; ++i) showRender(row * _row + i, show, refresh);
}

// Hiding keeps the drawn mark, so a render that returns is not drawn again unless `refresh` asks
// for it.
void DataList::showRender(int index, bool show, bool refresh) {
  const Ref<RenderBase> render = renderAt(index);
  if (!render) return;
  render->setVisible(show);
  show ? refreshRenderByIndex(index, refresh) : render->setSelect(index == _selected);
}

void DataList::renderIndexForward(bool refresh) {
  if (_endIndex + 1 >= totalRow()) return;
  renderIndexShow(_startIndex++, false);
  renderIndexShow(++_endIndex, true, refresh);
}

void DataList::renderIndexBack(bool refresh) {
  if (_startIndex < 1) return;
  renderIndexShow(_endIndex--, false);
  renderIndexShow(--_startIndex, true, refresh);
}

// Expects the render to be inserted already. With the window 2 to 5 and a new entry at 3, the old
// render 5 is now 6 and is hidden, and 3 is shown.
void DataList::updateAfterAdd(int index, int /*start*/, int end) {
  if (end >= count() - 1) _endIndex = count() - 1;
  if (index < _startIndex || index > _endIndex) return;
  renderIndexShow(_endIndex + 1, false);
  renderIndexShow(index, true);
}

void DataList::updateAfterRemove(int /*index*/, int /*start*/, int /*end*/) {
  closeWindowUp(count() - 1);
}

// If rows remain below, one has moved up into the window's last place and is shown. Otherwise the
// window moves back: 6 to 9 with 8 as the last becomes 5 to 8, and row 5 appears.
void DataList::closeWindowUp(int last) {
  if (_endIndex <= last) return renderIndexShow(_endIndex, true);
  _endIndex = last;
  if (_startIndex > 0) --_startIndex;
  renderIndexShow(_startIndex, true);
}

}  // namespace game
