/*
 * Shows progress toward an extra reward and sends the claim when it is tapped while ready. Each
 * update discards the face and builds a new one, whose looped effect depends on readiness.
 */
#include "features/campaign/chapter/PassLevelAnt.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/DungeonRequests.h"
#include "game/state/Texts.h"

namespace features::campaign {

PassLevelAnt::PassLevelAnt() {
  setTouchChildren(false);
  on(PointerEvent::Click, {this, &PassLevelAnt::tapped});
}

void PassLevelAnt::update(int current, int total, int dungeonId) {
  _dungeonId = dungeonId;
  _isReady = current >= total;
  discard(_face);
  addChild(_face = make<View>());
  loopEffect(*_face, _isReady ? CampaignEffect::EXTRA_READY : CampaignEffect::EXTRA_WAITING, {});
  // The shown count is capped at the total, so 12 of 10 is passed on as 10 of 10.
  Skin(*_face, "Level.ExtraReward").text("count")->setText(outOf(std::min(current, total), total));
}

void PassLevelAnt::tapped() {
  constexpr int NotReady = 12012;
  if (!_isReady) return TipsView::showTips(textOf(NotReady));
  discard(_face);
  DungeonRequests::claimExtraReward(_dungeonId);
}

}  // namespace features::campaign
