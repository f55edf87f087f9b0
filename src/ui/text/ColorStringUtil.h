#pragma once

#include <string>
#include <string_view>

namespace ui {

struct ColorStringUtil {
  /// Turns the colour marks of the game's texts into html: in "a $3$sword$0$" the word is written
  /// in the colour of quality 3.
  static std::string setColor(std::string_view info);
};

}  // namespace ui
