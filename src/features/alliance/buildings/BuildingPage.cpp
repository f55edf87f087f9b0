#include "features/alliance/buildings/BuildingPage.h"

namespace features::alliance {

void BuildingPage::build() {
  _title = make<AllianceTitleComp>(_kind);
  addChild(_title);
  addMenu(_kind);
  buildInside();
}

void BuildingPage::updateData(const Topics& typeStack) {
  _title->updateData(typeStack);
  BaseAlliancePage::updateData(typeStack);
}

}  // namespace features::alliance
