#pragma once

#include <memory>
#include <string>
#include <string_view>

struct pcre2_real_code_8;

namespace runtime {

/// A regular expression in the ECMAScript syntax. One that is no expression matches nothing, and a
/// search that takes too long finds nothing.
class Pattern {
 public:
  explicit Pattern(std::string_view expression);
  /// For an expression from outside: all work on one text is counted together, and too much of it
  /// throws `std::length_error`.
  static Pattern untrusted(std::string_view expression);

  bool isIn(std::string_view text) const;
  /// Replaces every match. "$&" stands for the match, "$1" to "$99" for its groups, "$`" and "$'"
  /// for the text before and after it, "$$" for a "$". A text that would grow beyond a megabyte
  /// stays as it is.
  std::string replaceAll(std::string_view text, std::string_view replacement) const;

 private:
  Pattern(std::string_view expression, unsigned options);

  std::shared_ptr<pcre2_real_code_8> _code;
};

}  // namespace runtime
