#include "features/alliance/buildings/city/AllianceMainCityPage.h"

#include "features/alliance/buildings/city/IncenseComp.h"

namespace features::alliance {

void AllianceMainCityPage::buildInside() {
  _info = _skin.widget<AllianceInfoComp>("info");
  _skin.widget<AllianceIncenseComp>("incense");
  _ranks = _skin.widget<AllianceRankComp>("ranks");
}

void AllianceMainCityPage::updateData(const Topics& typeStack) {
  _info->updateData(typeStack);
  _ranks->updateData(typeStack);
  BaseAlliancePage::updateData(typeStack);  // NOLINT(bugprone-parent-virtual-call)
}

}  // namespace features::alliance
