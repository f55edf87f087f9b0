/*
 * Plays pooled animations on the scene: once, in a loop, or for the length of a flight. A caller
 * takes one with at and then picks act, circu or fly. The play state decides whether it is on the
 * timeline, whose frames drive both the animation and the flight. The end of act or the arrival of
 * fly leads to finish.
 */
#include "fight/replay/effects/FightEffect.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

Ref<FightEffect> FightEffect::at(Point place, bool turned) {
  Ref<FightEffect> effect = FightEffectPoolVar.getIns();
  if (turned) effect->trun();
  effect->setPosition(place.x, place.y);
  FightSceneVar->addEffect(effect);
  return effect;
}

void FightEffect::act(const std::string& space, int id, Callback<> completeCallback) {
  _completeCallback = std::move(completeCallback);
  addCompleteScript({this, &FightEffect::finish});
  begin(space, id, false);
}

void FightEffect::circu(const std::string& space, int id) {
  begin(space, id, true);
}

void FightEffect::fly(const std::string& space, int id, Point end, bool rotate, double speed,
                      Callback<> completeCallback) {
  _completeCallback = std::move(completeCallback);
  // Set before begin, so that setPlayState finds a flight and joins the timeline even for a false
  // state.
  _flight.emplace(*this, end, rotate, speed);
  begin(space, id, true);
}

void FightEffect::begin(const std::string& space, int id, bool loop) {
  setLoop(loop);
  FightUtil::initAntRes(*this, space, id);
  play();
}

void FightEffect::frameHandler() {
  const bool flying = _flight.has_value();  // the step may end it, and begin its next use
  SequenceAnt::frameHandler();
  if (flying && _flight && _flight->step(*this)) finish();
}

/// A shot without an animation must arrive too.
void FightEffect::setPlayState(bool state) {
  SequenceAnt::setPlayState(state);
  state || _flight ? joinTimeline(this) : leaveTimeline(this);
}

/// It is back in the pool before the callback, which may clear the scene and use it anew.
void FightEffect::finish() {
  const Callback<> complete = _completeCallback;
  FightEffectPoolVar.inject(this);
  complete();
}

void FightEffect::revert() {
  // Leaving the parent may drop the last other reference; this one keeps the object alive until
  // the method is done.
  const Ref<FightEffect> kept = this;
  // Must be gone before stop: while a flight is set, setPlayState(false) joins the timeline
  // instead of leaving it.
  _flight.reset();
  _completeCallback = {};
  stop();
  removeAllCompleteScript();
  removeAllEnterFrameScript();
  update(nullptr, {});
  removeFromParent();
  // Undoes the position and the half turn of the last use.
  setMatrix({});
}

void FightEffect::destroy() {
  const Ref<FightEffect> kept = this;
  revert();
  SequenceAnt::destroy();
}

}  // namespace fight
