#pragma once

#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/lists/Lists.h"

namespace features::tasks {

/// The day's tasks, under the pages of the rewards that their score earns.
class DailyTaskView : public BackdropScene, public ICareData {
 public:
  DailyTaskView();

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  void showTasks();
  void showTiers();
  void showClaim();
  void turnBy(int step);
  void markPage() { _dots->setSelected(_tiers->currentIndex()); }

  Ref<VList> _tasks;
  Ref<HSingleList> _tiers;
  Ref<DataList> _dots;
};

}  // namespace features::tasks
