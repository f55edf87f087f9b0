#pragma once

#include "game/state/goods/Owned.h"

namespace game {

/// A piece of equipment before and after it was strengthened.
using StrengthenedEquip = std::pair<Ref<UserEquip>, Ref<UserEquip>>;

/// The lineup, and what its screens have chosen.
class BattleModel : public Model {
 public:
  static constexpr int PLACES = 6;  ///< of the grid; as many slots fight
  static constexpr int SLOTS = 16;  ///< the rest of them are the partners'

  static Ref<BattleModel> instance();

  // Heroes by their `position` and by their `index`, less one; 0 for none. `HeroModel` writes both.
  // They are empty before the first hero list, and the second ends with its last hero.
  Ids battleHeroIds, battleSelectHeroIds;
  /// Entries of the two, counted from 0; 0 beyond their ends.
  double heroIdAtPlace(int place) const;
  double heroIdInSlot(int slot) const;
  void setHeroIdInSlot(int slot, double heroId);
  /// Enters a hero where its record says.
  void enter(const Hero& hero);
  /// Takes a hero out of both, and tells whether it was in one.
  bool withdraw(double heroId);

  /// The hero of a slot, counted from 0.
  Ref<Hero> getBattleHeroByIndex(int index) const;
  /// Those on the grid, by place.
  std::vector<Ref<Hero>> getBattleHeros() const;
  /// Of all slots, the partners' too.
  std::vector<int> getBattleHeroBaseIds() const;
  int getBattleHeroCount() const { return static_cast<int>(getBattleHeros().size()); }
  int getBattlePartnerCount() const;

  int battleSelectIndex = 0;           ///< the slot that is shown, counted from 0
  int battleRefineSelectIndex = 0;     ///< the partner's slot that is chosen, 6 to 15
  int battleSelectOpenType = 0;        ///< the hero picker fills the first (1) or the second (2)
  double battleSelectEquipHeroId = 0;  ///< whose gear is being changed
  int battleMuhonPosition = 0;         ///< the slot for a war soul that is being filled
  int battleGridType = 0;              ///< 0 shows equipment and treasures, 1 war souls
  bool showEquipGuide = false;

  /// Shows the pieces that strengthening all of a hero's has raised, or tells why there are none.
  void updateOneKeyStrength(const std::vector<StrengthenedEquip>& oneKeyArr, const Ref<Hero>& hero);
  std::vector<StrengthenedEquip> oneKeyStrengthResult;

  void updateBattleGrid(int gridType);
  /// Leaves the screen on which the gear was chosen, too.
  void updateHeroEquip();
  void updateHeroEquipWithoutBack() { updateData({UpdateType::UPDATE_HERO_ONE_EQUIP}); }
  void updateUserEquip() { updateData({UpdateType::UPDATE_BATTLE_LIST_EQUIP}); }
  void battleSelectChange() { updateData({UpdateType::UPDATE_BATTLE_SELECT_CHANGE}); }
  void battleHeroChange() { updateData({UpdateType::UPDATE_BATTLE_LIST_HEROS}); }
  void updateBattleHero() { updateData({UpdateType::UPDATE_BATTLE_HERO}); }
  void updateFormationTip() { updateData({UpdateType::UPDATE_TIP_FORMATION_MENU}); }
  void updateRefineLayout() { updateData({UpdateType::UPDATE_REFINE_LAYOUT}); }

  void destroy() override;
};

}  // namespace game
