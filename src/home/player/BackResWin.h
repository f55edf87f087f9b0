#pragma once

#include "game/widgets/inputs/TabBar.h"

namespace home {

/// Buys back for gold what the player missed: fruit on one page, energy and stamina on the other.
/// It checks nothing before it asks; the server decides.
class BackResWin : public Window, public ICareData {
 public:
  BackResWin();
  void updateData(const Topics& typeStack) override;

 private:
  enum Tab : int { FRUIT, ENERGY };

  void showTab(int tab);
  void showFruit();
  void showEnergy();

  Skin _skin{*this, "BackRes.Win"};
  const Skin _fruit = _skin.in("fruitView"), _energy = _skin.in("energyView");
};

}  // namespace home
