#pragma once

#include "game/widgets/lists/Lists.h"

namespace features::tasks {

/// The day's tasks, under the pages of the rewards that their score earns.
class DailyTaskView : public Scene, public ICareData {
 public:
  DailyTaskView();

  std::vector<int> getMenuProxy(const Value& sceneData) override;
  Paths getPreloads(const Value& sceneData) override;
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;

 private:
  void showTasks();
  void showTiers();
  void showClaim();
  void turnBy(int step);
  void markPage() { _dots->setSelected(_tiers->currentIndex()); }

  Skin _skin{*this, "dailyTask.taskView"};
  Ref<VList> _tasks;
  Ref<HSingleList> _tiers;
  Ref<DataList> _dots;
};

}  // namespace features::tasks
