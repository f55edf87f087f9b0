/*
 * Tells how a tower fight ended, in one window for each outcome. The win window reads the run as
 * it now stands and moves on to a reward view or back a scene, while the lose window reads the
 * layer and stars that the model keeps for the fight's end and returns to the tower.
 */
#include "features/tower/TowerResultWins.h"

#include "features/tower/TowerScene.h"
#include "game/formula/ExpressionUtil.h"

namespace features::tower {

TowerWinWin::TowerWinWin(int starsGained) : BaseEquipAlertWin("Tower.BattleWinView") {
  constexpr int Won = 19029, Gained = 19030, Total = 19031, BonusNow = 19032, BonusIn = 19033;
  const Ref<PlayerTower> run = TowerModel::instance()->playerTower();
  // If BONUS_EVERY were 5, layer 7 would leave 2 and the text would say 3 more; layer 10 would
  // leave 0 and announce the bonus. Layer 0 leaves 0 too, which is why goesOn has to blank the
  // text.
  const int sinceBonus = run->layer % TowerUtil::BONUS_EVERY;
  const std::string bonus =
      sinceBonus == 0 ? textOf(BonusNow) : textOf(BonusIn, TowerUtil::BONUS_EVERY - sinceBonus);
  labelTexts(_panel, 1, {Won, Gained, Total});
  const bool goesOn = run->layer > 0;  // unless the day ended during the fight
  _panel.text("info")->setHtmlText(goesOn ? bonus + "<br>" + TowerUtil::rewardLayerStr() : "");
  _panel.text("round")->setText(std::to_string(starsGained));
  _panel.text("starNum")->setText(std::to_string(run->totalStars));
  _panel.button("ok", {this, &TowerWinWin::goOn});
}

void TowerWinWin::goOn() {
  if (!TowerUtil::openTowerWinRewardView()) SceneMgr::instance().back();
  close();
}

TowerLoseWin::TowerLoseWin() : BaseEquipAlertWin("Tower.BattleLoseView") {
  using formula::ExpressionUtil;
  constexpr int Reached = 19025, Silver = 19026, Stars = 19027, Layers = 19028;
  const Ref<TowerModel> model = TowerModel::instance();
  // The silver is worked out here from the stars, not read from the model.
  const int silver =
      ExpressionUtil::expression(ExpressionUtil::SILVER_BOSS_OR_TOWER, model->fightEndtotalStars);
  labelTexts(_panel, 2, {Reached, Stars, Silver});
  _panel.text("lv")->setHtmlText(textOf(Layers, model->fightEndLayer));
  _panel.text("starNum")->setText(std::to_string(model->fightEndtotalStars));
  _panel.text("silver")->setText(std::to_string(silver));
  for (const char* part : {"ok", "close"}) _panel.button(part, {this, &TowerLoseWin::goBack});
}

void TowerLoseWin::goBack() {
  close();
  TowerUtil::returnToTower();
}

}  // namespace features::tower
