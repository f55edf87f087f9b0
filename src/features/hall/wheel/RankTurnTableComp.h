#pragma once

#include "features/hall/wheel/Wheel.h"
#include "ui/players/EAnt.h"

namespace features::hall {

/// The ring of prizes, and the highlight that runs round it.
class RankTurnTableComp : public View {
 public:
  RankTurnTableComp();
  void updateRewards(const std::vector<RewardVO>& slots);
  /// `ended` follows a moment after the highlight has stopped on that position.
  void startRoll(int target, Callback<> ended);

 private:
  static std::string boxAt(int position);
  void select(int position);
  void advance();
  void sparkle();

  const Skin _skin{*this, "GeneralActivity.RankTurnComp"};
  const Ref<EAnt> _sparkle = _skin.widget<EAnt>("cursor.sparkle");
  std::vector<Wheel::Step> _steps;
  std::size_t _next = 0;
  int _position = 0;
  Callback<> _ended;
};

}  // namespace features::hall
