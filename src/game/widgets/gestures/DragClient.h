#pragma once

#include "game/Words.h"

namespace game {

/// Takes part in drag and drop, as what is picked up, as where it is put down, or as both.
class IDragClient {
 public:
  virtual ~IDragClient() = default;

  virtual const std::string& dragFromType() const = 0;              ///< the kind that it gives
  virtual const std::vector<std::string>& dragToTypes() const = 0;  ///< those that it takes
  virtual Ref<Node> dragDisplay() const = 0;      ///< what is carried; none: nothing to pick up
  virtual Ref<Node> reactionDisplay() const = 0;  ///< what is pressed, and entered

  // To the source. In the end its display is back in its place; `target` took it, or is none
  virtual void dragStart() = 0;
  virtual void dragEnd(const Ref<IDragClient>& target) = 0;
  // To a target that a drag enters and leaves
  virtual void preparedDrop(const Ref<IDragClient>& source) = 0;
  virtual void giveUpDrop(const Ref<IDragClient>& source) = 0;
};

class DragEvent : public Event {
 public:
  DragEvent(std::string type, Ref<IDragClient> dragFrom, Ref<IDragClient> dragTo = nullptr)
      : Event(std::move(type)), dragFrom(std::move(dragFrom)), dragTo(std::move(dragTo)) {}

  static constexpr const char* DRAG_START = "drag_start";
  static constexpr const char* DRAG_END = "drag_end";
  static constexpr const char* DROP_PREPAED = "drop_prepared";
  static constexpr const char* DROP_GIVEUP = "drop_giveup";

  const Ref<IDragClient> dragFrom, dragTo;
};

/// Tells what happens to it as `DragEvent`s from its reaction display.
class DragClient : public Counted, public IDragClient, public IDestroy {
 public:
  DragClient(Ref<Node> reactionDisplay, Ref<Node> dragDisplay, std::string dragFromType,
             std::vector<std::string> dragToTypes, Value data = {});

  /// Swaps their data and their drag displays, each of which goes into the other's reaction
  /// display.
  static void replaceDragDisplay(DragClient& dragFrom, DragClient& dragTo);

  const std::string& dragFromType() const override { return _dragFromType; }
  void setDragFromType(std::string type) { _dragFromType = std::move(type); }
  const std::vector<std::string>& dragToTypes() const override { return _dragToTypes; }
  void setDragToTypes(std::vector<std::string> types) { _dragToTypes = std::move(types); }
  Ref<Node> dragDisplay() const override { return _dragDisplay; }
  void setDragDisplay(Ref<Node> display) { _dragDisplay = std::move(display); }
  Ref<Node> reactionDisplay() const override { return _reactionDisplay; }
  void setReactionDisplay(Ref<Node> display) { _reactionDisplay = std::move(display); }

  void dragStart() override { tell(DragEvent::DRAG_START, this, nullptr); }
  void dragEnd(const Ref<IDragClient>& target) override { tell(DragEvent::DRAG_END, this, target); }
  void preparedDrop(const Ref<IDragClient>& source) override;
  void giveUpDrop(const Ref<IDragClient>& source) override;

  /// It leaves the manager too.
  void destroy() override;

  Value data;  ///< the screen's own

 private:
  void tell(const char* type, const Ref<IDragClient>& from, const Ref<IDragClient>& to) const;

  Ref<Node> _reactionDisplay, _dragDisplay;
  std::string _dragFromType;
  std::vector<std::string> _dragToTypes;
};

}  // namespace game
