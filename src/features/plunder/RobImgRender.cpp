/*
 * Writes a treasure's name in the colour of its star and leaves the chips to the circle, whose
 * absence before building is tolerated.
 */
#include "features/plunder/RobImgRender.h"

#include "game/state/Texts.h"

namespace features::plunder {

void RobImgRender::show(const Ref<TreasureConfig>& treasure) {
  skin().text("nameTF")->setHtmlText(colored(treasure->name, treasure->star));
  _circle->update(treasure);
}

void RobImgRender::updateCompound() {
  if (_circle) _circle->updateCompound();
}

Ref<Node> RobImgRender::getItemByIndex(int index) const {
  return _circle ? _circle->getItemByIndex(index) : nullptr;
}

}  // namespace features::plunder
