/*
 * Draws the state of a reel with two pictures: at rest the lower one fills the window, and between
 * two digits the upper one shows the next cell above it.
 */
#include "game/widgets/numbers/RollingComp.h"

namespace game {

RollingComp::RollingComp() {
  addChild(_lower);
  addChild(_upper);
}

void RollingComp::show(const Reel& reel, RollingResourceManager& glyphs, double itemHeight) {
  const auto picture = [&](int digit) { return glyphs.pictureOf(char16_t(u'0' + digit)); };
  const bool isBetween = reel.halves % 2 != 0;
  // With a height of 25 the lower picture sits at 12 and the upper at -13.
  const double shift = isBetween ? std::floor(itemHeight / 2) : 0;
  _lower->setBitmapData(reel.isDigit() ? picture(reel.curDownValue())
                                       : glyphs.pictureOf(reel.glyph));
  _lower->setY(shift);
  _upper->setBitmapData(isBetween ? picture(reel.curUpValue()) : nullptr);
  _upper->setY(shift - itemHeight);
}

}  // namespace game
