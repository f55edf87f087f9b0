/*
 * Turns numbers into text and text into numbers, and recodes text between UTF-8 and UTF-16.
 * Reading trims white space and then hands a view down by reference; the readers take what they
 * understand off its front, and what is left tells `textToNumber` whether the whole text was a
 * number. Writing splits a number into its shortest digits and a point position, from which plain
 * or exponent notation is laid out. UTF-8 is decoded through `takeUtf8` and UTF-16 through
 * `characterAt`; both give U+FFFD for broken input instead of failing. No state is kept between
 * calls.
 */
#include "runtime/objects/Numbers.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <glib.h>
#include <limits>

namespace runtime {
namespace {

constexpr double NotANumber = std::numeric_limits<double>::quiet_NaN();

/// White space beyond that of ASCII.
constexpr std::string_view WideSpaces[] = {"\u00A0", "\u1680", "\u2000", "\u2001", "\u2002",
                                           "\u2003", "\u2004", "\u2005", "\u2006", "\u2007",
                                           "\u2008", "\u2009", "\u200A", "\u2028", "\u2029",
                                           "\u202F", "\u205F", "\u3000", "\uFEFF"};

/// The bytes of the white space that a text begins or ends with; 0 when it does not.
std::size_t spaceAt(std::string_view text, bool atEnd) {
  // An empty text is looked at as '0', which is no space, so the loops in `trimmed` end there.
  const char c = text.empty() ? '0' : atEnd ? text.back() : text.front();
  if ((c & 0x80) == 0) return c == ' ' || (c >= '\t' && c <= '\r') ? 1 : 0;
  for (std::string_view space : WideSpaces) {
    if (atEnd ? text.ends_with(space) : text.starts_with(space)) return space.size();
  }
  return 0;
}

std::string_view trimmed(std::string_view text) {
  while (std::size_t bytes = spaceAt(text, false)) text.remove_prefix(bytes);
  while (std::size_t bytes = spaceAt(text, true)) text.remove_suffix(bytes);
  return text;
}

/// The digits of a positive finite number without a point, and where the point stands in them.
struct Decimal {
  std::string digits;
  int point;
};

// 1234.5 is written as "1.2345e+03", which gives the digits "12345" and the point 4.
Decimal shortestDecimal(double number) {
  char buffer[32];
  auto end = std::to_chars(buffer, buffer + sizeof buffer, number, std::chars_format::scientific);
  std::string_view text(buffer, end.ptr - buffer);
  std::size_t mark = text.find('e');
  Decimal decimal;
  for (char c : text.substr(0, mark)) {
    if (c != '.') decimal.digits += c;
  }
  std::string_view exponent = text.substr(mark + 1);
  // `from_chars` takes a minus but no plus, and on failure it would leave `point` unset.
  if (exponent.front() == '+') exponent.remove_prefix(1);
  std::from_chars(exponent.data(), exponent.data() + exponent.size(), decimal.point);
  // The scientific form has one digit before its point, so the point stands one place further than
  // the exponent says.
  ++decimal.point;
  return decimal;
}

std::string exponentForm(const Decimal& decimal) {
  std::string text = decimal.digits.substr(0, 1);
  if (decimal.digits.size() > 1) text += "." + decimal.digits.substr(1);
  int exponent = decimal.point - 1;
  return text + "e" + (exponent < 0 ? "-" : "+") + std::to_string(std::abs(exponent));
}

/// Reads "0x" and hexadecimal digits; the rest of the text is left in `text`.
double hexNumber(std::string_view& text) {
  text.remove_prefix(2);
  double number = 0;
  std::size_t read = 0;
  for (; read < text.size() && std::isxdigit(static_cast<unsigned char>(text[read])); ++read) {
    // Setting this bit makes letters lower case and leaves the digits as they are, since they have
    // it already.
    char c = static_cast<char>(text[read] | 0x20);
    number = number * 16 + (c >= 'a' ? c - 'a' + 10 : c - '0');
  }
  text.remove_prefix(read);
  return read ? number : NotANumber;
}

/// What a decimal text gives that is too large or too small for a real.
double outOfRange(std::string_view text) {
  // `from_chars` reports too large and too small alike, so the spelling decides: "1e-400" gives 0
  // and "1e400" infinity.
  std::size_t exponent = text.find_first_of("eE");
  bool tiny = exponent == text.npos ? text[0] == '0' || text[0] == '.' : text[exponent + 1] == '-';
  return tiny ? 0 : std::numeric_limits<double>::infinity();
}

/// Reads the longest number at the front of the text and takes it off.
double takeNumber(std::string_view& text) {
  std::string_view rest = text;
  bool negative = false;
  // The sign is taken off here because `from_chars` refuses a plus. A second sign, as in "+-5",
  // then fails the digit test below.
  if (!rest.empty() && (rest.front() == '+' || rest.front() == '-')) {
    negative = rest.front() == '-';
    rest.remove_prefix(1);
  }
  double number = NotANumber;
  if (rest.starts_with("Infinity")) {
    number = std::numeric_limits<double>::infinity();
    rest.remove_prefix(8);
  } else if (!rest.empty() &&
             (std::isdigit(static_cast<unsigned char>(rest.front())) || rest.front() == '.')) {
    auto read = std::from_chars(rest.data(), rest.data() + rest.size(), number);
    if (read.ec == std::errc::invalid_argument) return NotANumber;
    std::size_t length = read.ptr - rest.data();
    if (read.ec == std::errc::result_out_of_range) number = outOfRange(rest.substr(0, length));
    rest.remove_prefix(length);
  } else {
    return NotANumber;
  }
  // The caller's view moves only on success; after a failure it still holds the whole text, sign
  // included.
  text = rest;
  return negative ? -number : number;
}

// The buffer is large enough for what `numberToFixed` asks: below 1e21 there are at most 21
// digits, then the point and up to 50 decimals.
std::string fixedText(double number, int decimals) {
  char buffer[96];
  auto end =
      std::to_chars(buffer, buffer + sizeof buffer, number, std::chars_format::fixed, decimals);
  return std::string(buffer, end.ptr);
}

/// A decimal text with one more in its last place.
std::string roundedUp(std::string digits) {
  for (auto digit = digits.rbegin(); digit != digits.rend(); ++digit) {
    if (*digit == '.') continue;
    if (*digit != '9') return ++*digit, digits;
    *digit = '0';
  }
  // Reached when every digit was a 9: "9.99" has become "0.00" and turns into "10.00".
  return "1" + digits;
}

bool isHex(std::string_view text) {
  return text.size() > 2 && text[0] == '0' && (text[1] == 'x' || text[1] == 'X');
}

/// Decodes the character at `at` and moves behind it; a broken sequence gives U+FFFD and one byte.
char32_t takeUtf8(std::string_view text, std::size_t& at) {
  constexpr char32_t Broken = 0xFFFD;
  auto lead = static_cast<unsigned char>(text[at++]);
  if (lead < 0x80) return lead;
  int more = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
  // Leads below 0xC2 are stray continuation bytes or overlong forms, those above 0xF4 lie beyond
  // Unicode. `at` is already behind the lead, so a sequence cut off by the end is caught before
  // its bytes are read.
  if (lead < 0xC2 || lead > 0xF4 || at + more > text.size()) return Broken;
  // Keeps the payload bits of the lead: five, four or three for one, two or three further bytes.
  char32_t c = lead & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    auto next = static_cast<unsigned char>(text[at + i]);
    if ((next & 0xC0) != 0x80) return Broken;
    c = c << 6 | (next & 0x3F);
  }
  constexpr char32_t Least[] = {0, 0x80, 0x800, 0x10000};
  // Refuses characters written with more bytes than they need, and surrogates. `at` has not moved
  // past the further bytes yet, so they are read again one by one.
  if (c < Least[more] || c > 0x10FFFF || (c >= 0xD800 && c < 0xE000)) return Broken;
  at += more;
  return c;
}

}  // namespace

std::int32_t toInt32(double number) {
  // Not-a-number fails both comparisons and goes on to the next test; casting it, or a number
  // outside the range, would be undefined.
  if (number >= -2147483648.0 && number <= 2147483647.0) return static_cast<std::int32_t>(number);
  if (!std::isfinite(number)) return 0;
  double wrapped = std::fmod(std::trunc(number), 4294967296.0);
  // `fmod` keeps the sign of its first argument. 3000000000 stays as it is here and becomes
  // -1294967296 in the last cast; -2147483649 becomes 2147483647.
  if (wrapped < 0) wrapped += 4294967296.0;
  return static_cast<std::int32_t>(static_cast<std::uint32_t>(wrapped));
}

std::string numberToText(double number) {
  if (std::isnan(number)) return "NaN";
  constexpr double Exact = 9007199254740992;  // whole numbers up to here are written as they are
  // A negative 0 also passes here and is written as "0".
  if (std::abs(number) < Exact && number == std::trunc(number)) {
    return std::to_string(static_cast<std::int64_t>(number));
  }
  if (number < 0) return "-" + numberToText(-number);
  if (std::isinf(number)) return "Infinity";
  Decimal decimal = shortestDecimal(number);
  int count = static_cast<int>(decimal.digits.size());
  // 1e21 has its point at 22 and becomes "1e+21"; 0.000001 has it at -5 and is still written out,
  // while 1e-7 becomes "1e-7".
  if (decimal.point > 21 || decimal.point < -5) return exponentForm(decimal);
  if (decimal.point <= 0) return "0." + std::string(-decimal.point, '0') + decimal.digits;
  if (decimal.point >= count) return decimal.digits + std::string(decimal.point - count, '0');
  return decimal.digits.insert(decimal.point, 1, '.');
}

std::string numberToFixed(double number, int decimals) {
  if (!std::isfinite(number) || std::abs(number) >= 1e21) return numberToText(number);
  if (number < 0) return "-" + numberToFixed(-number, decimals);
  number = std::abs(number);  // no sign on a negative 0
  decimals = std::clamp(decimals, 0, 20);
  constexpr int More = 30;  // enough to tell an exact half from a number near it
  std::string exact = fixedText(number, decimals + More);
  // `to_chars` rounds an exact half to the even digit, but here it has to go up: 0.125 with two
  // decimals is cut to "0.12" and raised to "0.13". 1.005 is held as slightly less than it reads,
  // so it is no half and gives "1.00".
  bool half = exact.ends_with("5" + std::string(More - 1, '0'));
  if (!half) return fixedText(number, decimals);
  // Without decimals the point goes too, so 2.5 leaves "2" and gives "3".
  exact.resize(exact.size() - More - (decimals == 0 ? 1 : 0));
  return roundedUp(std::move(exact));
}

std::string integerToHex(std::uint32_t number) {
  char buffer[8];
  auto end = std::to_chars(buffer, buffer + sizeof buffer, number, 16);
  return std::string(buffer, end.ptr);
}

double textToNumber(std::string_view text) {
  text = trimmed(text);
  if (text.empty()) return 0;
  // A sign before "0x" is not read as hexadecimal: "-0x10" stops behind the 0, and the rest makes
  // it not-a-number.
  double number = isHex(text) ? hexNumber(text) : takeNumber(text);
  return text.empty() ? number : NotANumber;
}

double textToNumberPrefix(std::string_view text) {
  text = trimmed(text);
  return takeNumber(text);
}

std::u16string toUtf16(std::string_view text) {
  std::u16string units;
  // No character takes more units than it has bytes, so this is enough.
  units.reserve(text.size());
  for (std::size_t at = 0; at < text.size();) {
    char32_t c = takeUtf8(text, at);
    if (c >= 0x10000) {
      // 0xD7C0 is 0xD800 less 0x10000 >> 10, which saves a subtraction: U+1F600 gives 0xD83D and
      // 0xDE00.
      units += static_cast<char16_t>(0xD7C0 + (c >> 10));
      units += static_cast<char16_t>(0xDC00 | (c & 0x3FF));
    } else {
      units += static_cast<char16_t>(c);
    }
  }
  return units;
}

std::string toUtf8(std::u16string_view text) {
  std::string bytes;
  bytes.reserve(text.size() * 3);
  for (std::size_t at = 0; at < text.size(); ++at) {
    char32_t c = characterAt(text, at);
    // A pair was read as one character, so its low half is skipped.
    if (c >= 0x10000) ++at;
    char buffer[6];
    bytes.append(buffer, g_unichar_to_utf8(c, buffer));
  }
  return bytes;
}

char32_t characterAt(std::u16string_view text, std::size_t unit) {
  char32_t c = text[unit];
  if (!isHighSurrogate(text[unit])) return isLowSurrogate(text[unit]) ? 0xFFFD : c;
  // A high surrogate at the very end gets 0 as its partner, which is no low surrogate, and so
  // gives U+FFFD. `unit` itself must lie inside the text.
  char16_t low = unit + 1 < text.size() ? text[unit + 1] : 0;
  return isLowSurrogate(low) ? 0x10000 + ((c - 0xD800) << 10) + (low - 0xDC00) : 0xFFFD;
}

// Counts the units that `toUtf16` would make, broken bytes included, without building them.
std::size_t textLength(std::string_view text) {
  std::size_t units = 0;
  for (std::size_t at = 0; at < text.size();) units += takeUtf8(text, at) >= 0x10000 ? 2 : 1;
  return units;
}

}  // namespace runtime
