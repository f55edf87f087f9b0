/*
 * Turns a styled text into measured glyphs with Pango. The constructor first writes the units as
 * UTF-8, with tables that lead from units to bytes and back, then cuts each run at its line ends,
 * shapes the stretches between them and adds the glyph widths to the advances of their units.
 * `breaks` reads the same bytes and tables later. The units and the formats in the pieces point
 * into the StyledText, which has to outlive this object unchanged.
 */
#include "runtime/text/ShapedText.h"

#include <algorithm>
#include <pango/pangocairo.h>

#include "runtime/objects/Numbers.h"
#include "runtime/text/Fonts.h"

namespace runtime {
namespace {

double pixels(int units) {
  return static_cast<double>(units) / PANGO_SCALE;
}

bool isControl(char16_t unit) {
  return unit < 0x20 || (unit >= 0x7F && unit < 0xA0);
}

/// Glyph 0 is the box that a font shows for what it does not have.
unsigned long glyphIndex(PangoGlyph glyph) {
  if (glyph == PANGO_GLYPH_EMPTY) return ShapedText::NoGlyph;
  return glyph & PANGO_GLYPH_UNKNOWN_FLAG ? 0 : glyph;
}

}  // namespace

// Of "\r\n" only the second unit passes, so the pair ends one line; a "\r" alone or at the end of
// the text ends one too.
bool endsLine(const std::u16string& units, int unit) {
  std::size_t next = static_cast<std::size_t>(unit) + 1;
  if (units[unit] == '\r') return next == units.size() || units[next] != '\n';
  return units[unit] == '\n';
}

ShapedText::ShapedText(const StyledText& text, bool embedded, bool hidden)
    : _units(text.units()), _advances(text.size()) {
  encode(hidden);
  int begin = 0;
  for (const StyledText::Run& run : text.runs()) {
    shapeRun(begin, run, embedded);
    begin = run.end;
  }
}

void ShapedText::encode(bool hidden) {
  _byteOf.reserve(_units.size() + 1);
  _bytes.reserve(_units.size() * 3);
  _unitOf.reserve(_units.size() * 3);
  for (int unit = 0; unit < static_cast<int>(_units.size()); ++unit) {
    _byteOf.push_back(static_cast<int>(_bytes.size()));
    char16_t c = _units[unit];
    char buffer[6];
    if (c == '\t') {
      _bytes += "    ";
    } else if (!isControl(c) && !isLowSurrogate(c)) {
      _bytes.append(buffer, g_unichar_to_utf8(hidden ? U'•' : characterAt(_units, unit), buffer));
    }
    // Units that wrote nothing, such as line ends and second halves of surrogate pairs, get no
    // entry. "aé" gives `_byteOf` 0, 1, 3 and `_unitOf` 0, 1, 1.
    _unitOf.resize(_bytes.size(), unit);
  }
  _byteOf.push_back(static_cast<int>(_bytes.size()));
}

void ShapedText::shapeRun(int begin, const StyledText::Run& run, bool embedded) {
  const fonts::Face& face = fonts::face(run.format, embedded);
  // Added even for a run without glyphs, so that heights and runs share their indices.
  _heights.push_back({face.ascent, face.descent});
  for (int at = begin; at < run.end;) {
    int end = at;
    while (end < run.end && !endsLine(_units, end)) ++end;
    shape(at, end, run.format, face.context);
    at = end + 1;
  }
}

void ShapedText::shape(int begin, int end, const TextFormat& format, PangoContext* context) {
  int first = _byteOf[begin], length = _byteOf[end] - first;
  if (length == 0) return;
  const char* text = _bytes.c_str() + first;
  GList* items = pango_itemize(context, text, 0, length, nullptr, nullptr);
  PangoGlyphString* glyphs = pango_glyph_string_new();
  for (GList* link = items; link; link = link->next) {
    auto* item = static_cast<PangoItem*>(link->data);
    pango_shape_with_flags(text + item->offset, item->length, text, length, &item->analysis, glyphs,
                           PANGO_SHAPE_ROUND_POSITIONS);
    // Pango counts the item's offset from `text` and clusters from the item, but `_unitOf` counts
    // from the start of `_bytes`.
    const int* units = _unitOf.data() + first + item->offset;
    std::size_t firstGlyph = _glyphs.size();
    for (int i = 0; i < glyphs->num_glyphs; ++i) {
      auto& [glyph, place, attributes] = glyphs->glyphs[i];
      _glyphs.push_back({glyphIndex(glyph), pixels(place.x_offset), pixels(place.y_offset),
                         pixels(place.width), units[glyphs->log_clusters[i]]});
    }
    _pieces.push_back({units[0], units[item->length - 1] + 1, &format, keep(item->analysis.font),
                       firstGlyph, _glyphs.size(), (item->analysis.level & 1) != 0});
    measure(_pieces.back());
    pango_item_free(item);
  }
  pango_glyph_string_free(glyphs);
  g_list_free(items);
}

// Pieces hold bare pointers, so each different font is referenced once here and outlives the Pango
// item that brought it.
cairo_scaled_font_t* ShapedText::keep(PangoFont* pangoFont) {
  auto* font = pango_cairo_font_get_scaled_font(PANGO_CAIRO_FONT(pangoFont));
  if (std::ranges::find(_fonts, font, &ScaledFont::get) == _fonts.end()) {
    _fonts.emplace_back(cairo_scaled_font_reference(font));
  }
  return font;
}

/// Adds up the glyphs of each character and the extra room behind it.
void ShapedText::measure(const Piece& piece) {
  // Spacing is added once per character, behind its last glyph: widths 5 and 3 with a spacing of 1
  // give 9, with -10 they give 0. Where characters share a glyph, the first gets the whole width
  // and the others stay at 0.
  double spacing = piece.format->letterSpacing.value_or(0);
  for (std::size_t i = piece.firstGlyph; i < piece.endGlyph; ++i) {
    double& advance = _advances[_glyphs[i].unit];
    advance += _glyphs[i].width;
    bool last = i + 1 == piece.endGlyph || _glyphs[i + 1].unit != _glyphs[i].unit;
    if (last) advance = std::max(0.0, advance + spacing);
  }
}

std::vector<bool> ShapedText::breaks() const {
  int length = static_cast<int>(_bytes.size());
  std::vector<PangoLogAttr> attributes(g_utf8_strlen(_bytes.data(), length) + 1);
  pango_get_log_attrs(_bytes.data(), length, -1, pango_language_from_string("zh-cn"),
                      attributes.data(), static_cast<int>(attributes.size()));
  std::vector<bool> breaks(_units.size());
  const char* at = _bytes.data();
  // The last attribute is for the end of the text, which is no unit, so the loop stops before it.
  // Units without bytes stay false.
  for (std::size_t i = 0; i + 1 < attributes.size(); ++i, at = g_utf8_next_char(at)) {
    int unit = _unitOf[at - _bytes.data()];
    constexpr char16_t WideSpace = 0x3000;  // keeps the place of pictures, which break like words
    breaks[unit] = attributes[i].is_line_break || _units[unit] == WideSpace;
  }
  return breaks;
}

}  // namespace runtime
