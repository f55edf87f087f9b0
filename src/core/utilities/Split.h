#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "runtime/objects/Numbers.h"

// Tables and the server join values by "_" and entries by "|".
namespace core {

/// The pieces between the separators, empty ones too. An empty text has none.
inline std::vector<std::string> split(std::string_view text, char separator = '_') {
  std::vector<std::string> pieces;
  for (std::size_t start = 0; !text.empty() && start <= text.size();) {
    const std::size_t end = std::min(text.find(separator, start), text.size());
    pieces.emplace_back(text.substr(start, end - start));
    start = end + 1;
  }
  return pieces;
}

/// For `count` values of which the one at `open` may hold "_" itself, since a player typed it.
inline std::vector<std::string> splitAround(std::string_view text, std::size_t count,
                                            std::size_t open) {
  std::vector<std::string> pieces = split(text);
  while (pieces.size() > std::max(count, open + 1)) {
    pieces[open] += '_' + pieces[open + 1];
    pieces.erase(pieces.begin() + static_cast<std::ptrdiff_t>(open) + 1);
  }
  return pieces;
}

/// The pieces as whole numbers; what is no number reads as 0.
inline std::vector<int> splitIntegers(std::string_view text, char separator = '_') {
  std::vector<int> numbers;
  for (const std::string& piece : split(text, separator)) {
    numbers.push_back(runtime::toInt32(runtime::textToNumber(piece)));
  }
  return numbers;
}

/// "7_5|9_2" as {{7, 5}, {9, 2}}, without the entries that have fewer than `fields` numbers.
inline std::vector<std::vector<int>> splitEntries(std::string_view text, std::size_t fields = 1) {
  std::vector<std::vector<int>> entries;
  for (const std::string& entry : split(text, '|')) {
    if (auto numbers = splitIntegers(entry); numbers.size() >= fields) entries.push_back(numbers);
  }
  return entries;
}

}  // namespace core
