#pragma once

#include <string>

namespace game {

/// A value that has risen or fallen, as it floats up over the screen.
struct PropertyChangeData {
  static constexpr const char* RANK = "f001";  ///< in the arena
  static constexpr const char* JOIN_ATTACK = "f002";

  std::string key;  ///< an attribute's in decimal, or one of the two above
  double value = 0;
  bool percent = false;

  bool operator==(const PropertyChangeData&) const = default;
};

}  // namespace game
