/*
 * Keeps the lineup as two tables of hero ids, one by place on the grid and one by slot, and turns
 * them into heroes through `HeroModel`. `enter` and `withdraw` treat the two together, so that a
 * hero's place and slot agree. An entry of 0 is empty, and the tables grow only when written to,
 * so their size says nothing about how many heroes are in them. The other methods pass on screen
 * choices and raise events.
 */
#include "game/state/goods/lineup/BattleModel.h"

#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"

namespace game {

namespace {

double entryOf(const Ids& table, int entry) {
  return entry >= 0 && entry < std::ssize(table) ? table[entry] : 0;
}

// `entry` must not be negative; both callers see to that. Growing fills the gap with 0: writing
// entry 4 of a table of 2 makes it 5 long, with entries 2 and 3 empty.
void setEntry(Ids& table, int entry, double heroId) {
  if (entry >= std::ssize(table)) table.resize(entry + 1);
  table[entry] = heroId;
}

// The entry is set to 0 rather than erased, because erasing would move all later heroes one place
// down.
bool clearEntry(Ids& table, double heroId) {
  auto found = std::ranges::find(table, heroId);
  if (found == table.end()) return false;
  *found = 0;
  return true;
}

// Covers `from` up to but not including `to`. Entries for which `HeroModel` has no hero are left
// out, so an index into the result is not a place or slot.
std::vector<Ref<Hero>> heldHeroes(const Ids& table, int from, int to) {
  const Ref<HeroModel> model = HeroModel::instance();
  std::vector<Ref<Hero>> heroes;
  for (int entry = from; entry < to; ++entry) {
    if (Ref<Hero> hero = model->getHeroById(entryOf(table, entry))) heroes.push_back(hero);
  }
  return heroes;
}

// If the gear is at its limit, the player's own level decides between the two texts. Otherwise
// silver is taken as the cause, and the plain tip appears only when no quick guide opened.
void tellWhyNothingRose(double heroId) {
  constexpr int NeedsPlayerLevel = 4015, AllAtTheTop = 4016;
  if (BattleUtil::heroEquipStrengthFull(heroId)) {
    const int level = playerLevel();
    TipsView::showTips(
        textOf(level >= constant(ConstantType::PLAYER_MAX_LEVEL) ? AllAtTheTop : NeedsPlayerLevel));
  } else if (!QuickGuideUtil::openLevelQuickGuideView(ItemType::PROPERTY,
                                                      PlayerAttributeKeys::SILVER)) {
    tellLacking(AttributeUtil::getAttributeName(PlayerAttributeKeys::SILVER));
  }
}

}  // namespace

Ref<BattleModel> BattleModel::instance() {
  return Managers::models().getInstance<BattleModel>();
}

double BattleModel::heroIdAtPlace(int place) const {
  return entryOf(battleHeroIds, place);
}

double BattleModel::heroIdInSlot(int slot) const {
  return entryOf(battleSelectHeroIds, slot);
}

void BattleModel::setHeroIdInSlot(int slot, double heroId) {
  if (slot >= 0) setEntry(battleSelectHeroIds, slot, heroId);
}

// The record counts from 1 and the tables from 0: position 0 and index 7 leave the grid alone and
// fill slot 6. An index of 0 becomes slot -1, which `setHeroIdInSlot` ignores. Former entries are
// not cleared, so a hero that moves has to be withdrawn first.
void BattleModel::enter(const Hero& hero) {
  if (hero.position >= 1 && hero.position <= PLACES)
    setEntry(battleHeroIds, hero.position - 1, hero.id);
  setHeroIdInSlot(hero.index - 1, hero.id);
}

bool BattleModel::withdraw(double heroId) {
  // Cleared in a statement of its own, since `||` would skip the second table once the hero was
  // found in the first.
  const bool wasOnGrid = clearEntry(battleHeroIds, heroId);
  return clearEntry(battleSelectHeroIds, heroId) || wasOnGrid;
}

Ref<Hero> BattleModel::getBattleHeroByIndex(int index) const {
  const Ref<Hero> hero = HeroModel::instance()->getHeroById(heroIdInSlot(index));
  // A hero whose own record has index 0 is in no slot, even if the table still names it.
  return hero && hero->index != 0 ? hero : nullptr;
}

std::vector<Ref<Hero>> BattleModel::getBattleHeros() const {
  return heldHeroes(battleHeroIds, 0, PLACES);
}

std::vector<int> BattleModel::getBattleHeroBaseIds() const {
  std::vector<int> bases;
  for (const Ref<Hero>& hero : heldHeroes(battleSelectHeroIds, 0, SLOTS))
    bases.push_back(hero->base);
  return bases;
}

int BattleModel::getBattlePartnerCount() const {
  // Slots 0 to 5 belong to the fighters, so the partners are counted from 6 to 15.
  return static_cast<int>(heldHeroes(battleSelectHeroIds, PLACES, SLOTS).size());
}

void BattleModel::updateOneKeyStrength(const std::vector<StrengthenedEquip>& oneKeyArr,
                                       const Ref<Hero>& hero) {
  oneKeyStrengthResult = oneKeyArr;
  // A pair stays only if both sides exist and the level differs: 10 to 12 is shown, 10 to 10 is
  // not. If none is left, the reason is told instead of opening an empty page.
  std::erase_if(oneKeyStrengthResult, [](const StrengthenedEquip& piece) {
    const auto& [before, after] = piece;
    return !before || !after || before->equipLevel == after->equipLevel;
  });
  if (oneKeyStrengthResult.empty()) return tellWhyNothingRose(hero->id);
  pages::strengthResult.open(oneKeyStrengthResult);
}

void BattleModel::updateBattleGrid(int gridType) {
  battleGridType = gridType;
  updateData({UpdateType::UPDATE_BATTLE_GRID});
}

void BattleModel::updateHeroEquip() {
  // The screen is left first, so the event comes after the return.
  SceneMgr::instance().back();
  updateHeroEquipWithoutBack();
}

void BattleModel::destroy() {
  battleHeroIds.clear();
  battleSelectHeroIds.clear();
  oneKeyStrengthResult.clear();
}

}  // namespace game
