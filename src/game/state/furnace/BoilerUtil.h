#pragma once

#include "game/state/furnace/BoilerData.h"

namespace game {

/// Which goods the furnace takes, and at what price.
struct BoilerUtil {
  static constexpr int MAX = 6;  ///< slots

  /// New entries for all that qualify, the least raised and weakest first.
  static BoilerList getListByType(int boilerType, int operateType);
  /// One filling of the slots for smelting, the weakest first; empty beyond the last.
  static BoilerList getSortListByType(int operateType, int index = 0);
  /// The gold of a rebirth, with its fraction.
  static double calCost(const BoilerData& obj, int operateType);
  static std::string getNameByType(int operateType);
};

}  // namespace game
