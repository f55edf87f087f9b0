/*
 * Fills the main city's page with three independent parts, for means, incense and donors; each
 * looks after its own data and updates.
 */
#include "features/alliance/buildings/city/AllianceMainCityPage.h"

#include "features/alliance/buildings/city/AllianceInfoComp.h"
#include "features/alliance/buildings/city/AllianceRankComp.h"
#include "features/alliance/buildings/city/IncenseComp.h"

namespace features::alliance {

void AllianceMainCityPage::buildInside() {
  _skin.widget<AllianceInfoComp>("info");
  _skin.widget<AllianceIncenseComp>("incense");
  _skin.widget<AllianceRankComp>("ranks");
}

}  // namespace features::alliance
