#include "features/alliance/finder/AllianceSearchComp.h"

#include "data/tables/ForbidWordMgr.h"
#include "features/alliance/AllianceRequests.h"

namespace features::alliance {

AllianceSearchComp::AllianceSearchComp() {
  _input->setDefaultDesc(textOf(2520));
  _input->setText(_input->defaultDesc());
  _skin.button("searchBtn", {this, &AllianceSearchComp::search});
}

void AllianceSearchComp::search() {
  const std::string name = _input->text();
  if (ForbidWordMgr::instance().hasForbid(name)) return TipsView::showTips(textOf(2533));
  name.empty() || _input->isInDefaultDesc() ? requestAlliances() : requestSearch(name);
}

}  // namespace features::alliance
