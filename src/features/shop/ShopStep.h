#pragma once

#include "game/guide/IGuide.h"

namespace features::shop {

/// The controls that the new player's guide points at.
struct ShopStep : GuideStep {
  static inline const std::string GUIDE = key(11);
  static inline const std::string TAB_BTN = key(11, 1);  ///< by its index
  static inline const std::string VIP_BTN = key(11, 2);  ///< of the pack in that row
};

struct RecruitStep : GuideStep {
  static inline const std::string KIND_BTN = key(10, 1);  ///< 1 the small kind, 2 the big one
  static inline const std::string OK_BTN = key(10, 2);
  static inline const std::string COUNT_BTN = key(10, 3);  ///< 1 one draw, 2 ten
};

}  // namespace features::shop
