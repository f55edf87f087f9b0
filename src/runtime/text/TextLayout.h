#pragma once

#include <cairo.h>
#include <vector>

#include "runtime/display/Geometry.h"
#include "runtime/text/ShapedText.h"

namespace runtime {

class Painter;

/// Where each character of a text stands. Made once for a text and a box, and then only read.
/// Coordinates begin at the top left corner of the first line.
class TextLayout {
 public:
  struct Box {
    std::optional<double> width;  ///< none: as wide as the text
    bool wrap = false;
    bool embedded = false;  ///< see `fonts::face`
    bool hidden = false;    ///< shows the same sign for every character
    bool typed = false;     ///< each line holds all that it can, so that none moves at every key
  };
  /// `next` is the format of text to come; an empty text or last line is as high as it says.
  TextLayout(const StyledText& text, const TextFormat& next, const Box& box);

  struct Line {
    int begin, end;  ///< its characters, the line break that ends it included
    double x, y, width;
    double ascent, descent, leading;
    double bottom() const { return y + ascent + descent; }
  };
  const std::vector<Line>& lines() const { return _lines; }  ///< at least one
  double width() const { return _width; }
  double height() const { return _lines.back().bottom(); }

  int lineOf(int index) const;         ///< the last one for an index at or beyond the end
  Rect cell(int index) const;          ///< of a character; at the end of the text one without width
  int characterAt(Point point) const;  ///< -1 where there is none
  int placeAt(Point point) const;      ///< the nearest place between two characters
  /// The next place for a caret in that direction (1 or -1), never within a character.
  int step(int index, int direction) const;
  int stepLine(int index, int direction) const;  ///< the same in the line above or below
  int lineEnd(int line) const;                   ///< the last place in a line

  /// Draws the lines before `endLine`. The context has the layout's coordinates.
  void draw(Painter& painter, cairo_t* context, int firstLine, int endLine) const;

 private:
  class Builder;

  struct Cell {
    double x = 0, width = 0;
    bool begins = false;  // the first unit of a character
  };
  /// Glyphs of one line that are drawn at once.
  struct Stroke {
    int line;
    cairo_scaled_font_t* font;
    std::uint32_t color;
    int coats;
    bool underline;
    std::size_t firstGlyph, endGlyph;
    double left, right;
  };

  std::vector<Line> _lines;
  std::vector<Cell> _cells;
  std::vector<ScaledFont> _fonts;
  std::vector<cairo_glyph_t> _glyphs;
  std::vector<Stroke> _strokes;
  double _width = 0;
};

}  // namespace runtime
