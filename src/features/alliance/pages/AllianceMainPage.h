#pragma once

#include "features/alliance/buildings/map/AllianceMainMapComp.h"
#include "features/alliance/pages/AllianceMainInfoView.h"
#include "features/alliance/pages/BaseAlliancePage.h"

namespace features::alliance {

/// A member's home: the alliance's figures over the map of its buildings.
class AllianceMainPage : public BaseAlliancePage {
 public:
  AllianceMainPage() : BaseAlliancePage("Alliance.AllianceMainPanel", UI_BG::BANG_PAI_JIAN_ZU) {}
  void updateData(const Topics& typeStack) override;

 private:
  void build() override;

  std::optional<AllianceMainInfoView> _info;
  std::optional<AllianceMainMapComp> _map;
};

}  // namespace features::alliance
