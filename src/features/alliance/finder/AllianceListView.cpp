/*
 * Keeps the alliances on display and redraws them when the model reports a change. The constructor
 * requests the list, and the answers come back through updateData(), which the owning page has to
 * forward.
 */
#include "features/alliance/finder/AllianceListView.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/finder/AllianceSearchComp.h"
#include "game/state/Answer.h"
#include "game/state/rules/OpenPageUtil.h"

namespace features::alliance {

AllianceListView::AllianceListView(Skin panel, Ref<VList> list)
    : _panel(std::move(panel)), _list(std::move(list)) {
  _panel.widget<AllianceSearchComp>("search");
  _panel.button("moreBtn", [] { requestMoreAlliances(); });
  requestAlliances();
}

void AllianceListView::updateData(const Topics& typeStack) {
  for (const std::string& topic : typeStack) {
    if (topic == UpdateType::UPDATE_ALLIANCE_LIST) updateList();
    if (topic == UpdateType::UPDATE_ALLIANCE_SEARCH_LIST)
      show(AllianceModel::instance()->allianceSearchList());
    // Joining leaves for the alliance at once; topics after this one are not handled.
    if (topic == UpdateType::UPDATE_JOIN_ALLIANCE_SUCCEED) return OpenPageUtil::enterAlliance();
  }
}

void AllianceListView::updateList() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  const AllianceModel::Alliances& all = model->allianceList();
  // Without a search name the plain list is the one on display and replaces the rows entirely.
  if (model->serachVO.name.empty()) return show(all);
  // An application is noted in the plain list, also one to a result of the search.
  for (Ref<AllianceVO>& shown : _shown) {
    // Rows are matched by id: with results 7 and 9 and a plain list that holds only 7, row 7 takes
    // the newer record and row 9 keeps its own. Number and order of the results do not change, so
    // the "empty" sign needs no update.
    const auto same = std::ranges::find(all, shown->allianceId, &AllianceVO::allianceId);
    if (same != all.end()) shown = *same;
  }
  redraw();
}

// Takes its own copy of the list, so replacing entries of _shown later leaves the model's list
// alone.
void AllianceListView::show(AllianceModel::Alliances alliances) {
  _shown = std::move(alliances);
  redraw();
  _panel.show("empty", _shown.empty());
}

}  // namespace features::alliance
