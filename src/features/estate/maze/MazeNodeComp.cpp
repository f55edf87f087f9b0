/*
 * Places one stone on the board and shows what waits on it. Every stone begins with the look of
 * the start; `update` changes that for steps alone, though it keeps the row for either.
 */
#include "features/estate/maze/MazeNodeComp.h"

#include "game/state/estate/DongfuUtil.h"

namespace features::estate {

MazeNodeComp::MazeNodeComp(int state) : _state(state) {
  showKind(MazeRewardType::START_PT);
}

void MazeNodeComp::setPos(const std::vector<int>& coord) {
  using Maze = DongfuConstant;
  if (coord.size() < 2) return;
  setPosition(Maze::START_X_X * coord[0] + Maze::START_Y_X * coord[1] + Maze::START_X,
              Maze::START_X_Y * coord[0] + Maze::START_Y_Y * coord[1] + Maze::START_Y);
}

void MazeNodeComp::update(const Ref<HuntTreasureConfig>& row) {
  _row = row;
  if (_state != STEP || !row) return;
  // Only a plain reward uses the row's own skin; other types look like the boss.
  showKind(row->type == HuntTreasureType::GET_REWARD ? row->skin : MazeRewardType::BOSS);
}

void MazeNodeComp::showKind(int kind) {
  // Must come first: the picture's path is built from the frame that this call selects.
  DongfuUtil::setRewardMC(kind, _skin.root());
  const std::string frame = std::to_string(_skin.root()->currentFrame());
  _skin.image("thing")->setSource("resource/img/maze/" + frame + ".img");
}

Point MazeNodeComp::anchor() const {
  constexpr int AboveMiddle = 10;
  // Bounds of 95 by 61 put the figure 47 right of the stone's origin and 30 - 10 = 20 below it.
  return {x() + std::trunc(_bounds.width / 2), y() + std::trunc(_bounds.height / 2) - AboveMiddle};
}

}  // namespace features::estate
