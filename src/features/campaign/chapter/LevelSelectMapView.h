#pragma once

#include "features/campaign/chapter/LevelPointView.h"

namespace features::campaign {

/// A chapter's picture with its stages on it. It is dragged by the picture.
class LevelSelectMapView : public View {
 public:
  LevelSelectMapView();

  void update(const DungeonInfo& chapter);

 private:
  void centre();
  /// As near to it as the picture's edges allow.
  void moveTo(Point place);

  void startDrag();
  void followPointer();
  void stopDrag();

  const Ref<SimpleImg> _picture = make<SimpleImg>();
  const Ref<LevelPointView> _stages = make<LevelPointView>();
  Point _grip;  // where the finger holds the picture
};

}  // namespace features::campaign
