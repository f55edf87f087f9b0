/*
 * Shows a lost fight against a player or a robot, with the consolation gains, the opponent's
 * lineup, a replay and the power check. The constructor wires the buttons, then fills the two
 * sides and the rewards before it aligns the window. The record may be null, so the steps that
 * read it test it first.
 */
#include "fight/results/RobBattleLoseWin.h"

#include "data/types/ConstantType.h"
#include "data/types/SoundType.h"
#include "fight/results/ResultParts.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Pages.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"

namespace fight {

RobBattleLoseWin::RobBattleLoseWin(Ref<RobBattleVO> data, int type, Callback<> callBackFun,
                                   bool modalAble)
    : RobResultWin(std::move(data), type, modalAble), _callBackFun(std::move(callBackFun)) {
  _skin.button("detectBtn", [] { DetectCapacityUtil::openDetectView(); });
  _skin.button("replayBtn", {this, &RobBattleLoseWin::replay});
  // Pale under the same condition that makes showLineup() return: no record, or an opponent
  // without an id.
  _skin.button("battleBtn", {this, &RobBattleLoseWin::showLineup})
      ->setPale(!_data || !_data->targetVO.id);
  _skin.button("okBtn", {this, &RobBattleLoseWin::confirm});
  _skin.text("descTF")->setHtmlText(textOf(results::DEFEAT_HINT));
  const bool isRobot = _data && _data->enermyType == RobType::ROBOT;
  // Only a fight against a robot passes the arena rate; otherwise showSides() uses its default.
  isRobot ? showSides(_skin, constant(ConstantType::ARENA_FIGHT_RATE)) : showSides(_skin);
  showRewards();
  updateAlign(Align::CENTER_MIDDLE);
  SoundManager::instance().normalPlay(SoundType::LOSE);
}

void RobBattleLoseWin::showRewards() {
  using formula::ExpressionUtil;
  const int level = playerLevel();
  const std::optional<int> stamina = _data ? staminaCost() : std::nullopt;
  // A blood fight brings no silver. Without a record the type is not considered, and the formula
  // for the player's level applies.
  const int silver = _data && _type == FightType::BLOOD
                         ? 0
                         : ExpressionUtil::expression(ExpressionUtil::LOOT_TREASUE2, level);
  // Experience depends on the stamina spent: with no cost known it is 0, and showGains() receives
  // the empty value too.
  const int exp = stamina ? ExpressionUtil::expression(ExpressionUtil::COST_NAILI_FIGHT_LOSE_EXP,
                                                       *stamina, level)
                          : 0;
  showGains(_skin, "silverTF", silver, exp, stamina);
}

void RobBattleLoseWin::showLineup() {
  if (!_data || !_data->targetVO.id) return;
  const RobOpponent& target = _data->targetVO;
  pages::otherLineup.open({.playerId = *target.id, .name = target.name, .type = target.type});
}

void RobBattleLoseWin::confirm() {
  if (_data) _data->callBack();
  close();
  _callBackFun();
}

}  // namespace fight
