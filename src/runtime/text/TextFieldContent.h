#pragma once

#include <algorithm>

#include "runtime/text/StyledText.h"
#include "runtime/text/TextField.h"
#include "runtime/text/TextLayout.h"

namespace runtime {

/// What a text field holds.
struct TextField::Content {
  StyledText text;
  TextFormat format{.font = "SimHei",
                    .size = 20,
                    .color = 0xFFFFFF,
                    .bold = false,
                    .italic = false,
                    .underline = false,
                    .letterSpacing = 0,
                    .leading = 0,
                    .align = TextAlign::Left};
  bool embedFonts = false;

  double width = 100, height = 100, topMargin = 0;
  AutoSize autoSize = AutoSize::None;
  bool multiline = false, wordWrap = false, shrinks = false;
  int scrollV = 1;
  std::unique_ptr<TextLayout> layout;  // none while nobody has asked for it since a change

  bool editable = false, selectable = true, hidden = false, needsSoftKeyboard = true;
  int maxChars = 0;
  std::u16string refused;
  int anchor = 0, caret = 0;  // the selection lies between them
  double scrollH = 0;         // pixels that a long line has moved to the left for the caret
  double blinkStart = 0;
  bool focused = false, caretShown = false, selecting = false;

  bool growsWide() const { return autoSize != AutoSize::None && !wordWrap; }
  double innerWidth() const { return std::max(0.0, width - 2 * Gutter); }
  double innerHeight() const {
    constexpr double Overlap = 0.5;  // a line that lacks less than a pixel counts as visible
    return std::max(0.0, height - topMargin - 2 * Gutter + Overlap);
  }
};

template <class T>
void TextField::change(T& setting, T value) {
  if (setting == value) return;
  setting = value;
  contentChanged();
}

}  // namespace runtime
