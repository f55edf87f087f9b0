#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "runtime/text/TextFormat.h"

namespace runtime {

/// A text in 16-bit units as it is shown: without signs that have no width or turn the direction,
/// by which one name would look like another.
std::u16string shownUnits(std::string_view text);

/// A text in 16-bit units, each of which has a format.
class StyledText {
 public:
  struct Run {
    int end;  ///< where the next run begins
    TextFormat format;
    friend bool operator==(const Run&, const Run&) = default;
  };

  const std::u16string& units() const { return _units; }
  int size() const { return static_cast<int>(_units.size()); }
  /// In order, none empty, neighbours with different formats.
  const std::vector<Run>& runs() const { return _runs; }
  const TextFormat* formatAt(int index) const;  ///< nothing outside the text

  void append(std::u16string_view units, const TextFormat& format);
  void replace(int begin, int end, std::u16string_view units, const TextFormat& format);
  /// Puts the settings of `format` on top of those from `begin` up to `end`.
  void apply(const TextFormat& format, int begin, int end);

  friend bool operator==(const StyledText&, const StyledText&) = default;

 private:
  std::size_t runAt(int index) const;
  std::size_t split(int index);
  void join(std::size_t first, std::size_t last);

  std::u16string _units;
  std::vector<Run> _runs;
};

}  // namespace runtime
