#pragma once

#include "game/state/player/LevelOpenMgr.h"
#include "game/widgets/lists/ListRow.h"

namespace game {

/// A feature that the new level has opened.
class LevelUpComp : public ListRow<LevelOpenMgr::Feature> {
 public:
  LevelUpComp() : ListRow("User.LevelUpComp") {}

  Ref<Button> go;  ///< nothing until the row has been shown

 private:
  void build() override;
  void show(const LevelOpenMgr::Feature& feature) override;
  void showIcon(int featureId);
  void jump();
};

}  // namespace game
