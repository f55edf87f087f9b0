/*
 * Keeps the rows around the window drawn while the position moves. setSource measures at once but
 * leaves it to a timer to hand the entries on; render then passes them to the data list and shows
 * the window. Positions pass through effectivePos, and repositionRenderList asks for rows only if
 * the top row has changed. _isWaiting holds back drawing until a source is in place, and setting
 * _startIndex to -1 forces it.
 */
#include "game/widgets/lists/RollingDataList.h"

namespace game {

RollingDataList::RollingDataList(Ref<DataList> dataList, const ClassInfo& render, int count,
                                 int row, int gap, int requireCount)
    : _row(std::max(row, 1)),
      _gap(gap),
      _dataList(std::move(dataList)),
      _count(count + COUNT_OFFSET) {
  // One row is built with an empty value just to be measured, so init of a row must cope with
  // that.
  if (const Ref<RenderBase> sample = render.create().as<RenderBase>()) {
    sample->setData({});
    _itemWidth = std::trunc(sample->width());
    _itemHeight = std::trunc(sample->height());
    sample->destroy();
  }
  _dataList->setRequireCount(requireCount);
  _dataList->setRenderWidth(_itemWidth);
  _dataList->setRenderHeight(_itemHeight);
  _dataList->setRenderInitCallFunc({this, &RollingDataList::rowsShown});
  setContent(_dataList);
}

void RollingDataList::destroy() {
  // Taken off first, or a pending render would run on a destroyed list.
  Managers::timers().remove({this, &RollingDataList::render});
  _isWaiting = true;
  _dataList->destroy();
  VMoveScroller::destroy();
  _source = make<List>();
  _renderInitCallFunc = nullptr;
}

// Sizes

void RollingDataList::visionResize(double width, double height) {
  const int whole = toInt32(height / pitch());
  // A row that is only partly visible counts too: rows of 50 with a gap of 10 in a window of 250
  // give whole = 4, and 250 > 230 makes it 5.
  _indexOffset = whole > 0 && height > whole * pitch() - _gap ? whole + 1 : whole;
  setSize(width, height);
}

double RollingDataList::totalHeight() const {
  return _dataList->startY + rowCount() * pitch() - (rowCount() > 0 ? _gap : 0);
}

void RollingDataList::measure() {
  _dataList->setContentHieght(totalHeight() + _extraHeight);
  contentUpdate();
}

// Entries

void RollingDataList::setSource(const Ref<List>& entries) {
  if (!content()) return;
  _source = entries ? entries : make<List>();
  _isWaiting = true;
  Managers::timers().add({this, &RollingDataList::render}, DELAY_COUNT, 1);
  measure();
}

void RollingDataList::render() {
  _dataList->setDataProvider(_source);
  _isWaiting = !content();
  showAfresh();
}

void RollingDataList::showAfresh() {
  const Ref<RollingDataList> kept = this;
  // No row matches -1, so the rows are shown again even if the top one stays the same.
  _startIndex = -1;
  const bool wasWaiting = std::exchange(_isWaiting, true);  // so that it shows one window only
  measure();
  _isWaiting = wasWaiting;
  setPosition(_destination);
}

void RollingDataList::updateDataListDataByIndex(int index, const Value& data) {
  std::vector<Value>& entries = _dataList->dataProvider()->items;
  if (index < 0 || index >= std::ssize(entries)) return;
  entries[index] = data;
  updateDataListRenderByIndex(index);
}

void RollingDataList::addDataListRenderByIndex(int index, const Value& data) {
  if (index < 0 || index > std::ssize(_dataList->renderVector())) return;
  _dataList->addRenderByIndex(index, data);
  _dataList->updateAfterAdd(index, _startIndex, _startIndex + _count - 1);
  showAfresh();
}

void RollingDataList::removeDataListRenderByIndex(int index) {
  if (!_dataList->renderAt(index)) return;
  _dataList->removeRenderByIndex(index);
  _dataList->updateAfterRemove(index, _startIndex, _startIndex + _count - 1);
  showAfresh();
}

// Following the position

void RollingDataList::setPosition(double position) {
  _destination = withinBounds(position);
  if (!_isWaiting) effectivePos(_destination);
}

void RollingDataList::effectivePos(double position) {
  if (_isWaiting && position == this->position()) return;  // measuring keeps the destination
  VMoveScroller::effectivePos(position);
  _destination = this->position();
  const bool isPulledOut = std::abs(_destination - withinBounds(_destination)) > 1;
  if (!isPulledOut && !_isWaiting) repositionRenderList();
}

void RollingDataList::setStartIndex(int row) {
  // The inner max keeps the upper limit from going below 0 when all rows fit into the window.
  _startIndex = std::clamp(row, 0, std::max(rowCount() - _indexOffset, 0));
}

void RollingDataList::repositionRenderList() {
  const int before = _startIndex;
  // Position 130 with a pitch of 60 and startY 0 gives row 2.
  setStartIndex(toInt32((std::max(position(), 0.0) - _dataList->startY) / pitch()));
  if (_startIndex == before) return;
  setInteractState(false);
  // Starts one row above the window: top row 2 and a count of 5 make _count 7, so rows 1 to 8 are
  // asked for.
  _dataList->showRenderIndex(_startIndex - 1, _startIndex + _count - 1);
}

/// Rows take touches again only when the list stands: a drag must not end in a click.
void RollingDataList::rowsShown() {
  _renderInitCallFunc();
  if (!isTweening() && !isTriggleRoll() && !isMoving()) setInteractState(true);
}

void VRollItemDataList::showIndex(int index, bool move, std::string_view showPos) {
  if (index < 0 || index >= std::ssize(source()->items)) return;
  const Ref<VRollItemDataList> kept = this;
  measure();
  showStretch(dataList().startY + index * pitch(), itemHeight(), move, showPos);
}

}  // namespace game
