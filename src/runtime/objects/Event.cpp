/*
 * Keeps listeners in calling order and sends events to them. `wayUp` fixes the objects to visit
 * before the first listener runs, `dispatch` walks them, and `callListeners` works from a copy of
 * the list, so listeners may change both the ancestry and the list. The state of a sending lives
 * in the event itself.
 */
#include "runtime/objects/Event.h"

#include <algorithm>

#include "runtime/objects/Report.h"

namespace runtime {

void EventDispatcher::on(std::string_view type, Listener listener, int priority) {
  if (!listener) return;
  // Listeners whose object is gone are swept out here, as nothing else removes them unasked.
  std::erase_if(_listeners, [](const Entry& e) { return e.listener.expired(); });
  auto same = [&](const Entry& e) { return e.type == type && e.listener == listener; };
  if (std::ranges::any_of(_listeners, same)) return;
  // Before the first lower priority: among 5, 0, 0 a new 3 comes second and a new 0 last.
  auto place =
      std::ranges::find_if(_listeners, [&](const Entry& e) { return e.priority < priority; });
  _listeners.insert(place, {std::string(type), std::move(listener), priority});
}

void EventDispatcher::off(std::string_view type, const Listener& listener) {
  std::erase_if(_listeners,
                [&](const Entry& e) { return e.type == type && e.listener == listener; });
}

bool EventDispatcher::hasListener(std::string_view type) const {
  return std::ranges::any_of(
      _listeners, [&](const Entry& e) { return e.type == type && !e.listener.expired(); });
}

bool EventDispatcher::isHeard(std::string_view type) const {
  for (const EventDispatcher* object = this; object; object = object->nextTarget()) {
    if (object->hasListener(type)) return true;
  }
  return false;
}

EventDispatcher::Way EventDispatcher::wayUp(bool bubbles) {
  Way way{this};
  while (EventDispatcher* next = bubbles ? way.back()->nextTarget() : nullptr) way.push_back(next);
  return way;
}

bool EventDispatcher::dispatch(Event& event, const Way& way) {
  // A listener may drop the last other reference to the event.
  Ref<Event> kept(&event);
  // A listener may send the same event again; its present way then goes on as if nothing happened.
  Event::Sending outer = std::exchange(event._sending, {way.front()});
  for (const Ref<EventDispatcher>& object : way) {
    object->callListeners(event);
    if (event._sending.stopped) break;
  }
  bool prevented = event._sending.prevented;
  event._sending = outer;
  // After the outermost sending the answer stays readable in `defaultPrevented()`. A nested one
  // reports only by its return value, so the outer state remains untouched.
  if (!outer.target) event._sending.prevented = prevented;
  return !prevented;
}

void EventDispatcher::callListeners(Event& event) {
  std::vector<Listener> due;  // a listener may add and remove others
  for (const Entry& entry : _listeners) {
    if (entry.type == event.type) due.push_back(entry.listener);
  }
  if (due.empty()) return;
  event._sending.currentTarget = this;
  for (const Listener& listener : due) {
    // One that an earlier listener took off must not run, though the copy still has it; one added
    // meanwhile waits for the next sending.
    bool stillThere = std::ranges::any_of(
        _listeners, [&](const Entry& e) { return e.type == event.type && e.listener == listener; });
    if (!stillThere) continue;
    guard([&] { listener(event); });
    if (event._sending.stoppedAtOnce) return;
  }
}

}  // namespace runtime
