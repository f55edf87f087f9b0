/*
 * Shows a plate and a card from a config row. update fills or clears both, then calls layout,
 * which subclasses extend to place their own pieces.
 */
#include "fight/replay/figures/Role.h"

#include "game/widgets/Touches.h"

namespace fight {

Role::Role() {
  letTouchesThrough(*this);
  addChild(_plate);
  addChild(_card);
}

void Role::update(const Ref<RoleConfig>& config) {
  if (config) {
    _config = config;
    _plate->update(config->starLevel);
    _card->update(config->img);
  } else {
    clear();
  }
  layout();
}

void Role::layout() {
  // The shift rounds down: a plate 101 wide stands at -51.
  _plate->setPosition(toInt32(-_plate->realWidth()) >> 1, toInt32(-_plate->realHeight()) >> 1);
  _card->setPosition(_plate->x() + Plate::flootX, _plate->y() + Plate::flootY);
}

void Role::clear() {
  _config = nullptr;
  _plate->clear();
  _card->clear();
}

void Role::destroy() {
  clear();
  RoleBase::destroy();
}

}  // namespace fight
