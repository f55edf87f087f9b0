/*
 * Keeps one child for each entry of _rows, at the same index, so additions and removals are made
 * to both. Rows get their value through holdData and are filled only once setShown(true) is
 * called. updateData and expandData check the viewport themselves; after setDataProvider and
 * removeData the caller has to check the items again.
 */
#include "game/widgets/lists/VOptExpandCanvas.h"

#include <stdexcept>

namespace game {

// The class info is held by reference and must outlive the canvas; the strategy knows one
// container, so it cannot serve two canvases.
VOptExpandCanvas::VOptExpandCanvas(const ClassInfo& renderer, Ref<OptLayoutBase> strategy)
    : _renderer(renderer), _strategy(std::move(strategy)) {
  _strategy->setContainer(*this);
}

void VOptExpandCanvas::destroy() {
  _strategy->destroy();
  removeChildren();
  _rows = make<List>();
}

// Rows

void VOptExpandCanvas::setDataProvider(const Ref<List>& rows) {
  _rows = rows ? rows : make<List>();
  const int count = static_cast<int>(_rows->size());
  removeChildren(count, numChildren());
  for (int i = 0; i < count; ++i) {
    const Ref<VOptRenderBase> item = i < numChildren() ? getItem(i) : addItem();
    item->holdData(_rows->at(i));
    // A reused row still shows its old value; once cleared, it is filled anew when next shown.
    if (item->isFill()) item->clear();
    locateItem(*item);
  }
}

void VOptExpandCanvas::updateData(int index, const Value& data, const Rect& viewport) {
  const Ref<VOptRenderBase> item = getItem(index);
  if (!item || index >= std::ssize(_rows->items)) return;
  _rows->items[index] = data;
  item->holdData(data);
  const bool isInView = checkItemVisible(*item, viewport);
  if (isInView) item->initialize();  // so that showing fills it again
  item->setShown(isInView);
}

void VOptExpandCanvas::expandData(const Values& values, const Rect& viewport) {
  for (const Value& value : values) {
    const Ref<VOptRenderBase> item = addItem();
    _rows->push(value);
    item->holdData(value);
    locateItem(*item);
    item->setShown(checkItemVisible(*item, viewport));
  }
}

VOptExpandCanvas::Values VOptExpandCanvas::removeData(const Values& values) {
  Values removed;
  for (const Value& value : values) {
    // Takes out the first equal row only, so a value listed twice can remove two.
    const auto found = std::ranges::find(_rows->items, value);
    if (found == _rows->items.end()) continue;
    const int index = static_cast<int>(found - _rows->items.begin());
    removed.push_back(value);
    _rows->items.erase(found);
    removeChildren(index, index + 1);
  }
  // Rows may have gone from different places, so all are placed again from the first.
  if (!removed.empty()) layout(0);
  return removed;
}

// Renderers

Ref<VOptRenderBase> VOptExpandCanvas::addItem() {
  Ref<VOptRenderBase> item = _renderer.create().as<VOptRenderBase>();
  if (!item) throw std::logic_error("No row of a canvas: " + _renderer.path);
  addChild(item);
  return item;
}

Ref<VOptRenderBase> VOptExpandCanvas::getItem(int index) const {
  return dynamic_cast<VOptRenderBase*>(childAt(index));
}

void VOptExpandCanvas::showItem(Node& item, bool visible) {
  dynamic_cast<VOptRenderBase&>(item).setShown(visible);
}

// Runs from the end so that the indexes still to be removed stay valid.
void VOptExpandCanvas::removeChildren(int begin, int end) {
  while (end > begin) DisplayRemover::removeFromParent(childAt(--end));
}

double VOptExpandCanvas::height() const {
  if (numChildren() == 0) return 0;
  double top = INFINITY, bottom = -INFINITY;
  for (const Ref<Node>& item : children()) {
    top = std::min(top, item->y());
    bottom = std::max(bottom, item->y() + item->height());
  }
  return bottom - top;
}

}  // namespace game
