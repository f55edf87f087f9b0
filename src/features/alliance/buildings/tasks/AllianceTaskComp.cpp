/*
 * Shows the player's tasks as a list and, in a separate view, the topic of the day with the number
 * of tasks left. A topic for the whole list fills it anew, while a topic for one task redraws only
 * the rows of that task, which the model hands over once. The topic view reads everything from the
 * model again on either of them.
 */
#include "features/alliance/buildings/tasks/AllianceTaskComp.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/tasks/AllianceTaskRender.h"

namespace features::alliance {

AllianceTaskComp::AllianceTaskComp(Skin panel)
    : _panel(std::move(panel)), _list(listIn<AllianceTaskRender>(_panel, "list")) {}

void AllianceTaskComp::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_TASK_LIST, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    showTasks();
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_TASK)) showChangedTask();
}

void AllianceTaskComp::showTasks() {
  _list->updateData(listOf(AllianceUtil::getTaskArr()));
  _panel.show("empty", AllianceUtil::getTaskArr().empty());
}

/// Every row of its id: a new task may stand below an old one of the same.
void AllianceTaskComp::showChangedTask() {
  // Taken out of the model, so it is redrawn once; without a changed task the loop does not run.
  const Ref<AllianceTaskVO> changed = std::exchange(AllianceModel::instance()->updateTask, nullptr);
  const AllianceModel::Tasks& tasks = AllianceUtil::getTaskArr();
  for (int i = 0; changed && i < std::ssize(tasks); ++i) {
    // Index i serves for both the model's tasks and the list's rows, so their order must stay as
    // showTasks last handed it over.
    if (tasks[i] && tasks[i]->taskId == changed->taskId) _list->updateItem(i, box(tasks[i]));
  }
}

void AllianceTaskTopicComp::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_TASK_LIST, UpdateType::UPDATE_ALLIANCE_TASK}))
    update();
}

void AllianceTaskTopicComp::update() {
  constexpr int TopicOfTheDay = 2513, LeftToday = 2514;
  const std::string topic = AllianceUtil::getTaskNameByType(AllianceModel::instance()->taskType);
  _skin.text("topicTF")->setText(textOf(TopicOfTheDay, topic));
  _skin.text("missionTF")->setText(textOf(LeftToday, tasksLeft()));
}

}  // namespace features::alliance
