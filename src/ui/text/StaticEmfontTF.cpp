/*
 * Picks the font once, in the constructor, from the text the field already holds; an empty field
 * is left alone.
 */
#include "ui/text/StaticEmfontTF.h"

#include "ui/text/FontEmbed.h"

namespace ui {

StaticEmfontTF::StaticEmfontTF(runtime::Ref<runtime::TextField> textField, bool replace)
    : EmfontTF(std::move(textField), replace) {
  if (!skinTF() || skinTF()->length() == 0) return;
  FontEmbed::setFontByContent(*skinTF(), text());
  forceUpdate();
}

}  // namespace ui
