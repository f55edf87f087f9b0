/*
 * Sets up the parts of a trial's card and fills them in: the picture, the badge with the attempts,
 * the status words and the level lock. `lockBelow` wipes badge and status of a locked card, so
 * callers fill them in after it has returned false.
 */
#include "features/trials/TrialCard.h"

#include "game/state/Texts.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/Touches.h"

namespace features::trials {

// The level itself already suffices: at level 30, an opening level of 30 gives false and 31 gives
// true.
bool isAbovePlayer(int level) {
  return level > playerLevel();
}

TrialCard::TrialCard(Skin skin, const std::string& picture) : _skin(std::move(skin)) {
  _skin.image("art")->setSource("resource/img/ui/trials/" + picture + ".img");
  for (const char* part : {"countTxt", "openTxt"}) _skin.text(part)->setTouchable(false);
  letTouchesThrough(*_skin.part("tipMC"));
  showBadge(0);
}

bool TrialCard::lockBelow(int openLevel) const {
  const bool isLocked = isAbovePlayer(openLevel);
  _skin.button("btn")->setEnabled(!isLocked);
  _skin.text("openTxt")->setText(isLocked ? std::to_string(openLevel) + "级开启" : "");
  if (isLocked) {
    showBadge(0);
    showStatus("");
  }
  return isLocked;
}

void TrialCard::showBadge(int attempts) const {
  _skin.show("tipMC", attempts > 0);
  _skin.text("tipMC.countTxt")->setText(attempts > 0 ? std::to_string(attempts) : "");
}

void TrialCard::showStatus(const std::string& words) const {
  _skin.text("countTxt")->setText(words);
}

// At zero or below the text is emptied, so a finished countdown leaves no clock standing.
void TrialCard::showTimeLeft(double milliseconds) const {
  showStatus(milliseconds > 0 ? clockText(milliseconds) : "");
}

}  // namespace features::trials
