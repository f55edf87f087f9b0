/*
 * Shows a talk step as bubbles over a half-transparent backdrop, and moves the guide on at a
 * click.
 */
#include "game/guide/GuideConverStation.h"

#include "core/utilities/Split.h"
#include "game/guide/GuideBubble.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "runtime/display/Shape.h"

namespace game {

GuideConverStation::GuideConverStation() {
  constexpr double Darkness = 0.5;
  const auto backdrop = make<Shape>();
  backdrop->fillRect({0, 0, Mobile::rootWidth(), Mobile::rootHeight()}, 0, Darkness);
  addChild(backdrop);
  on(PointerEvent::Click, {this, &GuideConverStation::goOn});

  const Ref<GuideConfig> step = GuideMgr::instance().currentRow();
  if (!step) return;
  // Kept from the start; without a row it stays 0, which nextStep takes as the successor of the
  // current step.
  _nextID = step->nextID;
  const auto speakers = split(step->cValue), texts = split(step->conversation, '|'),
             places = split(step->XY, '|');
  // The shortest list decides: three speakers with two texts give two bubbles.
  for (std::size_t i = 0; i < std::min({speakers.size(), texts.size(), places.size()}); ++i) {
    const auto bubble = make<GuideBubble>(speakers[i]);
    bubble->say(texts[i], places[i]);
    addChild(bubble);
  }
}

/// It closes first, since the next step may be a talk too.
void GuideConverStation::goOn() {
  const int next = _nextID;
  pages::guideTalk.close();
  // Forced, because a talk shows no overlay and nextStep would otherwise do nothing.
  GuideMgr::instance().nextStep(next, true);
}

}  // namespace game
