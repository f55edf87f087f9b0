#pragma once

#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/lists/Lists.h"

namespace features::ranks {

/// The ranking boards, one at a time under their tabs.
class RankSystemPage : public BackdropScene {
 public:
  RankSystemPage();

  void refresh(const Value& sceneData) override;
  /// Of a `RankSystemType`. It asks the server anew, also for the board that shows.
  void showBoard(int type);

 private:
  const Ref<HList> _tabs;
  Ref<View> _board;
};

}  // namespace features::ranks
