/*
 * Keeps the card of one daily challenge up to date with its lock, badge and countdown. Each
 * countdown runs to the end of the current phase and then starts the next, while the number of
 * entries changes only in update.
 */
#include "features/trials/LilianBaseButtton.h"

namespace features::trials {

LilianBaseButtton::LilianBaseButtton(const Skin& card, int challenge)
    : _card(std::in_place, card, "challenge" + std::to_string(challenge)), _challenge(challenge) {}

void LilianBaseButtton::update() {
  // After destroy the card is empty, so a late topic ends here.
  if (!_card || _card->lockBelow(ActivityUtil::challenge(_challenge)->openLevel)) return;
  _card->showBadge(ActivityUtil::challengesLeft(_challenge));
  _entries = ActivityUtil::entriesLeft(_challenge);
  countDown();
}

void LilianBaseButtton::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ACTIVITY_INFO)) update();
}

void LilianBaseButtton::countDown() {
  const Phase phase = phaseOf(ActivityUtil::dailyWindows(_challenge));
  _isFree = phase.isOpen;
  if (phase.end == 0) return;
  _countdown.start(phase.end, {this, &LilianBaseButtton::tick},
                   {this, &LilianBaseButtton::countDown});
}

void LilianBaseButtton::tick(double left) {
  constexpr int MayEnter = 2026, UsedUp = 2036;
  if (left > 0 && _isFree) return _card->showStatus(textOf(_entries > 0 ? MayEnter : UsedUp));
  _card->showTimeLeft(left);
}

// The countdown stops first, since tick uses the card without checking that it is there.
void LilianBaseButtton::destroy() {
  _countdown.stop();
  _card.reset();
  Button::destroy();
}

}  // namespace features::trials
