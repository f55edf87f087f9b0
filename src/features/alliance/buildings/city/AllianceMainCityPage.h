#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "features/alliance/buildings/city/AllianceInfoComp.h"
#include "features/alliance/buildings/city/AllianceRankComp.h"

namespace features::alliance {

/// Where members burn incense for the fund, and see who gave most today.
class AllianceMainCityPage : public BuildingPage {
 public:
  AllianceMainCityPage()
      : BuildingPage(BuildingType::MAIN_CITY, "Alliance.AllianceMainCityPanel") {}
  /// The title bar and the incense stay as they were when the page opened.
  void updateData(const Topics& typeStack) override;

 private:
  void buildInside() override;

  Ref<AllianceInfoComp> _info;
  Ref<AllianceRankComp> _ranks;
};

}  // namespace features::alliance
