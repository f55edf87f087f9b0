/*
 * Makes an animation, sets it looping and starts it before it joins the parent; the returned
 * reference lets the caller control it later.
 */
#include "game/widgets/decor/LoopingEffect.h"

#include "game/widgets/Touches.h"

namespace game {

Ref<EAnt> loopEffect(Container& parent, int id, Point at, const std::string& space) {
  auto effect = make<EAnt>();
  effect->setSmoothEnable(true);
  letTouchesThrough(*effect);
  effect->setPosition(at.x, at.y);
  effect->updateAnt(space, id);
  effect->setLoop(true);
  effect->play();
  parent.addChild(effect);
  return effect;
}

}  // namespace game
