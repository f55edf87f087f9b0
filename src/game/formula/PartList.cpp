/*
 * Keeps the tokens of a text in order, with a position that moves on as elements take them.
 * Literals and names lie in a list of their own, and their tokens carry the index into it.
 */
#include "game/formula/PartList.h"

#include <charconv>

namespace game::formula {

void PartList::add(std::string_view marker, Value value, std::uint32_t line) {
  // The index is the size before the value is pushed, so the first value added with "#n" becomes
  // "#n0".
  add(std::string(marker) + std::to_string(_values.size()), line);
  _values.push_back(std::move(value));
}

bool PartList::isNext(std::string_view str, std::size_t after) const {
  return _next + after < _orders.size() && _orders[_next + after].str == str;
}

bool PartList::isNextMarked(std::string_view marker) const {
  return !isEmpty() && _orders[_next].str.starts_with(marker);
}

std::uint32_t PartList::line() const {
  if (_orders.empty()) return 1;
  return isEmpty() ? _orders.back().line : _orders[_next].line;
}

bool PartList::take(std::string_view str) {
  bool isThis = isNext(str);
  if (isThis) ++_next;
  return isThis;
}

std::optional<Value> PartList::takeMarked(std::string_view marker) {
  if (!isNextMarked(marker)) return std::nullopt;
  const std::string& str = _orders[_next++].str;
  std::size_t index = 0;
  // Reads the digits behind the marker: "#v12" gives the index 12.
  std::from_chars(str.data() + marker.size(), str.data() + str.size(), index);
  return _values[index];
}

void PartList::clear() {
  _orders.clear();
  _next = 0;
}

}  // namespace game::formula
