/*
 * Decides between the program's own font and the device's for a whole text. init registers the
 * font file under fontName, hasGlyphs asks that registered font, and setFont and getHtml apply the
 * answer to a field or to html.
 */
#include "ui/text/FontEmbed.h"

#include "core/views/DisplayObjectUtil.h"
#include "runtime/objects/Report.h"
#include "runtime/text/Fonts.h"
#include "runtime/text/Pattern.h"

namespace ui {

using core::DisplayObjectUtil;

// A font that cannot be registered is reported, and the program goes on.
void FontEmbed::init(const std::string& fontFile) {
  if (!runtime::fonts::registerFont(fontName(), fontFile)) {
    runtime::reportError("The program's font is missing: " + fontFile);
  }
}

const std::string& FontEmbed::fontName() {
  static const std::string name = "game";
  return name;
}

bool FontEmbed::hasGlyphs(std::string_view str) {
  // Taken out first, so that a line break or tab without a glyph does not send the whole text to
  // the device's font.
  static const runtime::Pattern whiteSpace("\\s+");
  return runtime::fonts::hasGlyphs(fontName(), whiteSpace.replaceAll(str, ""));
}

void FontEmbed::setFont(bool hasGly, runtime::TextField& tf) {
  if (hasGly == tf.embedFonts()) return;
  if (hasGly) {
    DisplayObjectUtil::embedFont(tf, fontName());
  } else {
    DisplayObjectUtil::revertFont(tf, DEFAULT_FONT);
  }
}

std::string FontEmbed::getHtml(std::string_view html, bool hasGly) {
  return "<font face='" + (hasGly ? fontName() : DEFAULT_FONT) + "'>" + std::string(html) +
         "</font>";
}

}  // namespace ui
