#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace runtime::symbols {

/// The names that stand in braces in a look's attributes, and what they mean there.
class Scope {
 public:
  static constexpr std::size_t MostText = 16384;  ///< bytes in one attribute

  /// A "size" also brings `w` and `h`.
  void set(std::string_view name, std::string value);
  const std::string* find(std::string_view name) const;
  double size() const;  ///< about as many bytes as a copy takes

  /// The text with all braces replaced: a name by its text, a sum such as `{w-2*edge}` by its
  /// result. Nothing when a name is unknown, a sum makes no sense or it grows too long.
  std::optional<std::string> resolve(std::string_view text) const;

 private:
  std::vector<std::pair<std::string, std::string>> _values;
};

}  // namespace runtime::symbols
