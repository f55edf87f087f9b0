#pragma once

#include "game/guide/IGuide.h"

namespace features::lineup {

/// The guide's keys for the controls of the lineup's screens.
struct BattleStep : GuideStep {
  static constexpr std::string_view SECOND_GRID =
      "V2_1";  ///< the head that the step's value counts
  static constexpr std::string_view CLICK_ROLE = "V2_2";
  static constexpr std::string_view CHOOSE_ROLE = "V2_3";
  static constexpr std::string_view BATTLE_BTN = "V2_4";
  static constexpr std::string_view BATTLE_SURE = "V2_6";
  static constexpr std::string_view EQUIP_BTN = "V2_9";
  static constexpr std::string_view EQUIP = "V2_12";        ///< the changer's row of that index
  static constexpr std::string_view WEPAON_GIRD = "V2D_1";  ///< the slot of that main type
};

}  // namespace features::lineup
