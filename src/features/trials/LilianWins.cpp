/*
 * Offers two daily challenges side by side and leads from the chosen one to its own window. The
 * derived constructors call `offer` for each half of the skin, and a press comes back to `choose`
 * with the button's index. The way into the fight travels along as a callback, which the next
 * window runs later.
 */
#include "features/trials/LilianWins.h"

#include "features/trials/ChallengeEntry.h"
#include "game/state/Pages.h"

namespace features::trials {

ChallengePairWin::ChallengePairWin(const std::string& skinName) : BaseEquipAlertWin(skinName) {
  _panel.closeButton("close");
}

void ChallengePairWin::offer(const std::string& part, int challenge) {
  const Skin card = _panel.in(part);
  // The size before the insertion is the index this button is about to get: 0 for the first offer,
  // 1 for the second. Removing or reordering buttons would break `choose`.
  const auto button = card.button<LilianBaseButtton>(
      "btn", {this, &ChallengePairWin::choose, _buttons.size()}, card, challenge);
  _buttons.emplace_back(button)->update();
}

void ChallengePairWin::choose(std::size_t index) {
  const int id = _buttons[index]->challenge(), opening = _buttons[index]->getIsOpening();
  const auto entry = [id] {  // its free time may end or begin while the window is open
    return ChallengeEntry{id, phaseOf(ActivityUtil::dailyWindows(id)).isOpen};
  };
  if (ActivityType::paysByDamage(id)) {
    pages::damageChallenge.open(id, [entry] { entry().enterResource(); }, opening);
  } else {
    pages::modeChallenge.open(id, [entry](int mode) { entry().enterTreasure(mode); }, opening);
  }
  close();
}

Ref<Node> ChallengePairWin::guideBtn(const std::string& challenge) {
  for (const auto& button : _buttons) {
    if (std::to_string(button->challenge()) == challenge) return button;
  }
  return nullptr;
}

LilianResWin::LilianResWin() : ChallengePairWin("lilian.resWin") {
  offer("silver", ActivityType::ACTIVITY_SLIVER);
  offer("wakan", ActivityType::ACTIVITY_WAKAN);
}

LilianTreWin::LilianTreWin() : ChallengePairWin("lilian.treWin") {
  offer("treasure", ActivityType::ACTIVITY_TREASURE);
  offer("horse", ActivityType::ACTIVITY_HORSE);
}

}  // namespace features::trials
