/*
 * Keeps a list of rectangles with optional holes that serves painting, bounds and hit tests alike;
 * later fills are painted over earlier ones, and changing the list reports a changed area.
 */
#include "runtime/display/Shape.h"

#include <algorithm>

#include "runtime/display/Painter.h"

namespace runtime {

void Shape::fillRect(const Rect& area, std::uint32_t color, double alpha) {
  fillFrame(area, {}, color, alpha);
}

void Shape::fillFrame(const Rect& outer, const Rect& inner, std::uint32_t color, double alpha) {
  _fills.push_back({outer, inner, color, alpha});
  areaChanged();
}

void Shape::clear() {
  _fills.clear();
  areaChanged();
}

Rect Shape::contentBounds() const {
  Rect all;
  for (const Fill& fill : _fills) all = all.united(fill.area);
  return all;
}

void Shape::paint(Painter& painter) const {
  for (const Fill& fill : _fills) {
    if (fill.alpha > 0) painter.fill(fill.area, fill.color, fill.alpha, fill.hole);
  }
}

bool Shape::covers(Point point) const {
  return std::ranges::any_of(_fills, [&](const Fill& fill) {
    // A hole counts only for its own fill, so a point in it still hits when another fill covers
    // it.
    return fill.area.contains(point) && !fill.hole.contains(point);
  });
}

}  // namespace runtime
