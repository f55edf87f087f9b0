#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "game/widgets/inputs/TabBar.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// The alliance's skills: a tab on which every member learns them, and the leader's for research.
class AllianceAltarPage : public BuildingPage {
 public:
  AllianceAltarPage() : BuildingPage(BuildingType::MAGIC_ALTAR, "Alliance.AllianceAltarPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void buildInside() override;
  void ownTitleArrived() override { offerStudy(); }
  void offerStudy();
  void changeTab();
  void showChosenTab();

  Ref<TabBar> _tabs;
  Ref<VList> _learnList, _studyList;
};

}  // namespace features::alliance
