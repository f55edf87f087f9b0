/*
 * Shows a batch as a list of PropertyChangeRender rows inside a container that the tween moves.
 * When the tween completes, the window closes and asks PropertyChangeMgr for the next change, so
 * batches follow one another.
 */
#include "game/dialogs/PropertyChangeView.h"

#include "game/dialogs/PropertyChangeRender.h"
#include "game/state/Answer.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/widgets/Touches.h"

namespace game {

PropertyChangeView::PropertyChangeView(const std::vector<PropertyChangeData>& changes) {
  constexpr int FloatUp = 26;
  letTouchesThrough(*this);

  const auto rows = make<DataList>(classOf<PropertyChangeRender>());
  const auto floater = make<Container>();
  floater->addChild(rows);
  addChild(floater);
  rows->setDataProvider(listOf(changes));
  updateAlign(Align::CENTER_MIDDLE);

  _tween->updateTween(floater, FloatUp);
  // Must be set before playing starts, since only end closes this window.
  _tween->addCompleteScript({this, &PropertyChangeView::end});
  _tween->gotoAndPlay(0);
}

void PropertyChangeView::end() {
  Managers::guis().close(this);
  PropertyChangeMgr::instance().showNextChange();
}

}  // namespace game
