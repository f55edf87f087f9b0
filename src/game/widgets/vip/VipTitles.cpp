/*
 * Adds an ending behind the number of a VIP title, if there is a symbol for it.
 */
#include "game/widgets/vip/VipTitles.h"

#include "runtime/symbols/SymbolLibrary.h"

namespace game {

VipTitle::VipTitle(const Look& look, int numGap, int gap)
    : VipItemComp(numGap, gap, look.label, look.digits),
      _ending(SymbolLibrary::program().createNode(look.ending)),
      _endingGap(look.endingGap) {}

void VipTitle::setVip(int level) {
  VipItemComp::setVip(level);
  if (!_ending) return;
  // The width of the number may change with the level, so the ending is placed after the level is
  // set.
  _ending->setX(vipNum()->x() + vipNum()->width() + _endingGap);
  addChild(_ending);
}

}  // namespace game
