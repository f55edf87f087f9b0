/*
 * Binds each record page to the window class that shows it; the fights and the purchases have
 * separate window families, so a page must be bound to the class that fits its records.
 */
#include "features/history/Register.h"

#include "features/history/FightRecordWins.h"
#include "features/history/ShopRecordWins.h"
#include "game/state/Pages.h"

namespace features::history {

void registerHistory() {
  pages::arenaRecords.bind<ArenaRecordWin>();
  pages::plunderRecords.bind<RobRecordWin>();
  pages::escortRecords.bind<EscortRecordWin>();
  pages::servantRecords.bind<DungeonRecordWin>();
  pages::recruitRecords.bind<ShopRecordWin>();
  pages::secretStoreRecords.bind<MysteryShopRecordWin>();
}

}  // namespace features::history
