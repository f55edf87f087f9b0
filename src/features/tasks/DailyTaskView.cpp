/*
 * Shows the day's tasks as a list, below pages of reward tiers with a dot for each page. refresh()
 * only sends the request; the lists are filled from updateData() once the model has something new.
 * Turning a page goes through turnBy(), and markPage() brings the dots in line with it.
 */
#include "features/tasks/DailyTaskView.h"

#include "features/tasks/TaskRows.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/tasks/DailyTaskModel.h"
#include "game/state/tasks/DailyTaskUtil.h"
#include "net/commands/DailyTaskCmd.h"

namespace features::tasks {
namespace {

/// The first that is not received, or else the last.
int tierToShow(const DailyTaskUtil::Tiers& tiers) {
  // With the first two of three tiers received the result is 2, and it stays 2 when the third is
  // received too. An empty list gives 0.
  const Ref<DailyTaskModel> model = DailyTaskModel::instance();
  int index = 0;
  while (index + 1 < std::ssize(tiers) && model->taskRewardIsGet(tiers[index]->id)) ++index;
  return index;
}

}  // namespace

DailyTaskView::DailyTaskView() : BackdropScene("dailyTask.taskView") {
  constexpr int DotGap = 15;
  _tasks = listIn<DailyTaskItem>(_skin, "positionTxt2", 0);
  _tiers = pagesIn<DailyTaskRewardItem>(_skin, "positionTxt1", {this, &DailyTaskView::markPage});
  _dots = stripIn<DailyTaskRewardSelectItem>(_skin, "dots", DotGap);
  _dots->setTouchChildren(false);
  _skin.button("closeBtn", [] { OpenPageUtil::openMainScene(); });
  _skin.button("leftBtn", {this, &DailyTaskView::turnBy, -1});
  _skin.button("rightBtn", {this, &DailyTaskView::turnBy, 1});
}

void DailyTaskView::refresh(const Value&) {
  request(DailyTaskCmd::LOAD_TASK_INFO);
}

void DailyTaskView::updateData(const Topics& typeStack) {
  // The claim comes first, as it turns one page on from the current one; if the tasks are new as
  // well, showTiers() then has the last word on the page.
  if (typeStack.contains(UpdateType::UPDATE_DAILY_TASK_REWARD)) showClaim();
  if (typeStack.contains(UpdateType::UPDATE_DAILY_TASK_INFO)) {
    showTasks();
    showTiers();
  }
}

void DailyTaskView::showTasks() {
  const DailyTaskUtil::Tasks tasks = DailyTaskUtil::openTasks();
  _tasks->updateData(listOf(tasks));
  _tasks->accessItem(0);
  _skin.show("empty", tasks.empty());
}

void DailyTaskView::showTiers() {
  const DailyTaskUtil::Tiers tiers = DailyTaskUtil::tiers();
  _tiers->updateData(listOf(tiers));
  _tiers->accessItem(tierToShow(tiers));
  _dots->setDataProvider(listOf(tiers));
  _dots->setX((Mobile::rootWidth() - _dots->width()) / 2);
  // The dots have just been refilled, so the mark is set anew here.
  markPage();
}

void DailyTaskView::showClaim() {
  _tiers->updateData(listOf(DailyTaskUtil::tiers()));
  turnBy(1);
}

void DailyTaskView::turnBy(int step) {
  _tiers->accessItem(_tiers->currentIndex() + step, true, {this, &DailyTaskView::markPage});
}

}  // namespace features::tasks
