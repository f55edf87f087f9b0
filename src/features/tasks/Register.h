#pragma once

namespace features::tasks {

void registerTasks();

}  // namespace features::tasks
