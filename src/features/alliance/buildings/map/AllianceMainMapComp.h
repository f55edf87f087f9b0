#pragma once

#include "features/alliance/buildings/map/AllianceBuildingComp.h"

namespace features::alliance {

/// Puts the buildings into the places of the main page's "map", whose order is that of their kinds.
/// They are destroyed with the page.
class AllianceMainMapComp {
 public:
  explicit AllianceMainMapComp(const Skin& panel);
  void updateData(const Topics& typeStack);

 private:
  void placeBuildings(Clip& map);
  void updateBuildings();

  std::vector<Ref<AllianceBuildingComp>> _buildings;
  bool _askedForMembers = false;  // once: the answer may lack the player again
};

}  // namespace features::alliance
