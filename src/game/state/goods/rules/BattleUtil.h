#pragma once

#include "game/state/goods/rules/Candidates.h"
#include "game/state/goods/rules/Properties.h"

namespace game {

/// The rules of the lineup: its entries, who and what may go into them, and its screens.
struct BattleUtil {
  static constexpr int BATTLE_OPEN_COUNT = 5;          ///< entries that open by level
  static constexpr int BATTLE_REFINE_OPEN_COUNT = 10;  ///< partner slots
  static constexpr int battleArrangeCount = BATTLE_OPEN_COUNT + 1;
  static constexpr int battleHeroCount = battleArrangeCount + BATTLE_REFINE_OPEN_COUNT;
  /// The slots that take treasures; 1 to 4 take equipment.
  static constexpr std::array EQUIP_TYPE{5, 6};
  /// The picture that marks where something better can be worn.
  static constexpr const char* HAS_DRESS_BMP = "battle.hasDressTipBmp";

  static bool isTreasureSlot(int type) { return std::ranges::count(EQUIP_TYPE, type) > 0; }

  /// The entries that are open at a level, the main card's included.
  static int battleOpenCount(int level);
  static int getMaxBattleHero();
  static int getMaxPartner();
  /// Whether an open entry is empty.
  static bool menuFormationTip();

  /// `viewType` 0 is the lineup, 1 the partners; `gridType` 0 the gear, 1 the war souls. A lineup
  /// that shows already stays as it is, unless `forceRefresh` is set; it always keeps its hero.
  static void openBattleView(int viewType = 0, int gridType = 0, int selectIndex = 0,
                             bool forceRefresh = false);
  static void openChangeBattleView();
  /// Lets the player pick who replaces that hero; false when there is nobody.
  static bool openSelectHeroView(double noHeroId);
  /// Lets the player pick what replaces `equip` in that slot, or tells where to get something.
  static void openChangeEquipView(const Ref<Hero>& hero, int type, const Gear& equip);

  static std::vector<HeroCandidate> getSelectHeroList(double noHeroId);
  /// All that fits the slot and is not worn by this hero.
  static std::vector<GearCandidate> getChangeEquipList(const Ref<Hero>& hero, int type);

  // What the texts of fates are coloured by
  static std::vector<int> getBattlesHeroBaseIds();
  static std::vector<int> getHeroEquipBaseIds(double heroId);
  static std::vector<int> getHeroTreasureBaseIds(double heroId);

  // The first of the lineup with the lowest rank, and level
  static Ref<Hero> getMinPhaseBattleHero();
  static Ref<Hero> getMinStrengthBattleHero();

  /// Whether all that the hero wears is at the highest level.
  static bool heroEquipStrengthFull(double heroId);
  /// Whether the cheapest next level among the hero's pieces can be paid; if not, the player is
  /// told.
  static bool heroOnekeyEquipSilver(double heroId);
};

}  // namespace game
