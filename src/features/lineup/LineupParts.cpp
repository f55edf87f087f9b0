/*
 * Turns heroes, gear and war souls into the texts, cells and signs of the lineup's skins. Goods of
 * different kinds are first brought to one common look by lookOf, which showSlot then draws, so
 * the drawing need not know the kind. Table rows are looked up on the way, and goods without a row
 * come out as an empty slot. The functions keep no state of their own; a slot is reset in full on
 * each call.
 */
#include "features/lineup/LineupParts.h"

#include <numeric>

#include "core/utilities/Split.h"
#include "data/types/ColorType.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/goods/Cells.h"

namespace features::lineup {

namespace {

// Serves pieces and treasures alike, as both rows have a name and a star. The level is passed in
// because the two records keep it under different names.
template <class Row, class Goods>
std::optional<WornGoods> lookOfGear(int itemType, const Goods& goods, int level) {
  const auto row = LocalDataMgr::getCfg<Row>(goods.baseId);
  if (!row) return {};
  return WornGoods{itemType, goods.baseId, colored(row->name, row->star), row->star, level};
}

template <class Row, class Goods>
void putIntoSlots(GearSet& set, const std::vector<Ref<Goods>>& worn) {
  for (const Ref<Goods>& goods : worn) {
    const auto row = LocalDataMgr::getCfg<Row>(goods->baseId);
    // Main types count from 1 and slots from 0, so type 1 goes to slot 0 and type 6 to slot 5.
    // Types outside that range are skipped, as they would write past the array; of two goods with
    // one type the later stays.
    if (row && row->mainType >= 1 && row->mainType <= std::ssize(set))
      set[row->mainType - 1] = goods;
  }
}

std::string levelAgainstMainCard(const HeroFacts& facts) {
  constexpr int LevelText = 4007;
  const std::string own = std::to_string(facts.hero->level);
  // A hero of level 45 beside a main card of level 60 gives "45/60"; without a main card it is
  // just "45".
  return textOf(LevelText, facts.mainCard ? own + numbered("/", facts.mainCard->level) : own);
}

}  // namespace

std::string fateCountLabel(int count) {
  constexpr int FateCountText = 4019;
  return count > 0 ? textOf(FateCountText, count) : "";
}

Ref<List> positionsUpTo(int count) {
  // The count sizes the vector and so must not be negative; 3 gives the rows 0, 1 and 2.
  std::vector<int> positions(count);
  std::iota(positions.begin(), positions.end(), 0);
  return listOf(positions);
}

// Heroes

void showOrPickHero(const Ref<Hero>& hero) {
  if (hero) {
    pages::heroInfo.open({hero});
  } else {
    BattleUtil::openSelectHeroView(NAN);
  }
}

void showHeroFacts(const Skin& panel, const HeroFacts& facts) {
  const auto& [hero, role, totals, mainCard] = facts;
  // Both the hero and its table row are needed. If either is missing, the texts are emptied and
  // the sign for nobody shows, so nothing stays from the hero shown before.
  const bool isKnown = hero && role;
  const Skin head = panel.in("headMC"), bottom = panel.in("bottomMC");
  head.root()->setVisible(isKnown);
  head.text("nameTxt")->setHtmlText(isKnown ? withRanks(role->name, hero->ranks) : "");
  showStars(head, isKnown ? role->starLevel : 0);
  for (const char* part : {"words", "potential"}) bottom.show(part, isKnown);
  bottom.show("nobody", !isKnown);
  if (isKnown) showPotential(bottom, role->potential);
  showProperties(bottom, isKnown ? std::optional(totals) : std::nullopt);
  bottom.text("levelTxt")->setHtmlText(isKnown ? levelAgainstMainCard(facts) : "");
  bottom.text("refineNameTxt")->setHtmlText(isKnown ? fateNames(*role, *hero) : "");
}

std::string fateNames(const RoleConfig& role, const Hero& hero) {
  constexpr int NoFatesText = 4008, InALine = 3;
  // Both an empty field and a lone "0" mean that the card has no fates.
  if (role.fate.empty() || role.fate == "0") return textOf(NoFatesText);
  std::string html;
  const std::vector<int> ids = splitIntegers(role.fate);
  for (std::size_t i = 0; i < ids.size(); ++i) {
    const auto fate = LocalDataMgr::getCfg<FateConfig>(ids[i]);
    if (!fate) continue;
    // The separator goes before a name and depends on its index: a break before indexes 3 and 6, a
    // space otherwise. Five fates thus stand as three and two.
    if (i > 0) html += i % InALine == 0 ? "\n" : " ";
    // The row lists the fates the card can have, the hero those that are active.
    const bool isActive = std::ranges::count(hero.fates, ids[i]) > 0;
    html += colored(fate->name, isActive ? ColorType::WHITE : ColorType::GRAY3);
  }
  return html;
}

// Slots

std::optional<WornGoods> lookOf(const Gear& gear) {
  // A piece is looked at before a treasure, so the slot shows the piece if both are set.
  if (gear.equip)
    return lookOfGear<EquipConfig>(ItemType::EQUIP, *gear.equip, gear.equip->equipLevel);
  if (!gear.treasure) return {};
  return lookOfGear<TreasureConfig>(ItemType::TREASURE, *gear.treasure, gear.treasure->level);
}

std::optional<WornGoods> lookOf(const Ref<Muhon>& soul) {
  const auto row = soul ? LocalDataMgr::getCfg<MuhonConfig>(soul->baseId) : nullptr;
  if (!row) return {};
  return WornGoods{ItemType::MUHON, row->id, colored(row->name, row->quality), row->quality,
                   soul->level};
}

void showSlot(const Skin& slot, const std::optional<WornGoods>& goods) {
  const Ref<Grid> cell = cellIn(slot, "icon");
  cell->setVisible(goods.has_value());
  // An empty slot also clears its cell, so that the former picture does not return when the cell
  // is next shown.
  goods ? cell->setImgSource(goods->itemType, goods->baseId) : cell->clear();
  slot.text("nameTxt")->setHtmlText(goods ? goods->name : "");
  slot.text("lvTxt")->setText(goods ? std::to_string(goods->level) : "");
  slot.show("lvBg", goods.has_value());
  slot.show("nameBg", goods.has_value());
  // The star picks the frame of the level's background, so this needs goods.
  if (goods) slot.part("lvBg")->gotoAndStop(goods->star);
}

void showPlus(const Skin& slot, bool shown) {
  slot.show("plus", shown);
  const Ref<FadeComp> pulse = pulseIn(slot, "plus");
  // The pulse is stopped along with hiding, so it does not run on unseen.
  shown ? pulse->startEffect() : pulse->stopEffect();
}

void showLock(const Skin& slot, int gateId) {
  constexpr int OpensAtText = 4024;
  const bool isClosed = !OpenLevelUtil::isOpened(gateId, false);
  const int level = OpenLevelUtil::getOpenLevel(gateId);
  slot.show("lock", isClosed);
  // An opening level at or above the shield level is kept from the player: the lock shows without
  // a text.
  const bool tellsLevel = isClosed && level < OpenLevelUtil::SHIELD_LEVEL;
  slot.text("lock.levelTxt")->setText(tellsLevel ? textOf(OpensAtText, level) : "");
}

GearSet gearSetOf(const Equips& equips, const Treasures& treasures) {
  GearSet set;
  putIntoSlots<EquipConfig>(set, equips);
  putIntoSlots<TreasureConfig>(set, treasures);
  return set;
}

void openGearInfo(const Gear& gear) {
  // An empty place opens nothing.
  if (gear.equip) OpenPageUtil::openEquipInfoWin(gear.equip->id, gear.equip->baseId);
  if (gear.treasure) OpenPageUtil::openTreasureInfoWin(gear.treasure->id, gear.treasure->baseId);
}

}  // namespace features::lineup
