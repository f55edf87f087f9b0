#include "fight/replay/effects/FightFlip.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

Ref<FightFlip> FightFlip::at(Point place) {
  Ref<FightFlip> flip = FightFlipPoolVar.getIns();
  flip->setPosition(place.x, place.y);
  FightSceneVar->addFlip(flip);
  return flip;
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
  constexpr int GROWN = 5, FLOATS = 25, GONE = 30;  // frames
  constexpr double RISE = 8, FADE = 0.1;
  ++_frame;
  if (_frame <= GROWN) {
    setScale(static_cast<double>(_frame) / GROWN);
  } else if (_frame >= GONE) {
    FightFlipPoolVar.inject(this);
  } else if (_frame >= FLOATS) {
    setY(y() - RISE);
    setAlpha(alpha() - FADE);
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
