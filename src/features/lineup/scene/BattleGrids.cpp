/*
 * Shows what one hero wears, in one grid for equipment and treasures and another for war souls.
 * show stores the hero, fills the slots and makes the grid visible; taps on slots act on that
 * stored hero and do nothing while it is null. A tapped slot opens the info of what it holds, or
 * the changer when it is empty. The button to the other grid only asks BattleModel for the switch,
 * so neither grid touches the other.
 */
#include "features/lineup/scene/BattleGrids.h"

#include "features/lineup/BattleStep.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace features::lineup {

// Equipment and treasures

BattleEquipGridView::BattleEquipGridView() {
  _skin.button("muhonBtn", [] {
    // The tap checks the gate itself, as show merely pales the button.
    if (OpenLevelUtil::isOpened(ConstantType::MUHON_GRID_OPEN_LEVEL))
      BattleModel::instance()->updateBattleGrid(pages::Lineup::GRID_TYPE_MUHON);
  });
  // Types count from 1 while _worn counts from 0: equipItemMC_1 shows _worn[0].
  for (int type = 1; type <= std::ssize(_worn); ++type)
    _skin.onTap(numbered("equipItemMC_", type), {this, &BattleEquipGridView::slotTapped, type});
}

void BattleEquipGridView::show(const Ref<Hero>& hero) {
  _hero = hero;
  _worn = hero ? gearSetOf(EquipDressUtil::getHeroEquipsByHeroId(hero->id),
                           TreasureDressUtil::getHeroTreasuresByHeroId(hero->id))
               : GearSet{};
  for (int type = 1; type <= std::ssize(_worn); ++type) showGear(type);
  // Stands for the other grid, so it asks about better souls. Better gear is marked slot by slot
  // in showGear.
  _skin.show("betterMC", hero && HeroDressTipUtil::betterMuhonByHero(hero));
  _skin.button("muhonBtn")
      ->setPale(!OpenLevelUtil::isOpened(ConstantType::MUHON_GRID_OPEN_LEVEL, false));
  setVisible(true);
}

void BattleEquipGridView::clear() {
  // show ends by making the grid visible, so hiding has to come after it. The null hero also turns
  // off the taps on slots.
  show(nullptr);
  setVisible(false);
}

void BattleEquipGridView::showGear(int mainType) {
  const Skin slot = _skin.in(numbered("equipItemMC_", mainType));
  const Gear& gear = _worn[mainType - 1];
  // The two checks share a signature, so one call below serves both kinds of slot. The test of
  // _hero there comes first, and neither is called without a hero.
  const auto hasBetter = BattleUtil::isTreasureSlot(mainType)
                             ? &HeroDressTipUtil::betterTreasureDress
                             : &HeroDressTipUtil::betterEquipDress;
  showSlot(slot, lookOf(gear));
  showPlus(slot, _hero && !gear);
  slot.show("betterMC", _hero && hasBetter(_hero, mainType));
}

void BattleEquipGridView::slotTapped(int mainType) {
  if (!_hero) return;
  GuideMgr::instance().nextStep();
  const Gear gear = _worn[mainType - 1];
  gear ? openGearInfo(gear) : BattleUtil::openChangeEquipView(_hero, mainType, {});
}

Ref<Node> BattleEquipGridView::switchFun(const std::string& key, const std::string& compValue) {
  // compValue goes into the path as it stands: a value of 3 leads to equipItemMC_3.ground.
  return key == BattleStep::WEPAON_GIRD ? _skin.find<Node>("equipItemMC_" + compValue + ".ground")
                                        : nullptr;
}

// War souls

BattleMuhonGridView::BattleMuhonGridView() {
  _skin.button("gearBtn",
               [] { BattleModel::instance()->updateBattleGrid(pages::Lineup::GRID_TYPE_EQUIP); });
  for (int position = 1; position <= MuhonUtil::MUHON_GRID_COUNT; ++position)
    _skin.onTap(numbered("muhonMC_", position), {this, &BattleMuhonGridView::slotTapped, position});
}

void BattleMuhonGridView::show(const Ref<Hero>& hero) {
  _hero = hero;
  for (int position = 1; position <= MuhonUtil::MUHON_GRID_COUNT; ++position) showSoul(position);
  // The mirror of the mark in the other grid: here it tells of better equipment.
  _skin.show("betterMC", hero && HeroDressTipUtil::betterEquipByHero(hero));
  setVisible(true);
}

void BattleMuhonGridView::clear() {
  show(nullptr);
  setVisible(false);
}

void BattleMuhonGridView::showSoul(int position) {
  const Skin slot = _skin.in(numbered("muhonMC_", position));
  const Ref<Muhon> soul = _hero ? MuhonUtil::getHeroMuhonByPosition(_hero->id, position) : nullptr;
  // Each position has its own gate: gateOf(1) is MUHON_GRID_OPEN_LEVEL itself and gateOf(3) lies
  // two above it, so those ids must stay consecutive. A slot whose gate is closed gets neither
  // plus nor mark.
  const bool isUsable = _hero && OpenLevelUtil::isOpened(gateOf(position), false);
  showSlot(slot, lookOf(soul));
  showLock(slot, gateOf(position));
  showPlus(slot, isUsable && !soul);
  slot.show("betterMC", isUsable && HeroDressTipUtil::betterMuhonDress(_hero, soul));
}

void BattleMuhonGridView::slotTapped(int position) {
  if (!_hero || !OpenLevelUtil::isOpened(gateOf(position))) return;
  // Hero and position are noted in the model before either window opens, for a filled slot as for
  // an empty one.
  BattleModel::instance()->battleSelectEquipHeroId = _hero->id;
  BattleModel::instance()->battleMuhonPosition = position;
  // The grid keeps no souls of its own, so the tap looks up what lies there now.
  if (const Ref<Muhon> soul = MuhonUtil::getHeroMuhonByPosition(_hero->id, position)) {
    pages::soulInfo.open(soul, pages::SoulInfoMode::TYPE_ALL);
  } else {
    MuhonUtil::openChangeMuhon(_hero, position);
  }
}

}  // namespace features::lineup
