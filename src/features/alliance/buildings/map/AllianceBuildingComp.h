#pragma once

#include "game/Words.h"

namespace features::alliance {

/// A building on the map, by its `BuildingType`.
class AllianceBuildingComp : public View {
 public:
  explicit AllianceBuildingComp(int kind);
  /// Its level, and whether the leader can raise it.
  void updateBuilding();
  void updateTips();

 private:
  void askToUpgrade();

  const int _kind;
  Skin _skin;
};

}  // namespace features::alliance
