/*
 * Makes text fields with a given font, size and colour, on request with a black glow as outline.
 */
#include "ui/text/TextFieldUtil.h"

namespace ui {

using runtime::Ref;
using runtime::TextField;

Ref<TextField> TextFieldUtil::getTextField(std::uint32_t color, double size,
                                           const std::string& font) {
  auto tf = runtime::make<TextField>();
  // As the default format it also applies to text that is put in later.
  tf->setDefaultTextFormat({.font = font, .size = size, .color = color});
  return tf;
}

Ref<TextField> TextFieldUtil::getFilterTextField(std::uint32_t color, double size,
                                                 const std::string& font) {
  Ref<TextField> tf = getTextField(color, size, font);
  setBlackFilter(tf.get());
  return tf;
}

void TextFieldUtil::setBlackFilter(TextField* tf) {
  // The glow takes the place of any filters the field had.
  if (tf) tf->setFilters({runtime::Filter::glow(0x000000, 1, 3, 3, 5)});
}

}  // namespace ui
