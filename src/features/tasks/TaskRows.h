#pragma once

#include "game/state/tasks/DailyTaskConfigs.h"
#include "game/widgets/lists/ListRow.h"

namespace features::tasks {

/// A task with its progress, and the way to where it is done.
class DailyTaskItem : public ListRow<Ref<DailyTaskConfig>> {
 public:
  DailyTaskItem() : ListRow("dailyTask.DailyTaskItem") {}

 private:
  void build() override { skin().button("goBtn", {this, &DailyTaskItem::go}); }
  void show(const Ref<DailyTaskConfig>& task) override;
  void go();
};

/// The page of a tier: its goods over a bar, a claim button or a stamp.
class DailyTaskRewardItem : public ListRow<Ref<DailyTaskRewardConfig>> {
 public:
  DailyTaskRewardItem() : ListRow("dailyTask.DailyTaskRewardItem") {}

 private:
  void build() override { skin().button("getBtn", {this, &DailyTaskRewardItem::claim}); }
  void show(const Ref<DailyTaskRewardConfig>& tier) override;
  void showProgress(int score, int needed);
  void claim();
};

/// The dot of a page.
class DailyTaskRewardSelectItem : public ListRow<Ref<DailyTaskRewardConfig>, RenderBase> {
 public:
  DailyTaskRewardSelectItem() : ListRow("dailyTask.DailyTaskRewardSelectItem") {}

 private:
  void show(const Ref<DailyTaskRewardConfig>&) override {}
  void showSelected(bool selected) override { skin().show("lit", selected); }
};

}  // namespace features::tasks
