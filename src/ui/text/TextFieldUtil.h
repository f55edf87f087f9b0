#pragma once

#include <string>

#include "runtime/text/TextField.h"

namespace ui {

/// Text fields made by code rather than found in a skin.
struct TextFieldUtil {
  static runtime::Ref<runtime::TextField> getTextField(std::uint32_t color, double size = 20,
                                                       const std::string& font = "黑体");
  /// The same with a black outline.
  static runtime::Ref<runtime::TextField> getFilterTextField(std::uint32_t color, double size = 20,
                                                             const std::string& font = "黑体");
  static void setBlackFilter(runtime::TextField* tf);
};

}  // namespace ui
