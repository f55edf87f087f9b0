/*
 * Opens with the ranking rules, the day's countdown and the donors already in the model, and
 * writes the rows again when a new rank list arrives. It sends no request of its own.
 */
#include "features/alliance/buildings/city/AllianceRankWin.h"

#include "features/alliance/buildings/BuildingTexts.h"
#include "features/alliance/buildings/city/DonationBoard.h"
#include "game/state/Texts.h"

namespace features::alliance {

AllianceRankWin::AllianceRankWin() : BaseEquipAlertWin("Alliance.AllianceRankWin") {
  constexpr int RankingRules = 26;
  _panel.text("descTF4")->setHtmlText(rulesText(RankingRules));
  _panel.closeButton("closeBtn");
  countDownDays(_panel);
  showRows();
}

void AllianceRankWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_RANK_LIST)) showRows();
}

void AllianceRankWin::showRows() {
  // These beginnings have to match the names in the skin letter for letter: the first row is
  // num1TF, name1TF and contribut1TF.
  showDonors(_panel, {"num", "name", "contribut"}, MAX_RANK);
}

}  // namespace features::alliance
