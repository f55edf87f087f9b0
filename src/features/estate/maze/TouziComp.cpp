/*
 * Spins a clip frame by frame and lands it on the rolled face. A spin ends when enough turns are
 * made and the number is known, whichever comes last.
 */
#include "features/estate/maze/TouziComp.h"

namespace features::estate {

void TouziComp::setSkinByMovie(const Ref<Clip>& clip) {
  _clip = clip;
  setPosition(clip->x(), clip->y());
  // Slips in at the clip's own depth, which must be read before the clip changes its parent.
  if (Container* holder = clip->parent()) holder->addChildAt(this, holder->indexOf(clip.get()));
  addChild(clip);
  clip->setPosition(0, 0);
  clip->setTouchChildren(false);
  clip->gotoAndStop(1);
}

void TouziComp::play() {
  _turns = 0;
  _hasNumber = false;
  _clip->gotoAndStop(1);
  on(Event::Frame, {this, &TouziComp::spin});
}

void TouziComp::spin() {
  constexpr int TurnStart = 2;
  if (_clip->currentFrame() < _clip->totalFrames()) return _clip->nextFrame();
  _clip->gotoAndStop(TurnStart);
  ++_turns;
  landIfReady();
}

void TouziComp::setNum(int value) {
  _value = value;
  _hasNumber = true;
  landIfReady();
}

void TouziComp::landIfReady() {
  // A number that comes in turn 2 waits for turn 5; one that comes after turn 7 lands at once.
  if (_turns < PLAY_TIMES || !_hasNumber) return;
  stop();
  _callback();
}

void TouziComp::stop() {
  off(Event::Frame, {this, &TouziComp::spin});
  _turns = 0;
  _clip->gotoAndStop(_value);
}

void TouziComp::setValue(int value) {
  _value = value;
  _clip->gotoAndStop(value);
}

}  // namespace features::estate
