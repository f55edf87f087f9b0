/*
 * Keeps a list of filled rectangles, each with an optional rectangular hole, and replays it in
 * order, so later fills lie on top. Bounds and hit tests read the same list, and therefore also
 * count fills with zero alpha, which paint skips.
 */
#include "runtime/Shape.h"

#include <algorithm>

#include "runtime/Painter.h"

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
    if (fill.alpha <= 0) continue;
    if (fill.hole.empty()) {
      painter.fill(fill.area, fill.color, fill.alpha);
      continue;
    }
    cairo_t* cairo = painter.context();
    painter.setSource(fill.color, fill.alpha);
    // Points inside both rectangles count twice and stay empty. The rule is set back afterwards
    // because the context is shared with other nodes.
    cairo_set_fill_rule(cairo, CAIRO_FILL_RULE_EVEN_ODD);
    for (const Rect& r : {fill.area, fill.hole}) cairo_rectangle(cairo, r.x, r.y, r.width, r.height);
    cairo_fill(cairo);
    cairo_set_fill_rule(cairo, CAIRO_FILL_RULE_WINDING);
  }
}

bool Shape::covers(Point point) const {
  return std::ranges::any_of(_fills, [&](const Fill& fill) {
    return fill.area.contains(point) && !fill.hole.contains(point);
  });
}

}  // namespace runtime
