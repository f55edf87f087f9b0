#pragma once

#include "game/Words.h"

namespace fight {

/// Keeps the files of fights from being collected: the engine's own (static) until a restart, those
/// of the player's troop (dynamic) until a fight does not need them, the rest (temporary) until the
/// scene is left.
struct FightCache {
  /// The files that every fight needs.
  static Paths getStaticLoads();
  /// Once those are loaded.
  static void init(const Paths& staticRes);

  /// These keep what is loaded of the paths.
  static void cacheDinamic(const Paths& paths);
  static void cacheTemp(const Paths& paths);
  /// These free all but the paths.
  static void delDinamic(const Paths& kept);
  static void delTemp(const Paths& kept);

  static void clearTemp() { delTemp({}); }
  /// Frees all but the engine's own.
  static void clearCache();
  static void dispose();
};

}  // namespace fight
