/*
 * The two bars of the replay screen: the round counter at the top, and the buttons at the bottom
 * that pass their clicks to the fight manager. Both are centred across the root.
 */
#include "fight/replay/panel/FightBars.h"

#include "fight/replay/FightMgr.h"
#include "game/state/Texts.h"
#include "game/widgets/Touches.h"

namespace fight {

namespace {

double centredX(const Node& bar) {
  // Rounded down so that the bar sits on a whole pixel.
  return std::floor((Mobile::rootWidth() - bar.width()) / 2);
}

}  // namespace

FightTopView::FightTopView() {
  setCacheAble(true);
  letTouchesThrough(*this);
  _skin.text("roundLabel")->setText("回合：");
  setPosition(centredX(*this), 0);
}

void FightTopView::updateMaxRound(int max) {
  // Both numbers are stored, so the round and the maximum can arrive in either order.
  _totalRounds = max;
  updateRound(_round);
}

void FightTopView::updateRound(int round) {
  _round = round;
  _skin.text("roundTF")->setText(outOf(_round, _totalRounds));
}

FightBtnView::FightBtnView() {
  setCacheAble(true);
  _skin.button("quickenBtn", [] { FightMgr::instance().quick(); });
  _skin.button("skipBtn", [] { FightMgr::instance().skipFight(); });
  letTouchesThrough(*_skin.part("quickenMc"));
  // Placed on each showing and not just once here, because the height of the root can change in
  // between.
  on(Event::AddedToStage, {this, &FightBtnView::layout});
}

/// The root is taller during fights on some devices.
void FightBtnView::layout() {
  setPosition(centredX(*this), Mobile::rootHeight() - height());
}

void FightBtnView::updateQuick(int grade) {
  _skin.part("quickenMc")->gotoAndStop(grade);
}

}  // namespace fight
