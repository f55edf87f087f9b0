#pragma once

#include "fight/results/RobBattleVO.h"

namespace fight {

/// What victory and defeat against a player have in common. Their gains and costs are worked out
/// here, only to be shown.
class RobResultWin : public Window {
 protected:
  /// `data` may be nothing; `type` is a `FightType`.
  RobResultWin(Ref<RobBattleVO> data, int type, bool modalAble);

  void showSides(const Skin& skin, double enemyPercent = 100) const;
  /// For plunder and the arena.
  std::optional<int> staminaCost() const;
  static void showGains(const Skin& skin, Skin::Path silverPart, int silver, int exp,
                        std::optional<int> stamina);
  /// A constant that the tables may lack.
  static std::optional<int> findConstant(int id);
  void replay();

  const Ref<RobBattleVO> _data;
  const int _type;
};

}  // namespace fight
