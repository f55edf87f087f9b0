#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "features/alliance/buildings/tasks/AllianceTaskComp.h"

namespace features::alliance {

/// The player's tasks for the alliance, under the topic of the day.
class AllianceTaskPage : public BuildingPage {
 public:
  AllianceTaskPage() : BuildingPage(BuildingType::ALLIANCE_TASK, "Alliance.AllianceTaskPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void buildInside() override;

  std::optional<AllianceTaskComp> _tasks;
};

}  // namespace features::alliance
