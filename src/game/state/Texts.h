#pragma once

#include "game/Words.h"

namespace game {

/// Html in a colour of `ColorType`.
inline std::string colored(std::string_view html, int colorType) {
  return StringUtil::setHtmlString(html, ColorType::colorIntValue(colorType));
}

/// "3/10"
inline std::string outOf(std::int64_t part, std::int64_t whole) {
  return std::to_string(part) + "/" + std::to_string(whole);
}

}  // namespace game
