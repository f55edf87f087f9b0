/*
 * A dark shape laid just above the background, which fades in and out by a fixed step of alpha on
 * each frame. It leaves the timeline when a fade is done, but after end it stays in the scene,
 * transparent, until stop.
 */
#include "fight/replay/players/TeamSkillModal.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

void TeamSkillModal::begin() {
  constexpr double Darkness = 0.8;
  clear();
  fillRect({0, 0, Mobile::rootWidth(), Mobile::rootHeight()}, 0x000000, Darkness);
  setAlpha(0);
  FightSceneVar->addChildAt(this, FightSceneVar->teamSkillLayer());
  fadeBy(FADE);
}

void TeamSkillModal::fadeBy(double step) {
  _fade = step;
  joinTimeline(this);
}

void TeamSkillModal::frameHandler() {
  // Rising from 0 by 0.12, the alpha is about 0.96 after eight frames; the ninth is clamped to 1,
  // which ends the fade.
  setAlpha(std::clamp(alpha() + _fade, 0.0, 1.0));
  if (alpha() == 0 || alpha() == 1) leaveTimeline(this);
}

void TeamSkillModal::stop() {
  leaveTimeline(this);
  removeFromParent();
}

}  // namespace fight
