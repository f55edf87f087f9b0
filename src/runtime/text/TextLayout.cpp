/*
 * Turns styled text into lines, character cells and drawable strokes, then answers where things
 * stand and paints them. The builder runs once, in the constructor: it breaks all lines first and
 * places glyphs afterwards, because alignment may need the width of the widest line. Cells and
 * indices count UTF-16 units, and an index equal to their number is the place at the end. Queries
 * find a line first and then look through its cells, while drawing uses the strokes alone.
 */
#include "runtime/text/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <span>
#include <utility>

#include "runtime/display/Painter.h"
#include "runtime/text/Fonts.h"

namespace runtime {
namespace {

/// The soft edges of thin strokes in a vivid but dark colour, as red or magenta, drown in a dark
/// ground. A second coat brings them back.
int coatsFor(const TextFormat& format) {
  constexpr int Vivid = 192, Dark = 144;
  const std::uint32_t color = format.color.value_or(0);
  const int red = color >> 16 & 0xFF, green = color >> 8 & 0xFF, blue = color & 0xFF;
  // A weighted mean, with green counting most. Magenta 0xFF00FF has 255 as its highest part but a
  // brightness of 102, so it gets two coats; yellow 0xFFFF00 comes to 229 and gets one.
  const int brightness = (3 * red + 6 * green + blue) / 10;
  const bool drowns = std::max({red, green, blue}) >= Vivid && brightness < Dark;
  return drowns && !format.bold.value_or(false) ? 2 : 1;
}

}  // namespace

/// Fills lines with the shaped text and gives every character its place.
class TextLayout::Builder {
 public:
  Builder(TextLayout& layout, const StyledText& text, const TextFormat& next, const Box& box)
      : _layout(layout),
        _text(text),
        _units(text.units()),
        _next(next),
        _box(box),
        _shaped(text, box.embedded, box.hidden) {
    constexpr double Rounding = 0.01;  // must not break a line that just fits
    // Without wrapping or a width the room stays infinite, and only line breaks in the text end a
    // line.
    if (box.wrap && box.width) _room = *box.width + Rounding;
  }

  void build() {
    breakLines();
    _layout._cells.resize(_units.size());
    _layout._glyphs.reserve(_shaped.glyphs().size());
    for (std::size_t line = 0; line < _layout._lines.size(); ++line) place(static_cast<int>(line));
    // Strokes hold bare font pointers, so the layout must own the fonts beyond the life of the
    // builder.
    _layout._fonts = _shaped.takeFonts();
  }

 private:
  void breakLines() {
    // Break places are asked for only when some paragraph does not fit. Otherwise the list stays
    // empty and each paragraph becomes one line.
    if (isTooWide()) _breaks = _shaped.breaks();
    int begin = 0;
    // Runs at least once, so even an empty text has a line; height() and placeAt() rely on that.
    do {
      int end = _breaks.empty() ? paragraphEnd(begin) : lineEnd(begin);
      addLine(begin, end);
      begin = end;
    } while (begin < _text.size());
    if (begin > 0 && endsLine(_units, begin - 1)) addLine(begin, begin);
    for (const Line& line : _layout._lines) _layout._width = std::max(_layout._width, line.width);
  }

  bool isTooWide() const {
    if (!std::isfinite(_room)) return false;
    for (int begin = 0, end; begin < _text.size(); begin = end) {
      end = paragraphEnd(begin);
      if (widthOf(begin, end) > _room) return true;
    }
    return false;
  }

  int paragraphEnd(int begin) const {
    int end = begin;
    while (end < _text.size() && !endsLine(_units, end)) ++end;
    // The line break belongs to its paragraph, and the last paragraph may lack one: "ab\ncd" ends
    // at 3 and then at 5.
    return std::min(end + 1, _text.size());
  }

  double widthOf(int begin, int end) const {
    double width = 0;
    for (int unit = begin; unit < end; ++unit) width += _shaped.advances()[unit];
    return width;
  }

  /// Spaces may reach beyond the box; a word that is too long is broken anywhere.
  int lineEnd(int begin) const {
    constexpr int FewSigns = 4;  // a line that holds no more gives none away
    double width = 0;
    // `possible` is the latest place where the line may break, `before` the one ahead of it.
    int possible = begin, before = begin;
    for (int unit = begin; unit < _text.size(); ++unit) {
      if (endsLine(_units, unit)) return unit + 1;
      if (_breaks[unit]) before = std::exchange(possible, unit);
      double advance = _shaped.advances()[unit];
      width += advance;
      bool tooLong = width > _room && advance > 0 && _units[unit] != ' ';
      // The first unit stays even when it is too wide, or the line would be empty and breakLines()
      // would not end.
      if (!tooLong || unit == begin) continue;
      // When a single sign would be left over, the line ends one break earlier and hands more to
      // the next.
      if (before >= begin + FewSigns && leavesOneSign(possible)) return before;
      // With signs 10 wide, room for 50 and a break allowed at 4, unit 5 goes too far and the line
      // ends at 4. Without any such break it is cut at unit 5.
      return possible > begin ? possible : unit;
    }
    return _text.size();
  }

  /// No paragraph ends in a line of one sign, with or without a full stop: the one before joins it.
  bool leavesOneSign(int end) const {
    if (_box.typed) return false;
    const int last = paragraphEnd(end);
    const int signs = last - end - (endsLine(_units, last - 1) ? 1 : 0);
    // Two signs count as one when no break is allowed between them, as before a full stop.
    return signs == 1 || (signs == 2 && !_breaks[end + 1]);
  }

  void addLine(int begin, int end) {
    Line line{begin, end, 0, 0, 0, 0, 0, 0};
    if (begin == end) raise(line, fonts::face(_next, _box.embedded), _next);
    const std::vector<StyledText::Run>& runs = _text.runs();
    // Lines come in order, so the run index only moves on. With runs ending at 5 and 12 and lines
    // at 8 and 12, the first line measures both runs and the second starts with the latter again.
    for (; _run < runs.size(); ++_run) {
      raise(line, _shaped.heights()[_run], runs[_run].format);
      if (runs[_run].end >= end) break;
    }
    if (_run < runs.size() && runs[_run].end == end) ++_run;
    line.width = seenWidth(begin, end, line.ascent);
    if (!_layout._lines.empty()) {
      const Line& above = _layout._lines.back();
      // The leading of the upper line makes the gap; the first line stays at 0.
      line.y = above.bottom() + above.leading;
    }
    _layout._lines.push_back(line);
  }

  /// Without the spaces at which the line was broken; a slanted character leans out of its cell.
  double seenWidth(int begin, int end, double ascent) const {
    // Only a line broken by wrapping loses its trailing spaces, which would otherwise shift it
    // when centred or set right. Spaces before a real line break or at the end of the text count.
    bool wrapped = end < _text.size() && !endsLine(_units, end - 1);
    while (wrapped && end > begin && _units[end - 1] == ' ') --end;
    bool leans = end > begin && _text.formatAt(end - 1)->italic.value_or(false);
    return widthOf(begin, end) + (leans ? std::round(ascent / 6) : 0);
  }

  template <class Height>
  static void raise(Line& line, const Height& height, const TextFormat& format) {
    line.ascent = std::max(line.ascent, height.ascent);
    line.descent = std::max(line.descent, height.descent);
    line.leading = std::max(line.leading, format.leading.value_or(0));
  }

  void place(int index) {
    Line& line = _layout._lines[index];
    // Must be called line by line in order, since indent() carries the alignment of a paragraph on
    // to its further lines.
    line.x = indent(line);
    double x = line.x;
    const std::vector<ShapedText::Piece>& pieces = _shaped.pieces();
    while (_piece < pieces.size() && pieces[_piece].end <= line.begin) ++_piece;
    // A piece may span several lines. It is then visited for each of them, and gives only the
    // glyphs that belong there.
    for (std::size_t i = _piece; i < pieces.size() && pieces[i].begin < line.end; ++i) {
      x = place(pieces[i], index, x);
    }
    Cell last{line.x, 0, true};
    for (int unit = line.begin; unit < line.end; ++unit) {
      Cell& cell = _layout._cells[unit];
      // A line break gets a cell without width at the end of the line, marked as a beginning;
      // placeAt() knows it by that.
      if (endsLine(_units, unit)) cell = {x, 0, true};
      // A unit at which no glyph starts, such as the second half of a surrogate pair, shares the
      // cell of the unit before, so no caret stops there.
      if (!cell.begins) cell = {last.x, last.width, false};
      last = cell;
    }
  }

  /// A paragraph is aligned as its first character says.
  double indent(const Line& line) {
    if (line.begin == 0 || endsLine(_units, line.begin - 1)) {
      // There is no character at the end of the text, so an empty last line takes the format of
      // text to come.
      const TextFormat* first = _text.formatAt(line.begin);
      _align = (first ? *first : _next).align.value_or(TextAlign::Left);
    }
    double room = std::max(0.0, _box.width.value_or(_layout._width) - line.width);
    if (_align == TextAlign::Left) return 0;
    // Rounded down to whole pixels: a line of 61 centred in 100 leaves 39 and starts at 19.
    return std::floor(_align == TextAlign::Right ? room : room / 2);
  }

  /// Places what the line holds of a piece, from x on; returns where it ends.
  double place(const ShapedText::Piece& piece, int index, double x) {
    const Line& line = _layout._lines[index];
    double left = x, pen = x, baseline = line.y + line.ascent;
    std::size_t first = _layout._glyphs.size();
    int unit = -1;
    for (const ShapedText::Glyph& glyph : glyphsWithin(piece, line)) {
      // Several glyphs may belong to one unit. The first sets the cell and moves x on by the
      // unit's advance; the others move only the pen, so they stay within that cell.
      if (glyph.unit != unit) {
        unit = glyph.unit;
        pen = x;
        _layout._cells[unit] = {x, _shaped.advances()[unit], true};
        x += _shaped.advances()[unit];
      }
      if (glyph.index != ShapedText::NoGlyph) {
        _layout._glyphs.push_back({glyph.index, pen + glyph.dx, baseline + glyph.dy});
      }
      pen += glyph.width;
    }
    addStroke({index, piece.font, piece.format->color.value_or(0), coatsFor(*piece.format),
               piece.format->underline.value_or(false), first, _layout._glyphs.size(), left, x});
    return x;
  }

  std::span<const ShapedText::Glyph> glyphsWithin(const ShapedText::Piece& piece,
                                                  const Line& line) const {
    auto begin = _shaped.glyphs().begin() + piece.firstGlyph;
    auto end = _shaped.glyphs().begin() + piece.endGlyph;
    // Glyphs of a backwards piece run from high units to low, so both tests turn round; the binary
    // search needs that order. For units 9 to 0 and a line from 4 up to 7, it skips 9, 8 and 7 and
    // takes 6, 5 and 4.
    auto before = [&](const ShapedText::Glyph& glyph) {
      return piece.backwards ? glyph.unit >= line.end : glyph.unit < line.begin;
    };
    auto notBehind = [&](const ShapedText::Glyph& glyph) {
      return piece.backwards ? glyph.unit >= line.begin : glyph.unit < line.end;
    };
    begin = std::partition_point(begin, end, before);
    return {begin, std::partition_point(begin, end, notBehind)};
  }

  void addStroke(const Stroke& stroke) {
    std::vector<Stroke>& strokes = _layout._strokes;
    bool continues = !strokes.empty() && strokes.back().line == stroke.line &&
                     strokes.back().font == stroke.font && strokes.back().color == stroke.color &&
                     strokes.back().underline == stroke.underline;
    if (!continues) return strokes.push_back(stroke);
    // Glyphs are appended in order, so the new ones follow directly on those of the last stroke
    // and moving its end takes them in.
    strokes.back().endGlyph = stroke.endGlyph;
    strokes.back().right = stroke.right;
  }

  TextLayout& _layout;
  const StyledText& _text;
  const std::u16string& _units;
  const TextFormat& _next;
  const Box& _box;
  ShapedText _shaped;
  double _room = std::numeric_limits<double>::infinity();
  std::vector<bool> _breaks;         // none when every line fits
  std::size_t _run = 0, _piece = 0;  // the first ones that reach beyond the lines done
  TextAlign _align = TextAlign::Left;
};

TextLayout::TextLayout(const StyledText& text, const TextFormat& next, const Box& box) {
  Builder(*this, text, next, box).build();
}

int TextLayout::lineOf(int index) const {
  auto after = std::ranges::upper_bound(_lines, index, {}, &Line::begin);
  return std::max(0, static_cast<int>(after - _lines.begin()) - 1);
}

Rect TextLayout::cell(int index) const {
  const Line& line = _lines[lineOf(index)];
  double height = line.ascent + line.descent;
  if (index >= static_cast<int>(_cells.size())) return {line.x + line.width, line.y, 0, height};
  return {_cells[index].x, line.y, _cells[index].width, height};
}

int TextLayout::characterAt(Point point) const {
  for (const Line& line : _lines) {
    // The gap that leading leaves between two lines belongs to neither, so a point there hits no
    // character.
    if (point.y < line.y || point.y >= line.bottom()) continue;
    for (int index = line.begin; index < line.end; ++index) {
      const Cell& cell = _cells[index];
      if (point.x >= cell.x && point.x < cell.x + cell.width) return index;
    }
  }
  return -1;
}

int TextLayout::placeAt(Point point) const {
  // A point above the text falls to the first line, one below it to the last, and one in a gap to
  // the line beneath.
  auto found = std::ranges::find_if(_lines, [&](const Line& l) { return point.y < l.bottom(); });
  const Line& line = found == _lines.end() ? _lines.back() : *found;
  for (int index = line.begin; index < line.end; ++index) {
    const Cell& cell = _cells[index];
    bool lineBreak = index == line.end - 1 && cell.begins && cell.width == 0;
    // The middle of a character decides: in a cell from 20 to 30, 24 gives the place before it and
    // 26 the one behind. At a line break the place stays before it, as the one behind is in the
    // next line.
    if (lineBreak || (cell.begins && point.x < cell.x + cell.width / 2)) return index;
  }
  return line.end;
}

int TextLayout::step(int index, int direction) const {
  int size = static_cast<int>(_cells.size());
  // Stops at 0 and at the end. With a pair in units 3 and 4, a step right from 3 passes 4 and ends
  // at 5.
  int next = std::clamp(index + direction, 0, size);
  while (next > 0 && next < size && !_cells[next].begins) next += direction;
  return next;
}

int TextLayout::stepLine(int index, int direction) const {
  int line = lineOf(index) + direction;
  if (line < 0) return 0;
  if (line >= static_cast<int>(_lines.size())) return static_cast<int>(_cells.size());
  // The column is taken from the present place at each step, so passing through a short line can
  // change it.
  return placeAt({cell(index).x, _lines[line].y});
}

int TextLayout::lineEnd(int line) const {
  bool last = line + 1 == static_cast<int>(_lines.size());
  // The end of a line is where the next begins, so the caret must stop one character earlier:
  // "ab\n" gives 2. The last line has no successor and ends at its true end.
  return last ? _lines[line].end : step(_lines[line].end, -1);
}

void TextLayout::draw(Painter& painter, cairo_t* context, int firstLine, int endLine) const {
  // Strokes were added line by line, so they are sorted by line and the first one wanted can be
  // searched for.
  auto stroke = std::ranges::lower_bound(_strokes, firstLine, {}, &Stroke::line);
  for (; stroke != _strokes.end() && stroke->line < endLine; ++stroke) {
    painter.setSource(stroke->color);
    cairo_set_scaled_font(context, stroke->font);
    for (int coat = 0; coat < stroke->coats; ++coat) {
      cairo_show_glyphs(context, _glyphs.data() + stroke->firstGlyph,
                        static_cast<int>(stroke->endGlyph - stroke->firstGlyph));
    }
    if (!stroke->underline) continue;
    const Line& line = _lines[stroke->line];
    // Lies a third of the descent below the baseline and is at least one pixel thick: ascent 18
    // and descent 5 give 2 below and 1 thick.
    cairo_rectangle(context, stroke->left, line.y + line.ascent + std::ceil(line.descent / 3),
                    stroke->right - stroke->left, std::max(1.0, std::round(line.ascent / 16)));
    cairo_fill(context);
  }
}

}  // namespace runtime
