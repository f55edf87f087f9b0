#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "features/alliance/buildings/beast/AllianceDeityBeastBtnComp.h"
#include "features/alliance/buildings/beast/AllianceDeityBeastInfoComp.h"

namespace features::alliance {

/// The beast that the members raise together.
class AllianceDeityBeastPage : public BuildingPage {
 public:
  AllianceDeityBeastPage()
      : BuildingPage(BuildingType::DEITY_BEAST, "Alliance.DeityBeastPanel", UI_BG::SHEN_SHOU) {}
  void updateData(const Topics& typeStack) override;

 private:
  void buildInside() override;

  Ref<AllianceDeityBeastInfoComp> _info;
  Ref<AllianceDeityBeastBtnComp> _buttons;
};

}  // namespace features::alliance
