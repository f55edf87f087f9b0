#pragma once

#include <string>

namespace data {

/// Files of a hero's pictures, by the `img` of its `RoleConfig`.
struct RolePathUtil {
  /// The close-up of its anger skill in a fight.
  static std::string roleCard1URL(int img) { return card(img, 1); }
  /// The icon.
  static std::string roleCard2URL(int img) { return card(img, 2); }
  /// The full card.
  static std::string roleCard3URL(int img) { return card(img, 3); }
  /// The figure on the battle field.
  static std::string roleCard4URL(int img) { return card(img, 4); }
  /// The plate under a figure.
  static std::string rolePlatURL(int quality) {
    return "resource/img/plate/" + std::to_string(quality) + ".img";
  }

 private:
  static std::string card(int img, int picture) {
    return "resource/img/card/" + std::to_string(img) + "/" + std::to_string(picture) + ".img";
  }
};

}  // namespace data
