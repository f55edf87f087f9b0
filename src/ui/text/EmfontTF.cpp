#include "ui/text/EmfontTF.h"

#include "core/utilities/StringUtil.h"
#include "ui/text/FontEmbed.h"

namespace ui {

void EmfontTF::setText(const std::string& text) {
  if (!skinTF()) return;
  FontEmbed::setFontByContent(*skinTF(), text);
  BitText::setText(text);
}

void EmfontTF::setHtmlText(const std::string& html) {
  if (!skinTF()) return;
  bool hasGly = FontEmbed::hasGlyphs(core::StringUtil::removeHTML(html));
  FontEmbed::setFont(hasGly, *skinTF());
  BitText::setHtmlText(FontEmbed::getHtml(html, hasGly));
}

void EmfontTF::appendText(const std::string& newText) {
  if (!skinTF()) return;
  FontEmbed::setFontByContent(*skinTF(), newText);
  BitText::appendText(newText);
}

}  // namespace ui
