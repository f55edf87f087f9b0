/*
 * Turns the text of the search box into a request for matching alliances or for the plain list.
 * The answer does not come back here but reaches the list through the model's topics.
 */
#include "features/alliance/finder/AllianceSearchComp.h"

#include "data/tables/ForbidWordMgr.h"
#include "features/alliance/AllianceRequests.h"

namespace features::alliance {

AllianceSearchComp::AllianceSearchComp() {
  constexpr int EnterAName = 2520;
  _input->setDefaultDesc(textOf(EnterAName));
  _input->setText(_input->defaultDesc());
  _skin.button("searchBtn", {this, &AllianceSearchComp::search});
}

void AllianceSearchComp::search() {
  constexpr int ForbiddenName = 2533;
  const std::string name = _input->text();
  if (ForbidWordMgr::instance().hasForbid(name)) return TipsView::showTips(textOf(ForbiddenName));
  // The hint counts as no name, since the constructor puts it into the field as ordinary text.
  name.empty() || _input->isInDefaultDesc() ? requestAlliances() : requestSearch(name);
}

}  // namespace features::alliance
