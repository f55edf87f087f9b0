/*
 * Asks for the latest hits and lets them flash up one by one at random places. The queue lives in
 * the model: answers fill it, and startPlayDamageInfo empties it from the front on a chain of
 * single timers.
 */
#include "features/challenges/boss/BossDamageFeed.h"

#include "features/challenges/boss/BossDamageInfoRender.h"
#include "game/state/Answer.h"
#include "game/state/activities/ActivityModel.h"
#include "game/widgets/Touches.h"
#include "net/commands/ActivityCmd.h"
#include "runtime/devices/Device.h"

namespace features::challenges {

namespace {

void takeDown(Node& line) {
  // Holds the line while it leaves its parent, which may have had the last reference to it.
  const Ref<View> kept = dynamic_cast<View*>(&line);
  kept->removeFromParent();
  kept->destroy();
}

Point placeForLine(double width) {
  constexpr Rect Field{150, 200, 400, 250};
  const double x = Field.x + (Field.width - width) * randomNumber();
  return {std::min(x, Mobile::rootWidth() - width), Field.y + Field.height * randomNumber()};
}

}  // namespace

BossDamageFeed::BossDamageFeed() {
  letTouchesThrough(*this);
  Mobile::stage()->on(Event::Activate, {this, &BossDamageFeed::updateBossDamage});
  Mobile::stage()->on(Event::Deactivate, {this, &BossDamageFeed::rest});
  poll();
  startPolling();  // the first answer may be a refusal
}

void BossDamageFeed::poll() {
  request(ActivityCmd::GET_DAMAGE_LIST);
}

void BossDamageFeed::startPolling() {
  Managers::timers().add({this, &BossDamageFeed::poll}, DAMAGE_SEND_TIME);
}

void BossDamageFeed::updateBossDamage() {
  const Ref<ActivityModel> model = ActivityModel::ins();
  if (model->bossHP <= 0) return stopPlayDamageInfo();
  // Puts the poll back after rest has removed it.
  startPolling();
  const int waiting = static_cast<int>(model->bossDamageInfo.size());
  // A running chain takes the new hits along at its old pace; a second one would double the speed.
  if (_isPlaying || waiting == 0) return;
  // Four hits give 2500 ms each. Beyond 10000 hits the division gives 0, hence the floor of 1.
  _pause = std::max(1, DAMAGE_SEND_TIME / waiting);
  startPlayDamageInfo();
}

void BossDamageFeed::startPlayDamageInfo() {
  auto& queue = ActivityModel::ins()->bossDamageInfo;
  if (!queue.empty()) {
    const auto line = make<BossDamageInfoRender>(*queue.front());
    queue.erase(queue.begin());
    const Point place = placeForLine(line->width());
    line->setPosition(place.x, place.y);
    addChild(line);
    line->showEffect(&takeDown);
  }
  _isPlaying = !queue.empty();
  if (_isPlaying) Managers::timers().add({this, &BossDamageFeed::startPlayDamageInfo}, _pause, 1);
}

// Stops the timers but keeps queue and lines, so that activation can go on from there.
// stopPlayDamageInfo clears those as well.
void BossDamageFeed::rest() {
  _isPlaying = false;
  Managers::timers().remove({this, &BossDamageFeed::poll});
  Managers::timers().remove({this, &BossDamageFeed::startPlayDamageInfo});
}

void BossDamageFeed::stopPlayDamageInfo() {
  rest();
  while (numChildren() > 0) takeDown(*childAt(0));
  ActivityModel::ins()->bossDamageInfo.clear();
}

void BossDamageFeed::destroy() {
  stopPlayDamageInfo();
  View::destroy();
}

}  // namespace features::challenges
