#include "game/dialogs/PropertyChangeView.h"

#include "game/dialogs/PropertyChangeRender.h"
#include "game/state/Answer.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/widgets/Touches.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace game {

namespace {

/// Lays a dark band behind the lines, so that they can be read over any screen.
void shade(Container& lines) {
  constexpr double MarginX = 120, MarginY = 8;
  const double width = lines.width(), height = lines.height();
  const Ref<Node> band = SymbolLibrary::program().createNode("property.shade");
  if (!band) return;
  band->setPosition(-MarginX, -MarginY);
  band->setWidth(width + 2 * MarginX);
  band->setHeight(height + 2 * MarginY);
  lines.addChildAt(band, 0);
}

}  // namespace

PropertyChangeView::PropertyChangeView(const std::vector<PropertyChangeData>& changes) {
  constexpr int FloatUp = 26;
  letTouchesThrough(*this);

  const auto rows = make<DataList>(classOf<PropertyChangeRender>());
  const auto floater = make<Container>();
  floater->addChild(rows);
  addChild(floater);
  rows->setDataProvider(listOf(changes));
  updateAlign(Align::CENTER_MIDDLE);
  shade(*floater);

  _tween->updateTween(floater, FloatUp);
  _tween->addCompleteScript({this, &PropertyChangeView::end});
  _tween->gotoAndPlay(0);
}

void PropertyChangeView::end() {
  Managers::guis().close(this);
  PropertyChangeMgr::instance().showNextChange();
}

}  // namespace game
