/*
 * Makes the looping effect on request and discards it again, with the pointer itself as the record
 * of whether one exists.
 */
#include "home/buttons/EffectButton.h"

#include "game/widgets/Discard.h"

namespace home {

void EffectButton::showEffect(bool shown, int id) {
  if (!shown) return dropEffect();
  if (_effect) return;
  _effect = make<EAnt>();
  _effect->setName("effect");
  _effect->setTouchable(false);
  _effect->setSmoothEnable(true);
  _effect->setPosition(width() / 2, height() / 2);
  addChildAt(_effect, 1);  // over the skin, under the dot
  _effect->setLaunchUpdateEventAble(true);
  _effect->on(Ant::EVENT_ANT_UPDATE, {this, &EffectButton::effectShows, true});
  _effect->updateAnt("ui", id);
  _effect->setLoop(true);
  _effect->play();
}

void EffectButton::dropEffect() {
  if (!_effect) return;
  discard(_effect);
  // Sent even if the pictures never loaded, so a false may come without an earlier true.
  effectShows(false);
}

}  // namespace home
