/*
 * Shows a building's level, the price of the next one and the alliance's fund, and orders the
 * upgrade. The constructor sets the fixed parts and then calls updateUpgradeBtn, which updateData
 * calls again when main info or the member list changes, so the figures follow while the window
 * stays open.
 */
#include "features/alliance/buildings/AllianceUpgradeWin.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Texts.h"

namespace features::alliance {

AllianceUpgradeWin::AllianceUpgradeWin(int type)
    : BaseEquipAlertWin("Alliance.UpgradePanel"), _type(type) {
  constexpr int PriceWord = 2561, FundWord = 2562;
  _panel.label("costDescTF", PriceWord);
  _panel.label("mDescTF", FundWord);
  _panel.image("art")->setSource(alliancePicture("building/" + std::to_string(type)));
  _panel.button("upgradeBtn", [type] { orderUpgrade(type); });
  _panel.closeButton("closeBtn");
  updateUpgradeBtn();
}

void AllianceUpgradeWin::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_MAIN_INFO, UpdateType::UPDATE_ALLIANCE_MEMBER_LIST}))
    updateUpgradeBtn();
}

void AllianceUpgradeWin::updateUpgradeBtn() {
  // Anyone but the leader gets an empty text in place of the sum.
  const auto forLeader = [](int sum) {
    return isLeader() ? StringUtil::formatWithChinese(sum) : "";
  };
  _panel.text("nameTF")->setText(AllianceUtil::getBuildingName(_type) + " " +
                                 shortLevelText(levelOf(_type)));
  _panel.text("costTF")->setText(forLeader(upgradePrice(_type)));
  _panel.text("moneyTF")->setText(forLeader(AllianceModel::instance()->fund()));
  if (!isLeader()) return;
  // Two separate conditions: having levels left enables the button, while waitsForOthers only sets
  // its paleness.
  _panel.button("upgradeBtn")->setEnabled(levelsLeft(_type) > 0);
  _panel.button("upgradeBtn")->setPale(waitsForOthers(_type));
  _panel.text("descTF")->setText(outlook());
}

// The main city gets no text. For others, 3 levels left gives the first text with 3 filled in, and
// 0 gives the second.
std::string AllianceUpgradeWin::outlook() const {
  constexpr int MayRise = 2563, CityComesFirst = 2564;
  if (_type == BuildingType::MAIN_CITY) return "";
  return levelsLeft(_type) > 0 ? textOf(MayRise, levelsLeft(_type)) : textOf(CityComesFirst);
}

}  // namespace features::alliance
