/*
 * Runs a highlight round the ring of prizes until it stops on the target. startRoll takes the
 * steps from Wheel::roll, and advance shows one step per call, sparkles on the last and then calls
 * the callback. Positions count along the ring; boxAt turns them into the skin's box names.
 */
#include "features/hall/wheel/RankTurnTableComp.h"

#include "game/widgets/goods/Cells.h"
#include "runtime/devices/Device.h"

namespace features::hall {

RankTurnTableComp::RankTurnTableComp() {
  constexpr int SparkleAnt = 6;
  _sparkle->updateAnt("ui", SparkleAnt);
  _sparkle->setLoop(true);
  _sparkle->setVisible(false);
  select(0);
}

std::string RankTurnTableComp::boxAt(int position) {
  return "box" + std::to_string(Wheel::SEQUENCE.at(position));
}

void RankTurnTableComp::updateRewards(const std::vector<RewardVO>& slots) {
  // Slot 0 belongs to result 1. A drawn result goes through the same matchReward2 to its target,
  // so the highlight stops on the box that shows its prize.
  for (int i = 0; i < std::ssize(slots); ++i)
    goodsIn(_skin, boxAt(Wheel::matchReward2(i + 1)), slots[i]);
}

void RankTurnTableComp::select(int position) {
  _position = position;
  const Ref<Node> box = _skin.part<Node>(boxAt(position));
  _skin.part("cursor")->setPosition(box->x(), box->y());
}

void RankTurnTableComp::startRoll(int target, Callback<> ended) {
  _sparkle->stop();
  _sparkle->setVisible(false);
  _steps = Wheel::roll(_position, target, static_cast<int>(randomNumber() * 3));
  _next = 0;
  _ended = std::move(ended);
  advance();
}

void RankTurnTableComp::advance() {
  constexpr int Pause = 300;
  const SimpleTimer::Call again{this, &RankTurnTableComp::advance};
  if (_next == _steps.size()) {
    Managers::timers().remove(again);
    // _ended is emptied before the call, so a callback that starts another roll keeps the one it
    // sets.
    return std::exchange(_ended, {})();
  }
  select(_steps[_next++].position);
  const bool hasStopped = _next == _steps.size();
  if (hasStopped) sparkle();
  // Waits for the time of the step to come. The first step's own wait is never read, since
  // startRoll shows that step at once.
  Managers::timers().add(again, hasStopped ? Pause : _steps[_next].wait);
}

void RankTurnTableComp::sparkle() {
  _sparkle->setVisible(true);
  _sparkle->play();
}

}  // namespace features::hall
