#pragma once

#include "game/widgets/inputs/TabBar.h"

namespace home {

/// Fruit that was not picked, as energy or as stamina.
class BackResFruitView : public View {
 public:
  BackResFruitView();
  void update() const;

 private:
  const Skin _skin{*this, "BackRes.FruitView"};
};

/// Energy and stamina that did not recover.
class BackResEnergyView : public View {
 public:
  BackResEnergyView();
  void update() const;

 private:
  const Skin _skin{*this, "BackRes.EnergyView"};
};

/// Buys back for gold what the player missed: fruit on one page, energy and stamina on the other.
/// It checks nothing before it asks; the server decides.
class BackResWin : public Window, public ICareData {
 public:
  BackResWin();
  void updateData(const Topics& typeStack) override;

 private:
  enum Tab : int { FRUIT, ENERGY };

  void showTab(int tab);

  Skin _skin{*this, "BackRes.Win"};
  const Ref<BackResFruitView> _fruit = _skin.widget<BackResFruitView>("fruitView");
  const Ref<BackResEnergyView> _energy = _skin.widget<BackResEnergyView>("energyView");
};

}  // namespace home
