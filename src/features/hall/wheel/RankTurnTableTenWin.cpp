/*
 * Reveals the results of many spins one by one. Each cell starts hidden; revealNext plays one, its
 * end shakes the window, and the end of the shake calls revealNext again until no cell is left.
 */
#include "features/hall/wheel/RankTurnTableTenWin.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/widgets/goods/Cells.h"
#include "ui/tween/AnimationMgr.h"

namespace features::hall {

TurnTenComp::TurnTenComp(const RewardVO& goods) {
  constexpr int DropTween = 24;
  goodsIn(_skin, "box", goods);
  _skin.text("nameTF")->setHtmlText(AllItemUtil::getItemName(goods.type, goods.id));
  _skin.root()->setVisible(false);
  _tween->updateTween(_skin.root(), DropTween);
}

void TurnTenComp::play(Callback<> completed) {
  _skin.root()->setVisible(true);
  // Registered before playback starts, so that the end cannot be missed.
  _tween->addCompleteScript(std::move(completed));
  _tween->gotoAndPlay(0);
}

RankTurnTableTenWin::RankTurnTableTenWin(const std::vector<RewardVO>& results)
    : BaseEquipAlertWin("GeneralActivity.RankTurnTableTenPanel") {
  _panel.closeButton("closeBtn");
  _panel.closeButton("okBtn");
  for (std::size_t i = 0; i < std::min(COUNT, results.size()); ++i)
    _cells.push_back(_panel.widget<TurnTenComp>("box" + std::to_string(i + 1), results[i]));
  revealNext();
}

void RankTurnTableTenWin::revealNext() {
  const bool isComplete = _revealed == _cells.size();
  // The panel's children take no touch until the last shake is over. Ten cells thus need eleven
  // calls, ten that play and one that unlocks; with no cells the first call unlocks.
  _panel.root()->setTouchChildren(isComplete);
  if (!isComplete) _cells[_revealed++]->play({this, &RankTurnTableTenWin::shake});
}

void RankTurnTableTenWin::shake() {
  constexpr int Rounds = 1, Distance = 3;
  Managers::animations().shake(this, {this, &RankTurnTableTenWin::revealNext}, {}, Rounds, Distance,
                               AnimationType::SHAKE_BOTH);
}

}  // namespace features::hall
