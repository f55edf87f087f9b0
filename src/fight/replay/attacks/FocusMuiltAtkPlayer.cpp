/*
 * Shows a single effect at a place that the derived class picks, and uses its triggers and its end
 * for the whole list of hits.
 */
#include "fight/replay/attacks/FocusMuiltAtkPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/scene/FightLayoutUtil.h"

namespace fight {

void FocusMuiltAtkPlayer::showEffects() {
  showEffect(locateEffect(), later(&FocusMuiltAtkPlayer::triggle),
             later(&FocusMuiltAtkPlayer::effectEnded));
}

void FocusMuiltAtkPlayer::triggle() {
  for (std::size_t index = 0; index < _damageInfos.size(); ++index) {
    landBlow(index, "FocusMuiltAtkPlayer 统一触发多段攻击伤害为0");
  }
  // One shake per trigger, however many targets were struck.
  shake();
}

void FocusMuiltAtkPlayer::effectEnded() {
  // No hit may be left over here, because completion follows at once.
  for (std::size_t index = 0; index < _damageInfos.size(); ++index) landRest(index);
  dispatchComplete();
}

Point EnemyAtkPlayer::locateEffect() const {
  const bool attacks = _activeRole->troopType() == TroopType::CHLLG;
  return FightLayoutUtil::centerOf(attacks ? TroopType::DFEN : TroopType::CHLLG);
}

}  // namespace fight
