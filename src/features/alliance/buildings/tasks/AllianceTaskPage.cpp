#include "features/alliance/buildings/tasks/AllianceTaskPage.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/tasks/AllianceTaskRefreshComp.h"
#include "features/alliance/buildings/tasks/AllianceTaskRender.h"
#include "game/state/Answer.h"

namespace features::alliance {

void AllianceTaskPage::buildInside() {
  _list = listIn<AllianceTaskRender>(_skin, "list");
  _skin.widget<AllianceTaskRefreshComp>("renewal");
  showTopic();
  request(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS);
}

void AllianceTaskPage::updateData(const Topics& typeStack) {
  const bool allChanged = typeStack.contains(UpdateType::UPDATE_ALLIANCE_TASK_LIST);
  const bool oneChanged = typeStack.contains(UpdateType::UPDATE_ALLIANCE_TASK);
  if (allChanged || typeStack.contains(UpdateType::UPDATE_ALLIANCE_MAIN_INFO)) showTasks();
  if (oneChanged) showChangedTask();
  if (allChanged || oneChanged) showTopic();
  BuildingPage::updateData(typeStack);
}

void AllianceTaskPage::showTasks() {
  _list->updateData(listOf(AllianceUtil::getTaskArr()));
  _skin.show("empty", AllianceUtil::getTaskArr().empty());
}

/// Every row of its id: a new task may stand below an old one of the same.
void AllianceTaskPage::showChangedTask() {
  const Ref<AllianceTaskVO> changed = std::exchange(AllianceModel::instance()->updateTask, nullptr);
  const AllianceModel::Tasks& tasks = AllianceUtil::getTaskArr();
  for (int i = 0; changed && i < std::ssize(tasks); ++i) {
    if (tasks[i] && tasks[i]->taskId == changed->taskId) _list->updateItem(i, box(tasks[i]));
  }
}

void AllianceTaskPage::showTopic() {
  constexpr int topicOfTheDay = 2513, leftToday = 2514;
  const std::string topic = AllianceUtil::getTaskNameByType(AllianceModel::instance()->taskType);
  _skin.text("topic.topicTF")->setText(textOf(topicOfTheDay, topic));
  _skin.text("topic.missionTF")->setText(textOf(leftToday, tasksLeft()));
}

}  // namespace features::alliance
