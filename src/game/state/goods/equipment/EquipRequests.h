#pragma once

#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"

namespace game {

/// The commands about equipment, with what their answers find again. `refused` gives the screen
/// back to the player when the server says no.
struct EquipRequests {
  struct Strengthen {
    Callback<> refused;
  };
  struct Refine {
    Callback<> refused;
    int grade = 0, count = 0;
  };
  struct Upgrade {
    Callback<> refused;
    double equipId = 0;
  };
  struct Dress {
    double heroId = 0, equipId = 0, replacedId = 0;
  };
  struct TakeOff {
    double equipId = 0;
  };
  struct Compound {
    double chipId = 0;
    int need = 0;
  };
  struct OneKey {
    int kind = 0, target = 0;
  };

  /// The kind is of `StrengType`.
  static void strengthen(double equipId, int kind, Callback<> refused = {});
  /// The grade is of `RefineType`.
  static void refine(double equipId, int grade, int count, Callback<> refused = {});
  static void upgrade(double equipId, Callback<> refused = {});
  static void dress(double heroId, double equipId, double replacedId = 0);
  static void takeOff(double equipId);
  static void compound(double chipId, int need);
  /// The kind is of `OneKeyType`, the target of `DressType`.
  static void oneKey(double heroId, int kind, int target);
};

}  // namespace game
