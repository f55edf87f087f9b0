#pragma once

#include "data/tables/Configs.h"
#include "game/Words.h"
#include "game/state/goods/rules/Candidates.h"
#include "game/state/goods/rules/Properties.h"

namespace features::lineup {

// What the lineup's skins have in common, the player's own and another player's.

/// The name of one of a skin's numbered parts.
inline std::string numbered(const char* stem, int number) {
  return stem + std::to_string(number);
}
/// The rows of a list with one for each position: 0, 1 and so on.
Ref<List> positionsUpTo(int count);
/// How many fates a candidate takes part in; "" for none.
std::string fateCountLabel(int count);

/// What the hero picker fills; the values of `BattleModel::battleSelectOpenType`.
struct PickerTarget {
  enum : int { POSITION = 1, PARTNER = 2 };
};
/// What a tap on a slot of the lineup leads to: its hero's window, or without one the picker.
void showOrPickHero(const Ref<Hero>& hero);

/// The texts around a hero's figure.
struct HeroFacts {
  Ref<Hero> hero;
  Ref<RoleConfig> role;  ///< with its name as it is shown
  Properties totals = {};
  Ref<Hero> mainCard = {};  ///< of the same lineup, if it is known
};
/// Without a hero or a row they are emptied.
void showHeroFacts(const Skin& panel, const HeroFacts& facts);
/// The names of the card's fates, three on a line, the active ones bright.
std::string fateNames(const RoleConfig& role, const Hero& hero);

/// What a slot shows of the piece, treasure or war soul in it.
struct WornGoods {
  int itemType = 0, baseId = 0;
  std::string name;  ///< html
  int star = 0, level = 0;
};
/// Nothing for an empty slot, and for goods that their table lacks.
std::optional<WornGoods> lookOf(const Gear& gear);
std::optional<WornGoods> lookOf(const Ref<Muhon>& soul);
void showSlot(const Skin& slot, const std::optional<WornGoods>& goods);
/// The pulsing sign of a place that waits to be filled.
void showPlus(const Skin& slot, bool shown);
/// The level at which a closed place opens; that constant tells it.
void showLock(const Skin& slot, int gateId);

/// A hero's gear by its main type, less one.
using GearSet = std::array<Gear, 6>;
GearSet gearSetOf(const Equips& equips, const Treasures& treasures);
void openGearInfo(const Gear& gear);

}  // namespace features::lineup
