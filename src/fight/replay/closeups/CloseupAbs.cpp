/*
 * Runs a close-up as a list of pieces driven through one timeline entry. Subclasses add the pieces
 * and name the one whose completion ends the show. begin rewinds them all, frameHandler steps
 * them, and end either hides the close-up or leaves it standing still before it reports.
 */
#include "fight/replay/closeups/CloseupAbs.h"

#include "data/AntData.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/time/FightTimeline.h"
#include "game/widgets/Touches.h"

namespace fight {

CloseupAbs::CloseupAbs() {
  setVisible(false);
  letTouchesThrough(*this);
}

Ref<SequenceAnt> CloseupAbs::addAnimation(int id) {
  auto animation = make<SequenceAnt>();
  animation->setSmoothEnable(true);
  FightUtil::initAntRes(*animation, AntDataSpace::FEATURE, id);
  addChild(animation);
  _pieces.push_back(animation);
  return animation;
}

Ref<FrameTween> CloseupAbs::addTweened(const Ref<Node>& node, int tweenId) {
  auto tween = make<FrameTween>();
  tween->updateTween(node, tweenId);
  addChild(node);
  _pieces.push_back(tween);
  return tween;
}

void CloseupAbs::begin(Callback<> completeCallback) {
  _completeCallback = std::move(completeCallback);
  for (const Ref<PlayHead>& piece : _pieces) piece->gotoAndPlay(0);
  setVisible(true);
  joinTimeline(this);
}

void CloseupAbs::frameHandler() {
  // By index: what follows its end may destroy it
  for (std::size_t index = 0; index < _pieces.size(); ++index) _pieces[index]->frameHandler();
}

void CloseupAbs::end() {
  // Taken out of the field first, because clear empties it and the callback may start this
  // close-up again with a new one.
  const Callback<> complete = std::exchange(_completeCallback, {});
  staysShown() ? leaveTimeline(this) : clear();
  complete();
}

void CloseupAbs::clear() {
  setVisible(false);
  leaveTimeline(this);
  _completeCallback = {};
}

void CloseupAbs::destroy() {
  clear();
  _pieces.clear();
  View::destroy();
}

}  // namespace fight
