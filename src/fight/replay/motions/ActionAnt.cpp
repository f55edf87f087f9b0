/*
 * Plays one frame tween at a time on a role, and is on the fight's timeline only while it plays.
 */
#include "fight/replay/motions/ActionAnt.h"

#include "fight/replay/time/FightTimeline.h"

namespace fight {

void ActionAnt::action(Node& role, bool isInvert, int faDataId, FrameScript triggleCallback,
                       CompleteScript completeCallback) {
  // The old scripts must go before the new ones are added, or the replaced action would still call
  // back.
  removeAllCompleteScript();
  removeAllEnterFrameScript();
  _isInvert = isInvert;
  FrameTween::updateTween(&role, faDataId, std::move(triggleCallback));
  addCompleteScript(std::move(completeCallback));
  play();
}

Matrix ActionAnt::getMatrix(const FAFData& faf) const {
  Matrix matrix = faf.matrix;
  // Only the shift is turned round: (30, -10) becomes (-30, 10), while scale and rotation stay.
  if (_isInvert) {
    matrix.tx = -matrix.tx;
    matrix.ty = -matrix.ty;
  }
  return matrix;
}

void ActionAnt::setPlayState(bool state) {
  FrameTween::setPlayState(state);
  state ? joinTimeline(this) : leaveTimeline(this);
}

}  // namespace fight
