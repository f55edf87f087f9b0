/*
 * Keeps one renderer for each element of a list, reusing them when another list comes, and fills
 * only those near the window. updateData matches the renderers to the list and has them laid out
 * while still hidden and unfilled. checkItems then shows, fills and clears them as the window
 * moves.
 */
#include "ui/scroll/BaseListBuffer.h"

#include <stdexcept>

namespace ui {

using core::List;
using core::Ref;
using core::Value;
using runtime::Container;
using runtime::Node;

// Data

void BaseListBuffer::updateData(const Ref<List>& dataProvider) {
  if (!dataProvider) return clear();
  Ref<List> data = _dataProvider = dataProvider;
  _selectedIndex = -1;
  for (std::size_t i = 0; i < data->size(); ++i) {
    if (i >= _items.size()) addItem();
    _items[i].node->setVisible(false);
    _items[i].renderer->initialize();
  }
  // Renderers left over from a longer list go before the layout, so that they take up no room in
  // it.
  shrink(data->size());
  layout();
}

void BaseListBuffer::addItem() {
  Ref<Node> node = _itemRenderer.create().as<Node>();
  auto* renderer = dynamic_cast<IListRenderer*>(node.get());
  if (!renderer) throw std::logic_error("No list renderer: " + _itemRenderer.path);
  addChild(node);
  _items.push_back({node, renderer});
}

void BaseListBuffer::shrink(std::size_t count) {
  while (_items.size() > count) {
    // The entry leaves the vector before destroy() runs, so a call back into the buffer no longer
    // finds it; the reference in it keeps the node alive until then.
    Item last = std::move(_items.back());
    _items.pop_back();
    last.renderer->destroy();
    last.node->removeFromParent();
  }
}

void BaseListBuffer::updateItem(int index, const Value& data) {
  Ref<IListRenderer> renderer = getItem(index);
  if (!renderer) return;
  // This writes into the caller's own list. The list may have become shorter than the row of
  // renderers, hence the second check.
  if (static_cast<std::size_t>(index) < _dataProvider->size()) _dataProvider->items[index] = data;
  renderer->setData(data);
}

void BaseListBuffer::clear() {
  _dataProvider = nullptr;
  _selectedIndex = -1;
  shrink(0);
}

// The window

/// Renderers may answer anything to being filled, even with new data for the list, so every step
/// looks at the list anew.
void BaseListBuffer::checkItems(const runtime::Rect& window) {
  Ref<Container> kept(this);
  int hidden = 0;  // in a row
  for (int i = 0; i < count(); ++i) {
    bool shown = checkItemVisible(i, window);
    _items[i].node->setVisible(shown);
    if (!shown) {
      // True while everything from index 0 on has been hidden, that is, before the window.
      bool noneShownYet = ++hidden > i;
      // Before the window the item buffsize places back is cleared, after it the present one. With
      // a buffsize of 2 and items 4 to 6 of 10 shown, 0 and 1 are cleared, 2 and 3 kept, 7 and 8
      // kept, and 9 cleared.
      if (hidden > _buffsize) release(noneShownYet ? i - _buffsize : i);
      continue;
    }
    hidden = 0;
    if (_items[i].renderer->isFill()) continue;
    // Filling may drop this very item from the buffer, so the node is held until setData returns.
    Ref<Node> item = _items[i].node;
    _items[i].renderer->setData(element(i));
  }
}

void BaseListBuffer::release(int index) {
  if (!_items[index].renderer->isFill()) return;
  Ref<Node> kept = _items[index].node;
  _items[index].renderer->clear();
}

Ref<IListRenderer> BaseListBuffer::getItem(int index) const {
  return index >= 0 && index < count() ? _items[index].renderer : nullptr;
}

void BaseListBuffer::setSelectedIndex(int index) {
  // The index is stored unchecked; one that fits no renderer, such as -1, deselects them all.
  _selectedIndex = index;
  for (int i = 0; i < count(); ++i) {
    Ref<Node> kept = _items[i].node;
    _items[i].renderer->setSelected(i == index);
  }
}

// Size

void BaseListBuffer::setCanvasSize(double size) {
  _canvasSize = size;
}
double BaseListBuffer::width() const {
  return _axis == Axis::horizontal() ? _canvasSize : Container::width();
}
double BaseListBuffer::height() const {
  return _axis == Axis::vertical() ? _canvasSize : Container::height();
}

}  // namespace ui
