#pragma once

#include "game/Words.h"

namespace game {

class BoilerModel : public Model {
 public:
  static Ref<BoilerModel> Ins() { return Managers::models().getInstance<BoilerModel>(); }

  double ViewOffset = 0;  ///< the y at which the furnace's scene has placed its tabs' views
};

}  // namespace game
