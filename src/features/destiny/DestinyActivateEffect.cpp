/*
 * Shows a window of nine nodes onto the chain and moves it on by one. `updateByDestinyId` fills
 * the slots at rest; `activateDestiny` cross-fades the front node into its lit look, then `slide`
 * moves the nodes and `slideEnded` hands back to the caller. `_playing` blocks updates in between,
 * so the caller has to give the new id from the callback.
 */
#include "features/destiny/DestinyActivateEffect.h"

#include "game/state/destiny/DestinyUtil.h"
#include "game/widgets/Touches.h"
#include "ui/tween/AnimationMgr.h"

namespace features::destiny {

DestinyActivateEffect::DestinyActivateEffect() {
  letTouchesThrough(*this);
  for (int slot = 0; slot < EFFECT_COUNT; ++slot) put(_nodes[slot] = make<DestinyNode>(), slot);
  // Added after the nodes, so that the fading copy lies above the front node and the hint above
  // both.
  put(_fading, CUR_EFFECT_INDEX);
  put(_hint, CUR_EFFECT_INDEX);
  _hint->setLoop(true);
  _hint->updateAnt("ui", HINT_ANIMATION);
  showHint(true);
}

void DestinyActivateEffect::put(const Ref<Node>& node, int slot) {
  const auto [place, scale] = EFFECT_CFG[slot];
  node->setPosition(place.x, place.y);
  node->setScale(scale);
  if (!node->parent()) addChild(node);
}

void DestinyActivateEffect::showHint(bool shown) {
  _hint->setVisible(shown);
  shown ? _hint->play() : _hint->pause();
}

void DestinyActivateEffect::updateByDestinyId(int id) {
  if (_playing || _next == id + 1) return;
  _next = id + 1;
  for (int slot = 0; slot < EFFECT_COUNT; ++slot) {
    // Ids fall as slots rise: with node 20 next, slot 0 holds 25, slot 5 holds 20 and slot 8 holds
    // 17. Those below 20 are lit.
    const int nodeId = _next + CUR_EFFECT_INDEX - slot;
    // The chain's last node shines as soon as it is in front
    _nodes[slot]->show(nodeId,
                       nodeId < _next || (nodeId == _next && DestinyUtil::destinyIdIsMax(nodeId)));
    put(_nodes[slot], slot);
  }
  showHint(!DestinyUtil::destinyIdIsMax(id));
}

void DestinyActivateEffect::activateDestiny(Callback<> endCallFun) {
  _endCallFun = std::move(endCallFun);
  _playing = true;
  showHint(false);

  const Ref<DestinyNode>& front = _nodes[CUR_EFFECT_INDEX];
  // The unlit copy covers the front node and fades out while the lit node fades in beneath it. Its
  // alpha is set back to 1 because the last run faded it out.
  _fading->show(_next, false);
  _fading->setAlpha(1);
  front->show(_next, true);
  front->setAlpha(0);
  Managers::animations().fadeout(_fading);
  Managers::animations().fadein(front, {this, &DestinyActivateEffect::slide});
}

void DestinyActivateEffect::slide() {
  _fading->setVisible(false);
  // The last slot has no place to move on to, so its node vanishes before the slide.
  _nodes.back()->setVisible(false);
  // The farthest starts last, so that its end is the end of all
  for (int slot = EFFECT_COUNT - 2; slot >= 0; --slot) {
    const Slot &from = EFFECT_CFG[slot], &to = EFFECT_CFG[slot + 1];
    AnimationMgr::Callback arrived;
    if (slot == 0) arrived = {this, &DestinyActivateEffect::slideEnded};
    // The change is split over the slide's steps: from 0.25 to 0.3 in 10 steps is 0.005 a step, so
    // size and place arrive together.
    Managers::animations().scaleBySize(_nodes[slot], to.scale, {}, {},
                                       std::abs(to.scale - from.scale) / MOVE_SPEED);
    Managers::animations().moveByCount(_nodes[slot], to.place, arrived, {}, MOVE_SPEED);
  }
}

void DestinyActivateEffect::slideEnded() {
  // The hidden last node becomes slot 0 and the others go up by one, so that each index again
  // matches the place its node has reached.
  std::ranges::rotate(_nodes, _nodes.end() - 1);
  for (const Ref<DestinyNode>& node : _nodes) {
    for (int tween : {AnimationType::MOVE, AnimationType::SCALE})
      Managers::animations().stopAnimation(tween, node, false);
  }
  // Both are reset before the callback, whose `updateByDestinyId` would otherwise return early:
  // while playing, or if the id hasn't changed.
  _next = NO_NODE;
  _playing = false;
  // Taken out of the member first, so the callback may itself start another activation.
  std::exchange(_endCallFun, {})();
}

}  // namespace features::destiny
