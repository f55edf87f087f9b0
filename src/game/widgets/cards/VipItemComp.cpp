/*
 * Shows a VIP level as a label picture followed by the number, and makes the label when the first
 * level is set.
 */
#include "game/widgets/cards/VipItemComp.h"

#include "runtime/symbols/SymbolLibrary.h"

namespace game {

VipItemComp::VipItemComp(int numGap, int gap, std::string vipDescStr, const std::string& numStr)
    : _gap(gap), _vipDescStr(std::move(vipDescStr)), _vipNum(make<NumberComp>(numStr, 200)) {
  _vipNum->offsetX = numGap;
  addChild(_vipDesc);
  addChild(_vipNum);
}

void VipItemComp::setVip(int level) {
  _vipNum->setValue(level);
  // The label is the same for each level, so it is made and the number placed behind it once, and
  // again after `clear`.
  if (_vipDesc->bitmapData()) return;
  _vipDesc->setBitmapData(SymbolLibrary::program().create<BitmapData>(_vipDescStr));
  _vipNum->setX(_vipDesc->width() + _gap);
}

}  // namespace game
