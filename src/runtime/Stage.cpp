/*
 * Turns raw input into events for the nodes of a tree, and repaints the changed parts of a frame
 * bitmap. Pointer calls first run trackOver, which tells nodes that a finger left or came, and
 * then look for their target again, since handlers may have changed the tree. Targets are held in
 * a Ref while events go out, so a handler cannot end them midway.
 */
#include "runtime/Stage.h"

#include "runtime/BitmapData.h"
#include "runtime/Painter.h"

namespace runtime {

Stage::Stage(int width, int height) : _frame(make<BitmapData>(width, height)) { _stage = this; }

void Stage::resize(int width, int height) {
  if (width == stageWidth() && height == stageHeight()) return;
  // The new frame starts without a picture, so all of it is damaged. Listeners hear of the resize
  // last, when the new size already holds.
  _frame = make<BitmapData>(width, height);
  _damage.add({0, 0, double(width), double(height)});
  dispatch(make<Event>(Event::Resize));
}

// Input

Ref<Node> Stage::nodeAt(Point point) {
  Node* touched = touchedAt(point);
  // Falls back on the stage, so callers can use the result without a null test.
  return touched ? touched : this;
}

void Stage::sendPointer(Node& target, const char* type) {
  target.dispatch(make<PointerEvent>(type, _pointer.x, _pointer.y));
}

void Stage::sendTouch(Node& target, const char* type, Point at) {
  if (_touchSupported) target.dispatch(make<PointerEvent>(type, at.x, at.y));
}

/// Tells the node that a finger left and the one that it came to.
Stage::Finger& Stage::trackOver(int finger, Point at) {
  if (finger == 0) _pointer = at;
  Finger& state = _fingers[finger];
  Ref<Node> was = state.over.lock(), now = nodeAt(at);
  // Stored before any handler runs, so a handler that causes more input already finds the new node
  // here.
  state.over = now;
  if (was == now) return state;
  if (was) {
    sendTouch(*was, PointerEvent::TouchOut, at);
    if (finger == 0) sendPointer(*was, PointerEvent::Out);
  }
  if (finger == 0) sendPointer(*now, PointerEvent::Over);
  return state;
}

void Stage::pressPointer(double x, double y, int finger) {
  Finger& state = trackOver(finger, {x, y});
  Ref<Node> target = nodeAt({x, y});
  state.pressed = target;
  sendTouch(*target, PointerEvent::TouchBegin, {x, y});
  if (finger == 0) sendPointer(*target, PointerEvent::Down);
}

void Stage::movePointer(double x, double y, int finger) {
  trackOver(finger, {x, y});
  if (finger == 0) sendPointer(*nodeAt({x, y}), PointerEvent::Move);
}

void Stage::releasePointer(double x, double y, int finger) {
  Finger& state = trackOver(finger, {x, y});
  Ref<Node> target = nodeAt({x, y}), pressed = state.pressed.lock();
  state.pressed = nullptr;
  sendTouch(*target, PointerEvent::TouchEnd, {x, y});
  if (finger != 0) return;
  sendPointer(*target, PointerEvent::Up);
  // A click needs press and release on the same node. If the pressed node is gone, the lock gave
  // an empty reference, which no target equals.
  if (target == pressed) sendPointer(*target, PointerEvent::Click);
}

bool Stage::pressKey(int key, bool shift) {
  Ref<Node> target = _focus.lock();
  if (!target) target = this;
  bool allowed = target->dispatch(make<KeyEvent>(key));
  // The node's own reaction to the key comes after the listeners, and only if none of them
  // prevented it.
  if (allowed) target->keyPressed(key, shift);
  return allowed;
}

void Stage::enterText(std::string_view text) {
  if (Ref<Node> target = _focus.lock()) target->textEntered(text);
}

void Stage::setActive(bool active) {
  if (_active == active) return;
  _active = active;
  dispatch(make<Event>(active ? Event::Activate : Event::Deactivate));
}

void Stage::setFocus(Node* node) {
  Ref<Node> was = _focus.lock(), now(node);
  if (was == now) return;
  _focus = now;
  if (was) was->dispatch(make<Event>(Event::FocusOut, true));
  // The FocusOut handler may have moved the focus on; then this node must not be told that it has
  // it.
  if (now && _focus.get() == node) now->dispatch(make<Event>(Event::FocusIn, true));
}

// Drawing

const std::vector<Rect>& Stage::render() {
  static const std::vector<Rect> nothing;
  Rect screen{0, 0, double(stageWidth()), double(stageHeight())};
  _damage.collect(*this, screen);
  if (_damage.areas().empty()) return nothing;
  // Copied before the damage is cleared, since the painter and the caller both go on reading the
  // list. The next drawing overwrites it.
  _drawnAreas = _damage.areas();
  _damage.clear();
  cairo_t* cairo = cairo_create(_frame->surface());
  for (const Rect& area : _drawnAreas) {
    cairo_rectangle(cairo, area.x, area.y, area.width, area.height);
  }
  cairo_clip(cairo);
  cairo_set_source_rgb(cairo, 0, 0, 0);
  cairo_paint(cairo);
  Painter painter(cairo, {});
  painter.limitTo(&_drawnAreas);
  painter.drawContent(*this);
  cairo_destroy(cairo);
  cairo_surface_flush(_frame->surface());
  return _drawnAreas;
}

}  // namespace runtime
