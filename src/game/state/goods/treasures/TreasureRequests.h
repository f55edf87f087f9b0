#pragma once

#include "game/state/Pages.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/Owned.h"

namespace game {

/// The commands about treasures, with what their answers find again. `refused` gives the screen
/// back to the player when the server says no.
struct TreasureRequests {
  struct Strengthen {
    Callback<> refused;
    Ids foodIds;
  };
  struct Refine {
    Callback<> refused;
  };
  struct Dress {
    double heroId = 0, treasureId = 0, replacedId = 0;
  };
  struct TakeOff {
    double treasureId = 0;
  };
  struct Compound {
    Ref<TreasureConfig> config;
  };
  struct OpenRobPage {
    pages::Plunder sceneData;
  };

  static void strengthen(double treasureId, const Ids& foodIds, Callback<> refused = {});
  static void refine(double treasureId, Callback<> refused = {});
  static void dress(double heroId, double treasureId, double replacedId = 0);
  static void takeOff(double heroId, double treasureId);
  static void compound(const Ref<TreasureConfig>& config);
  /// Lists the chips anew, and then goes to the plunder's scene.
  static void listChipsAndRob(const pages::Plunder& sceneData = {});
};

}  // namespace game
