#pragma once

#include "game/state/activities/ActivityUtil.h"

namespace features::trials {

bool isAbovePlayer(int level);

/// The parts that a slot of the hub and a challenge in its windows both have.
class TrialCard {
 public:
  TrialCard(Skin skin, const std::string& picture);

  const Skin& skin() const { return _skin; }
  /// Greys the card and names the level, if the player has not reached it. Tells whether it did.
  bool lockBelow(int openLevel) const;
  /// It is hidden when no attempt is left.
  void showBadge(int attempts) const;
  void showStatus(const std::string& words) const;
  void showTimeLeft(double milliseconds) const;

 private:
  const Skin _skin;
};

}  // namespace features::trials
