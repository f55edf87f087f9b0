/*
 * Checks the conversions between numbers and texts, the wrapping to 32 bits, and the counting and
 * converting of UTF-8 and UTF-16. Most tests are tables of inputs with their expected results. The
 * expected number texts are the ones that ECMAScript gives, including its limits for the exponent
 * form.
 */
#include "runtime/objects/Numbers.h"

#include <cmath>
#include <gtest/gtest.h>
#include <limits>

namespace runtime {
namespace {

constexpr double Infinity = std::numeric_limits<double>::infinity();
const double NaN = std::nan("");

TEST(Numbers, AreWrittenWithTheFewestDigits) {
  // Digits are the fewest that read back as the same double. 9007199254740993 is 2^53 + 1, which
  // no double holds, so it is already ...992 before it is written. Exponents begin at 1e21 and
  // below 0.000001.
  const std::pair<double, const char*> cases[] = {
      {0, "0"},
      {-0.0, "0"},
      {12, "12"},
      {-7, "-7"},
      {0.1 + 0.2, "0.30000000000000004"},
      {123456.789, "123456.789"},
      {0.000001, "0.000001"},
      {0.0000001, "1e-7"},
      {-0.000000123, "-1.23e-7"},
      {9007199254740993.0, "9007199254740992"},
      {1394000000000.5, "1394000000000.5"},
      {123456789012345680000.0, "123456789012345680000"},
      {1e21, "1e+21"},
      {1.5e300, "1.5e+300"},
      {5e-324, "5e-324"},
      {NaN, "NaN"},
      {Infinity, "Infinity"},
      {-Infinity, "-Infinity"},
  };
  for (auto [number, text] : cases) EXPECT_EQ(numberToText(number), text);
}

TEST(Numbers, AreReadFromTexts) {
  // Read as a whole, a text may have nothing but spaces around its number, and an empty one is 0.
  // Read as a beginning, "1e" stops after the 1, and "0x1F" after the 0 because only whole texts
  // may be hexadecimal.
  const std::tuple<const char*, double, double> cases[] = {
      // text, as a whole, as the beginning of a text
      {"12", 12, 12},
      {" \t-1.5e3\n", -1500, -1500},
      {"+.5", 0.5, 0.5},
      {"1.", 1, 1},
      {"007", 7, 7},
      {"", 0, NaN},
      {"  ", 0, NaN},
      {"12px", NaN, 12},
      {"1e", NaN, 1},
      {"1,000", NaN, 1},
      {"--1", NaN, NaN},
      {"- 1", NaN, NaN},
      {".", NaN, NaN},
      {"0x1F", 31, 0},
      {"0x", NaN, 0},
      {"0xG", NaN, 0},
      {"Infinity", Infinity, Infinity},
      {"-Infinity", -Infinity, -Infinity},
      {"inf", NaN, NaN},
      {"nan", NaN, NaN},
      {"1e999", Infinity, Infinity},
      {"-1e-999", 0, 0},
  };
  for (auto [text, whole, prefix] : cases) {
    // Compared as texts because NaN does not equal itself. Both zeros are written "0", so the sign
    // of a zero is not checked.
    EXPECT_EQ(numberToText(textToNumber(text)), numberToText(whole)) << text;
    EXPECT_EQ(numberToText(textToNumberPrefix(text)), numberToText(prefix)) << text;
  }
}

TEST(Numbers, WrapToThirtyTwoBits) {
  // The fraction is cut off and then multiples of 2^32 are dropped: 4294967295 - 4294967296 = -1.
  // The smallest value is written as a subtraction because 2147483648 does not fit an int.
  const std::pair<double, std::int32_t> cases[] = {
      {12.9, 12},          {-12.9, -12},      {2147483648.0, -2147483647 - 1},
      {4294967295.0, -1},  {4294967296.5, 0}, {-2147483649.0, 2147483647},
      {1e15, -1530494976}, {NaN, 0},          {Infinity, 0},
      {-4294967297.0, -1}, {-0.5, 0},         {2147483647.9, 2147483647},
  };
  for (auto [number, integer] : cases) EXPECT_EQ(toInt32(number), integer) << number;
}

TEST(Numbers, RoundTiesAwayFromZeroWhenFixed) {
  // What counts is the stored value, not the digits in the source. 1.125 is a true tie and goes up
  // to 1.13, while 1.005 is stored slightly below the tie and gives 1.00.
  const std::tuple<double, int, const char*> cases[] = {
      {0.5, 0, "1"},      {2.5, 0, "3"},          {-2.5, 0, "-3"}, {1.005, 2, "1.00"},
      {1.125, 2, "1.13"}, {8.345, 2, "8.35"},     {3, 2, "3.00"},  {-0.0, 2, "0.00"},
      {1e21, 2, "1e+21"}, {0.000001, 3, "0.000"}, {NaN, 1, "NaN"}, {99.95, 1, "100.0"},
  };
  for (auto [number, decimals, text] : cases) {
    EXPECT_EQ(numberToFixed(number, decimals), text) << number;
  }
}

TEST(Texts, AreCountedInSixteenBitUnits) {
  // Characters beyond U+FFFF count as two units. Here each byte of a broken sequence becomes one
  // U+FFFD, so the two bytes E6 88 count as two.
  const std::tuple<std::string, std::size_t, std::string> cases[] = {
      // text, length, the text after a trip through UTF-16
      {"abc", 3, "abc"},
      {"战魂", 2, "战魂"},
      {"a😀b", 4, "a😀b"},
      {"\xE6\x88", 2, "\uFFFD\uFFFD"},            // cut off
      {"\x80x", 2, "\uFFFDx"},                    // begins in the middle
      {"\xC0\xAF", 2, "\uFFFD\uFFFD"},            // longer than needed
      {"\xED\xA0\x80", 3, "\uFFFD\uFFFD\uFFFD"},  // half a pair
      {"\xF5\x80\x80\x80", 4, "\uFFFD\uFFFD\uFFFD\uFFFD"},
  };
  for (const auto& [text, length, again] : cases) {
    EXPECT_EQ(textLength(text), length) << text;
    EXPECT_EQ(toUtf16(text).size(), length) << text;
    EXPECT_EQ(toUtf8(toUtf16(text)), again) << text;
  }
  // Half of a surrogate pair is replaced alone, and the unit after it is kept.
  EXPECT_EQ(toUtf8(std::u16string{0xD83D, 'x'}), "\uFFFDx");
}

TEST(Numbers, KeepTheirDigitsWhenLargeAndAreReadBetweenAnySpaces) {
  // This tie is held exactly, but multiplied by 100 it would pass 2^53 and lose its half.
  EXPECT_EQ(numberToFixed(100000000000000.125, 2), "100000000000000.13");
  EXPECT_EQ(numberToFixed(99.5, 0), "100");
  EXPECT_EQ(textToNumber("\u3000\u00A012\uFEFF "), 12);
}
}  // namespace
}  // namespace runtime
