#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "core/Contracts.h"

namespace core {

/// Numbers and texts as screens show them.
struct StringUtil {
  static constexpr double ONE_HUNDRED_MILLION = 100000000;
  static constexpr double TEN_THOUSAND = 10000;
  static constexpr double MILLION = 1000000;

  /// An amount, shortened from a million on: 1234567 is 123万, 123456789 is 1亿2345万.
  static std::string formatWithChinese(double value);
  /// Padded on the left: 7 and 2 give 07.
  static std::string formatNumberWithZero(double n, int count);
  /// 1234567.891234 gives 1,234,567.891,234.
  static std::string replaceWithComma(double n);

  /// Fills a template: #1 is the first argument, ## a literal #. A # that names no argument stays.
  static std::string replaceWidthPoundList(std::string_view input, const std::vector<Value>& args);
  template <class... T>
  static std::string replaceWidthPoundSign(std::string_view input, const T&... args) {
    return replaceWidthPoundList(input, {Value(args)...});
  }

  /// For every text that a player chose (a name, a declaration) where it enters built html.
  static std::string escapeHTML(std::string_view text);
  static std::string removeHTML(std::string_view str);
  /// Colours a text. With `hrefText` it is also a link, which sends that text when it is clicked.
  static std::string setHtmlString(std::string_view str, std::uint32_t color,
                                   std::string_view hrefText = {});

  static std::string trim(std::string_view text) { return ltrim(rtrim(text)); }
  static std::string ltrim(std::string_view text);
  static std::string rtrim(std::string_view text);
};

}  // namespace core
