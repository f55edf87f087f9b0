/*
 * Ties the page of the daily tasks to its scene.
 */
#include "features/tasks/Register.h"

#include "features/tasks/DailyTaskView.h"
#include "game/state/Pages.h"

namespace features::tasks {

void registerTasks() {
  pages::dailyTasks.bind<DailyTaskView>();
}

}  // namespace features::tasks
