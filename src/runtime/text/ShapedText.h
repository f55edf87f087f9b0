#pragma once

#include <cairo.h>
#include <memory>
#include <pango/pango.h>
#include <vector>

#include "runtime/text/StyledText.h"

namespace runtime {

struct ScaledFontDrop {
  void operator()(cairo_scaled_font_t* font) const { cairo_scaled_font_destroy(font); }
};
using ScaledFont = std::unique_ptr<cairo_scaled_font_t, ScaledFontDrop>;

/// A text as glyphs, still in one endless line: Pango has chosen the fonts and measured.
class ShapedText {
 public:
  /// `embedded` as in `fonts::face`; `hidden` shows the same sign for every character.
  ShapedText(const StyledText& text, bool embedded, bool hidden);

  /// A part in one font and format. Its glyphs stand in the order in which they are seen.
  struct Piece {
    int begin, end;
    const TextFormat* format;
    cairo_scaled_font_t* font;
    std::size_t firstGlyph, endGlyph;
    bool backwards;  ///< a script that is written from right to left
  };
  struct Glyph {
    unsigned long index;
    double dx, dy, width;
    int unit;  ///< the first one of the character that it belongs to
  };
  struct Height {
    double ascent, descent;
  };

  const std::vector<Piece>& pieces() const { return _pieces; }
  const std::vector<Glyph>& glyphs() const { return _glyphs; }
  /// The room that each unit takes; all of a character's is with its first unit.
  const std::vector<double>& advances() const { return _advances; }
  const std::vector<Height>& heights() const { return _heights; }  ///< of each run of the text
  /// Keeps the fonts of all pieces alive.
  std::vector<ScaledFont> takeFonts() { return std::move(_fonts); }
  /// Whether a line may begin with the unit.
  std::vector<bool> breaks() const;

  static constexpr unsigned long NoGlyph = ~0ul;  ///< takes room, but shows nothing

 private:
  void encode(bool hidden);
  void shapeRun(int begin, const StyledText::Run& run, bool embedded);
  void shape(int begin, int end, const TextFormat& format, PangoContext* context);
  cairo_scaled_font_t* keep(PangoFont* font);
  void measure(const Piece& piece);

  const std::u16string& _units;
  std::string _bytes;                 // the text as Pango reads it
  std::vector<int> _byteOf, _unitOf;  // from units to bytes and back
  std::vector<Piece> _pieces;
  std::vector<Glyph> _glyphs;
  std::vector<double> _advances;
  std::vector<Height> _heights;
  std::vector<ScaledFont> _fonts;
};

/// Whether the unit ends a line; of a carriage return and a line feed only the second does.
bool endsLine(const std::u16string& units, int unit);

}  // namespace runtime
