#pragma once

#include <string>
#include <string_view>

#include "runtime/text/TextField.h"

namespace ui {

/// The program's own font, and the rule of all texts: a text that this font can write in full is
/// written in it, any other one as a whole in the device's font.
struct FontEmbed {
  static constexpr const char* FONT = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
  static constexpr const char* DEFAULT_FONT = "SimHei";  ///< the device's

  /// Called once, before any text is shown. Without it every text is in the device's font.
  static void init(const std::string& fontFile = FONT);
  static const std::string& fontName();

  /// Whether the own font has every character of the text; white space does not count.
  static bool hasGlyphs(std::string_view str);
  static void setFontByContent(runtime::TextField& tf, std::string_view str) {
    setFont(hasGlyphs(str), tf);
  }
  /// A field that is on the right side already keeps the font that it has there.
  static void setFont(bool hasGly, runtime::TextField& tf);
  /// The html in a tag that names the font.
  static std::string getHtml(std::string_view html, bool hasGly);
};

}  // namespace ui
