#pragma once

#include "features/arena/ArenaRollView.h"

namespace features::arena {

/// What the two tabs with a ladder share: the player's rank and prestige, and the rules button.
class ArenaLadderView : public View {
 public:
  virtual void updateView() = 0;

  int getDataCount() const { return int(_ladder->source().size()); }
  Ref<ArenaTargetRender> getItem(int index) const { return _ladder->getItem(index); }
  /// The declaration of that entry; empty outside the ladder.
  std::string getWordByIndex(int index) const;

 protected:
  ArenaLadderView(const std::string& skinName, Ref<ArenaRollView> ladder);
  void showStanding();

  const Skin _skin;
  const Ref<ArenaRollView> _ladder;
};

/// The opponents, and the time until the day's settlement.
class ArenaChallengeView : public ArenaLadderView {
 public:
  ArenaChallengeView();
  void updateView() override;

 private:
  void countDown();

  Countdown _settlement;
};

/// The top of the ladder.
class ArenaRankView : public ArenaLadderView {
 public:
  ArenaRankView();
  void updateView() final;
};

}  // namespace features::arena
