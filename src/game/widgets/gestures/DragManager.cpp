/*
 * Carries one display at a time from press to landing. A press on a registered source lifts its
 * display into the root and starts listening to the stage; moves shift it, and entering a
 * registered display notes a target. The release starts a flight, at whose end the display goes
 * back into its parent before the source is told. `_drag` ties these steps together: empty when
 * idle, held until the release, flying after it.
 */
#include "game/widgets/gestures/DragManager.h"

#include "ui/tween/AnimationMgr.h"

namespace game {

namespace {

// Sums positions up to the root and ignores scales: a node at 5 in a parent at 20 gives 25. A null
// node gives 0, 0.
Point placeInRoot(const Node* node) {
  Point place;
  for (; node && node != Mobile::root(); node = node->parent()) {
    place = {place.x + node->x(), place.y + node->y()};
  }
  return place;
}

}  // namespace

// Clients

void DragManager::Registry::add(const Client& client, const EventDispatcher::Listener& listener) {
  // The first client of a display stays: a second one for the same display is ignored, as is a
  // client without a display.
  const Ref<Node> display = client->reactionDisplay();
  const auto isThere = [&](const auto& entry) { return entry.first == display; };
  if (!display || std::ranges::any_of(clients, isThere)) return;
  clients.emplace_back(display, client);
  display->on(type, listener);
}

void DragManager::Registry::remove(const Client& client,
                                   const EventDispatcher::Listener& listener) {
  // Goes by the display stored in `add`, so the listener comes off even if the client has been
  // given another one since.
  std::erase_if(clients, [&](const auto& entry) {
    if (entry.second == client) entry.first->off(type, listener);
    return entry.second == client;
  });
}

DragManager::Client DragManager::Registry::of(const Event& event) const {
  for (const auto& [display, client] : clients) {
    if (display.get() == event.currentTarget()) return client;
  }
  return nullptr;
}

void DragManager::addToDrag(const Client& client) {
  _sources.add(client, {this, &DragManager::pressed});
}

void DragManager::addToDrop(const Client& client) {
  _targets.add(client, {this, &DragManager::entered});
}

void DragManager::removeFromDrag(const Client& client) {
  // Has to run while the source is still known; it ends the drag without calling `dragEnd`.
  if (_drag && _drag->source == client) putBack();
  _sources.remove(client, {this, &DragManager::pressed});
}

void DragManager::removeFromDrop(const Client& client) {
  // The drag itself goes on, and will end without a target.
  if (_drag && _drag->target == client) _drag->target = nullptr;
  _targets.remove(client, {this, &DragManager::entered});
}

void DragManager::cleanup() {
  // The drag ends before the lists are emptied. Each client below is passed as a copy, since its
  // entry is erased during the call.
  putBack();
  while (!_sources.clients.empty()) removeFromDrag(Client(_sources.clients.back().second));
  while (!_targets.clients.empty()) removeFromDrop(Client(_targets.clients.back().second));
}

// Places

Point DragManager::dragDisplayPoint(const IDragClient& client) {
  const Ref<Node> display = client.dragDisplay();
  // An empty slot, or a display without a parent, is represented by the reaction display.
  return placeInRoot((display && display->parent() ? display : client.reactionDisplay()).get());
}

Point DragManager::dragFromOffSet() const {
  if (!_drag) return {};
  const Point slot = placeInRoot(_drag->source->reactionDisplay().get());
  return {slot.x - _drag->start.x, slot.y - _drag->start.y};
}

Point DragManager::destination() const {
  if (!_drag->target) return _drag->start;
  const Point place = dragDisplayPoint(*_drag->target);
  // An empty target has no display to aim at, so the source's own inset is kept: with its slot at
  // 100 and its start at 110 the offset is -10, and a target slot at 300 gives 310.
  const Point offset = _drag->target->dragDisplay() ? Point{} : dragFromOffSet();
  return {place.x - offset.x, place.y - offset.y};
}

// The gesture

void DragManager::pressed(Event& event) {
  const Client source = _sources.of(event);
  const Ref<Node> display = source ? source->dragDisplay() : nullptr;
  // One drag at a time, and a flight still counts as one.
  if (_drag || !display || !display->parent()) return;
  const bool takesTouches = display.as<Container>() && display->touchable();
  // A touchable container must be hit itself; other displays are lifted by a press anywhere in the
  // reaction display.
  if (takesTouches && event.target() != display.get()) return;
  lift(source, display);
  listenToStage(true);
  // Comes last, because a listener may already ask for the drag or end it.
  source->dragStart();
}

/// It takes no touches meanwhile, so that it hides no target from the finger.
void DragManager::lift(const Client& source, const Ref<Node>& display) {
  const Ref<Container> container = display.as<Container>();
  // Saved before anything changes, as `putBack` restores from it and `start` needs the old parent.
  _drag = Drag{.source = source,
               .target = nullptr,
               .display = display,
               .parent = display->parent(),
               .place = {display->x(), display->y()},
               .start = placeInRoot(display.get()),
               .pointerStart = Mobile::stage()->pointerOnStage(),
               .touchable = display->touchable(),
               .touchChildren = container && container->touchChildren()};
  display->setTouchable(false);
  if (container) container->setTouchChildren(false);
  display->setPosition(_drag->start.x, _drag->start.y);
  Mobile::root()->addChild(display);
}

void DragManager::moved() {
  if (!isHeld()) return;
  const Point finger = Mobile::stage()->pointerOnStage();
  // The pointer moves in stage units, the display in those of the root: 30 at a scale of 1.5 makes
  // 20.
  const double scale = Mobile::rootScale();
  _drag->display->setPosition(_drag->start.x + (finger.x - _drag->pointerStart.x) / scale,
                              _drag->start.y + (finger.y - _drag->pointerStart.y) / scale);
  const Ref<Node> slot = _drag->target ? _drag->target->reactionDisplay() : nullptr;
  if (!slot || slot->bounds().contains(slot->pointer())) return;
  // The target is cleared before the call and the source is copied, so a handler may end the drag.
  std::exchange(_drag->target, nullptr)->giveUpDrop(Client(_drag->source));
}

void DragManager::entered(Event& event) {
  const Client target = _targets.of(event);
  if (!isHeld() || target == _drag->target) return;
  // A source's own slot counts as no target, so a release there flies home.
  _drag->target = target == _drag->source ? nullptr : target;
  if (_drag->target) target->preparedDrop(Client(_drag->source));
}

void DragManager::released() {
  constexpr int Steps = 8;
  if (!isHeld()) return;
  // From here on `isHeld` is false, and further moves, entries and releases are ignored.
  _drag->isFlying = true;
  const Client target = _drag->target;
  // The kinds are compared only now; `preparedDrop` also reaches targets that don't take this one.
  if (target && std::ranges::count(target->dragToTypes(), _drag->source->dragFromType()) == 0) {
    _drag->target = nullptr;
  }
  const Ref<Node> display = _drag->display;
  const Point to = destination();
  // The longer axis sets the speed: 400 pixels give 50 a step, while 80 would give 10 and are
  // raised to `MIN_SPEED`.
  const double way = std::max(std::abs(to.x - display->x()), std::abs(to.y - display->y()));
  Managers::animations().move(display, to, {this, &DragManager::landed}, {},
                              std::max(toInt32(way / Steps), MIN_SPEED));
}

void DragManager::finishNow() {
  if (isHeld()) _drag->target = nullptr;
  landed();
}

void DragManager::landed() {
  if (!_drag) return;
  // Copied because `putBack` empties `_drag`. The source hears last, so its handler finds the
  // display at home and no drag under way.
  const Client source = _drag->source, target = _drag->target;
  putBack();
  source->dragEnd(target);
}

void DragManager::putBack() {
  // Emptied first, so that a second call does nothing.
  const std::optional<Drag> drag = std::exchange(_drag, std::nullopt);
  if (!drag) return;
  listenToStage(false);
  // A flight still running would move the display away from its restored place.
  Managers::animations().stopAnimation(AnimationType::MOVE, drag->display, false);
  drag->display->setPosition(drag->place.x, drag->place.y);
  drag->display->setTouchable(drag->touchable);
  if (auto container = drag->display.as<Container>()) {
    container->setTouchChildren(drag->touchChildren);
  }
  drag->parent->addChild(drag->display);
}

void DragManager::listenToStage(bool listen) {
  Stage* stage = Mobile::stage();
  if (!stage) return;
  const EventDispatcher::Listener move{this, &DragManager::moved}, up{this, &DragManager::released};
  listen ? stage->on(PointerEvent::Move, move) : stage->off(PointerEvent::Move, move);
  listen ? stage->on(PointerEvent::Up, up) : stage->off(PointerEvent::Up, up);
}

}  // namespace game
