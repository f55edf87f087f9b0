/*
 * Pops up a row of glyphs and moves it by a frame counter. A caller takes one with at, then calls
 * flipNum or flipState, which fill the word, reset the counter and join the timeline. It grows
 * through frame 5, stands through 24, floats from 25 to 29 and goes to the pool at 30.
 */
#include "fight/replay/effects/FightFlip.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

Ref<FightFlip> FightFlip::at(Point place) {
  constexpr double Close = 20;
  Ref<FightFlip> flip = FightFlipPoolVar.getIns();
  flip->setPosition(place.x, place.y);
  FightSceneVar->addFlip(flip);
  for (const Ref<Node>& other : flip->parent()->children()) {
    const bool isCovered =
        std::abs(other->x() - place.x) < Close && std::abs(other->y() - place.y) < Close;
    if (other != flip && isCovered) other.as<FightFlip>()->makeWay();
  }
  return flip;
}

void FightFlip::makeWay() {
  setScale(1);
  // Frame 24, so the next step floats it; max keeps one that already floats from starting over.
  // The full scale is set because it may have been cut off while growing.
  _frame = std::max(_frame, FLOATS - 1);
}

void FightFlip::flipNum(int symbol, std::int64_t value, int color) {
  Glyphs glyphs = FightLinksDepotVar->getMathNums(value, color);
  glyphs.insert(glyphs.begin(), FightLinksDepotVar->getMathSymbol(symbol, color));
  flip(glyphs);
}

void FightFlip::flipState(int state) {
  flip({FightLinksDepotVar->getStateImg(state)});
}

void FightFlip::flip(const Glyphs& glyphs) {
  _word->init(glyphs);
  _word->centre();
  setScale(0);
  setAlpha(1);
  _frame = 0;
  joinTimeline(this);
}

void FightFlip::frameHandler() {
  constexpr double Rise = 8, Fade = 0.1;
  ++_frame;
  if (_frame <= GROWN) {
    setScale(static_cast<double>(_frame) / GROWN);
  } else if (_frame >= GONE) {
    FightFlipPoolVar.inject(this);
  } else if (_frame >= FLOATS) {
    setY(y() - Rise);
    // Five such steps lift it by 40 and fade it to half before it goes.
    setAlpha(alpha() - Fade);
  }
}

void FightFlip::revert() {
  leaveTimeline(this);
  removeFromParent();
}

void FightFlip::destroy() {
  const Ref<FightFlip> kept = this;
  revert();
  View::destroy();
}

}  // namespace fight
