/*
 * Places a value, a slash and a total side by side, measured from the left. A roll can change the
 * width of the first number, so `layout()` runs again on its calls as well as after new values.
 */
#include "game/widgets/numbers/RollingDoubleNumber.h"

#include "game/widgets/SkinParts.h"

namespace game {

// The slash comes from the glyphs of `_value`, which must therefore stay declared before it.
RollingDoubleNumber::RollingDoubleNumber(double value, double total, const RollingLook& look,
                                         double gap)
    : _value(make<RollingNumber>(value, look)),
      _total(make<RollingNumber>(total, look)),
      _slash(make<Picture>(_value->rollingResMgr().pictureOf(u'/'), true)),
      _gap(gap) {
  addChild(_value);
  addChild(_slash);
  addChild(_total);
  // The total needs no such calls, as nothing stands to its right.
  _value->setRollEndFunc({this, &RollingDoubleNumber::layout});
  _value->setBitChangeCall({this, &RollingDoubleNumber::layout});
  layout();
}

void RollingDoubleNumber::rollToValue(double value, double total, bool rolling) {
  _value->rollToValue(value, rolling);
  _total->rollToValue(total, rolling);
  layout();
}

void RollingDoubleNumber::layout() {
  _slash->setX(_value->width() + _gap);
  _total->setX(_slash->x() + _slash->width() + _gap);
}

Ref<RollingDoubleNumber> rollingPairIn(const Skin& skin, Skin::Path path) {
  if (Ref<RollingDoubleNumber> made = skin.find<RollingDoubleNumber>(path)) return made;
  auto pair = make<RollingDoubleNumber>();
  replaceCentred(skin, path, pair, pair->height());
  return pair;
}

}  // namespace game
