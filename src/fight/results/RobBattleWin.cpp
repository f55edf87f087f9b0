/*
 * Shows a won fight once its animations are loaded: build() fills in the two sides, the gains and
 * a plundered chip, and sets up the cards. The buttons stay hidden until the card group calls
 * drawn(), which happens after a touch, or during the group's construction when a replay has just
 * ended. The replay flag in RobModel links one window to the next: watchAgain() sets it and
 * confirm() clears it.
 */
#include "fight/results/RobBattleWin.h"

#include "data/types/ConstantType.h"
#include "data/types/SoundType.h"
#include "fight/results/ResultParts.h"
#include "fight/results/RobDrawCardGroup.h"
#include "game/dialogs/DungeonOpenUtil.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"
#include "game/widgets/frames/Backdrop.h"
#include "ui/players/EAnt.h"

namespace fight {

namespace {
constexpr int CARD_LIGHT_ANT = 15, CHIP_WON_ANT = 84;
constexpr int NO_CHIP_TEXT = 9003, CHIP_WON_TEXT = 9004, RESCUED_TEXT = 2580;
}  // namespace

RobBattleWin::RobBattleWin(Ref<RobBattleVO> data, int type, bool modalAble)
    : RobResultWin(std::move(data), type, modalAble) {
  Managers::loaders().load(effectFiles({CARD_LIGHT_ANT, CHIP_WON_ANT}),
                           {this, &RobBattleWin::build});
}

void RobBattleWin::build() {
  addChild(_skin.root());
  updateAlign(Align::CENTER_MIDDLE);
  _skin.button("okBtn", {this, &RobBattleWin::confirm})->setVisible(false);
  _skin.button("replayBtn", {this, &RobBattleWin::watchAgain})->setVisible(false);
  // Both buttons must be hidden by now, since after a replay the group calls drawn() from its
  // constructor; hiding them later would leave no way out of the window.
  const auto cards =
      _skin.widget<RobDrawCardGroup>("cardGroup", Callback<>(this, &RobBattleWin::drawn));
  if (_data && _data->lettory) cards->setRewards(_data->lettory->rewards);
  showSides(_skin);
  showRewards();
  // It comes after showRewards(), because a won chip overwrites the text that was put into
  // robInfoTF there.
  if (_data) showChip();
  SoundManager::instance().normalPlay(SoundType::WIN);
}

void RobBattleWin::showRewards() {
  using formula::ExpressionUtil;
  std::optional<int> stamina = staminaCost(), expBase = stamina;
  std::string info = _data && !_data->isForChips ? "" : textOf(NO_CHIP_TEXT);
  if (_type == FightType::ALLIANCE_SAVE) {
    expBase = findConstant(ConstantType::ALLIANCE_SAVE_REWARD);
    if (expBase) stamina = findConstant(ConstantType::ALLIANCE_SAVE_NAILI);
    // For this type staminaCost() gives nothing, so `stamina` is set only by the line above, and
    // that requires `expBase`; hence it can be dereferenced here.
    if (stamina) info = textOf(RESCUED_TEXT, *expBase);
  }
  _skin.text("robInfoTF")->setHtmlText(info);
  _skin.show("robInfoTF", _type != FightType::ARENA);

  const int level = playerLevel();
  const int exp = _data && expBase ? ExpressionUtil::expression(
                                         ExpressionUtil::COST_NAILI_FIGHT_WIN_EXP, *expBase, level)
                                   : 0;
  showGains(_skin, "sliverTF", ExpressionUtil::expression(ExpressionUtil::LOOT_TREASUE1, level),
            exp, stamina);
}

void RobBattleWin::showChip() {
  for (const Ref<TreasureChip>& chip : _data->chips) {
    const auto row = LocalDataMgr::getCfg<TreasureChipConfig>(chip->baseId);
    // A chip without a row in the table is passed over; the first one that has a row is shown and
    // ends the search.
    if (!row) continue;
    _skin.text("robInfoTF")->setHtmlText(textOf(CHIP_WON_TEXT, row->name));
    const auto effect = _skin.widget<EAnt>("effect");
    effect->setSmoothEnable(true);
    effect->setTouchChildren(false);
    effect->addCompleteScript({effect, &EAnt::clear});
    effect->updateAnt("ui", CHIP_WON_ANT);
    return effect->play();
  }
}

void RobBattleWin::drawn() {
  DungeonOpenUtil::openLvUpWin();
  _skin.show("drawHint", false);
  _skin.show("okBtn", true);
  _skin.show("replayBtn", true);
}

void RobBattleWin::confirm() {
  if (_data) _data->callBack();
  close();
  RobModel::instance()->isReplay = false;
}

void RobBattleWin::watchAgain() {
  // The flag has to be set before the fight plays, as the next card group reads it when it is
  // constructed.
  RobModel::instance()->isReplay = true;
  replay();
}

}  // namespace fight
