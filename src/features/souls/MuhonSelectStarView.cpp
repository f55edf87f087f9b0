/*
 * Collects the ticks of three boxes and hands their numbers to the model in one go, then closes.
 * Ticks have no effect before `confirm`, so closing the window by its other button changes
 * nothing.
 */
#include "features/souls/MuhonSelectStarView.h"

#include "game/state/goods/souls/MuhonModel.h"

namespace features::souls {

MuhonSelectStarView::MuhonSelectStarView() : BaseEquipAlertWin("muhon.selectStarView") {
  for (int stars = 1; stars <= STAR_COUNT; ++stars) box(stars)->setSelected(false);
  _panel.closeButton("closeBtn");
  _panel.button("selectAllBtn", {this, &MuhonSelectStarView::selectAll});
  _panel.button("okBtn", {this, &MuhonSelectStarView::confirm});
}

void MuhonSelectStarView::selectAll() {
  for (int stars = 1; stars <= STAR_COUNT; ++stars) box(stars)->setSelected(true);
}

void MuhonSelectStarView::confirm() {
  // Ticking boxes 1 and 3 gives {1, 3}; no ticks give an empty list, which is handed over as well.
  std::vector<int> chosen;
  for (int stars = 1; stars <= STAR_COUNT; ++stars) {
    if (box(stars)->selected()) chosen.push_back(stars);
  }
  MuhonModel::instance()->updateStrengthSelectedStar(chosen);
  Managers::windows().close<MuhonSelectStarView>();
}

}  // namespace features::souls
