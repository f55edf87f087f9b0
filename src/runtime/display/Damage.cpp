#include "runtime/display/Damage.h"

#include "runtime/display/Container.h"
#include "runtime/display/Painter.h"

namespace runtime {

void Damage::add(const Rect& area) {
  Rect added = area.wholePixels();
  if (added.empty()) return;
  for (std::size_t i = 0; i < _areas.size();) {
    if (!_areas[i].meets(added)) {
      ++i;
      continue;
    }
    added = added.united(_areas[i]);
    _areas.erase(_areas.begin() + i);
    i = 0;  // it may meet now what it passed before
  }
  _areas.push_back(added);
  constexpr std::size_t Most = 12;  // more would cost more than they save
  if (_areas.size() > Most) joinClosest();
}

/// Joins the two areas whose union covers the least besides them.
void Damage::joinClosest() {
  double least = INFINITY;
  std::size_t first = 0, second = 1;
  for (std::size_t i = 0; i < _areas.size(); ++i) {
    for (std::size_t j = i + 1; j < _areas.size(); ++j) {
      double waste = _areas[i].united(_areas[j]).size() - _areas[i].size() - _areas[j].size();
      if (waste < least) least = waste, first = i, second = j;
    }
  }
  Rect joined = _areas[first].united(_areas[second]);
  _areas.erase(_areas.begin() + second);
  _areas.erase(_areas.begin() + first);
  add(joined);
}

void Damage::collect(Node& root, const Rect& screen) {
  markMovedMasks(root);
  visit(root, {}, screen, false);
}

/// A mask may stand anywhere, also off the stage, and follows whatever it stands in.
void Damage::markMovedMasks(const Node& root) {
  for (Node* node : Node::maskWearers()) {
    if (!node->isWithin(&root)) continue;
    Rect area = node->mask()->getBounds(node);
    if (area == node->_maskArea) continue;
    node->_maskArea = area;
    node->markChanged();
  }
}

/// Brings the node's drawn area up to date and returns it. `moved` says that an ancestor changed
/// and reports the whole of its area.
Rect Damage::visit(Node& node, const Matrix& parent, const Rect& window, bool moved) {
  if (!moved && !node._changed && !node._changedWithin) return node._drawn;
  if (node._changedWithin) node._filtered.reset();
  Rect before = node._drawn, now;
  if (node._visible && !node._masked && !node._color.invisible()) {
    now = visitContent(node, node._matrix.then(parent), window, moved || node._changed);
  }
  // A change anywhere inside may change the whole of a filtered or blended picture.
  bool isOne = !node._filters.empty() || node._blendMode != BlendMode::Normal;
  bool allChanged = node._changed || isOne || now.empty();
  if (allChanged && !moved) add(before), add(now);
  if (now.empty()) settle(node);
  node._drawn = now;
  node._changed = node._changedWithin = false;
  return now;
}

Rect Damage::visitContent(Node& node, Matrix matrix, Rect window, bool moved) {
  if (node._scrollRect) window = window.shared(Painter::onGrid(node.shownArea(), matrix));
  matrix = node.scrolled(matrix);
  Rect whole = Painter::reach(node, matrix).shared(window);
  auto children = node.childNodes();
  if (whole.empty() || children.empty()) return whole;
  if (!node._filters.empty()) {
    for (const Ref<Node>& child : children) settle(*child);
    return whole;
  }
  Rect area;
  for (const Ref<Node>& child : children) {
    area = area.united(visit(*child, matrix, window, moved));
  }
  // A layer may change what lies between its parts.
  return node._blendMode == BlendMode::Normal ? area : whole;
}

/// The node is not drawn by itself: forget where it was and what changed in it.
void Damage::settle(Node& node) {
  node._drawn = {};
  node._changed = false;
  if (!std::exchange(node._changedWithin, false)) return;
  node._filtered.reset();
  for (const Ref<Node>& child : node.childNodes()) settle(*child);
}

}  // namespace runtime
