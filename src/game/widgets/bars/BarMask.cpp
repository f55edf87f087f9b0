/*
 * Turns a wanted width into a share of the bar and cuts the bar there by its scroll rectangle.
 */
#include "game/widgets/bars/BarMask.h"

namespace game {

BarMask::BarMask(Ref<Node> bar)
    : _bar(std::move(bar)),
      _fullWidth(_bar->bounds().right() * _bar->scaleX()),
      _width(_fullWidth) {}

void BarMask::setWidth(double width) {
  _width = width;
  const Rect whole = _bar->bounds();
  // The rectangle is in the bar's unscaled units: 200 wide at scale 0.5, `setWidth(25)` shows 50
  // of them.
  _bar->setScrollRect(Rect{0, 0, shareOf(width, _fullWidth) * whole.right(), whole.bottom()});
}

double shareOf(double current, double total) {
  const double share = current / total;
  return std::isnan(share) ? 0 : std::clamp(share, 0.0, 1.0);
}

void showShare(const Ref<EmfontTF>& label, double current, double total) {
  if (label) label->setText(numberToText(current) + "/" + numberToText(total));
}

}  // namespace game
