#pragma once

#include "game/widgets/lists/HLimitSingleList.h"
#include "game/widgets/lists/MoveScroller.h"

namespace features::lineup {

/// A paged list that shares the finger with other scrollers, inside it or around it.
class PropertySingleList : public HLimitSingleList {
 public:
  using HLimitSingleList::HLimitSingleList;

  /// Without swipes it returns to its page at once, even from under the finger.
  void setMoveAbled(bool abled);
  void turnTo(int page, bool tween);
};

/// Scrolls the fates up and down, and meanwhile holds the pages around it still.
class RefineExpandRoller : public VMoveScroller {
 public:
  RefineExpandRoller();

  void setPropertySingleList(const Ref<PropertySingleList>& pages) { _pages = pages; }

 private:
  void onEnterFrame() override;

  Weak<PropertySingleList> _pages;
  bool _holdsPages = false;
};

}  // namespace features::lineup
