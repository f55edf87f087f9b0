#pragma once

#include "game/Words.h"

namespace game {

class RobModel : public Model {
 public:
  static Ref<RobModel> instance() { return Managers::models().getInstance<RobModel>(); }

  // The draw after a won fight against a player, kept for the window after its replay
  bool isReplay = false;
  int drawRewardIndex = 0;  ///< the position of the card that was touched
};

}  // namespace game
