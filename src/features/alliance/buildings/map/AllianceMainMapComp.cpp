/*
 * Replaces the placeholders of a map by live buildings and passes updates on to them. Levels and
 * upgrade buttons follow the main info and the member list; marks follow the beast, the tasks and
 * the building info. Levels also need the player's own member record, which is asked for if it is
 * missing.
 */
#include "features/alliance/buildings/map/AllianceMainMapComp.h"

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceMainMapComp::AllianceMainMapComp(const Skin& panel) {
  if (const Ref<Clip> map = panel.find("map")) placeBuildings(*map);
  updateBuildings();
}

void AllianceMainMapComp::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_MAIN_INFO, UpdateType::UPDATE_ALLIANCE_MEMBER_LIST}))
    updateBuildings();
  if (typeStack.containsAny({UpdateType::UPDATE_DEITY_BEAST_INFO,
                             UpdateType::UPDATE_ALLIANCE_TASK_LIST,
                             UpdateType::UPDATE_ALLIANCE_BUILD_INFO})) {
    for (const auto& building : _buildings) building->updateTips();
  }
}

void AllianceMainMapComp::placeBuildings(Clip& map) {
  // Runs from the last child to the first because each step removes a child and adds another at
  // the end. With 6 children, replacing number 5 leaves 0 to 4 where they were; going upwards, the
  // later ones would slip down and get the wrong kind.
  for (int kind = map.numChildren() - 1; kind >= 0; --kind) {
    const Ref<Clip> place = dynamic_cast<Clip*>(&*map.childAt(kind));
    if (!place) continue;
    const auto building = make<AllianceBuildingComp>(kind);
    building->setX(place->x());
    building->setY(place->y());
    place->removeFromParent();
    map.addChild(building);
    // Inserted at the front, so the list ends up in rising order of kind despite the backward
    // loop.
    _buildings.insert(_buildings.begin(), building);
  }
}

void AllianceMainMapComp::updateBuildings() {
  // Whether the player leads the alliance decides on the upgrade buttons, so the buildings wait
  // for the own record. The exchange sets the flag as it tests it, so the list is requested once
  // at most; its topic brings updateData back here.
  if (AllianceModel::instance()->mySelf()) {
    for (const auto& building : _buildings) building->updateBuilding();
  } else if (!std::exchange(_askedForMembers, true)) {
    request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
  }
}

}  // namespace features::alliance
