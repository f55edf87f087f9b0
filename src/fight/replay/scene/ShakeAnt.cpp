/*
 * Shakes a node by setting it, frame by frame, to a prepared list of offsets from where it stood
 * at the start. When the list is used up or the node is gone, it clears itself and calls back.
 */
#include "fight/replay/scene/ShakeAnt.h"

#include "fight/replay/time/FightTimeline.h"

namespace fight {

void ShakeAnt::start(Node* display, int amount, int distance, int shakeType, Callback<> callback) {
  // A second shake during the first would take a shifted position for the start and leave the node
  // there.
  if (_display.alive()) return;
  _display = display;
  _beforPoint = {display->x(), display->y()};
  _completeCallback = std::move(callback);
  _frame = 0;
  _offsets.clear();
  const std::vector<Point> group = jolts(shakeType, distance);
  // The scene's own shake, 2 times 3 pixels vertically, gives eight offsets with y -3, 3, 0, 0,
  // -3, 3, 0, 0; the ninth frame completes it.
  for (int time = 0; time < amount; ++time)
    _offsets.insert(_offsets.end(), group.begin(), group.end());
  joinTimeline(this);
}

/// Each group comes back to the start and rests there for a frame.
std::vector<Point> ShakeAnt::jolts(int shakeType, double distance) {
  const Point up{0, -distance}, down{0, distance}, left{-distance, 0}, right{distance, 0}, rest;
  switch (shakeType) {
    case CROSS:
      return {up, down, left, right, rest, rest};
    case HORIZONTAL:
      return {left, right, rest, rest};
    case VERTICAL:
      return {up, down, rest, rest};
    default:
      // With no offsets the shake completes on its first frame.
      return {};
  }
}

void ShakeAnt::frameHandler() {
  if (Node* display = _display.get(); display && _frame < _offsets.size()) {
    const Point offset = _offsets[_frame++];
    return display->setPosition(_beforPoint.x + offset.x, _beforPoint.y + offset.y);
  }
  const Callback<> complete = _completeCallback;
  clear();
  complete();
}

void ShakeAnt::clear() {
  leaveTimeline(this);
  _completeCallback = {};
  // A shake cut short would otherwise leave the node off its place.
  if (const Ref<Node> display = std::exchange(_display, {}).lock())
    display->setPosition(_beforPoint.x, _beforPoint.y);
}

}  // namespace fight
