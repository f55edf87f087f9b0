/*
 * Plays an animation on request, then hides it and tells the owner. It takes no touches.
 */
#include "features/equipment/parts/GrowthEffect.h"

namespace features::equipment {

GrowthEffect::GrowthEffect(int id, Callback<> ended) : _ended(std::move(ended)) {
  setTouchable(false);
  setTouchChildren(false);
  setVisible(false);
  updateAnt("ui", id);
  addCompleteScript({this, &GrowthEffect::end});
}

void GrowthEffect::start(int frame) {
  setVisible(true);
  gotoAndPlay(frame);
}

void GrowthEffect::hide() {
  stop();
  setVisible(false);
}

void GrowthEffect::end() {
  // Hiding comes first, so a callback that starts the effect again isn't undone.
  hide();
  _ended();
}

}  // namespace features::equipment
