#include "features/alliance/finder/AllianceSearchComp.h"

#include "data/tables/ForbidWordMgr.h"
#include "features/alliance/AllianceRequests.h"

namespace features::alliance {

AllianceSearchComp::AllianceSearchComp() {
  constexpr int enterAName = 2520;
  _input->setDefaultDesc(textOf(enterAName));
  _input->setText(_input->defaultDesc());
  _skin.button("searchBtn", {this, &AllianceSearchComp::search});
}

void AllianceSearchComp::search() {
  constexpr int forbiddenName = 2533;
  const std::string name = _input->text();
  if (ForbidWordMgr::instance().hasForbid(name)) return TipsView::showTips(textOf(forbiddenName));
  name.empty() || _input->isInDefaultDesc() ? requestAlliances() : requestSearch(name);
}

}  // namespace features::alliance
