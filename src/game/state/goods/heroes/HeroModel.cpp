/*
 * Keeps hero cards and chip stacks by id, beside lists of ids in the order of display. Cards
 * arrive as a full list, which replaces everything, or through `merge`, which also moves them
 * within the lineup of `BattleModel`. Chips pass through `storeChip`, which drops empty stacks and
 * tracks those that can make a card. Sorting waits until a whole batch is stored.
 */
#include "game/state/goods/heroes/HeroModel.h"

#include "game/state/Pages.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/rules/OpenPageUtil.h"

namespace game {

namespace {

Ref<RoleConfig> roleRow(int base) {
  return LocalDataMgr::getCfg<RoleConfig>(base);
}

// Slots from 1 to `PLACES` fight, higher ones belong to partners, and 0 means no slot.
bool fights(int slot) {
  return slot >= 1 && slot <= BattleModel::PLACES;
}

/// The greater goes first.
auto precedenceOf(const Ref<Hero>& card) {
  // Default values take over for an id without a card or a base without a table row, so sorting
  // never dereferences null.
  static const Hero noHero;
  static const RoleConfig noRole;
  const Hero& hero = card ? *card : noHero;
  const Ref<RoleConfig> row = roleRow(hero.base);
  const RoleConfig& role = row ? *row : noRole;
  // Tuples compare from left to right, so a place outweighs quality: a two-star card in slot 3
  // goes before a five-star card without a slot.
  return std::tuple(hero.index == 1, fights(hero.index), hero.index > BattleModel::PLACES,
                    role.starLevel, role.potential, hero.level, hero.exp, hero.base);
}

auto precedenceOf(const HeroChip& chip) {
  const Ref<RoleConfig> role = roleRow(chip.baseID);
  // Chips without a role row can't make a card and rank behind those that can. Both returns must
  // have the same tuple type, since `auto` allows only one.
  if (!role) return std::tuple(false, 0, 0, chip.baseID);
  return std::tuple(chip.num >= role->chips, role->starLevel, role->potential, role->id);
}

}  // namespace

Ref<HeroModel> HeroModel::instance() {
  return Managers::models().getInstance<HeroModel>();
}

void HeroModel::setListHeros(const std::vector<Ref<Hero>>& heros) {
  const Ref<BattleModel> lineup = BattleModel::instance();
  _listHeros.clear();
  _heroes.clear();
  // Both lineup tables start empty, because the loop below enters every card again from its own
  // place.
  lineup->battleHeroIds.assign(BattleModel::PLACES, 0);
  lineup->battleSelectHeroIds.clear();
  for (const Ref<Hero>& hero : heros) {
    // `put` tells whether the id was held before. A repeated id thus replaces the card without
    // being listed twice.
    const bool isNew = !_heroes.put(hero->id, hero);
    if (isNew && roleRow(hero->base)) _listHeros.push_back(hero->id);
    if (hero->index > BattleModel::PLACES) {
      lineup->setHeroIdInSlot(hero->index - 1, hero->id);
    } else {
      lineup->enter(*hero);
    }
  }
  sortHeros();
}

Ref<Hero> HeroModel::getMainRoleCard() const {
  auto found = std::ranges::find_if(_listHeros, [&](double id) { return isMainRoleCard(id); });
  return found == _listHeros.end() ? nullptr : getHeroById(*found);
}

void HeroModel::merge(const Ref<Hero>& hero, Merged& merged) {
  const Ref<BattleModel> lineup = BattleModel::instance();
  // `put` runs in any case, `withdraw` only if an older card had this id. The old place is cleared
  // before `enter` writes the new one, or a moved card would stand in two places.
  const bool wasPlaced = _heroes.put(hero->id, hero) && lineup->withdraw(hero->id);
  lineup->enter(*hero);
  if (wasPlaced || hero->position != 0 || hero->index != 0) merged.unsorted = true;

  if (holds(_listHeros, hero->id)) return;
  merged.unsorted = merged.gained = true;
  // A card without a role row stays reachable by id but is left out of the lists.
  if (!roleRow(hero->base)) return;
  _listHeros.push_back(hero->id);
  heroNewList.push_back(hero->id);
}

void HeroModel::updateHeroInfos(const std::vector<Ref<Hero>>& heros, bool showTip) {
  Merged merged;
  // The results are gathered over the batch, so the tip and the sorting each come at most once
  // however many cards arrive.
  for (const Ref<Hero>& hero : heros) {
    if (hero) merge(hero, merged);
  }
  if (merged.gained && showTip) updateHerosTip();
  if (merged.unsorted) sortHeros();
}

void HeroModel::updateHeroInfos(const Ref<Hero>& hero, bool showTip) {
  updateHeroInfos(std::vector{hero}, showTip);
}

void HeroModel::updateHeroAndFates(const std::vector<Ref<Hero>>& heros) {
  Merged merged;
  std::vector<FateChange> fates;
  for (const Ref<Hero>& hero : heros) {
    if (!hero) continue;
    const Ref<Hero> held = getHeroById(hero->id);
    // The old fates have to be copied before `merge` replaces the held card. A card not held
    // before compares with an empty list, so all its fates are new.
    fates.push_back({hero->id, held ? held->fates : std::vector<int>(), hero->fates});
    merge(hero, merged);
  }
  if (!fates.empty()) FateUtil::showRefineChangeTip(fates);
  if (merged.gained) updateHerosTip();
  if (!merged.unsorted) return;
  sortHeros();
  updateHeros();
}

void HeroModel::removeHero(const Ids& ids) {
  for (double id : ids) _heroes.remove(id);
  // The list follows the table: whatever id is no longer held there drops out.
  std::erase_if(_listHeros, [&](double id) { return !_heroes.containsKey(id); });
}

void HeroModel::resetHero(const Ids& ids) {
  for (double id : ids) {
    const Ref<Hero> hero = getHeroById(id);
    if (!hero) continue;
    // Changes the held cards in place. Level starts at 1, not 0, and as level and experience count
    // in the order, the list is sorted afterwards.
    hero->exp = hero->ranks = 0;
    hero->level = 1;
    hero->attrs.clear();
    hero->wuXing.clear();
  }
  sortHeros();
}

int HeroModel::slotOf(double heroId) const {
  const Ref<Hero> hero = getHeroById(heroId);
  // An unknown card and one without a slot both give 0, so the three questions below answer no for
  // either.
  return hero ? hero->index : 0;
}

bool HeroModel::isMainRoleCard(double heroId) const {
  return slotOf(heroId) == 1;
}

bool HeroModel::cardIdInArrange(double heroId) const {
  return fights(slotOf(heroId));
}

bool HeroModel::cardIdInPartner(double heroId) const {
  return slotOf(heroId) > BattleModel::PLACES;
}

bool HeroModel::refineRateByCardId(const Ref<Hero>& hero, int fateId) const {
  return hero && holds(hero->fates, fateId);
}

int HeroModel::heroCountByBaseId(int baseID, bool inBattle, const Ids& noIds) const {
  if (!roleRow(baseID)) return 0;
  return sumOver(_heroes, [&](const Hero& hero) {
    // Each match adds 1. Without `inBattle` the slot must be 0, which leaves out partners as well
    // as fighters.
    return hero.base == baseID && (inBattle || hero.index == 0) && !holds(noIds, hero.id);
  });
}

int HeroModel::sortHero(double aId, double bId) const {
  return greaterFirst(precedenceOf(getHeroById(aId)), precedenceOf(getHeroById(bId)));
}

void HeroModel::sortHeros() {
  sortGreaterFirst(_listHeros, [&](double id) { return precedenceOf(getHeroById(id)); });
}

void HeroModel::setListHeroClips(const std::vector<Ref<HeroChip>>& chips) {
  _chips.clear();
  _listHeroClips.clear();
  _listCombineClips.clear();
  updateHeroChips(chips);
}

int HeroModel::heroClipCountByBaseId(int baseID) const {
  return sumOver(_chips,
                 [&](const HeroChip& chip) { return chip.baseID == baseID ? chip.num : 0; });
}

int HeroModel::getChipCountById(double heroChipId) const {
  const Ref<HeroChip> chip = getHeroChipById(heroChipId);
  return chip ? chip->num : 0;
}

void HeroModel::updateHeroChips(const std::vector<Ref<HeroChip>>& chips) {
  if (chips.empty()) return;
  for (const Ref<HeroChip>& chip : chips) {
    if (chip) storeChip(chip);
  }
  sortChips();
}

void HeroModel::removeHeroChip(const Ids& ids) {
  for (double id : ids) {
    const Ref<HeroChip> chip = getHeroChipById(id);
    const Ref<RoleConfig> role = chip ? roleRow(chip->baseID) : nullptr;
    if (!role) continue;
    // With 50 chips and a cost of 30, 20 stay; the count never falls below 0, and a stack that
    // reaches 0 is dropped by `storeChip`.
    chip->num = std::max(chip->num - role->chips, 0);
    storeChip(chip);
  }
  sortChips();
}

void HeroModel::removeHeroChip(const GoodsChanges& changes) {
  for (const Ref<GoodsChangeVO>& change : changes) {
    const Ref<HeroChip> chip = change ? getHeroChipById(change->id) : nullptr;
    if (!chip) continue;
    // Here the change carries the new count of the stack, not a difference.
    chip->num = change->num;
    storeChip(chip);
  }
  sortChips();
}

void HeroModel::storeChip(const Ref<HeroChip>& chip) {
  if (chip->num <= 0) {
    _chips.remove(chip->id);
    std::erase(_listHeroClips, chip->id);
  } else if (!_chips.put(chip->id, chip)) {
    _listHeroClips.push_back(chip->id);
  }
  // Also needed for a stack that was just dropped, as its id may still be among those that make a
  // card.
  checkCombine(*chip);
}

void HeroModel::checkCombine(const HeroChip& chip) {
  const Ref<RoleConfig> role = roleRow(chip.baseID);
  if (!role) return;
  const bool noneBefore = _listCombineClips.empty();
  // The test for 0 matters where a role asks for no chips: an empty stack would otherwise count as
  // enough.
  if (chip.num <= 0 || chip.num < role->chips) {
    std::erase(_listCombineClips, chip.id);
  } else if (!holds(_listCombineClips, chip.id)) {
    _listCombineClips.push_back(chip.id);
  }
  // The tip is refreshed only when the list turns from empty to filled or back; a second complete
  // stack changes nothing for it.
  if (noneBefore != _listCombineClips.empty()) updateHerosTip();
}

void HeroModel::sortChips() {
  // Each listed id must have its stack in `_chips`, as the result is dereferenced unchecked.
  // `storeChip` keeps the two in step.
  sortGreaterFirst(_listHeroClips, [&](double id) { return precedenceOf(*getHeroChipById(id)); });
}

void HeroModel::setElementsIds(std::vector<int> ids) {
  constexpr std::size_t Columns = 3;
  _elementsIds = std::move(ids);
  // Fills up with 0 or cuts to three columns: {5} becomes {5,0,0}.
  _elementsIds.resize(Columns);
}

void HeroModel::addOpenElements(const std::vector<int>& ids) {
  for (int id : ids) {
    if (!holds(_elementsOpenIds, id)) _elementsOpenIds.push_back(id);
  }
}

void HeroModel::showHeroViw(int type, bool forceRefresh) {
  pages::heroes.visit(type, {.forceRefresh = forceRefresh});
}

void HeroModel::heroCombine(const Ref<Hero>& hero) {
  GetItemMgr& reveals = GetItemMgr::instance();
  // The card appears either in the reveal or on its info page, never both; the notice follows in
  // both cases.
  if (reveals.checkNeedShowItem(ItemType::CARD, hero->base)) {
    reveals.showItem(ItemType::CARD, hero->base);
  } else {
    OpenPageUtil::openInFront(pages::heroInfo, {hero});
  }
  updateData({UpdateType::UPDATE_HERO_COMBINE});
}

void HeroModel::destroy() {
  _heroes.clear();
  _chips.clear();
  _listHeros = _listHeroClips = _listCombineClips = heroNewList = strengthRoleSelectArr = Ids();
  _elementsIds.clear();
  _elementsOpenIds.clear();
}

}  // namespace game
