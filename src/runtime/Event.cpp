/*
 * Holds listeners by type and priority and sends events to them. `dispatch` fixes the path from
 * the target upwards before it calls anyone, then `callListeners` serves each object on it.
 * Listeners may add, remove or move things meanwhile: the path holds references, and the listeners
 * are called from a copy.
 */
#include "runtime/Event.h"

#include <algorithm>

#include "runtime/Report.h"

namespace runtime {

void EventDispatcher::on(std::string_view type, Listener listener, int priority) {
  if (!listener) return;
  std::erase_if(_listeners, [](const Entry& e) { return e.listener.expired(); });
  auto same = [&](const Entry& e) { return e.type == type && e.listener == listener; };
  // Adding the same listener again changes nothing, not even its priority.
  if (std::ranges::any_of(_listeners, same)) return;
  // Goes before the first lower priority, so equals keep the order of adding: into 5, 0, a new 0
  // goes last and a 3 goes between.
  auto place = std::ranges::find_if(_listeners, [&](const Entry& e) { return e.priority < priority; });
  _listeners.insert(place, {std::string(type), std::move(listener), priority});
}

void EventDispatcher::off(std::string_view type, const Listener& listener) {
  std::erase_if(_listeners,
                [&](const Entry& e) { return e.type == type && e.listener == listener; });
}

bool EventDispatcher::hasListener(std::string_view type) const {
  return std::ranges::any_of(_listeners, [&](const Entry& e) { return e.type == type; });
}

bool EventDispatcher::isHeard(std::string_view type) const {
  for (const EventDispatcher* object = this; object; object = object->nextTarget()) {
    if (object->hasListener(type)) return true;
  }
  return false;
}

bool EventDispatcher::dispatch(Event& event) {
  Ref<Event> keptEvent(&event);
  Ref<EventDispatcher> outerTarget = event._target;  // set when a listener sends the event on
  // Cleared on each sending, so one event object can be dispatched again and again, as
  // `Frames::fire` does.
  event._stopped = event._stoppedAtOnce = event._prevented = false;
  event._target = this;
  std::vector<Ref<EventDispatcher>> path{this};
  if (event.bubbles) {
    while (EventDispatcher* next = path.back()->nextTarget()) path.push_back(next);
  }
  for (const Ref<EventDispatcher>& object : path) {
    object->callListeners(event);
    // `_stopped` is read only between objects: the other listeners of the current object still
    // hear the event. `_stoppedAtOnce` cuts those off too.
    if (event._stopped) break;
  }
  event._currentTarget = nullptr;
  event._target = outerTarget;
  // False tells the sender that a listener prevented the default.
  return !event._prevented;
}

void EventDispatcher::callListeners(Event& event) {
  std::vector<Listener> due;  // a listener may add and remove others
  for (const Entry& entry : _listeners) {
    if (entry.type == event.type) due.push_back(entry.listener);
  }
  if (due.empty()) return;
  event._currentTarget = this;
  for (const Listener& listener : due) {
    // A listener removed by an earlier one is skipped, and one added meanwhile waits for the next
    // event.
    bool stillThere = std::ranges::any_of(
        _listeners, [&](const Entry& e) { return e.type == event.type && e.listener == listener; });
    if (!stillThere) continue;
    guard([&] { listener(event); });
    if (event._stoppedAtOnce) return;
  }
}

}  // namespace runtime
