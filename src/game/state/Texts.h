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

/// "+3"
inline std::string plus(int amount) {
  return "+" + std::to_string(amount);
}

/// "LV.3"
inline std::string levelText(int level) {
  return "LV." + std::to_string(level);
}

/// "LV3"
inline std::string shortLevelText(int level) {
  return "LV" + std::to_string(level);
}

/// "01:02:05"
std::string clockText(double milliseconds);
/// How much the player has of an attribute, in ten thousands when it is much.
std::string heldText(int attribute);
/// A cost as html: red while less than it is held.
std::string costText(double amount, double held);
/// The same for a cost in one of the player's attributes; on the screen its colour follows them.
std::string priceText(int attribute, double amount);
/// The html of a row of `DeclareTemplateConfig`; "" without that row.
std::string rulesText(int id);

/// Toasts that the player has too little of it.
void tellLacking(const std::string& name);

}  // namespace game
