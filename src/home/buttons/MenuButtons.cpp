/*
 * Settles the gear marker first, because the red dot may show only while there is no marker.
 */
#include "home/buttons/MenuButtons.h"

#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace home {

void FormationBtn::check() {
  checkDress();
  setTipsVis(!_marker && BattleUtil::menuFormationTip());
}

void FormationBtn::checkDress() {
  const bool hasBetter = HeroDressTipUtil::betterDress();
  if (hasBetter == (_marker != nullptr)) return;
  // The exchange clears the member at once, while the reference it returns keeps the node alive
  // until it is removed.
  if (!hasBetter) return std::exchange(_marker, nullptr)->removeFromParent();
  _marker = make<Picture>(SymbolLibrary::program().create<BitmapData>(BattleUtil::HAS_DRESS_BMP));
  _marker->setName("dressTip");
  _marker->setX(width() - _marker->width());
  addChild(_marker);
}

}  // namespace home
