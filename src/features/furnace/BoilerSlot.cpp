/*
 * Fills and empties one place in the furnace. The id of the held entry is the only sign of whether
 * the place is filled, and both filling and emptying dispatch CHANGED so that listeners can read
 * the new state.
 */
#include "features/furnace/BoilerSlot.h"

#include "data/tables/Configs.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"

namespace features::furnace {

BoilerBaseItmeBox::BoilerBaseItmeBox() {
  _fire->updateAnt("ui", BurnAnimation);
  _fire->addCompleteScript({this, &BoilerBaseItmeBox::burnt});
  on(PointerEvent::Click, {this, &BoilerBaseItmeBox::tapped});
  // The fire stays hidden until something burns, and clean(false) brings the place to its empty
  // look.
  burnt();
  clean(false);
}

void BoilerBaseItmeBox::setImageByBaseIdAndType(const Ref<BoilerData>& entry, int kind) {
  if (entry->id == 0) return;
  _viewData = entry;
  // Only one of the two is set below: rStar for heroes, eStar for equipment and treasures. Without
  // a config row both stay 0.
  entry->rStar = entry->eStar = 0;
  if (kind == RebirthAndRefineType::CARD) {
    if (const auto row = LocalDataMgr::getCfg<RoleConfig>(entry->baseID))
      show(ItemType::CARD, row->name, entry->rStar = row->starLevel);
  } else if (kind == RebirthAndRefineType::EQUIP) {
    if (const auto row = LocalDataMgr::getCfg<EquipConfig>(entry->baseID))
      show(ItemType::EQUIP, row->name, entry->eStar = row->star);
  } else if (const auto row = LocalDataMgr::getCfg<TreasureConfig>(entry->baseID)) {
    show(ItemType::TREASURE, row->name, entry->eStar = row->star);
  }
}

void BoilerBaseItmeBox::show(int itemType, const std::string& name, int stars) {
  _cell->setImgSource(itemType, _viewData->baseID);
  _cell->setItemName(colored(name, stars));
  _cell->setVisible(true);
  _plus->clear();
  dispatch(make<Event>(CHANGED));
}

void BoilerBaseItmeBox::clean(bool playMC) {
  // This test must come before the id is cleared, or nothing would ever burn.
  if (playMC && isFilled()) {
    _fire->setVisible(true);
    _fire->gotoAndPlay(0);
  }
  _viewData->id = 0;
  _cell->clear();
  _cell->setVisible(false);
  _plus->startEffect();
  dispatch(make<Event>(CHANGED));
}

}  // namespace features::furnace
