#pragma once

#include <string>

namespace game {

/// A value that has risen or fallen, as it floats up over the screen.
struct PropertyChangeData {
  std::string key;  ///< an attribute's in decimal, or one that `PropertyChangeUtil` names
  double value = 0;
  bool percent = false;

  bool operator==(const PropertyChangeData&) const = default;
};

}  // namespace game
