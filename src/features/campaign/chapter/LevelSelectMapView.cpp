/*
 * Shows a chapter's picture with its stages on top and lets the player drag both as one. Centring
 * and dragging both go through moveTo, which keeps the picture's edges from being pulled into the
 * screen.
 */
#include "features/campaign/chapter/LevelSelectMapView.h"

#include "runtime/display/Stage.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::campaign {

LevelSelectMapView::LevelSelectMapView() {
  addChild(_picture);
  addChild(_stages);
  _picture->setLaunchResizeAble(true);
  // The picture's size sets the limits in moveTo, so the view is centred again when that size
  // changes.
  _picture->on(ResizeEvent::RESIZE, {this, &LevelSelectMapView::centre});
  _picture->on(PointerEvent::Down, {this, &LevelSelectMapView::startDrag});
}

void LevelSelectMapView::update(const DungeonInfo& chapter) {
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(chapter.baseID);
  _picture->setSource(row ? ImageResPathUtil::getPointBgByID(row->background) : "");
  _stages->update(chapter);
  centre();
}

void LevelSelectMapView::centre() {
  const Rect stage = _stages->getCurrentNewPoint();
  // On a screen 1000 wide, a tile 60 wide at x 600 asks for x -130.
  moveTo({(Mobile::rootWidth() - stage.width) / 2 - stage.x,
          (Mobile::rootHeight() - stage.height) / 2 - stage.y});
}

void LevelSelectMapView::moveTo(Point place) {
  // A picture of 1600 on a screen of 1000 may move from -600 to 0. A smaller one gives 0 and stays
  // at the edge, which also keeps the clamp's bounds in order.
  const double left = std::min(Mobile::rootWidth() - _picture->width(), 0.0);
  const double top = std::min(Mobile::rootHeight() - _picture->height(), 0.0);
  setPosition(std::round(std::clamp(place.x, left, 0.0)),
              std::round(std::clamp(place.y, top, 0.0)));
}

void LevelSelectMapView::startDrag() {
  _grip = pointer();
  on(Event::Frame, {this, &LevelSelectMapView::followPointer});
  // Listens on the stage, so the drag also ends when the finger is lifted off the picture.
  Mobile::stage()->on(PointerEvent::Up, {this, &LevelSelectMapView::stopDrag});
}

void LevelSelectMapView::followPointer() {
  const Point finger = Mobile::root()->pointer();
  if (!Rect{0, 0, Mobile::rootWidth(), Mobile::rootHeight()}.contains(finger)) return stopDrag();
  moveTo({finger.x - _grip.x, finger.y - _grip.y});
}

void LevelSelectMapView::stopDrag() {
  off(Event::Frame, {this, &LevelSelectMapView::followPointer});
  if (Stage* stage = Mobile::stage())
    stage->off(PointerEvent::Up, {this, &LevelSelectMapView::stopDrag});
}

}  // namespace features::campaign
