#include "features/furnace/Register.h"

#include "features/furnace/BoilerController.h"

namespace features::furnace {

void registerFurnace() {
  describe<BoilerController>("com.controller.BoilerController");
}

}  // namespace features::furnace
