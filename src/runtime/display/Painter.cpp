/*
 * Draws nodes through Cairo. A Painter carries the matrix, colour transform and operator for one
 * level; draw copies it, combines it with the node's own values and goes on to drawContent, or to
 * drawLayer when the blend mode needs a separate picture. drawContent applies the clips, then lets
 * the node paint or goes through drawFiltered. The copies share one Cairo context, so clips are
 * undone by save and restore, while picture, fill and context set the matrix and operator anew
 * rather than rely on what was left there.
 */
#include "runtime/display/Painter.h"

#include <algorithm>

#include "runtime/display/BitmapData.h"
#include "runtime/display/Container.h"

namespace runtime {
namespace {

cairo_operator_t operatorOf(BlendMode mode) {
  switch (mode) {
    case BlendMode::Multiply:
      return CAIRO_OPERATOR_MULTIPLY;
    case BlendMode::Screen:
      return CAIRO_OPERATOR_SCREEN;
    case BlendMode::Lighten:
      return CAIRO_OPERATOR_LIGHTEN;
    case BlendMode::Darken:
      return CAIRO_OPERATOR_DARKEN;
    case BlendMode::Difference:
      return CAIRO_OPERATOR_DIFFERENCE;
    case BlendMode::Add:
      return CAIRO_OPERATOR_ADD;
    case BlendMode::Alpha:
      return CAIRO_OPERATOR_DEST_IN;
    case BlendMode::Erase:
      return CAIRO_OPERATOR_DEST_OUT;
    case BlendMode::Overlay:
      return CAIRO_OPERATOR_OVERLAY;
    case BlendMode::HardLight:
      return CAIRO_OPERATOR_HARD_LIGHT;
    // Subtract and Invert also end up here, having no single operator; blend composes them from
    // several steps or a mask.
    default:
      return CAIRO_OPERATOR_OVER;
  }
}

cairo_matrix_t toCairo(const Matrix& m) {
  return {m.a, m.b, m.c, m.d, m.tx, m.ty};
}

// Moved at most, so pixels can be copied without resampling.
bool isStraight(const Matrix& m) {
  return m.a == 1 && m.d == 1 && m.b == 0 && m.c == 0;
}
// Rectangles stay rectangles along the pixel grid. Quarter turns do not count, as their b and c
// are not zero.
bool isUpright(const Matrix& m) {
  return m.b == 0 && m.c == 0;
}

/// The way from the screen back to a picture's pixels, in steps that Cairo's fixed-point numbers
/// hold exactly: the same pixels then come out whatever part of the picture is drawn.
Matrix lookUpMatrix(const Matrix& matrix, const Rect& area) {
  constexpr double Steps = 32768;
  Matrix back = matrix.inverse();
  // At three times the size, 1/3 becomes 10923 / 32768. Beyond a magnification of 65536 the steps
  // round to 0, which the test below catches.
  for (double* part : {&back.a, &back.b, &back.c, &back.d}) {
    *part = std::round(*part * Steps) / Steps;
  }
  if (back.determinant() == 0) return matrix.inverse();  // magnified beyond all measure
  back.tx = back.ty = 0;
  // The position is chosen so that the middle of the picture maps back to itself. The error from
  // rounding the scale then grows from the middle to both sides instead of adding up across the
  // whole picture.
  Point middle{area.width / 2, area.height / 2}, off = back.apply(matrix.apply(middle));
  back.tx = std::round((middle.x - off.x) * Steps) / Steps;
  back.ty = std::round((middle.y - off.y) * Steps) / Steps;
  return back;
}

/// Inverts the colours of everything that the clip lets through.
void invertClip(cairo_t* cairo) {
  cairo_set_operator(cairo, CAIRO_OPERATOR_DIFFERENCE);
  cairo_set_source_rgb(cairo, 1, 1, 1);
  cairo_paint(cairo);
}

/// Lays a picture of its own on what is there.
void blend(cairo_t* cairo, cairo_pattern_t* picture, BlendMode mode, double alpha) {
  // White by difference turns each colour c into 1 - c. The picture serves as a mask here, so its
  // alpha counts and its colours do not.
  if (mode == BlendMode::Invert) {
    cairo_set_operator(cairo, CAIRO_OPERATOR_DIFFERENCE);
    cairo_set_source_rgba(cairo, 1, 1, 1, alpha);
    return cairo_mask(cairo, picture);
  }
  // On an opaque ground of 0.8, a picture of 0.3 gives 0.2 inverted, 0.5 after adding and 0.5
  // inverted back, which is 0.8 - 0.3. Adding stops at 1, so the result stops at 0.
  bool subtracts = mode == BlendMode::Subtract;  // the same as to add to the inverted colours
  if (subtracts) invertClip(cairo);
  cairo_set_operator(cairo, subtracts ? CAIRO_OPERATOR_ADD : operatorOf(mode));
  cairo_set_source(cairo, picture);
  cairo_paint_with_alpha(cairo, alpha);
  if (subtracts) invertClip(cairo);
}

}  // namespace

/// A node's filtered picture, kept while neither the node nor its place on the pixel grid changes.
struct Node::Filtered {
  Ref<BitmapData> bitmap;
  Matrix matrix;  // without the whole pixels of its position
  Rect area;
};

Painter::Painter(cairo_t* context, const Matrix& matrix, const ColorTransform& color)
    : _cairo(context), _matrix(matrix), _color(color) {}

bool Painter::isLimited(const Node& node) const {
  // Without damaged areas nothing is left out. With them, a node is judged by its _drawn area, so
  // a stale one would leave it missing.
  return _damaged && std::ranges::none_of(*_damaged, [&](auto& r) { return r.meets(node._drawn); });
}

void Painter::draw(const Node& node) {
  if (!node._visible || node._masked || node._color.invisible() || isLimited(node)) return;
  Painter inner(*this);
  inner._matrix = node._matrix.then(_matrix);
  inner._color = node._color.then(_color);
  if (inner._color.invisible()) return;
  BlendMode mode = node._blendMode;
  // Whatever reaches the target in one stroke can use the blend operator directly; a filtered node
  // does too, as it arrives as one finished picture.
  bool single = node.paintsOnce() || !node._filters.empty();
  // These need a layer even for a single stroke: the first two have no operator of their own, and
  // Alpha also clears the ground outside the drawn shape, so it needs the layer's clip as a limit.
  bool shapeless =
      mode == BlendMode::Subtract || mode == BlendMode::Invert || mode == BlendMode::Alpha;
  if (mode != BlendMode::Normal && (shapeless || !single)) return inner.drawLayer(node, mode);
  if (mode != BlendMode::Normal) inner._operator = operatorOf(mode);
  inner.drawContent(node);
}

void Painter::drawContent(const Node& node) {
  if (_matrix.isFlat()) return;  // Cairo would never draw again
  bool clips = node._scrollRect || node._mask;
  if (clips) cairo_save(_cairo);
  Painter inner(*this);
  // The order matters. The shown area sits at the node's origin and is clipped before the scroll
  // shift; the mask's bounds are in own coordinates and need the shifted matrix.
  if (node._scrollRect) inner.clip(node.shownArea());
  inner._matrix = node.scrolled(_matrix);
  if (node._mask) inner.clip(node._mask->getBounds(&node));
  node._filters.empty() ? node.paint(inner) : inner.drawFiltered(node);
  if (clips) cairo_restore(_cairo);
}

void Painter::clip(const Rect& window) {
  trace(window);
  cairo_clip(_cairo);
}

/// Adds a rectangle of the node to Cairo's path and leaves Cairo in device coordinates.
void Painter::trace(const Rect& area) {
  if (isUpright(_matrix)) {
    Rect pixels = onGrid(area, _matrix);
    cairo_identity_matrix(_cairo);
    cairo_rectangle(_cairo, pixels.x, pixels.y, pixels.width, pixels.height);
  } else {
    // Cairo transforms points as they are added to the path, so the matrix can be reset right
    // after.
    cairo_matrix_t matrix = toCairo(_matrix);
    cairo_set_matrix(_cairo, &matrix);
    cairo_rectangle(_cairo, area.x, area.y, area.width, area.height);
    cairo_identity_matrix(_cairo);
  }
}

Rect Painter::onGrid(const Rect& area, const Matrix& matrix) {
  Rect exact = matrix.apply(area);
  if (exact.empty() || !isUpright(matrix)) return exact.wholePixels();
  // Rounds each edge by itself instead of the length, so areas that share an edge at 10.6 both
  // meet at 11. A line from 10.2 to 10.4 would round to nothing and becomes the pixel from 10 to
  // 11.
  auto side = [](double from, double to, double& start, double& length) {
    start = std::round(from), length = std::round(to) - start;
    if (length == 0) start = std::floor(from), length = 1;  // thin lines stay
  };
  Rect pixels;
  side(exact.x, exact.right(), pixels.x, pixels.width);
  side(exact.y, exact.bottom(), pixels.y, pixels.height);
  return pixels;
}

Rect Painter::reach(const Node& node, const Matrix& matrix) {
  Rect area = matrix.apply(node.bounds());
  // A turned edge is smoothed over neighbouring pixels, whereas an upright one ends on the grid.
  // An empty area stays empty whatever the margin.
  double margin = isUpright(matrix) ? 0 : 1 + matrix.scale() / 2;  // soft edges
  if (double overhang = node.overhang(); overhang > 0) margin += overhang * matrix.scale();
  return margin > 0 && !area.empty() ? area.grown(margin) : area;
}

/// Draws the node as one picture first, so that its parts do not blend with each other.
void Painter::drawLayer(const Node& node, BlendMode mode) {
  Rect area = reach(node, node.scrolled(_matrix)).wholePixels();
  // The bounds were placed with the scroll shift, but the window itself lies at the origin and so
  // takes the plain matrix.
  if (node._scrollRect) area = area.shared(onGrid(node.shownArea(), _matrix));
  cairo_save(_cairo);
  cairo_identity_matrix(_cairo);
  cairo_rectangle(_cairo, area.x, area.y, area.width, area.height);
  cairo_clip(_cairo);
  // The group covers just the current clip, which is why the clip is set first; it also confines
  // the steps in blend that paint everywhere.
  cairo_push_group(_cairo);
  Painter inner(*this);
  // Inside the layer the parts are laid normally and without the node's opacity, which blend
  // applies once to the whole. The colour changes still reach the parts.
  inner._operator = CAIRO_OPERATOR_OVER;
  inner._color.alphaMultiplier = 1;
  inner.drawContent(node);
  cairo_pattern_t* picture = cairo_pop_group(_cairo);
  blend(_cairo, picture, mode, std::min(1.0, _color.alphaMultiplier));
  cairo_pattern_destroy(picture);
  cairo_restore(_cairo);
}

void Painter::drawFiltered(const Node& node) {
  double left = std::floor(_matrix.tx), top = std::floor(_matrix.ty);
  Matrix matrix = _matrix;
  // Just the fraction of the position stays in the matrix that is compared. A move from 12.25 to
  // 15.25 leaves 0.25 both times and reuses the picture.
  matrix.tx -= left, matrix.ty -= top;
  // The kept picture is read and replaced only when drawing by damaged areas, so drawing the node
  // elsewhere at another scale does not displace it.
  std::shared_ptr<Node::Filtered> filtered = _damaged ? node._filtered : nullptr;
  if (!filtered || !(filtered->matrix == matrix)) filtered = filter(node, matrix);
  if (_damaged) node._filtered = filtered;
  Painter flat(*this);
  // A shift by whole pixels, so picture copies the result without smoothing it again.
  flat._matrix = {1, 0, 0, 1, left + filtered->area.x, top + filtered->area.y};
  flat.picture(*filtered->bitmap);
}

std::shared_ptr<Node::Filtered> Painter::filter(const Node& node, const Matrix& matrix) {
  constexpr double Most = 4096;  // pixels a side; what lies beyond is cut off
  Rect area = reach(node, matrix).wholePixels();
  area.width = std::min(area.width, Most), area.height = std::min(area.height, Most);
  auto bitmap = make<BitmapData>(static_cast<int>(area.width), static_cast<int>(area.height));
  cairo_t* context = cairo_create(bitmap->surface());
  // Moves the area's corner to the bitmap's first pixel. The node's colour transform is not passed
  // on; it is applied when the finished picture is drawn, so a fade need not run the filters
  // again.
  Painter painter(context, matrix.then({1, 0, 0, 1, -area.x, -area.y}));
  node.paint(painter);
  cairo_destroy(context);
  bitmap->touched();
  // In the order of the list, each working on the result of the one before. The scale goes along
  // because the bitmap is in screen pixels.
  for (const Filter& filter : node._filters) applyFilter(*bitmap, filter, matrix.scale());
  return std::make_shared<Node::Filtered>(Node::Filtered{bitmap, matrix, area});
}

void Painter::picture(const BitmapData& bitmap) {
  if (bitmap.disposed()) return;
  bool fades = _color.onlyFades();
  // Cairo can apply an opacity by itself, but other colour changes need recoloured pixels. Those
  // already include the alpha, hence the 1 below.
  const BitmapData& pixels = fades ? bitmap : bitmap.recolored(_color);
  double alpha = fades ? std::min(1.0, _color.alphaMultiplier) : 1;
  cairo_set_operator(_cairo, _operator);
  cairo_identity_matrix(_cairo);
  if (!isStraight(_matrix)) return fitted(pixels, alpha);
  cairo_set_source_surface(_cairo, pixels.surface(), std::round(_matrix.tx),
                           std::round(_matrix.ty));
  cairo_paint_with_alpha(_cairo, alpha);
}

/// A picture that is scaled or turned.
void Painter::fitted(const BitmapData& pixels, double alpha) {
  Rect area = pixels.bounds();
  cairo_set_source_surface(_cairo, pixels.surface(), 0, 0);
  cairo_pattern_t* source = cairo_get_source(_cairo);
  cairo_matrix_t lookUp = toCairo(lookUpMatrix(_matrix, area));
  // Cairo wants the way from the target to the picture, the inverse of the drawing matrix.
  cairo_pattern_set_matrix(source, &lookUp);
  cairo_pattern_set_filter(source, CAIRO_FILTER_BILINEAR);
  // Beyond its edges a turned picture is transparent by Cairo's default, so painting everywhere
  // touches just the picture and softens its edges.
  if (!isUpright(_matrix)) return cairo_paint_with_alpha(_cairo, alpha);
  // Neighbours meet without a seam: both end on the same pixel and are opaque up to it.
  cairo_pattern_set_extend(source, CAIRO_EXTEND_PAD);
  // Padding repeats the edge pixels without end, so the traced rectangle has to bound the drawing.
  // A fill has no opacity of its own, and a fading picture is therefore painted through a clip.
  trace(area);
  if (alpha >= 1) return cairo_fill(_cairo);
  cairo_save(_cairo);
  cairo_clip(_cairo);
  cairo_paint_with_alpha(_cairo, alpha);
  cairo_restore(_cairo);
}

void Painter::fill(const Rect& area, std::uint32_t color, double alpha, const Rect& hole) {
  trace(area);
  // Under the even-odd rule a point inside both rectangles counts twice and stays empty. The hole
  // must lie within the area, as any part outside would be filled.
  if (!hole.empty()) trace(hole);
  setSource(color, alpha);
  cairo_set_operator(_cairo, _operator);
  cairo_set_fill_rule(_cairo, CAIRO_FILL_RULE_EVEN_ODD);
  cairo_fill(_cairo);
}

// Unlike the other drawing methods, this leaves Cairo in the node's coordinates, for callers that
// build their own paths.
cairo_t* Painter::context() {
  cairo_matrix_t matrix = toCairo(_matrix);
  cairo_set_matrix(_cairo, &matrix);
  cairo_set_operator(_cairo, _operator);
  return _cairo;
}

void Painter::setSource(std::uint32_t color, double alpha) {
  auto channel = [](double value, double multiplier, double offset) {
    // Offsets count in steps of 255: a channel of 200 with multiplier 0.5 and offset 20 gives 120
    // / 255, about 0.47. Alpha comes as 0 to 1 and is scaled up below to fit the same formula.
    return std::clamp((value * multiplier + offset) / 255, 0.0, 1.0);
  };
  const ColorTransform& c = _color;
  cairo_set_source_rgba(_cairo, channel(color >> 16 & 0xFF, c.redMultiplier, c.redOffset),
                        channel(color >> 8 & 0xFF, c.greenMultiplier, c.greenOffset),
                        channel(color & 0xFF, c.blueMultiplier, c.blueOffset),
                        channel(alpha * 255, c.alphaMultiplier, c.alphaOffset));
}

}  // namespace runtime
