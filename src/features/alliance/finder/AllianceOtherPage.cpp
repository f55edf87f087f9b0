/*
 * Shows the alliance list with button-less rows beside the side-page menu; build() must create the
 * list view before updateData() forwards topics to it.
 */
#include "features/alliance/finder/AllianceOtherPage.h"

#include "features/alliance/finder/AllianceListComp.h"

namespace features::alliance {

void AllianceOtherPage::build() {
  addMenu(AllianceMenuComp::SIDE_PAGE);
  _alliances.emplace(_skin, listIn<AllianceOtherListRender>(_skin, "list"));
}

void AllianceOtherPage::updateData(const Topics& typeStack) {
  _alliances->updateData(typeStack);
  BaseAlliancePage::updateData(typeStack);
}

}  // namespace features::alliance
