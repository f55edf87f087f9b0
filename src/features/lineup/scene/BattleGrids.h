#pragma once

#include "data/types/ConstantType.h"
#include "features/lineup/LineupParts.h"
#include "game/guide/IGuide.h"

namespace features::lineup {

// What the hero of the selected position wears. Each grid has a button that leads to the other,
// and marks where something better lies in the bag.

/// Four pieces of equipment and two treasures.
class BattleEquipGridView : public View, public IGuide {
 public:
  BattleEquipGridView();
  void onMade() { initView(); }

  void show(const Ref<Hero>& hero);
  /// Empties and hides it.
  void clear();
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void showGear(int mainType);
  void slotTapped(int mainType);

  const Skin _skin{*this, "battle.equipGridView"};
  Ref<Hero> _hero;
  GearSet _worn;
};

/// Eight war souls, whose slots open one by one.
class BattleMuhonGridView : public View {
 public:
  BattleMuhonGridView();

  void show(const Ref<Hero>& hero);
  /// Empties and hides it.
  void clear();

 private:
  static int gateOf(int position) { return ConstantType::MUHON_GRID_OPEN_LEVEL + position - 1; }
  void showSoul(int position);
  void slotTapped(int position);

  const Skin _skin{*this, "battle.muhonGridView"};
  Ref<Hero> _hero;
};

}  // namespace features::lineup
