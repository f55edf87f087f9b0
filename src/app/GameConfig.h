#pragma once

#include <cstdint>

namespace app {

struct GameConfig {
  static constexpr double FRAMERATE = 30;
  static constexpr std::uint32_t BG_COLOR = 0;
  static constexpr const char* DEFAULT_FONT = "SimHei";  ///< where the program's own lacks a glyph
  static constexpr int BASE_WIDHT = 640;                 ///< the surface that screens are drawn for
  static constexpr int BASE_HEIGHT = 960;
};

}  // namespace app
