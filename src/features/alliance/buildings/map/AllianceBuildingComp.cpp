/*
 * Shows one building of the map, with its level, its mark for things to do and a way to upgrade
 * it. The kind chooses the skin, the picture and the page that a click opens. Marks are set at
 * once, but the level and the upgrade button wait for a call of updateBuilding, since they need
 * the alliance's data.
 */
#include "features/alliance/buildings/map/AllianceBuildingComp.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Texts.h"
#include "game/state/rules/OpenPageUtil.h"

namespace features::alliance {

namespace {

// The position is the kind's number, so the order must not change, and a new kind belongs at the
// place of its number.
constexpr std::array BuildingSkins{"MainCity", "Shop", "DeityBeast", "Altar", "Task", "Fight"};

bool isKnownBuilding(int kind) {
  return kind >= 0 && kind < std::ssize(BuildingSkins);
}

std::string skinOfBuilding(int kind) {
  // A kind outside the list, such as 6, gets the plain skin "Alliance.AllianceBuildingComp".
  return std::string("Alliance.AllianceBuilding") +
         (isKnownBuilding(kind) ? BuildingSkins[kind] : "Comp");
}

}  // namespace

AllianceBuildingComp::AllianceBuildingComp(int kind)
    : _kind(kind), _skin(*this, skinOfBuilding(kind)) {
  if (isKnownBuilding(kind))
    _skin.image("art")->setSource(alliancePicture("building/" + std::to_string(kind)));
  _skin.button("buildBtn", [kind] { OpenPageUtil::enterAllianceBuild(kind); });
  // Hidden from the start, so no upgrade is offered before updateBuilding has checked title, fund
  // and levels.
  _skin.button("upBtn", {this, &AllianceBuildingComp::askToUpgrade})->setVisible(false);
  updateTips();
}

void AllianceBuildingComp::updateBuilding() {
  // This kind is left out of upgrades: its level is not written and its upBtn stays hidden.
  if (_kind == BuildingType::ALLIANCE_FIGHT) return;
  const bool affordable = upgradePrice(_kind) <= AllianceModel::instance()->fund();
  _skin.text("levelTF")->setText(shortLevelText(levelOf(_kind)));
  _skin.show("upBtn", isLeader() && affordable && levelsLeft(_kind) > 0);
}

void AllianceBuildingComp::updateTips() {
  // Each half tests the kind first, so the beast's tip is asked for by the beast's building alone.
  _skin.show("tips",
             (_kind == BuildingType::DEITY_BEAST && AllianceUtil::popAllianceDeityBeastTip()) ||
                 (_kind == BuildingType::ALLIANCE_TASK && tasksLeft() > 0));
}

void AllianceBuildingComp::askToUpgrade() {
  constexpr int Question = 2581;
  Managers::alerts().ask(
      textOf(Question, upgradePrice(_kind), AllianceUtil::getAllianceBuildingName(_kind)),
      [kind = _kind] { orderUpgrade(kind); });
}

}  // namespace features::alliance
