#pragma once

#include "game/widgets/lists/HLimited.h"
#include "game/widgets/lists/HSingleList.h"

namespace game {

/// A paged list has begun to follow the finger in earnest, or was let go after that.
class HSingleMoveEvent : public Event {
 public:
  using Event::Event;

  static constexpr const char* START_MOVE = "hsingle_start_move";
  static constexpr const char* END_MOVE = "hsingle_end_move";
};

/// A paged list with limits and a shortest swipe. Its move events let a screen hold an inner list
/// still while the one around it moves.
class HLimitSingleList : public HLimited<HSingleList> {
 public:
  using HLimited::HLimited;

  bool isTweening() const { return isTween(); }

  bool leftMoveAble = true, rightMoveAble = true;  ///< whether it can be pulled past that limit
  double minMoveDistance = 0;  ///< a shorter swipe, in pixels of the stage, turns no page

 protected:
  double allowed(double position) const override;
  bool swipeCounts() const override { return swiped() >= std::abs(minMoveDistance); }
  void onDownHandler() override;
  void onEnterFrame() override;
  void onLeaveHandler() override;

 private:
  static double fingerX();
  double swiped() const { return std::abs(fingerX() - _pressX); }

  double _pressX = 0, _pressPosition = 0;
  bool _isStartSent = false;
};

}  // namespace game
