#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "runtime/objects/Callback.h"
#include "runtime/objects/Ref.h"

namespace runtime {

class EventDispatcher;

/// Something that happened, told by its type. One event object may be sent again and again.
class Event : public Counted {
 public:
  explicit Event(std::string type, bool bubbles = false, bool cancelable = false)
      : type(std::move(type)), bubbles(bubbles), cancelable(cancelable) {}
  /// A copy has not been sent yet.
  Event(const Event& other)
      : Counted(other), type(other.type), bubbles(other.bubbles), cancelable(other.cancelable) {}

  /// No later listener hears this event, neither on the present object nor on its ancestors.
  void stopAtOnce() { _sending.stoppedAtOnce = _sending.stopped = true; }
  /// The present object's other listeners still hear it, its ancestors do not.
  void stopBubbling() { _sending.stopped = true; }
  void preventDefault() { _sending.prevented = cancelable; }
  bool defaultPrevented() const { return _sending.prevented; }

  /// The object it was sent from, and the one whose listeners are being called. Nothing before and
  /// after it is sent.
  EventDispatcher* target() const { return _sending.target.get(); }
  EventDispatcher* currentTarget() const { return _sending.currentTarget.get(); }

  const std::string type;
  const bool bubbles;
  const bool cancelable;

  static constexpr const char* Frame = "frame";      ///< to every listener, also off the stage
  static constexpr const char* Added = "added";      ///< the node came into a parent; bubbles
  static constexpr const char* Removed = "removed";  ///< it has left; still bubbles to that parent
  static constexpr const char* AddedToStage = "addedToStage";  ///< to the node, then to all in it
  static constexpr const char* RemovedFromStage = "removedFromStage";
  static constexpr const char* Resize = "resize";
  static constexpr const char* Activate = "activate";  ///< the app came to the foreground
  static constexpr const char* Deactivate = "deactivate";
  static constexpr const char* Change = "change";  ///< a text field's content was edited
  static constexpr const char* FocusIn = "focusIn";
  static constexpr const char* FocusOut = "focusOut";
  /// To the node with the focus: a phone's keyboard came over the stage or left it.
  static constexpr const char* SoftKeyboardActivate = "softKeyboardActivate";
  static constexpr const char* SoftKeyboardDeactivate = "softKeyboardDeactivate";

 private:
  friend class EventDispatcher;
  struct Sending {
    Ref<EventDispatcher> target, currentTarget;
    bool stopped = false, stoppedAtOnce = false, prevented = false;
  };
  Sending _sending;
};

/// The pointer (mouse or first finger) or a touch point did something to a node. All bubble.
class PointerEvent : public Event {
 public:
  PointerEvent(std::string type, double stageX, double stageY)
      : Event(std::move(type), true, true), stageX(stageX), stageY(stageY) {}

  static constexpr const char* Down = "pointerDown";
  static constexpr const char* Up = "pointerUp";
  static constexpr const char* Move = "pointerMove";
  static constexpr const char* Over = "pointerOver";
  static constexpr const char* Out = "pointerOut";
  static constexpr const char* Click = "pointerClick";  ///< pressed and released on the same node
  static constexpr const char* TouchBegin = "touchBegin";
  static constexpr const char* TouchEnd = "touchEnd";
  static constexpr const char* TouchOut = "touchOut";

  const double stageX, stageY;
};

/// A key went down; preventing the default keeps the platform from acting on it.
class KeyEvent : public Event {
 public:
  explicit KeyEvent(int key) : Event(Down, true, true), key(key) {}

  static constexpr const char* Down = "keyDown";
  static constexpr int Back = 27;  ///< the phone's back key, Escape on a desktop
  static constexpr int Enter = 13;
  // For editing text; the codes of all keys are SDL's
  static constexpr int Backspace = 8, Delete = 127, Home = 0x4000004A, End = 0x4000004D;
  static constexpr int ArrowRight = 0x4000004F, ArrowLeft = 0x40000050;
  static constexpr int ArrowDown = 0x40000051, ArrowUp = 0x40000052;

  const int key;
};

/// An object with listeners. An event goes to its target and, when it bubbles, on to the target's
/// ancestors. Listeners hold their object weakly; they run by priority, then in order of adding.
class EventDispatcher : public Counted {
 public:
  using Listener = Callback<Event&>;

  /// Adding the same listener for the same type again changes nothing.
  virtual void on(std::string_view type, Listener listener, int priority = 0);
  virtual void off(std::string_view type, const Listener& listener);
  bool hasListener(std::string_view type) const;
  /// Whether this object or one that a bubbling event reaches from here has a listener.
  bool isHeard(std::string_view type) const;

  /// Sends an event from this object; false when a listener prevented its default.
  bool dispatch(Event& event) { return dispatch(event, wayUp(event.bubbles)); }
  bool dispatch(const Ref<Event>& event) { return dispatch(*event); }

 protected:
  /// Where a bubbling event goes next.
  virtual EventDispatcher* nextTarget() const { return nullptr; }

  /// The objects that an event from here reaches now, and sending it to them later on.
  using Way = std::vector<Ref<EventDispatcher>>;
  Way wayUp(bool bubbles);
  static bool dispatch(Event& event, const Way& way);

 private:
  struct Entry {
    std::string type;
    Listener listener;
    int priority;
  };

  void callListeners(Event& event);

  std::vector<Entry> _listeners;
};

}  // namespace runtime
