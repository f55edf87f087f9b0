#pragma once

#include <optional>

#include "ui/scroll/HScroller.h"
#include "ui/scroll/ListBuffer.h"
#include "ui/scroll/VRollTileBuffer.h"
#include "ui/scroll/VScroller.h"

namespace ui {

/// What lists and tile grids share: data, a selected element, and ways to bring one into view.
/// After `setSize` and `updateData` it shows the data from the present position on.
template <class Scroller, class Buffer>
class ItemScroller : public Scroller {
 public:
  using ItemSpace = typename Buffer::ItemSpace;

  const core::Ref<core::List>& dataProvider() const { return _buffer->dataProvider(); }
  /// Shows another list, which is the caller's own and is not copied; none empties this one. The
  /// position stays where it can, unless an index other than 0 is to be brought into view.
  virtual void updateData(const core::Ref<core::List>& dataProvider, int accessItemIndex = 0,
                          ItemSpace customItemSpace = nullptr, bool onFront = true);
  /// Puts another element into the list and shows it.
  void updateItem(int index, const core::Value& data) { _buffer->updateItem(index, data); }
  /// To be called when renderers have changed their sizes.
  void layout(int accessItemIndex = 0, bool onFront = true);
  /// Fills the renderers in the window and clears those far from it.
  void checkItems() { _buffer->checkItems(this->rollPort()); }

  core::Ref<IListRenderer> getItem(int index) const { return _buffer->getItem(index); }
  bool checkItemVisible(int index) const;

  /// -1 when none is selected.
  int selectedIndex() const { return _buffer->selectedIndex(); }
  void setSelectedIndex(int index) { _buffer->setSelectedIndex(index); }
  core::Value selectedItem() const;
  void setSelectedItem(const core::Value& data);

  /// Brings an item into view: with `onFront` to the window's beginning, as far as the edges allow,
  /// else only as far as needed. With `tween` it glides there and calls the notice on arrival; the
  /// notice is dropped when there is no way to go or another item is asked for before.
  virtual void accessItem(int index, bool tween = false, core::Callback<> tweenNotice = nullptr,
                          bool immediateRefresh = false, bool onFront = true);

  virtual void clear();
  void destroy() override;

 protected:
  explicit ItemScroller(core::Ref<Buffer> buffer);

  Buffer& buffer() const { return *_buffer; }
  void viewportChange() override;
  void onEnterFrame() override;

 private:
  void contentChanged(int accessItemIndex, bool onFront);
  std::optional<double> positionFor(int index, bool onFront) const;
  void stopAccess();

  const core::Ref<Buffer> _buffer;
  std::optional<double> _accessPos;
  core::Callback<> _tweenNotice;
};

extern template class ItemScroller<VScroller, ListBuffer>;
extern template class ItemScroller<HScroller, ListBuffer>;
extern template class ItemScroller<VScroller, VRollTileBuffer>;

}  // namespace ui
