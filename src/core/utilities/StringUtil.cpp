/*
 * Formats numbers and texts for display: large amounts in Chinese units, zero padding, digit
 * grouping, placeholders, simple HTML and trimming. The functions share no changing state and
 * build new strings. Number formatting starts from the text of numberToText, while trimming goes
 * through UTF-16.
 */
#include "core/utilities/StringUtil.h"

#include <cmath>

#include "runtime/objects/Numbers.h"

namespace core {
namespace {

using runtime::numberToText;

constexpr std::u16string_view WhiteSpace =
    u" \t\n\v\f\r\u00A0\u1680\u2000\u2001\u2002\u2003\u2004\u2005\u2006\u2007\u2008\u2009\u200A"
    u"\u2028\u2029\u202F\u205F\u3000\uFEFF";

std::string wholePart(double value) {
  // Cuts instead of rounding, so 1999999 shows as 199万, not 200万.
  return numberToText(std::trunc(value));
}

bool isDigit(char c) {
  return c >= '0' && c <= '9';
}

/// Fills in the argument that the piece behind a # begins with: the longest number that does not
/// exceed their count.
std::string fillPiece(std::string_view piece, const std::vector<Value>& args) {
  std::size_t number = 0, digits = 0;
  for (; digits < piece.size() && isDigit(piece[digits]); ++digits) {
    std::size_t longer = number * 10 + (piece[digits] - '0');
    // Stops before the number exceeds the argument count: with 5 arguments, 12 takes argument 1
    // and leaves the 2 as text.
    if (longer > args.size()) break;
    number = longer;
  }
  if (number == 0) return "#" + std::string(piece);
  return args[number - 1].text() + std::string(piece.substr(digits));
}

}  // namespace

std::string StringUtil::formatWithChinese(double value) {
  if (std::isnan(value)) return "0";
  if (value <= 0) return numberToText(value);
  if (value >= ONE_HUNDRED_MILLION) {
    // 123456789 leaves 2345.6789 here, which gives 1亿2345万; a rest below one 万 is left out.
    double rest = std::fmod(value, ONE_HUNDRED_MILLION) / TEN_THOUSAND;
    std::string text = wholePart(value / ONE_HUNDRED_MILLION) + "亿";
    return rest >= 1 ? text + wholePart(rest) + "万" : text;
  }
  if (value >= MILLION) return wholePart(value / TEN_THOUSAND) + "万";
  return wholePart(value);
}

std::string StringUtil::formatNumberWithZero(double n, int count) {
  std::string text = numberToText(n);
  // 7 with a count of 3 gives 007; a longer text is not cut.
  int missing = count - static_cast<int>(text.size());
  return missing > 0 ? std::string(missing, '0') + text : text;
}

std::string StringUtil::replaceWithComma(double n) {
  std::string text = numberToText(n);
  std::size_t point = std::min(text.find('.'), text.size());
  std::size_t first = text.starts_with('-');
  std::string grouped;
  for (std::size_t i = 0; i < text.size(); ++i) {
    // Counts from the point to the left. The test on first keeps a comma from following the minus
    // sign: -123456 gives -123,456.
    bool whole = i > first && i < point && (point - i) % 3 == 0;
    // Fraction digits are grouped from the point to the right: 0.1234 gives 0.123,4.
    bool fraction = i > point + 1 && (i - point - 1) % 3 == 0;
    if (whole || fraction) grouped += ',';
    grouped += text[i];
  }
  return grouped;
}

std::string StringUtil::replaceWidthPoundList(std::string_view input,
                                              const std::vector<Value>& args) {
  std::size_t mark = input.find('#');
  std::string filled(input.substr(0, mark));
  while (mark != std::string_view::npos) {
    std::size_t next = input.find('#', mark + 1);
    // A doubled # stands for itself: the piece then starts at the second #, so ##1 gives #1 and
    // takes no argument.
    bool doubled = next == mark + 1;
    if (doubled) next = input.find('#', mark + 2);
    std::string_view piece = input.substr(mark + 1, next - mark - 1);
    filled += doubled ? std::string(piece) : fillPiece(piece, args);
    mark = next;
  }
  return filled;
}

std::string StringUtil::escapeHTML(std::string_view text) {
  std::string escaped;
  for (char c : text) {
    // Done in one pass, so the & of a new entity is not escaped again.
    escaped += c == '&' ? "&amp;" : c == '<' ? "&lt;" : c == '>' ? "&gt;" : std::string(1, c);
  }
  return escaped;
}

std::string StringUtil::removeHTML(std::string_view str) {
  std::string plain;
  for (std::size_t i = 0; i < str.size();) {
    std::size_t close = str[i] == '<' ? str.find('>', i) : str.npos;
    // An empty pair of brackets, or an opening one that is never closed, stays as text.
    if (close != str.npos && close > i + 1) {
      i = close + 1;
    } else {
      plain += str[i++];
    }
  }
  return plain;
}

std::string StringUtil::setHtmlString(std::string_view str, std::uint32_t color,
                                      std::string_view hrefText) {
  std::string text(str);
  if (!hrefText.empty()) text = "<a href='event:" + std::string(hrefText) + "'>" + text + "</a>";
  return "<font color='#" + runtime::integerToHex(color) + "'>" + text + "</font>";
}

std::string StringUtil::ltrim(std::string_view text) {
  std::u16string units = runtime::toUtf16(text);
  // In UTF-16 each listed space is one unit, where UTF-8 may take several bytes.
  return runtime::toUtf8(units.erase(0, units.find_first_not_of(WhiteSpace)));
}

std::string StringUtil::rtrim(std::string_view text) {
  std::u16string units = runtime::toUtf16(text);
  // In a text of spaces alone npos + 1 wraps to 0, so everything is erased.
  return runtime::toUtf8(units.erase(units.find_last_not_of(WhiteSpace) + 1));
}

}  // namespace core
