#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "game/formula/Conversions.h"

namespace game::formula {

/// A token: a keyword, a mark, or "#n" or "#v" and the place of its literal or name in `values`.
struct Order {
  std::string str;
  std::uint32_t line;
};

/// The tokens of a text. The elements parse themselves by taking them from the front; at the end
/// nothing is next.
class PartList {
 public:
  void add(std::string str, std::uint32_t line) { _orders.push_back({std::move(str), line}); }
  /// Adds a literal or a name.
  void add(std::string_view marker, Value value, std::uint32_t line);

  bool isEmpty() const { return _next == _orders.size(); }
  /// Whether the next token, or the one that many after it, is this.
  bool isNext(std::string_view str, std::size_t after = 0) const;
  bool isNextMarked(std::string_view marker) const;
  /// The line of the next token; at the end that of the last one.
  std::uint32_t line() const;

  /// Takes the next token if it is this.
  bool take(std::string_view str);
  /// Takes a literal or a name, and gives it.
  std::optional<Value> takeMarked(std::string_view marker);
  /// Takes a sign, if there is one: false for "-".
  bool takeSign() { return !take("-") && (take("+"), true); }

  std::size_t position() const { return _next; }
  void goBack(std::size_t position) { _next = std::min(position, _orders.size()); }
  /// Nobody reads on after an error.
  void clear();

  const std::vector<Order>& orders() const { return _orders; }
  const std::vector<Value>& values() const { return _values; }

 private:
  std::vector<Order> _orders;
  std::vector<Value> _values;
  std::size_t _next = 0;
};

}  // namespace game::formula
