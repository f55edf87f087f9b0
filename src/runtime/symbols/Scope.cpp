/*
 * Replaces the braces in attribute texts by values from a list of names. resolve first looks up
 * the content of a brace as a name and otherwise computes it with Sum, a recursive reader in which
 * sum calls product, product calls factor, and factor calls itself, sum or operand. A mistake
 * travels through the arithmetic as not-a-number until resolve sees it and gives nothing.
 */
#include "runtime/symbols/Scope.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "runtime/objects/Numbers.h"

namespace runtime::symbols {
namespace {

/// Reads `+ - * / ( )`, numbers and names. A mistake makes the result not-a-number.
class Sum {
 public:
  Sum(std::string_view text, const Scope& scope) : _rest(text), _scope(scope) {}

  double value() {
    double result = sum();
    // Text left over is a mistake: "2w" reads as 2 and leaves the w.
    return skip().empty() ? result : NAN;
  }

 private:
  static constexpr int MostNested = 20;

  std::string_view skip() {
    while (!_rest.empty() && _rest.front() == ' ') _rest.remove_prefix(1);
    return _rest;
  }
  bool take(char symbol) {
    if (skip().empty() || _rest.front() != symbol) return false;
    _rest.remove_prefix(1);
    return true;
  }
  template <class Accept>
  std::string_view takeWhile(Accept accept) {
    auto end = std::ranges::find_if_not(_rest, accept);
    std::string_view word(_rest.begin(), end);
    _rest.remove_prefix(word.size());
    return word;
  }

  double sum() {
    double result = product();
    // Working from left to right makes "8-2-1" come out as 5.
    while (true) {
      if (take('+')) {
        result += product();
      } else if (take('-')) {
        result -= product();
      } else {
        return result;
      }
    }
  }
  double product() {
    double result = factor();
    while (true) {
      if (take('*')) {
        result *= factor();
      } else if (take('/')) {
        result /= factor();
      } else {
        return result;
      }
    }
  }
  double factor() {
    // Limits the recursion for text such as a long run of "(" or "-".
    if (++_nested > MostNested) return NAN;
    double result = NAN;
    if (take('-')) {
      result = -factor();
    } else if (take('(')) {
      result = sum();
      if (!take(')')) result = NAN;
    } else if (!skip().empty()) {
      result = operand();
    }
    --_nested;
    return result;
  }
  // Looks at the first character at once, so the rest must not be empty; factor has checked that.
  double operand() {
    auto digit = [](unsigned char c) { return std::isdigit(c) || c == '.'; };
    auto letter = [](unsigned char c) { return std::isalnum(c) || c == '_'; };
    if (digit(_rest.front())) return textToNumber(takeWhile(digit));
    const std::string* named = _scope.find(takeWhile(letter));
    return named ? textToNumber(*named) : NAN;
  }

  std::string_view _rest;
  const Scope& _scope;
  int _nested = 0;
};

}  // namespace

void Scope::set(std::string_view name, std::string value) {
  // "120 40" brings w 120 and h 40, while "32" brings 32 for both. The size itself is stored as
  // well.
  if (name == "size") {
    std::size_t gap = value.find(' ');
    set("w", value.substr(0, gap));
    set("h", gap == std::string::npos ? value : value.substr(gap + 1));
  }
  // Replacing an existing value keeps the names unique, so the first match in find is the only
  // one.
  auto found = std::ranges::find(_values, name, [](const auto& each) { return each.first; });
  if (found == _values.end()) {
    _values.emplace_back(name, std::move(value));
  } else {
    found->second = std::move(value);
  }
}

// The pointer holds only until the next set, which may move or change the values.
const std::string* Scope::find(std::string_view name) const {
  auto found = std::ranges::find(_values, name, [](const auto& each) { return each.first; });
  return found == _values.end() ? nullptr : &found->second;
}

double Scope::size() const {
  std::size_t bytes = 0;
  for (const auto& each : _values) bytes += sizeof each + each.first.size() + each.second.size();
  return static_cast<double>(bytes);
}

std::optional<std::string> Scope::resolve(std::string_view text) const {
  std::string result;
  for (std::size_t open; (open = text.find('{')) != std::string_view::npos;) {
    std::size_t close = text.find('}', open);
    if (close == std::string_view::npos || result.size() > MostText) return std::nullopt;
    std::string_view inner = text.substr(open + 1, close - open - 1);
    result += text.substr(0, open);
    text.remove_prefix(close + 1);
    if (const std::string* named = find(inner)) {
      // The value goes in as text, so words work as well as numbers. It is not searched again, and
      // braces within it stay as they are.
      result += *named;
      continue;
    }
    double value = Sum(inner, *this).value();
    // This refuses infinity too, as after a division by zero.
    if (!std::isfinite(value)) return std::nullopt;
    // Results are rounded to thousandths, so 10/3 becomes 3.333.
    result += numberToText(std::round(value * 1000) / 1000);
  }
  return result += text;
}

}  // namespace runtime::symbols
