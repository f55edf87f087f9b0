#pragma once

#include <optional>

#include "game/widgets/gestures/DragClient.h"

namespace game {

/// The one drag there can be: it lifts a source's display over everything, lets it follow the
/// finger and fly to the target or home, puts it back into its parent, and then tells the source.
class DragManager : public Counted, public IManager {
 public:
  using Client = Ref<IDragClient>;
  static constexpr int MIN_SPEED = 20;  ///< of the flight, in pixels a step

  static DragManager& instance() { return Managers::getInstance<DragManager>(); }

  // A reaction display has one source and one target at most
  void addToDrag(const Client& client);
  void addToDrop(const Client& client);
  /// A drag of this source ends without a notice, with its display back in place.
  void removeFromDrag(const Client& client);
  void removeFromDrop(const Client& client);

  /// For a screen that is about to confirm or close: a flight lands at once, and what is still held
  /// goes home. The source hears of it before this returns.
  void finishNow();

  /// What is carried.
  Ref<Node> dragBmp() const { return _drag ? _drag->display : nullptr; }
  // In the root's coordinates, without anybody's scale
  static Point dragDisplayPoint(const IDragClient& client);
  Point dragFromStartPoint() const { return _drag ? _drag->start : Point{}; }
  Point dragFromOffSet() const;

  void cleanup() override;

 private:
  /// Clients by their reaction displays, which are listened to for one event.
  struct Registry {
    void add(const Client& client, const EventDispatcher::Listener& listener);
    void remove(const Client& client, const EventDispatcher::Listener& listener);
    Client of(const Event& event) const;

    const char* type;
    std::vector<std::pair<Ref<Node>, Client>> clients = {};
  };

  struct Drag {
    Client source, target;
    Ref<Node> display;
    Ref<Container> parent;
    Point place, start, pointerStart;  // in the parent, in the root, on the stage
    bool touchable, touchChildren;
    bool isFlying = false;
  };

  bool isHeld() const { return _drag && !_drag->isFlying; }
  void pressed(Event& event);
  void lift(const Client& source, const Ref<Node>& display);
  void moved();
  void entered(Event& event);
  void released();
  Point destination() const;
  void landed();
  void putBack();
  void listenToStage(bool listen);

  Registry _sources{PointerEvent::Down}, _targets{PointerEvent::Over};
  std::optional<Drag> _drag;
};

}  // namespace game
