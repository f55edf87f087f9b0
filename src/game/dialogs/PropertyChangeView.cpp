#include "game/dialogs/PropertyChangeView.h"

#include "game/dialogs/PropertyChangeRender.h"
#include "game/state/Answer.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"

namespace game {

PropertyChangeView::PropertyChangeView(const std::vector<PropertyChangeData>& changes) {
  constexpr int floatUp = 26;
  setTouchable(false);
  setTouchChildren(false);

  const auto rows = make<DataList>(classOf<PropertyChangeRender>());
  addChild(rows);
  rows->setDataProvider(listOf(changes));
  updateAlign(Align::CENTER_MIDDLE);

  _tween->updateTween(rows, floatUp);
  _tween->addCompleteScript({this, &PropertyChangeView::end});
  _tween->gotoAndPlay(0);
}

void PropertyChangeView::end() {
  Managers::guis().close(this);
  PropertyChangeMgr::instance().showNextChange();
}

void PropertyChangeView::destroy() {
  Window::destroy();
  _tween->destroy();
}

}  // namespace game
