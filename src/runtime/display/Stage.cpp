/*
 * Turns input into events on the node tree and redraws the damaged parts of a frame bitmap.
 * Presses, moves and releases first go through trackOver(), which reports leaving and entering
 * nodes, and then send their own events to the node found by a fresh lookup. Keys and text go to
 * the focused node. Handlers run in the midst of these methods and may change the tree, so nodes
 * are held by Ref while events are sent.
 */
#include "runtime/display/Stage.h"

#include "runtime/display/Painter.h"

namespace runtime {

Stage::Stage(int width, int height) {
  _stage = this;
  makeFrame(width, height);
}

void Stage::resize(int width, int height) {
  if (width == stageWidth() && height == stageHeight()) return;
  makeFrame(width, height);
  dispatch(make<Event>(Event::Resize));
}

void Stage::makeFrame(int width, int height) {
  _frame = make<BitmapData>(width, height);
  _damage.clear();
  // The new bitmap holds nothing drawn yet, so older damage no longer matters and the whole frame
  // has to be drawn.
  _damage.add(_frame->bounds());
  markChanged();
}

void Stage::nodeLeft(Node& node) {
  // Emptied as it is taken, so that the same place is not added twice.
  _damage.add(std::exchange(node._drawn, {}));
  if (_focus.alive() && _focus.get()->isWithin(&node)) setFocus(nullptr);
}

// Input

Ref<Node> Stage::nodeAt(Point point) {
  Node* touched = touchedAt(point);
  return touched ? touched : this;
}

/// A handler may have taken the node off the stage meanwhile; then the pointer is no longer on it.
void Stage::sendPointer(Node& target, const char* type, Point at) {
  if (target.stage() == this) target.dispatch(make<PointerEvent>(type, at.x, at.y));
}

void Stage::sendTouch(Node& target, const char* type, Point at) {
  if (_touchSupported) sendPointer(target, type, at);
}

/// Tells the node that a finger left and the one that it came to.
Stage::Finger& Stage::trackOver(int finger, Point at) {
  if (finger == 0) _pointer = at;
  Finger& state = _fingers[finger];
  Ref<Node> was = state.over.lock(), now = nodeAt(at);
  // Set before the events go out, so that a handler that sends input itself finds the new node
  // here.
  state.over = now;
  if (was == now) return state;
  if (was) {
    if (state.down) sendTouch(*was, PointerEvent::TouchOut, at);
    if (finger == 0) sendPointer(*was, PointerEvent::Out, at);
  }
  if (finger == 0) sendPointer(*now, PointerEvent::Over, at);
  return state;
}

void Stage::pressPointer(double x, double y, int finger) {
  Point at{x, y};
  Finger& state = trackOver(finger, at);
  // Looked up again, as handlers of the events just sent may have changed the tree.
  Ref<Node> target = nodeAt(at);
  state.pressed = target;
  state.down = true;
  bool elsewhere = _focus.alive() && !target->isWithin(_focus.get());
  if (finger == 0 && elsewhere) setFocus(nullptr);
  sendTouch(*target, PointerEvent::TouchBegin, at);
  if (finger == 0) sendPointer(*target, PointerEvent::Down, at);
}

void Stage::movePointer(double x, double y, int finger) {
  Point at{x, y};
  trackOver(finger, at);
  if (finger == 0) sendPointer(*nodeAt(at), PointerEvent::Move, at);
}

void Stage::releasePointer(double x, double y, int finger) {
  Point at{x, y};
  Finger& state = trackOver(finger, at);
  Ref<Node> target = nodeAt(at), pressed = state.pressed.lock();
  // Cleared before the handlers below run; the local `pressed` keeps the node for the click test,
  // which fails when the pointer was let go over another node.
  state.pressed = nullptr;
  state.down = false;
  sendTouch(*target, PointerEvent::TouchEnd, at);
  if (finger != 0) return;
  sendPointer(*target, PointerEvent::Up, at);
  if (target == pressed) sendPointer(*target, PointerEvent::Click, at);
}

bool Stage::pressKey(int key, bool shift) {
  Ref<Node> target = _focus.lock();
  if (!target) target = this;
  bool allowed = target->dispatch(make<KeyEvent>(key));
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
  // A FocusOut handler may have moved the focus on; then this node is not told that it got it.
  if (now && _focus.get() == node) now->dispatch(make<Event>(Event::FocusIn, true));
}

void Stage::setSoftKeyboard(const Rect& covered) {
  bool was = !_softKeyboard.empty(), is = !covered.empty();
  _softKeyboard = covered;
  Ref<Node> typing = _focus.lock();
  // A keyboard that only changes its size sends no event.
  if (was == is || !typing) return;
  typing->dispatch(make<Event>(is ? Event::SoftKeyboardActivate : Event::SoftKeyboardDeactivate));
}

// Drawing

const std::vector<Rect>& Stage::render() {
  _damage.collect(*this, _frame->bounds());
  // Kept in a member, since the painter points to it and the caller gets a reference, which the
  // next render() overwrites.
  _drawnAreas = _damage.areas();
  _damage.clear();
  if (_drawnAreas.empty()) return _drawnAreas;
  cairo_t* cairo = cairo_create(_frame->surface());
  for (const Rect& area : _drawnAreas) {
    // The rectangles gather in one path, so the clip is their union and the black below wipes just
    // the damage.
    cairo_rectangle(cairo, area.x, area.y, area.width, area.height);
  }
  cairo_clip(cairo);
  cairo_set_source_rgb(cairo, 0, 0, 0);
  cairo_paint(cairo);
  Painter painter(cairo, Matrix{});
  painter.limitTo(&_drawnAreas);
  painter.drawContent(*this);
  cairo_destroy(cairo);
  cairo_surface_flush(_frame->surface());
  return _drawnAreas;
}

}  // namespace runtime
