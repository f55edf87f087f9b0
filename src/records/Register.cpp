/*
 * Runs the registration functions of the record groups one after another, so a single call
 * describes them all.
 */
#include "records/Register.h"

namespace records {

void registerRecords() {
  registerGoods();
  registerRewards();
  registerFightReport();
  registerLogin();
  registerActivities();
  registerAlliance();
  registerArena();
  registerCampaign();
  registerEstate();
  registerJourney();
  registerRecharge();
  registerSocial();
}

}  // namespace records
