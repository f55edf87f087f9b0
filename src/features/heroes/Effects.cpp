/*
 * Runs two tween-driven effects through the shared animation manager. One copies cells into
 * bitmaps, sends the copies to a common point and reports back once they have landed. The other is
 * a loop in which the end of each fade starts the opposite one, and every alpha set on the view is
 * passed on to the joined nodes.
 */
#include "features/heroes/Effects.h"

#include "ui/tween/AnimationMgr.h"

namespace features::heroes {

void SnapshotFlight::launch(const std::vector<Ref<Node>>& cells) {
  constexpr double EndScale = 0.1, ScaleStep = 0.04, Divisor = 4, Offset = 0.2;
  constexpr int FadeSteps = 30;
  if (cells.empty()) return _arrived();
  // A fifth of the first cell's size left of and above the origin: a cell of 100 by 50 gives (-20,
  // -10).
  const Point target{-Offset * cells.front()->width(), -Offset * cells.front()->height()};
  AnimationMgr& tweens = Managers::animations();
  for (const Ref<Node>& cell : cells) {
    const Ref<Node> snapshot = addSnapshot(*cell);
    AnimationMgr::Callback landed;
    // The last cell's move alone carries the callback, so with distinct cells land() runs once per
    // launch.
    if (cell == cells.back()) landed = {this, &SnapshotFlight::land};
    tweens.scaleBySize(snapshot, EndScale, {}, {}, ScaleStep, true);
    tweens.fadeout(snapshot, {}, {}, FadeSteps);
    tweens.move(snapshot, target, landed, {}, Divisor, AnimationType::MOVE_SLOW_TO_FAST);
  }
}

Ref<Node> SnapshotFlight::addSnapshot(const Node& cell) {
  auto pixels = make<BitmapData>(toInt32(cell.width()), toInt32(cell.height()));
  pixels->draw(cell);
  auto snapshot = make<Picture>(pixels, true);
  const Point place = fromStage(cell.toStage({}));
  snapshot->setPosition(place.x, place.y);
  addChild(snapshot);
  return snapshot;
}

/// Off the stage their tweens end without a call.
void SnapshotFlight::land() {
  // Emptied before the callback, so that flying() is already false when the owner reacts.
  removeChildren();
  _arrived();
}

void Blink::start() {
  if (!std::exchange(_running, true)) fadeOut();
}

void Blink::stop() {
  _running = false;
  // Either fade may be under way, and one left running would go on changing the alpha after the
  // reset below.
  for (int fade : {AnimationType::FADEOUT, AnimationType::FADEIN})
    Managers::animations().stopAnimation(fade, this, false);
  setAlpha(1);
}

void Blink::join(const Ref<Node>& node) {
  if (!has(node)) _joined.push_back(node);
  node->setAlpha(alpha());
}

void Blink::leave(const Ref<Node>& node) {
  std::erase(_joined, node);
  node->setAlpha(1);
}

void Blink::setAlpha(double alpha) {
  View::setAlpha(alpha);
  for (const Ref<Node>& node : _joined) node->setAlpha(alpha);
}

void Blink::fadeOut() {
  Managers::animations().fadeout(this, {this, &Blink::fadeIn}, {}, FADE_MAX);
}

void Blink::fadeIn() {
  _fadingIn();
  Managers::animations().fadein(this, {this, &Blink::fadeOut}, {}, FADE_MAX);
}

}  // namespace features::heroes
