#include "features/history/Register.h"

#include "features/history/RecordController.h"

namespace features::history {

void registerHistory() {
  describe<RecordController>("com.controller.RecordController");
}

}  // namespace features::history
