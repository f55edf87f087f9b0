/*
 * Shows one page at a time: the ready page, whose button starts the check, or the check itself.
 * Each new page replaces the one before it.
 */
#include "features/power/DetectCapacityView.h"

#include "features/power/DetectIngView.h"
#include "features/power/DetectReadyView.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/Discard.h"

namespace features::power {

DetectCapacityView::DetectCapacityView() : BackdropScene("detectCapacity.DetectCapacityView") {
  _skin.button("closeBtn", [] {
    if (!SceneMgr::instance().back()) OpenPageUtil::openMainScene();
  });
}

void DetectCapacityView::refresh(const Value& sceneData) {
  // Scene data of true goes straight to the check; missing data counts as false and shows the
  // ready page.
  if (pages::powerCheck.dataOf(sceneData).value_or(false)) return startCheck();
  showPage(make<DetectReadyView>(Callback<>{this, &DetectCapacityView::startCheck}));
}

void DetectCapacityView::startCheck() {
  const auto check = make<DetectIngView>();
  showPage(check);
  check->startDetect();
}

void DetectCapacityView::showPage(const Ref<View>& page) {
  discard(_page);
  addChild(_page = page);
}

}  // namespace features::power
