#pragma once

#include <pango/pango.h>
#include <string>
#include <string_view>

#include "runtime/text/TextFormat.h"

namespace runtime {

/// The fonts that texts are written in. Only files named by the program are used and nothing that a
/// machine or its user has configured, so that a text looks the same everywhere.
namespace fonts {

/// Adds one of the program's own fonts under a name of its choice, for fields with `embedFonts`.
/// A name is given once; later calls change nothing. False when the file is no font. Without Latin,
/// its letters and figures are the device's: a Chinese brush font has those of a book.
bool registerFont(const std::string& name, const std::string& file, bool withLatin = true);
/// Whether that font has a glyph for every character of the text.
bool hasGlyphs(const std::string& name, std::string_view text);

/// What laying out text needs of a format: the context to shape it in and the height of its lines.
struct Face {
  PangoContext* context;
  double ascent, descent;
};
/// The program's own font of that name when `embedded`, else the device's. The latter is one font,
/// whatever the name: "SimHei", "黑体" and all others. Valid until the next call.
const Face& face(const TextFormat& format, bool embedded);

}  // namespace fonts
}  // namespace runtime
