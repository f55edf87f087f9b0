#include "features/history/Register.h"

#include "features/history/FightRecordWins.h"
#include "features/history/RecordController.h"
#include "game/state/Pages.h"

namespace features::history {

void registerHistory() {
  describe<RecordController>("com.controller.RecordController");
  pages::arenaRecords.bind<ArenaRecordWin>();
  pages::plunderRecords.bind<RobRecordWin>();
  pages::escortRecords.bind<EscortRecordWin>();
  pages::servantRecords.bind<DungeonRecordWin>();
}

}  // namespace features::history
