#include "game/widgets/cards/EquipCard.h"

namespace game {

EquipCard::EquipCard() {
  addChild(_picture);
  addChild(_border);  // the picture is as wide, and would hide it
  _picture->img().setSmoothCheckParent(true);
  _picture->shown = {this, &EquipCard::fitPicture};
}

void EquipCard::fitPicture() {
  const double own = _picture->img().bounds().width;
  if (own > 0) _picture->setScale(WIDTH / own);
  _picture->setSmoothing(true);
}

}  // namespace game
