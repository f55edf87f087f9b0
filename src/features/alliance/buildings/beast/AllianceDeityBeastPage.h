#pragma once

#include "features/alliance/buildings/BuildingPage.h"

namespace features::alliance {

/// The beast that the members raise together.
class AllianceDeityBeastPage : public BuildingPage {
 public:
  AllianceDeityBeastPage()
      : BuildingPage(BuildingType::DEITY_BEAST, "Alliance.DeityBeastPanel", UI_BG::SHEN_SHOU) {}

 private:
  void buildInside() override;
};

}  // namespace features::alliance
