/*
 * Moves the background and the defenders down by the same step on each frame, so they stay
 * together, while the attackers play their marching motion in place. The march calls back when the
 * background reaches its target.
 */
#include "fight/replay/scene/MarchAnt.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

void MarchAnt::start(double targetPos, Ref<Node> background, Roles challgs, Roles defencise,
                     Callback<> moveComplete) {
  _targetPos = targetPos;
  _background = std::move(background);
  _challgs = std::move(challgs);
  _defencise = std::move(defencise);
  _moveComplete = std::move(moveComplete);
  for (const Ref<FightRole>& role : _challgs) role->doAction(FightConst::A_MAP_MOVE, {}, {}, true);
  joinTimeline(this);
}

void MarchAnt::frameHandler() {
  const double left = _targetPos - _background->y();
  // If 20 were left at a speed of 8, the steps would be 8, 8 and 4; the last equals what is left,
  // which ends the march.
  const double step = std::min<double>(left, FightConst::MOVE_SPEED);
  for (const Ref<FightRole>& role : _defencise) role->setY(role->y() + step);
  _background->setY(_background->y() + step);
  if (step < left) return;
  // Copied, since clear empties the member before the call.
  const Callback<> complete = _moveComplete;
  clear();
  complete();
}

void MarchAnt::clear() {
  leaveTimeline(this);
  _moveComplete = {};
  _defencise.clear();
  for (const Ref<FightRole>& role : std::exchange(_challgs, {})) role->standAtHome();
  // A march cut short also leaves the background at its target; the defenders stay where they
  // were.
  if (const Ref<Node> background = std::exchange(_background, nullptr))
    background->setY(_targetPos);
}

}  // namespace fight
