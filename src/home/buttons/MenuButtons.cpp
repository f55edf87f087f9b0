#include "home/buttons/MenuButtons.h"

#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace home {

void FormationBtn::check() {
  setTipsVis(!_marker && BattleUtil::menuFormationTip());
}

void FormationBtn::checkDress() {
  if (_marker) std::exchange(_marker, nullptr)->removeFromParent();
  if (!HeroDressTipUtil::betterDress()) return;
  _marker = make<Picture>(SymbolLibrary::program().create<BitmapData>(BattleUtil::HAS_DRESS_BMP));
  _marker->setName("dressTip");
  _marker->setX(width() - _marker->width());
  addChild(_marker);
  setTipsVis(false);
}

}  // namespace home
