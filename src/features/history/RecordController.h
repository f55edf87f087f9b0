#pragma once

#include "game/state/Answer.h"

namespace features::history {

/// Takes the records of past fights and purchases, and plays a record's fight.
class RecordController : public Controller {
 protected:
  void regist() override;

 private:
  void loadRecordsHandler(const Answer& answer);
  void viewReportHandler(const Answer& answer);
  static void fightReportComplete();
  static void fightReportCloseHandler();
};

}  // namespace features::history
