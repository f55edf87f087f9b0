/*
 * Shows a rate by cutting the bar's picture with a scroll rectangle instead of scaling it. The
 * constructor stores the full rectangle, and setProgress limits the rate and has updateBar cut a
 * fresh copy, so repeated changes do not add up.
 */
#include "ui/pictures/ProgressBar.h"

namespace ui {

using core::Ref;
using runtime::Node;
using runtime::Rect;

ProgressBar::ProgressBar(Ref<Node> background, Ref<Node> activitiesBar, int arrowType)
    : _background(std::move(background)),
      _activitiesBar(std::move(activitiesBar)),
      _arrowType(arrowType) {
  addCentered(*_background);
  addCentered(*_activitiesBar);
  // Measured before the first scroll rectangle is set, so that it covers the whole picture.
  _fullRect = _activitiesBar->getBounds(_activitiesBar.get());
  _activitiesBar->setScrollRect(_fullRect);
}

void ProgressBar::addCentered(Node& picture) {
  addChild(&picture);
  // The size is read after the picture was added: a bar 180 wide over a background of 200 goes to
  // x = 10.
  picture.setPosition((width() - picture.width()) * 0.5, (height() - picture.height()) * 0.5);
}

void ProgressBar::destroy() {
  for (Ref<Node>* picture : {&_background, &_activitiesBar}) {
    if (Ref<Node> old = std::exchange(*picture, nullptr)) removeChild(old.get());
  }
}

Rect ProgressBar::currentRect() const {
  return _activitiesBar ? _activitiesBar->scrollRect().value_or(_fullRect) : Rect();
}

void ProgressBar::setProgress(double rate) {
  _rate = rate > 0 ? std::min(rate, 1.0) : 0;  // also for the share of nothing in nothing
  updateBar();
}

void ProgressBar::updateBar() {
  if (!_activitiesBar) return;
  Rect shown = _fullRect;
  double width = shown.width * _rate, height = shown.height * (1 - _rate);
  switch (_arrowType) {
    case ArrowType::RIGHT_LEFT:
      // The start moves before the width shrinks, because right() still needs the full width. For
      // a bar from 0 to 200 at a rate of 0.25, x becomes 150 and the width 50.
      shown.x = shown.right() - width;
      [[fallthrough]];
    case ArrowType::LEFT_RIGHT:
      shown.width = width;
      break;
    case ArrowType::BOTTOM_TOP:
      shown.y = shown.bottom() - height;
      [[fallthrough]];
    case ArrowType::TOP_BOTTOM:
      shown.height = height;
      break;
  }
  _activitiesBar->setScrollRect(shown);
}

}  // namespace ui
