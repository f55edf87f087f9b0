/*
 * Places the elements of a rich text over their placeholders. The table `_elements` maps positions
 * in the text to elements and is changed at once, while the display follows later: `update`
 * schedules `redraw`, which rebuilds the layer from the lines now visible. `place` takes the
 * measures from the text layer, which has to be set for anything to appear.
 */
#include "ui/richtext/EleRender.h"

#include <cmath>

#include "core/time/EnterFrameMgr.h"

namespace ui {

using core::Ref;
using runtime::Node;

void EleRender::clear() {
  _layer->removeChildren();
  _elements.clear();
}

void EleRender::destroy() {
  clear();
  _layer->removeFromParent();
  _txtRender = nullptr;
}

void EleRender::setInteract(bool interact) {
  _layer->setTouchable(interact);
  _layer->setTouchChildren(interact);
}

// The table

Node* EleRender::getElement(int index) const {
  auto found = _elements.find(index);
  return found == _elements.end() ? nullptr : found->second.get();
}

int EleRender::getElementIndex(const Node* element) const {
  auto isIt = [&](const auto& entry) { return entry.second == element; };
  auto found = std::ranges::find_if(_elements, isIt);
  return found == _elements.end() ? -1 : found->first;
}

bool EleRender::adjustElementsIndex(int changeIndex, int changeLength) {
  // For a change index of 10 and a length of 3, elements beyond 7 move, so 8 becomes 11. For a
  // length of -2, those beyond 12 move, so 13 becomes 11.
  auto first = _elements.upper_bound(changeIndex - changeLength);
  if (changeLength == 0 || first == _elements.end()) return false;
  // Collected apart, because 8 moved by 3 would meet an element at 11 that has yet to move.
  std::map<int, Ref<Node>> moved;
  while (first != _elements.end()) {
    auto entry = _elements.extract(first++);
    entry.key() += changeLength;
    moved.insert(std::move(entry));
  }
  // `merge` leaves an element whose new position is taken in `moved`, and it is dropped with it.
  // Elements of deleted text therefore have to be removed before.
  _elements.merge(moved);
  return true;
}

void EleRender::removeElement(int index) {
  auto entry = _elements.extract(index);
  if (!entry.empty()) _layer->removeChild(entry.mapped().get());
}

// Display

void EleRender::update() {
  // `clear` and `removeElement` take elements off the layer themselves, so an empty table leaves
  // nothing to place.
  if (_elements.empty()) return;
  core::Managers::enterframes().callLater({this, &EleRender::redraw});
}

void EleRender::redraw() {
  // This runs later than `update`, and the text may be gone by then.
  Ref<IRichTextTXTRender> text = _txtRender.lock();
  if (!text) return;
  _layer->removeChildren();
  // Visible lines count from 1, line indices from 0.
  int last = text->bottomScrollV() - 1;
  auto element = _elements.lower_bound(text->getLineOffset(text->scrollV() - 1));
  // The end is exclusive: a last line that starts at 40 with 10 units takes in positions up to 49.
  auto end = _elements.lower_bound(text->getLineOffset(last) + text->getLineLength(last));
  for (; element != end; ++element) {
    if (text->isElementAt(element->first)) place(*element->second, element->first);
  }
}

/// In the middle of its placeholder, but never so high that it leaves the line's other characters.
void EleRender::place(Node& element, int index) {
  Ref<IRichTextTXTRender> text = _txtRender.lock();
  std::optional<runtime::Rect> box = text->getCharBoundaries(index);
  if (!box) return;
  double ascent = text->getLineMetrics(text->getLineIndexOfChar(index)).ascent;
  double height = element.height(), down = (box->height - height) / 2;
  // With a box 30 high, an element of 20 and an ascent of 28, `down` is 5 and the bottom would be
  // at 25; it becomes 8, so that the bottom meets the ascent.
  if (down + height < ascent) down = ascent - height;
  double x = box->x + (box->width - element.width()) / 2, y = box->y + down;
  // Rounds to whole pixels: 7.4 gives 7 and 7.5 gives 8.
  element.setPosition(std::trunc(x + 0.5), std::trunc(y + 0.5));
  _layer->addChild(&element);
}

}  // namespace ui
