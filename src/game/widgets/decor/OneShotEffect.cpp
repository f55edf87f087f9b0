/*
 * Plays an animation from a chosen frame and hides it when its complete script runs, so one object
 * serves for many starts.
 */
#include "game/widgets/decor/OneShotEffect.h"

#include "game/widgets/Touches.h"

namespace game {

OneShotEffect::OneShotEffect(int id, Callback<> ended) : _ended(std::move(ended)) {
  letTouchesThrough(*this);
  setVisible(false);
  updateAnt("ui", id);
  addCompleteScript({this, &OneShotEffect::end});
}

void OneShotEffect::start(int frame) {
  setVisible(true);
  gotoAndPlay(frame);
}

void OneShotEffect::startUnlessPlaying() {
  if (!playing()) start();
}

void OneShotEffect::hide() {
  stop();
  setVisible(false);
}

void OneShotEffect::end() {
  // Hidden first, so that a callback which starts it again is not undone.
  hide();
  _ended();
}

}  // namespace game
