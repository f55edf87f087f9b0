#pragma once

#include "game/Words.h"

namespace fight {

/// The round counter.
class FightTopView final : public Gui {
 public:
  FightTopView();
  void updateMaxRound(int max);
  void updateRound(int round);

 private:
  Skin _skin{*this, "fight.TopUI"};
  int _round = 0, _totalRounds = 0;
};

/// The buttons for speed and skipping.
class FightBtnView final : public Gui {
 public:
  FightBtnView();
  void updateQuick(int grade);

 private:
  void layout();

  Skin _skin{*this, "fight.BottomUI"};
};

}  // namespace fight
