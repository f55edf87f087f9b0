#pragma once

#include "features/alliance/buildings/BuildingPage.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// The player's tasks for the alliance, under the topic of the day.
class AllianceTaskPage : public BuildingPage {
 public:
  AllianceTaskPage() : BuildingPage(BuildingType::ALLIANCE_TASK, "Alliance.AllianceTaskPanel") {}
  void updateData(const Topics& typeStack) override;

 private:
  void buildInside() override;
  void showTasks();
  void showChangedTask();
  void showTopic();

  Ref<VList> _list;
};

}  // namespace features::alliance
