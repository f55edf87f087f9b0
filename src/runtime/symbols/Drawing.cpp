/*
 * Draws the shapes of a picture element into a bitmap with Cairo, and resizes finished bitmaps.
 * Drawing and checking take the same way: an Artist walks the children, sets up position, turn and
 * scale for each, and calls the method for its kind; groups and paths send their own children
 * through the same walk. All of them share one Cairo context, which is swapped for a while when a
 * shape needs a layer. Saving and restoring that context covers matrix and clip but not the
 * current path, so the shape methods clear the path themselves.
 */
#include "runtime/symbols/Drawing.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <pango/pangocairo.h>
#include <random>

#include "runtime/display/Filter.h"
#include "runtime/symbols/PathData.h"
#include "runtime/text/Fonts.h"

namespace runtime::symbols {
namespace {

constexpr double Pi = std::numbers::pi;
constexpr double MostPixelsASide = 2048;

/// Draws shapes with Cairo. Each has an area of its own within that of the shape around it, and
/// draws from 0, 0 to the size of that area.
class Artist {
 public:
  Artist(cairo_t* cairo, const Palette& palette, Problems& problems)
      : _cairo(cairo), _palette(palette), _problems(problems) {}

  void drawAll(pugi::xml_node parent, Point size) {
    for (pugi::xml_node child : parent.children()) {
      if (!_problems.full()) draw(Element(child, _problems), size);
    }
  }

 private:
  using Draw = void (Artist::*)(const Element&, Point size);

  void draw(const Element& element, Point around);
  void drawLayer(const Element& element, Draw draw, Point size, double alpha, double blur);

  void box(const Element& element, Point size);
  void oval(const Element& element, Point size);
  void path(const Element& element, Point size);
  void ridge(const Element& element, Point size);
  void letters(const Element& element, Point size);
  void group(const Element& element, Point size);

  bool setSource(const Element& element, const char* colors, Point size);
  void addCorners(const Element& element, Point size, double inset);
  void drawInside(const Element& path, Point size);
  void fillAndStroke(const Element& element, Point size);

  cairo_t* _cairo;
  const Palette& _palette;
  Problems& _problems;
};

void Artist::draw(const Element& element, Point around) {
  struct Kind {
    std::string_view name, attributes;
    Draw draw;
  };
  static const Kind Kinds[] = {
      {"box", "fill stroke line way radius corner", &Artist::box},
      {"oval", "fill stroke line way", &Artist::oval},
      {"path", "fill stroke line way d fit", &Artist::path},
      {"ridge", "fill stroke line way seed rough alone", &Artist::ridge},
      {"letters", "fill stroke line way text font face bold align spacing", &Artist::letters},
      {"group", "clip radius corner", &Artist::group},
  };
  auto kind = std::ranges::find(Kinds, std::string_view(element.node.name()), &Kind::name);
  if (kind == std::end(Kinds)) return element.complain("is no shape");
  element.expect("at size inset scale turn alpha blur " + std::string(kind->attributes));

  Point at = element.pair("at"), inset = element.pair("inset"),
        scale = element.pair("scale", {1, 1});
  // Without a size the shape fills what is left around it: in an area of 100 by 60, at 10 5 with
  // inset 4 4 gives 82 by 47.
  Point size = element.pair("size", {around.x - at.x - 2 * inset.x, around.y - at.y - 2 * inset.y});
  // A zero scale cannot be inverted and would put the Cairo context into an error state for all
  // later shapes. Leaving before cairo_save keeps saves and restores paired.
  if (scale.x == 0 || scale.y == 0) return element.complain("has no scale");
  cairo_save(_cairo);
  cairo_translate(_cairo, at.x + inset.x, at.y + inset.y);
  // The turn is around the top left corner of the shape, and the scale runs along its turned
  // sides.
  cairo_rotate(_cairo, element.number("turn") * Pi / 180);
  cairo_scale(_cairo, scale.x, scale.y);
  double alpha = element.number("alpha", 1), blur = element.number("blur");
  // The blur adds twice its length on every side, as in drawLayer: 100 by 50 with blur 5 counts as
  // 120 by 70, or 8400 pixels. The price comes from the stated size, so checking on a tiny bitmap
  // spends as much as drawing would.
  const double pixels =
      (std::abs(size.x * scale.x) + 4 * blur) * (std::abs(size.y * scale.y) + 4 * blur);
  _problems.spend(std::clamp(pixels, 0.0, MostPixelsASide * MostPixelsASide) *
                  (blur > 0 ? Budget::BlurredPixel : Budget::Pixel));
  if (alpha < 1 || blur > 0) {
    drawLayer(element, kind->draw, size, alpha, blur);
  } else {
    (this->*kind->draw)(element, size);
  }
  cairo_restore(_cairo);
}

/// Draws into a bitmap of its own first, so that the whole can be blurred or faded.
void Artist::drawLayer(const Element& element, Draw draw, Point size, double alpha, double blur) {
  cairo_surface_t* target = cairo_get_target(_cairo);
  Rect all{0, 0, double(cairo_image_surface_get_width(target)),
           double(cairo_image_surface_get_height(target))};
  cairo_matrix_t m;
  cairo_get_matrix(_cairo, &m);
  // The part of the target that the shape can touch, in whole pixels of that target. For nested
  // layers the target is the outer layer, and the matrix already counts from its corner.
  Rect area = Matrix{m.xx, m.yx, m.xy, m.yy, m.x0, m.y0}
                  .apply(Rect{0, 0, size.x, size.y}.grown(2 * blur + 1))
                  .wholePixels()
                  .shared(all);
  if (area.empty()) return (this->*draw)(element, size);  // out of sight, but it may hold mistakes
  auto layer = make<BitmapData>(int(area.width), int(area.height));
  cairo_t* outer = std::exchange(_cairo, cairo_create(layer->surface()));
  // Points go through the shape's full matrix first and are then moved so that the layer's corner
  // is at 0, 0.
  cairo_translate(_cairo, -area.x, -area.y);
  cairo_transform(_cairo, &m);
  (this->*draw)(element, size);
  cairo_destroy(std::exchange(_cairo, outer));
  layer->touched();
  if (blur > 0) applyFilter(*layer, Filter::blur(blur, blur, 2), 1);
  // The area is in pixels of the target, so the shape's matrix must not apply again. The restore
  // at the end of draw brings it back.
  cairo_identity_matrix(_cairo);
  cairo_set_source_surface(_cairo, layer->surface(), area.x, area.y);
  cairo_paint_with_alpha(_cairo, alpha);
}

/// Several colours run from one to the next, in the `way` of the element.
bool Artist::setSource(const Element& element, const char* colors, Point size) {
  std::vector<Palette::Color> all = element.colors(colors, _palette);
  if (all.empty()) return false;
  int way = element.choice("way", {"down", "right", "slant", "out"});
  cairo_pattern_t* pattern =
      cairo_pattern_create_linear(0, 0, way == 0 ? 0 : size.x, way == 1 ? 0 : size.y);
  if (way == 3) {
    cairo_pattern_destroy(pattern);
    pattern = cairo_pattern_create_radial(0, 0, 0, 0, 0, 1);
    cairo_matrix_t unit;  // from the area to a circle around 0, 0
    // A pattern matrix leads from the area to the pattern. In an area of 100 by 40 the point 100,
    // 20 becomes 50, 0 and then 1, 0, so the last colour is reached at the middle of each side.
    // The lower bound of 1 prevents a division by zero.
    cairo_matrix_init_scale(&unit, 2 / std::max(size.x, 1.0), 2 / std::max(size.y, 1.0));
    cairo_matrix_translate(&unit, -size.x / 2, -size.y / 2);
    cairo_pattern_set_matrix(pattern, &unit);
  }
  for (std::size_t i = 0; i < all.size(); ++i) {
    auto channel = [&](int shift) { return (all[i].rgb >> shift & 0xFF) / 255.0; };
    // Three colours stand at 0, 0.5 and 1.
    double offset = all.size() > 1 ? double(i) / double(all.size() - 1) : 0;
    cairo_pattern_add_color_stop_rgba(pattern, offset, channel(16), channel(8), channel(0),
                                      all[i].alpha);
  }
  cairo_set_source(_cairo, pattern);
  cairo_pattern_destroy(pattern);
  return true;
}

void Artist::fillAndStroke(const Element& element, Point size) {
  // The path is preserved for the stroke, which is centred on the outline and covers the edge of
  // the fill.
  if (setSource(element, "fill", size)) cairo_fill_preserve(_cairo);
  if (setSource(element, "stroke", size)) {
    cairo_set_line_width(_cairo, element.number("line", 1));
    cairo_set_line_join(_cairo, CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(_cairo, CAIRO_LINE_CAP_ROUND);
    cairo_stroke_preserve(_cairo);
  }
  cairo_new_path(_cairo);
}

/// The outline of a box: its corners are round, cut off, or hollowed out.
void Artist::addCorners(const Element& element, Point size, double inset) {
  int corner = element.choice("corner", {"round", "cut", "hollow"});
  // Half the shorter side is the most, or neighbouring corners would overlap: 40 by 20 with radius
  // 15 gets 10.
  double radius = std::min({element.number("radius"), size.x / 2, size.y / 2});
  cairo_new_path(_cairo);
  if (radius <= 0) {
    cairo_rectangle(_cairo, inset, inset, size.x - 2 * inset, size.y - 2 * inset);
    return;
  }
  // Each corner with the way into the box from it, clockwise from the top left.
  const struct {
    double x, y, dx, dy;
  } corners[] = {{0, 0, 1, 1}, {size.x, 0, -1, 1}, {size.x, size.y, -1, -1}, {0, size.y, 1, -1}};
  for (int i = 0; i < 4; ++i) {
    auto [x, y, dx, dy] = corners[i];
    // The angle at which a round corner starts: the top left one runs from pointing left to
    // pointing up. Angles grow clockwise here because y grows downwards, and Cairo joins each arc
    // to the last with a straight side.
    double from = Pi + i * Pi / 2;
    if (corner == 0) {
      cairo_arc(_cairo, x + dx * radius, y + dy * radius, std::max(radius - inset, 0.0), from,
                from + Pi / 2);
    } else if (corner == 2) {
      // The hollow is a circle around the corner itself, widened by the inset. It is shortened at
      // both ends by the angle at which it meets the inset sides; with radius 8 and inset 2 that
      // is asin(0.2), about 11.5 degrees.
      double cut = std::asin(inset / (radius + inset));
      cairo_arc_negative(_cairo, x, y, radius + inset, from - Pi / 2 - cut, from - Pi + cut);
    } else {
      // Moving a diagonal inwards by the inset shifts where it meets the inset side by less than
      // half of that: radius 10 and inset 1 give about 10.41.
      double reach = radius + inset * (std::numbers::sqrt2 - 1);  // along the side, from the corner
      Point beside{x + dx * inset, y + dy * reach}, below{x + dx * reach, y + dy * inset};
      // Clockwise, every other corner is entered from the top or bottom side, so its two points
      // come in reverse order.
      if (i % 2) std::swap(beside, below);
      cairo_line_to(_cairo, beside.x, beside.y);
      cairo_line_to(_cairo, below.x, below.y);
    }
  }
  cairo_close_path(_cairo);
}

/// The line runs inside the box, so that it is crisp at whole pixels.
void Artist::box(const Element& element, Point size) {
  // The outline is built twice, since the fill reaches the edge of the box while the middle of the
  // line runs half its width inside.
  if (setSource(element, "fill", size)) {
    addCorners(element, size, 0);
    cairo_fill(_cairo);
  }
  if (setSource(element, "stroke", size)) {
    double line = element.number("line", 1);
    addCorners(element, size, line / 2);
    cairo_set_line_width(_cairo, line);
    cairo_stroke(_cairo);
  }
}

void Artist::oval(const Element& element, Point size) {
  if (size.x <= 0 || size.y <= 0) return;
  double inset = element.has("stroke") ? element.number("line", 1) / 2 : 0;
  // The scale turns a unit circle into the oval. It is undone before stroking, or the line would
  // be thicker along one axis; the path keeps its shape, as its points were transformed when
  // added.
  cairo_save(_cairo);
  cairo_translate(_cairo, size.x / 2, size.y / 2);
  cairo_scale(_cairo, std::max(size.x / 2 - inset, 0.1), std::max(size.y / 2 - inset, 0.1));
  cairo_new_path(_cairo);
  cairo_arc(_cairo, 0, 0, 1, 0, 2 * Pi);
  cairo_close_path(_cairo);
  cairo_restore(_cairo);
  fillAndStroke(element, size);
}

void Artist::path(const Element& element, Point size) {
  cairo_new_path(_cairo);
  if (!addPath(_cairo, element.text("d"))) element.complain("has an outline that cannot be read");
  // These shapes come before the path's own fill and line, which therefore lie over them.
  if (element.node.first_child()) drawInside(element, size);
  // Colours then run over the bounds of the outline and not over the area. Moving the origin
  // leaves the path in place, because it is already built.
  if (element.flag("fit")) {
    double left = 0, top = 0, right = 0, bottom = 0;
    cairo_path_extents(_cairo, &left, &top, &right, &bottom);
    cairo_translate(_cairo, left, top);
    size = {right - left, bottom - top};
  }
  fillAndStroke(element, size);
}

/// Draws the shapes that stand in a path, cut to its outline, and keeps that outline.
void Artist::drawInside(const Element& path, Point size) {
  cairo_save(_cairo);
  cairo_clip(_cairo);
  drawAll(path.node, size);
  cairo_restore(_cairo);
  // Clipping used up the path, so it is read again for the fill and line that follow.
  addPath(_cairo, path.text("d"));
}

/// A range of mountains as wide as its area, grown by halving the ways between its points.
void Artist::ridge(const Element& element, Point size) {
  // Has to be a power of two, so that halving the step reaches every point between the ends.
  constexpr int Points = 256;
  // The same seed gives the same mountains each time the picture is drawn.
  std::minstd_rand random(
      static_cast<unsigned>(static_cast<int>(element.number("seed", 1))) * 7919 + 1);
  auto chance = [&] { return double(random()) / double(std::minstd_rand::max()); };
  double rough = std::clamp(element.number("rough", 0.5), 0.0, 0.9), reach = 0.5;
  std::vector<double> heights(Points + 1);
  heights.front() = chance(), heights.back() = chance();
  // The first round sets point 128 from points 0 and 256, the next sets 64 and 192. With rough 0.5
  // the random shift is at most 0.5, then 0.25, then 0.125, so finer points stray less.
  for (int step = Points; step > 1; step /= 2, reach *= rough) {
    for (int i = step / 2; i < Points; i += step) {
      heights[i] = (heights[i - step / 2] + heights[i + step / 2]) / 2 + reach * (2 * chance() - 1);
    }
  }
  auto [lowest, highest] = std::ranges::minmax(heights);
  for (int i = 0; element.flag("alone") && i <= Points; ++i) {  // it falls off at both ends
    // This is 1 at both ends and 0 in the middle. The ends drop to 0.2 below the lowest point,
    // which is the bottom edge; a quarter of the way in, 87.5 percent of the height above that
    // remains.
    double end = std::abs(2.0 * i / Points - 1);
    heights[i] = lowest - 0.2 + (heights[i] - lowest + 0.2) * (1 - end * end * end);
  }
  cairo_new_path(_cairo);
  cairo_move_to(_cairo, 0, size.y);
  for (int i = 0; i <= Points; ++i) {
    // The highest point touches the top, and the extra 0.2 keeps the lowest off the bottom and the
    // divisor above zero.
    cairo_line_to(_cairo, size.x * i / Points,
                  size.y * (highest - heights[i]) / (highest - lowest + 0.2));
  }
  cairo_line_to(_cairo, size.x, size.y);
  cairo_close_path(_cairo);
  fillAndStroke(element, size);
}

/// One line of text in the middle of its area; its outline lies behind it.
void Artist::letters(const Element& element, Point size) {
  TextFormat format;
  format.font = std::string(element.text("face"));
  format.size = element.number("font", 24);
  format.bold = element.flag("bold");
  const fonts::Face& face = fonts::face(format, true);
  PangoLayout* layout = pango_layout_new(face.context);
  std::string text(element.text("text"));
  pango_layout_set_text(layout, text.data(), static_cast<int>(text.size()));
  PangoAttrList* attributes = pango_attr_list_new();
  int spacing = static_cast<int>(element.number("spacing") * PANGO_SCALE);
  pango_attr_list_insert(attributes, pango_attr_letter_spacing_new(spacing));
  pango_layout_set_attributes(layout, attributes);
  pango_attr_list_unref(attributes);

  PangoRectangle ink, line;
  pango_layout_get_pixel_extents(layout, &ink, &line);
  // The factors follow the order of the words: in 200 pixels a line of 80 starts at 60, 0 or 120.
  double left = (size.x - line.width) *
                std::array{0.5, 0.0, 1.0}[element.choice("align", {"center", "left", "right"})];
  // Centred by the measures of the face and not by the ink, so different words share a baseline:
  // height 40, ascent 20 and descent 6 give 27.
  double baseline = (size.y + face.ascent - face.descent) / 2;
  double top = baseline - pango_layout_get_baseline(layout) / double(PANGO_SCALE);

  cairo_save(_cairo);
  cairo_translate(_cairo, left + ink.x, top + ink.y);  // colours run over the ink alone
  cairo_new_path(_cairo);
  // Undoes the shift to the ink, so the letters stay where they were while the colours start at
  // the ink's corner.
  cairo_move_to(_cairo, -ink.x, -ink.y);
  pango_cairo_layout_path(_cairo, layout);
  Point inked{double(ink.width), double(ink.height)};
  if (setSource(element, "stroke", inked)) {
    // The fill covers the inner half of the stroke, so twice the width leaves the full line
    // visible outside the letters.
    cairo_set_line_width(_cairo, 2 * element.number("line", 1));
    cairo_set_line_join(_cairo, CAIRO_LINE_JOIN_ROUND);
    cairo_stroke_preserve(_cairo);
  }
  if (setSource(element, "fill", inked)) cairo_fill_preserve(_cairo);
  cairo_new_path(_cairo);
  cairo_restore(_cairo);
  g_object_unref(layout);
}

void Artist::group(const Element& element, Point size) {
  if (element.flag("clip")) {
    addCorners(element, size, 0);
    // There is no save here: the clip lasts for the children and ends with the restore in draw or
    // with the layer's context.
    cairo_clip(_cairo);
  }
  drawAll(element.node, size);
}

Ref<BitmapData> draw(const Element& picture, const Palette& palette, Problems& problems,
                     Point pixels) {
  auto bitmap = make<BitmapData>(int(pixels.x), int(pixels.y));
  cairo_t* cairo = cairo_create(bitmap->surface());
  Artist(cairo, palette, problems).drawAll(picture.node, picture.pair("size"));
  cairo_destroy(cairo);
  bitmap->touched();
  return bitmap;
}

}  // namespace

Ref<BitmapData> drawPicture(pugi::xml_node picture, const Palette& palette) {
  Problems ignored;  // they were told when the picture was checked
  Element element(picture, ignored);
  Point size = element.pair("size", {1, 1});
  // Parts of a pixel round up, so 10.2 gives 11, and a bitmap has at least one pixel a side.
  auto pixels = [](double length) { return std::clamp(std::ceil(length), 1.0, MostPixelsASide); };
  return draw(element, palette, ignored, {pixels(size.x), pixels(size.y)});
}

void checkPicture(pugi::xml_node picture, const Palette& palette, Problems& problems) {
  Element element(picture, problems);
  Point size = element.pair("size");
  // Asked as a negated whole, so that a size that is not a number fails too.
  if (!(size.x > 0 && size.y > 0 && size.x <= MostPixelsASide && size.y <= MostPixelsASide)) {
    return element.complain("needs a size");
  }
  // Every shape runs with its real size, so its mistakes are found, but only one pixel is painted
  // and the bitmap is thrown away.
  draw(element, palette, problems, {1, 1});
}

Ref<BitmapData> stretched(const BitmapData& picture, double corner, int width, int height) {
  auto result = make<BitmapData>(width, height);
  cairo_t* cairo = cairo_create(result->surface());
  auto cuts = [&](double length) {
    // A corner takes at most half the length. With corner 10, a width of 60 is cut at 10 and 50
    // and a target of 100 at 10 and 90, so the middle grows from 40 to 80. A target under 20
    // shrinks the corners instead.
    double edge = std::min(corner, length / 2);
    return std::array{0.0, edge, length - edge, length};
  };
  std::array fromX = cuts(picture.width()), fromY = cuts(picture.height());
  std::array toX = cuts(result->width()), toY = cuts(result->height());
  for (int i = 0; i < 9; ++i) {
    int x = i % 3, y = i / 3;
    double w = fromX[x + 1] - fromX[x], h = fromY[y + 1] - fromY[y];
    double toW = toX[x + 1] - toX[x], toH = toY[y + 1] - toY[y];
    // Slices without width or height, such as the middle when two corners fill the length, would
    // lead to a division by zero or a zero scale.
    if (w <= 0 || h <= 0 || toW <= 0 || toH <= 0) continue;
    cairo_surface_t* slice =
        cairo_surface_create_for_rectangle(picture.surface(), fromX[x], fromY[y], w, h);
    cairo_save(cairo);
    cairo_rectangle(cairo, toX[x], toY[y], toW, toH);
    cairo_clip(cairo);
    cairo_translate(cairo, toX[x], toY[y]);
    cairo_scale(cairo, toW / w, toH / h);
    cairo_set_source_surface(cairo, slice, 0, 0);
    // Smoothing at the rim of a slice then repeats its edge pixels; otherwise transparency would
    // bleed in and show as seams between the nine slices.
    cairo_pattern_set_extend(cairo_get_source(cairo), CAIRO_EXTEND_PAD);
    cairo_paint(cairo);
    cairo_restore(cairo);
    cairo_surface_destroy(slice);
  }
  cairo_destroy(cairo);
  result->touched();
  return result;
}

}  // namespace runtime::symbols
