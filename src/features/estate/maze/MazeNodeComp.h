#pragma once

#include "game/state/estate/DongfuConfigs.h"

namespace features::estate {

/// One stone of the maze's path, with what waits on it.
class MazeNodeComp : public View {
 public:
  enum : int { START, STEP };

  explicit MazeNodeComp(int state = -1);
  /// By its x and y on the grid.
  void setPos(const std::vector<int>& coord);
  void update(const Ref<HuntTreasureConfig>& row);
  const Ref<HuntTreasureConfig>& data() const { return _row; }
  /// Where the figure stands on it, in the board's coordinates.
  Point anchor() const;

 private:
  void showKind(int kind);

  const int _state;
  const Skin _skin{*this, "Dongfu.MazeNode"};
  const Rect _bounds = _skin.area("bounds");
  Ref<HuntTreasureConfig> _row;
};

}  // namespace features::estate
