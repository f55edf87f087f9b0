#include "features/alliance/Register.h"

#include "features/alliance/AllianceController.h"
#include "features/alliance/finder/AllianceCreatePage.h"
#include "features/alliance/pages/AllianceMainPage.h"
#include "game/state/Pages.h"

namespace features::alliance {

void registerAlliance() {
  describe<AllianceController>("com.controller.AllianceController");
  pages::allianceFinder.bind<AllianceCreatePage>();
  pages::alliance.bind<AllianceMainPage>();
}

}  // namespace features::alliance
