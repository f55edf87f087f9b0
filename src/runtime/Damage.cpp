#include "runtime/Damage.h"

#include "runtime/Container.h"

namespace runtime {

void Damage::add(const Rect& area) {
  if (area.empty()) return;
  Rect added = area.wholePixels();
  // Areas that meet become one; so do the first two when there are too many to be worth telling
  // apart.
  constexpr std::size_t Most = 12;
  for (std::size_t i = 0; i < _areas.size();) {
    if (_areas[i].meets(added) || _areas.size() >= Most) {
      added = added.united(_areas[i]);
      _areas.erase(_areas.begin() + i);
      i = 0;
    } else {
      ++i;
    }
  }
  _areas.push_back(added);
}

void Damage::collect(Node& root, const Rect& screen) { visit(root, {}, screen, false); }

/// Brings the node's drawn area up to date and returns it. `moved` says that an ancestor changed
/// and has reported the whole of its area already.
Rect Damage::visit(Node& node, const Matrix& parent, const Rect& window, bool moved) {
  if (!moved && !node._changed && !node._changedWithin) return node._drawn;
  Rect before = node._drawn, now;
  bool changed = node._changed;
  if (changed || node._changedWithin) node._filtered.reset();
  bool hidden = !node._visible || node._masked || node._color.invisible();
  Matrix matrix = node._matrix.then(parent);
  Rect inner = window;
  if (node._scrollRect) {
    const Rect& port = *node._scrollRect;
    inner = window.shared(matrix.apply(Rect{0, 0, port.width, port.height}));
    matrix = Matrix{1, 0, 0, 1, -port.x, -port.y}.then(matrix);
  }
  constexpr double Overhang = 64;  // filters inside may reach this far beyond the node's bounds
  bool shows = !hidden && matrix.apply(node.bounds()).grown(Overhang).meets(inner);
  if (!shows) {
    settle(node);
  } else {
    now = visitContent(node, matrix, inner, moved || changed);
  }
  node._changed = node._changedWithin = false;
  node._drawn = now;
  if (changed && !moved) {
    add(before);
    add(now);
  } else if (!moved && !node._filters.empty()) {
    add(now);  // a change anywhere inside changes the whole filtered picture
  }
  return now;
}

Rect Damage::visitContent(Node& node, const Matrix& matrix, const Rect& window, bool moved) {
  double margin = 0;
  for (const Filter& filter : node._filters) margin += filter.margin();
  margin *= std::sqrt(std::abs(matrix.determinant()));
  Rect area;
  auto* container = dynamic_cast<Container*>(&node);
  if (!container) {
    area = matrix.apply(node.bounds()).grown(margin + 1).shared(window);  // 1 for soft edges
  } else {
    Rect reach = window.grown(margin);
    for (const Ref<Node>& child : container->_children) {
      area = area.united(visit(*child, matrix, reach, moved));
    }
    if (margin > 0 && !area.empty()) area = area.grown(margin).shared(window);
  }
  return area;
}

/// Nothing of this node shows: forget where it was drawn and what changed in it.
void Damage::settle(Node& node) {
  node._drawn = {};
  node._changed = false;
  if (!node._changedWithin) return;
  node._changedWithin = false;
  if (auto* container = dynamic_cast<Container*>(&node)) {
    for (const Ref<Node>& child : container->_children) settle(*child);
  }
}

}  // namespace runtime
