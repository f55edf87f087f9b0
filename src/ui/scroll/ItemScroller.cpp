/*
 * Joins a scroller, which has the position and the window, with a buffer of renderers. New data or
 * a new layout first updates the scroller's content, then either goes to an item or checks the
 * renderers where the window stands; later moves reach them through viewportChange. A glide lives
 * in two fields, its target and its notice, which onEnterFrame works off and stopAccess drops
 * together.
 */
#include "ui/scroll/ItemScroller.h"

#include "core/views/DisplayObjectUtil.h"

namespace ui {

using core::List;
using core::Ref;
using core::Value;

template <class Scroller, class Buffer>
ItemScroller<Scroller, Buffer>::ItemScroller(Ref<Buffer> buffer) : _buffer(std::move(buffer)) {
  this->setContent(_buffer);
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::clear() {
  _buffer->setItemSpace(nullptr);
  _buffer->clear();
  stopAccess();
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::destroy() {
  Scroller::destroy();
  _buffer->setItemSpace(nullptr);
  _buffer->destroy();
  stopAccess();
}

// Data

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::updateData(const Ref<List>& dataProvider, int accessItemIndex,
                                                ItemSpace customItemSpace, bool onFront) {
  // The size function goes in first, because the buffer's updateData ends with a layout that asks
  // it for the slots.
  _buffer->setItemSpace(std::move(customItemSpace));
  _buffer->updateData(dataProvider);
  contentChanged(accessItemIndex, onFront);
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::layout(int accessItemIndex, bool onFront) {
  _buffer->layout();
  contentChanged(accessItemIndex, onFront);
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::contentChanged(int accessItemIndex, bool onFront) {
  Ref<Scroller> kept(this);  // an item may close the whole window when it is filled
  this->contentUpdate();
  // Index 0 is the default and stands for no item asked for, so the position stays and only the
  // renderers are checked.
  accessItemIndex != 0 ? accessItem(accessItemIndex, false, nullptr, false, onFront) : checkItems();
}

template <class Scroller, class Buffer>
Value ItemScroller<Scroller, Buffer>::selectedItem() const {
  int index = selectedIndex();
  return dataProvider() && index >= 0 ? dataProvider()->at(index) : Value();
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::setSelectedItem(const Value& data) {
  if (!dataProvider()) return setSelectedIndex(-1);
  const std::vector<Value>& all = dataProvider()->items;
  // Among equal elements the first is selected; an element that is not in the list deselects.
  auto found = std::ranges::find(all, data);
  setSelectedIndex(found == all.end() ? -1 : static_cast<int>(found - all.begin()));
}

// The window

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::viewportChange() {
  Scroller::viewportChange();
  // While the window has no size nothing is filled.
  if (!this->rollPort().empty()) checkItems();
}

template <class Scroller, class Buffer>
bool ItemScroller<Scroller, Buffer>::checkItemVisible(int index) const {
  return getItem(index) && _buffer->checkItemVisible(index, this->rollPort());
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::accessItem(int index, bool tween, core::Callback<> tweenNotice,
                                                bool immediateRefresh, bool onFront) {
  if (!getItem(index)) return;
  std::optional<double> target = positionFor(index, onFront);
  // Without a move no viewport change follows, so the renderers are checked here. The new notice
  // is not called.
  if (!target || *target == this->position()) return checkItems();
  stopAccess();
  if (tween) {
    // Only the target is noted here; onEnterFrame does the moving.
    _accessPos = target;
    _tweenNotice = std::move(tweenNotice);
    return;
  }
  this->effectivePos(*target);
  if (immediateRefresh) core::DisplayObjectUtil::immediateScrollDisplay(*this);
}

/// Nothing when the item is where it should be.
template <class Scroller, class Buffer>
std::optional<double> ItemScroller<Scroller, Buffer>::positionFor(int index, bool onFront) const {
  double begin = _buffer->itemBegin(index), end = begin + _buffer->itemSpace(index);
  double windowBegin = this->position(), windowEnd = this->axis().end(this->rollPort());
  // The item lies wholly before the window: with a window from 100 to 300, one from 40 to 90 gives
  // 40.
  if (begin <= windowEnd && end <= windowBegin) return begin;
  if (begin > windowEnd || onFront) return std::min(begin, this->highestAsked());
  // Moves just far enough to show the item's end: in the same window, one from 280 to 330 gives
  // 100 + 330 - 300 = 130.
  if (end >= windowEnd) return windowBegin + end - windowEnd;
  return std::nullopt;
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::onEnterFrame() {
  Scroller::onEnterFrame();
  if (!_accessPos) return;
  double way = *_accessPos - this->position();
  // Each frame goes half of what is left, so 8 is covered in steps of 4, 2, 1 and 0.5; the rest,
  // now below 1, is taken in one go.
  if (std::abs(way) >= 1) return this->effectivePos(this->position() + way * 0.5);
  // Target and notice are copied out because stopAccess empties both. It has to run before the
  // notice, which may start another glide that would otherwise be wiped out.
  double target = *_accessPos;
  core::Callback<> notice = _tweenNotice;
  stopAccess();
  this->effectivePos(target);
  notice();
}

template <class Scroller, class Buffer>
void ItemScroller<Scroller, Buffer>::stopAccess() {
  _accessPos.reset();
  _tweenNotice = nullptr;
}

// The members are defined in this source file, so each pairing used elsewhere must be instantiated
// here, matching the extern declarations in the header; otherwise it does not link.
template class ItemScroller<VScroller, ListBuffer>;
template class ItemScroller<HScroller, ListBuffer>;
template class ItemScroller<VScroller, VRollTileBuffer>;

}  // namespace ui
