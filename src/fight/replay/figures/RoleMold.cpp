/*
 * Puts a name, anger stars and a health bar on the card and fills them from a unit. init sets the
 * home point and the pieces, then hands the numbers to changeAttributes, which also takes later
 * changes.
 */
#include "fight/replay/figures/RoleMold.h"

#include "game/state/player/PlayerAttributeKeys.h"

namespace fight {

RoleMold::RoleMold() {
  addChild(_angerBar);
  addChild(_hpBar);
  addChild(_nameBox);
}

void RoleMold::init(const Ref<FightUnit>& unitVo, int troopType, double firstX, double firstY) {
  constexpr int Stars = 4;
  _unitVo = unitVo;
  _troopType = troopType;
  _home = {firstX, firstY};
  setPosition(firstX, firstY);

  const auto row = LocalDataMgr::getCfg<RoleConfig>(unitVo->baseId);
  // A unit without a row still gets its name and bars, with star level 0.
  const int starLevel = row ? row->starLevel : 0;
  _angerBar->init(starLevel, unitVo->wuxing, Stars);
  _nameBox->update(unitVo->name, starLevel);
  // Named in full, because update does nothing in this class. It comes after the stars and the
  // name, since it runs layout, which reads their sizes.
  Role::update(row);
  // Keeps the last unit's health from staying when the attributes tell no HP.
  _hpBar->setHp(0);
  changeAttributes(unitVo->attrs);
}

void RoleMold::layout() {
  constexpr double StarsLeft = 9, StarsBottom = 8, NameBottom = 38;
  Role::layout();
  _angerBar->setPosition(_plate->x() + StarsLeft,
                         plateBottom() - _angerBar->height() - StarsBottom);
  _nameBox->setPosition(-_nameBox->width() / 2, plateBottom() - _nameBox->height() - NameBottom);
  locateHpBar();
}

void RoleMold::locateHpBar() {
  constexpr double Gap = 4;
  // A bar 100 wide on a plate 80 wide starts 10 to its left, so they share a middle.
  _hpBar->setPosition(_plate->x() - (toInt32(_hpBar->width() - _plate->realWidth()) >> 1),
                      plateBottom() + Gap);
}

void RoleMold::changeAttributes(const Attributes& attrChanges) {
  for (const Ref<AttributeVO>& attribute : attrChanges) {
    if (attribute->key == PlayerAttributeKeys::MAX_HP) _hpBar->setMaxHp(attribute->value);
    if (attribute->key == PlayerAttributeKeys::HP) _hpBar->setHp(attribute->value);
    if (attribute->key == PlayerAttributeKeys::POWER) _angerBar->setAnger(attribute->value);
  }
}

}  // namespace fight
