/*
 * Moves a page's displays into and out of a shared container, from child index `_layout` upwards:
 * three displays at `_layout` 2 take 2, 3 and 4.
 */
#include "game/widgets/inputs/BaseTabView.h"

namespace game {

BaseTabView::BaseTabView(Ref<Container> container, double w, double h, double x, double y,
                         Callback<> initCallback)
    : _container(std::move(container)),
      _w(w),
      _h(h),
      _x(x),
      _y(y),
      _initCallback(std::move(initCallback)) {}

void BaseTabView::addToStage() {
  for (int i = 0; _container && i < std::ssize(_displayList); ++i) {
    _container->addChildAt(_displayList[i], _layout + i);
  }
}

void BaseTabView::removeFromStage(bool dispose) {
  const auto bin = make<View>();
  for (const Ref<Node>& display : std::vector(_displayList)) {
    // To dispose of them, the displays are gathered in a temporary view, which is then destroyed.
    dispose ? bin->addChild(display) : display->removeFromParent();
  }
  bin->destroy();
}

void BaseTabView::destroy() {
  // Keeps the page alive until the end of this method, should its last other owner let go
  // meanwhile.
  const Ref<BaseTabView> kept = this;
  dropWatchers();
  _container = nullptr;
  BaseTabView::removeFromStage(true);
  _displayList.clear();
}

}  // namespace game
