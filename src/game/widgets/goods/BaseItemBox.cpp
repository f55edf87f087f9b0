/*
 * Joins a picture to the background that a subclass provides, and lays it out again whenever new
 * image data arrives.
 */
#include "game/widgets/goods/BaseItemBox.h"

namespace game {

void BaseItemBox::onMade() {
  setTouchChildren(false);
  addChild(_picture);
  _picture->setSmoothing(true);
  _picture->shown = {this, &BaseItemBox::layout};
  initBackground();
  layout();
}

void BaseItemBox::layout() {
  if (!_background) return;
  _picture->setPosition(std::trunc(_background->width() / 2),
                        std::trunc(_background->height() / 2));
}

}  // namespace game
