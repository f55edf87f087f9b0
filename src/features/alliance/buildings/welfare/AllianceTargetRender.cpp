/*
 * Draws the welfare targets. A row stands for one level and lets its gold be claimed, while the
 * final target only shows whether it has been reached.
 */
#include "features/alliance/buildings/welfare/AllianceTargetRender.h"

#include "features/alliance/AllianceRequests.h"
#include "game/widgets/lists/RowParts.h"

namespace features::alliance {

void AllianceTargetRender::build() {
  skin().button("getBtn", {this, &AllianceTargetRender::claim});
}

void AllianceTargetRender::show(const AllianceWelfareTarget& target) {
  constexpr int Condition = 2522;
  skin().text("descTF")->setText(textOf(Condition, target.level));
  skin().text("countTF")->setText(std::to_string(gold()));
  // The button and its "got" mark depend on two things: whether the level is reached and whether
  // it was paid already.
  showClaim(skin(), "getBtn", "gotMC", AllianceUtil::isArriveTarget(target.level), target.paid);
}

void AllianceTargetRender::claim() {
  // Claims the same amount that the row displays, as both come from gold().
  requestWelfareReward(row().level, gold());
}

int AllianceTargetRender::gold() const {
  const auto city = LocalDataMgr::getCfg<AllianceBuildConfig>(row().level);
  // A level that the table lacks is worth 0.
  return city ? city->rewardGold : 0;
}

void AllianceFinalTargetRender::updateInfo() {
  constexpr int NotYet = 2517, Condition = 2568;
  const bool reached = AllianceUtil::isArriveFinalTarget();
  _skin.text("descTF")->setText(textOf(Condition, AllianceUtil::getBuildingMaxLevel()));
  _skin.text("countTF")->setText(reached ? "" : textOf(NotYet));
  _skin.show("dachengMC", reached);
  _skin.show("weidacheng", !reached);
}

}  // namespace features::alliance
