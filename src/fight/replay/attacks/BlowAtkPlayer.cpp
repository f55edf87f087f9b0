/*
 * Starts one effect per present target, whose frames land that target's blows and whose end lands
 * the remainder.
 */
#include "fight/replay/attacks/BlowAtkPlayer.h"

#include "fight/replay/figures/FightRole.h"

namespace fight {

void BlowAtkPlayer::showEffects() {
  forEachTarget([this](std::size_t index, const FightRole& target) {
    showEffect(target.place(), later(&BlowAtkPlayer::triggle, index),
               later(&BlowAtkPlayer::effectEnded, index));
  });
}

void BlowAtkPlayer::triggle(std::size_t index) {
  if (landBlow(index, "PartTrigglePlayer 分布触发多段攻击伤害为0")) shake();
}

void BlowAtkPlayer::effectEnded(std::size_t index) {
  // The remainder lands before the target is counted off, since the last count completes the
  // presentation.
  landRest(index);
  targetFinished();
}

}  // namespace fight
