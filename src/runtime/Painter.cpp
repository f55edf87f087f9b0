/*
 * Draws nodes with Cairo, handing each one a copy of the painter that carries its combined matrix
 * and colour. draw skips what cannot show, clips, then goes through a kept bitmap for filters,
 * through drawBlended for blend modes, or straight to the node's paint. The copies share one Cairo
 * context, so draw saves and restores it around its clips, and context() sets matrix and operator
 * anew.
 */
#include "runtime/Painter.h"

#include <algorithm>

#include "runtime/BitmapData.h"
#include "runtime/Container.h"

namespace runtime {
namespace {

cairo_operator_t operatorOf(BlendMode mode) {
  switch (mode) {
    case BlendMode::Multiply: return CAIRO_OPERATOR_MULTIPLY;
    case BlendMode::Screen: return CAIRO_OPERATOR_SCREEN;
    case BlendMode::Lighten: return CAIRO_OPERATOR_LIGHTEN;
    case BlendMode::Darken: return CAIRO_OPERATOR_DARKEN;
    case BlendMode::Difference: return CAIRO_OPERATOR_DIFFERENCE;
    case BlendMode::Add: return CAIRO_OPERATOR_ADD;
    case BlendMode::Alpha: return CAIRO_OPERATOR_DEST_IN;
    case BlendMode::Erase: return CAIRO_OPERATOR_DEST_OUT;
    case BlendMode::Overlay: return CAIRO_OPERATOR_OVERLAY;
    case BlendMode::HardLight: return CAIRO_OPERATOR_HARD_LIGHT;
    default: return CAIRO_OPERATOR_OVER;
  }
}

cairo_matrix_t toCairo(const Matrix& m) { return {m.a, m.b, m.c, m.d, m.tx, m.ty}; }

void addRect(cairo_t* cairo, const Matrix& matrix, const Rect& rect) {
  cairo_matrix_t place = toCairo(matrix);
  cairo_set_matrix(cairo, &place);
  cairo_rectangle(cairo, rect.x, rect.y, rect.width, rect.height);
}

/// Inverts the colours of everything that the clip lets through.
void invertClip(cairo_t* cairo) {
  cairo_set_operator(cairo, CAIRO_OPERATOR_DIFFERENCE);
  cairo_set_source_rgb(cairo, 1, 1, 1);
  cairo_paint(cairo);
}

}  // namespace

/// A node's filtered picture, kept while neither the node nor its place on the pixel grid changes.
struct Node::Filtered {
  Ref<BitmapData> bitmap;
  Matrix matrix;  // without the whole pixels of its position
  ColorTransform color;
  Rect area;
};

Painter::Painter(cairo_t* context, const Matrix& matrix, const ColorTransform& color)
    : _cairo(context), _matrix(matrix), _color(color) {}

void Painter::draw(const Node& node) {
  if (!node._visible || node._masked) return;
  if (_damaged && std::ranges::none_of(*_damaged, [&](auto& r) { return r.meets(node._drawn); })) {
    return;
  }
  ColorTransform color = node._color.then(_color);
  if (color.invisible()) return;
  Painter inner(*this);
  inner._matrix = node._matrix.then(_matrix);
  inner._color = color;
  bool clips = node._scrollRect || node._mask;
  if (clips) {
    cairo_save(_cairo);
    inner.clipTo(node);
  }
  if (!node._filters.empty()) {
    inner.drawFiltered(node);
  } else if (node._blendMode > BlendMode::Layer) {
    inner.drawBlended(node);
  } else {
    node.paint(inner);
  }
  if (clips) cairo_restore(_cairo);
}

void Painter::drawContent(const Node& node) { node.paint(*this); }

void Painter::clipTo(const Node& node) {
  if (node._scrollRect) {
    const Rect& window = *node._scrollRect;
    // The clip has to come before the shift: the window stays at the node's origin while the
    // content slides under it. With window.x = 30, content at x = 30 appears at 0.
    addRect(_cairo, _matrix, {0, 0, window.width, window.height});
    cairo_clip(_cairo);
    _matrix = Matrix{1, 0, 0, 1, -window.x, -window.y}.then(_matrix);
  }
  if (node._mask) {
    addRect(_cairo, _matrix, node._mask->getBounds(&node));
    cairo_clip(_cairo);
  }
}

void Painter::drawBlended(const Node& node) {
  BlendMode mode = node._blendMode;
  bool direct = mode != BlendMode::Subtract && mode != BlendMode::Invert;
  auto* container = dynamic_cast<const Container*>(&node);
  bool single = container && container->numChildren() == 1 && container->childAt(0)->paintsOnce();
  // One drawing operation can blend with the backdrop directly. Several would also blend with each
  // other where they overlap, so they are gathered in a group first.
  if (direct && (node.paintsOnce() || single)) {
    _operator = operatorOf(mode);
    node.paint(*this);
    return;
  }
  cairo_save(_cairo);
  // Keeps operators such as DEST_IN, which also clear where the source is empty, from wiping the
  // picture around the node.
  addRect(_cairo, _matrix, node.bounds());
  cairo_clip(_cairo);
  // Subtract is made of invert, add, invert: a backdrop of 200 under a node of 50 goes to 55, 105
  // and then 150. The sum stops at 255, so the result stops at 0.
  if (mode == BlendMode::Subtract) invertClip(_cairo);
  if (mode == BlendMode::Invert) {
    invertClip(_cairo);
  } else {
    cairo_push_group(_cairo);
    node.paint(*this);
    cairo_pop_group_to_source(_cairo);
    cairo_set_operator(_cairo, direct ? operatorOf(mode) : CAIRO_OPERATOR_ADD);
    cairo_paint(_cairo);
  }
  if (mode == BlendMode::Subtract) invertClip(_cairo);
  cairo_restore(_cairo);
}

void Painter::drawFiltered(const Node& node) {
  // Whole pixels are split off so that the kept bitmap survives moves by whole pixels: tx 12.25
  // and 15.25 both leave 0.25, and just the place of the copy changes.
  double left = std::floor(_matrix.tx), top = std::floor(_matrix.ty);
  Matrix matrix = _matrix;
  matrix.tx -= left, matrix.ty -= top;
  std::shared_ptr<Node::Filtered>& kept = node._filtered;
  // Only matrix and colour are compared, so whatever changes the node's content or filters has to
  // drop _filtered itself.
  if (!kept || !(kept->matrix == matrix) || !(kept->color == _color)) {
    double margin = 0;
    // Margins add up because each filter works on the result of the one before: 4 and 6 at scale 2
    // grow the area by 20 pixels.
    for (const Filter& filter : node._filters) margin += filter.margin();
    Rect area = matrix.apply(node.bounds()).grown(margin * scale()).wholePixels();
    constexpr double Most = 4096;  // pixels a side; a larger node is drawn without its filters
    if (area.empty() || area.width > Most || area.height > Most) return node.paint(*this);
    auto bitmap = make<BitmapData>(static_cast<int>(area.width), static_cast<int>(area.height));
    cairo_t* context = cairo_create(bitmap->surface());
    // This new painter has no damage list, so the whole node gets into the bitmap, which later
    // frames reuse.
    Painter painter(context, matrix.then({1, 0, 0, 1, -area.x, -area.y}), _color);
    node.paint(painter);
    cairo_destroy(context);
    bitmap->touched();
    for (const Filter& filter : node._filters) applyFilter(*bitmap, filter, scale());
    kept = std::make_shared<Node::Filtered>(Node::Filtered{bitmap, matrix, _color, area});
  }
  Painter flat(*this);
  flat._matrix = {1, 0, 0, 1, left + kept->area.x, top + kept->area.y};
  flat._color = {};
  flat._operator = operatorOf(node._blendMode);
  flat.picture(*kept->bitmap, false);
}

void Painter::picture(const BitmapData& bitmap, bool smooth) {
  if (bitmap.disposed()) return;
  double alpha = _color.alphaMultiplier;
  const BitmapData* pixels = &bitmap;
  // Cairo can apply a plain fade while painting. Any other transform needs a recoloured bitmap,
  // which already holds the alpha, hence 1.
  if (!_color.onlyFades()) {
    pixels = &bitmap.recolored(_color);
    alpha = 1;
  }
  cairo_t* cairo = context();
  cairo_set_source_surface(cairo, pixels->surface(), 0, 0);
  bool straight = _matrix.a == 1 && _matrix.d == 1 && _matrix.b == 0 && _matrix.c == 0;
  cairo_pattern_set_filter(cairo_get_source(cairo),
                           smooth && !straight ? CAIRO_FILTER_BILINEAR : CAIRO_FILTER_NEAREST);
  alpha >= 1 ? cairo_paint(cairo) : cairo_paint_with_alpha(cairo, alpha);
}

void Painter::fill(const Rect& area, std::uint32_t color, double alpha) {
  cairo_t* cairo = context();
  setSource(color, alpha);
  cairo_rectangle(cairo, area.x, area.y, area.width, area.height);
  cairo_fill(cairo);
}

cairo_t* Painter::context() {
  // Set on every call, because other painters on the same context leave their own matrix and
  // operator behind.
  cairo_matrix_t matrix = toCairo(_matrix);
  cairo_set_matrix(_cairo, &matrix);
  cairo_set_operator(_cairo, _operator);
  return _cairo;
}

void Painter::setSource(std::uint32_t color, double alpha) {
  auto channel = [](double value, double multiplier, double offset) {
    // Offsets count in 0 to 255 like the channels: 200 with multiplier 0.5 and offset 20 gives 120
    // / 255, about 0.47.
    return std::clamp((value * multiplier + offset) / 255, 0.0, 1.0);
  };
  const ColorTransform& c = _color;
  cairo_set_source_rgba(_cairo, channel(color >> 16 & 0xFF, c.redMultiplier, c.redOffset),
                        channel(color >> 8 & 0xFF, c.greenMultiplier, c.greenOffset),
                        channel(color & 0xFF, c.blueMultiplier, c.blueOffset),
                        channel(alpha * 255, c.alphaMultiplier, c.alphaOffset));
}

// Square root of the area factor, so 2 by 8 gives 4; mirroring makes the determinant negative,
// hence the abs.
double Painter::scale() const { return std::sqrt(std::abs(_matrix.determinant())); }

}  // namespace runtime
