/*
 * Places a count badge over the upper right corner of a button whenever its skin is set.
 */
#include "features/alliance/buildings/beast/NumButton.h"

namespace features::alliance {

void NumButton::setSkinByMovie(const Ref<Clip>& movie, bool replace) {
  constexpr double Overhang = 7;
  Button::setSkinByMovie(movie, replace);
  const Ref<Clip> badge = _badge.root();
  // With a movie 100 wide, a badge of 30 and an offset of 10, x is 80, so the badge ends 10 past
  // the edge.
  badge->setX(movie->width() - badge->width() + _offset);
  badge->setY(-Overhang);
  addChild(badge);
}

void NumButton::setCount(int count) {
  _badge.text("countTxt")->setText(std::to_string(count));
}

}  // namespace features::alliance
