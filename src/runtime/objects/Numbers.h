#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace runtime {

/// Number and text conversions as ECMAScript defines them; the whole system uses these alone.

std::int32_t toInt32(double number);      ///< cut toward zero, wrapped; not-a-number gives 0
std::string numberToText(double number);  ///< the shortest digits that read back
std::string numberToFixed(double number, int decimals);
std::string integerToHex(std::uint32_t number);  ///< lower case, no leading zeros
double textToNumber(std::string_view text);      ///< white space is 0, anything else unread is NaN
double textToNumberPrefix(std::string_view text);  ///< the longest number it begins with, or NaN

/// Texts are UTF-8; where positions and lengths are counted, they count 16-bit units.
std::u16string toUtf16(std::string_view text);
std::string toUtf8(std::u16string_view text);
std::size_t textLength(std::string_view text);

/// A character beyond 0xFFFF takes two units, a high surrogate and a low one.
constexpr bool isHighSurrogate(char16_t unit) {
  return unit >= 0xD800 && unit < 0xDC00;
}
constexpr bool isLowSurrogate(char16_t unit) {
  return unit >= 0xDC00 && unit < 0xE000;
}
/// The character that begins with that unit; U+FFFD for half a pair.
char32_t characterAt(std::u16string_view text, std::size_t unit);

}  // namespace runtime
