#include "features/alliance/Register.h"

#include "features/alliance/AllianceController.h"

namespace features::alliance {

void registerAlliance() {
  describe<AllianceController>("com.controller.AllianceController");
}

}  // namespace features::alliance
