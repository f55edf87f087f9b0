#pragma once

#include "game/Words.h"
#include "ui/scroll/HList.h"

namespace game {

/// A list whose items are pages: a swipe turns exactly one, and when the list has come to rest on
/// it, it sends `SelectEvent::SELECTED` with its index.
class HSingleList : public HList {
 public:
  HSingleList(const ClassInfo& itemRenderer, int itemGap, int buffsize = 1)
      : HList(itemRenderer, itemGap, buffsize) {}

  /// New data leaves it as it is.
  int currentIndex() const { return _currentIndex; }
  /// Turns to a page without the event.
  void accessItem(int index, bool tween = false, Callback<> tweenNotice = nullptr,
                  bool immediateRefresh = false, bool onFront = true) override;

 protected:
  /// Whether the swipe that has just ended is one that turns a page.
  virtual bool swipeCounts() const { return true; }
  double calculateSpeed() override;
  double autoTween(double speed) override;
  void onLeaveHandler() override;

 private:
  static constexpr double GoOn = 2;  // a speed with which the scroller keeps gliding

  int _currentIndex = 0;
  bool _isSnapping = false;  // also while a finger holds it up
};

}  // namespace game
