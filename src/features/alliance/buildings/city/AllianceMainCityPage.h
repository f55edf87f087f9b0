#pragma once

#include "features/alliance/buildings/BuildingPage.h"

namespace features::alliance {

/// Where members burn incense for the fund, and see who gave most today.
class AllianceMainCityPage : public BuildingPage {
 public:
  AllianceMainCityPage()
      : BuildingPage(BuildingType::MAIN_CITY, "Alliance.AllianceMainCityPanel") {}

 private:
  void buildInside() override;
};

}  // namespace features::alliance
