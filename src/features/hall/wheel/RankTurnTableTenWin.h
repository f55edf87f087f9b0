#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "ui/players/ETween.h"

namespace features::hall {

/// One result, hidden until it is played.
class TurnTenComp : public View {
 public:
  explicit TurnTenComp(const RewardVO& goods);
  void play(Callback<> completed);

 private:
  const Skin _skin{*this, "GeneralActivity.TurnTenComp"};
  const Ref<ETween> _tween = make<ETween>();
};

/// Reveals the results of ten spins, one after another.
class RankTurnTableTenWin : public BaseEquipAlertWin {
 public:
  static constexpr std::size_t COUNT = 10;
  explicit RankTurnTableTenWin(const std::vector<RewardVO>& results);

 private:
  void revealNext();
  void shake();

  std::vector<Ref<TurnTenComp>> _cells;
  std::size_t _revealed = 0;
};

}  // namespace features::hall
