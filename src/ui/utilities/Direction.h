#pragma once

namespace ui {

/// The way in which things follow each other or move.
struct Direction {
  static constexpr const char* HORIZONTAL = "horizontal";
  static constexpr const char* VERTICAL = "vertical";
  static constexpr const char* AUTO = "auto";
};

}  // namespace ui
