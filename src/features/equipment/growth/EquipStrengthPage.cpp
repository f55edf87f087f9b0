/*
 * Asks for one level or an automatic run, then replays the answer on a copy of the piece. The
 * request sets Asking; the update of the equipment brings the steps and sets Replaying. From there
 * a timer calls step(), which raises the copy and starts a flash, and the flash's end sets the
 * timer again. When no steps are left, unlock() returns to Idle and reads the model's record
 * afresh.
 */
#include "features/equipment/growth/EquipStrengthPage.h"

#include "data/types/SoundType.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::equipment {

namespace {

// The order matters: a gain of 1 level plays the first, a gain of 5 the last.
const EffectIds StepEffects{9, 10, 11, 12, 13};

}  // namespace

EquipStrengthPage::EquipStrengthPage(double cardId)
    : BackdropWindow("Equip.StrengthPanel", StepEffects), _cardId(cardId) {
  _loadOptions.loadingBrook = 0;
}

void EquipStrengthPage::build() {
  constexpr int CostLabel = 10020, OwnedLabel = 10021;
  _skin.button("btn.strengthBtn",
               {this, &EquipStrengthPage::strengthen, int{StrengType::ORDINARY_STRENG}});
  _skin.button("btn.autoStrengthBtn",
               {this, &EquipStrengthPage::strengthen, int{StrengType::AUTO_STRENG}});
  _skin.button("returnBtn", {this, &EquipStrengthPage::leave});
  _comp = _skin.widget<StrengthComp>("piece");
  _skin.label("cost.cosDesctTF", CostLabel);
  _skin.label("cost.totalDescTF", OwnedLabel);
  for (const int id : StepEffects) {
    // The end of a flash leads to the next step, so the replay goes on only once the flash is
    // over.
    _flashes.push_back(make<OneShotEffect>(id, Callback<>{this, &EquipStrengthPage::awaitStep}));
    _skin.part("effects")->addChild(_flashes.back());
  }
  EquipModel::getInstance()->getEquipResult<EquipModel::LevelSteps>();  // one that nobody played
  readPiece();
  initView();
}

void EquipStrengthPage::readPiece() {
  const Ref<UserEquip> owned = EquipModel::getInstance()->getEquip(_cardId);
  if (!owned) return;
  // The replay raises the level on this copy, so the model's own record is not changed by it.
  _shown = make<UserEquip>(*owned);
  _shownSilver = playerHas(PlayerAttributeKeys::SILVER);
  _comp->update(_shown);
  showSilver();
  for (const char* button : {"btn.strengthBtn", "btn.autoStrengthBtn"})
    _skin.button(button)->setPale(_shown->equipLevel >= EquipUtil::getEquipMaxLevel());
}

/// The player's silver is the one after the whole run; the shown one counts down to it.
void EquipStrengthPage::showSilver() {
  const int cost = EquipUtil::getEquipStrengthCost(_shown);
  // Owning 1000 at a price of 100, a fresh read shows max(900, 1000) = 1000. If a run has left the
  // player with 700, a step with the price at 100 shows 900, and later ones go down but stop at
  // 700.
  _shownSilver = std::max<double>(_shownSilver - cost, playerHas(PlayerAttributeKeys::SILVER));
  priceIn(_skin, "cost.price", PlayerAttributeKeys::SILVER, cost);
  gainIn(_skin, "cost.total", PlayerAttributeKeys::SILVER, _shownSilver);
  _skin.text("cost.total.amount")->setText(StringUtil::formatWithChinese(_shownSilver));
}

void EquipStrengthPage::strengthen(int kind) {
  if (_state != State::Idle || !_shown) return;
  // Checks the price of a single level, for the automatic run too.
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::SILVER,
                                           EquipUtil::getEquipStrengthCost(_shown)))
    return;
  _state = State::Asking;
  _kind = kind;
  // Only the pressed button is disabled; a tap on the other is stopped by the state check above.
  // unlock() enables both.
  _skin.part<Button>(kind == StrengType::AUTO_STRENG ? "btn.autoStrengthBtn" : "btn.strengthBtn")
      ->setEnabled(false);
  EquipRequests::strengthen(_cardId, kind, {this, &EquipStrengthPage::refused});
}

void EquipStrengthPage::updateData(const Topics& typeStack) {
  // Topics may come before the window is built, when there are no widgets to fill.
  if (!isBuilt() || !typeStack.contains(UpdateType::UPDATE_USER_EQUIP)) return;
  const auto steps = EquipModel::getInstance()->getEquipResult<EquipModel::LevelSteps>();
  // With nothing asked, any change of the equipment is simply shown. During a replay it is passed
  // over here, and unlock() reads it at the end.
  if (_state == State::Idle) return readPiece();
  if (_state != State::Asking || !steps) return;
  // An answer without steps ends the wait, with neither the closing text nor a move of the guide.
  if (steps->empty()) return unlock();
  _state = State::Replaying;
  _steps.assign(steps->begin(), steps->end());
  awaitStep();
}

// Serves both as the start of the replay and as the end of each flash; the timer fires once.
void EquipStrengthPage::awaitStep() {
  constexpr double Pause = 200;
  Managers::timers().add({this, &EquipStrengthPage::step}, Pause, 1);
}

void EquipStrengthPage::step() {
  if (_steps.empty()) return finish();
  const int gain = _steps.front();
  _steps.pop_front();
  _shown->equipLevel += gain;
  _comp->update(_shown);
  showSilver();
  SoundManager::instance().normalPlay(SoundType::EQUIP_STENGTH);
  // A gain of 3 starts the flash at index 2. A gain with no flash, such as 0 or 6, goes straight
  // to the pause; otherwise nothing would call the next step and the window would stay locked.
  gain >= 1 && gain <= std::ssize(_flashes) ? _flashes[gain - 1]->start() : awaitStep();
}

// Unlocking first brings the model's final level and silver into view. Only the automatic run then
// tells that it is done and moves the guide on.
void EquipStrengthPage::finish() {
  constexpr int DoneText = 10008;
  unlock();
  if (_kind != StrengType::AUTO_STRENG) return;
  TipsView::showTips(textOf(DoneText));
  GuideMgr::instance().nextStep();
}

/// The guide lets only that button be touched, and the next try may be refused as well.
void EquipStrengthPage::refused() {
  unlock();
  if (_kind == StrengType::AUTO_STRENG) GuideMgr::instance().nextStep();
}

// Ends a replay, an empty answer and a refusal alike. Reading the record again also resets the
// silver that was counted down.
void EquipStrengthPage::unlock() {
  _state = State::Idle;
  _skin.part<Button>("btn.strengthBtn")->setEnabled(true);
  _skin.part<Button>("btn.autoStrengthBtn")->setEnabled(true);
  readPiece();
}

// This button is a target of the guide too (V5_3), so pressing it has to move the guide on before
// the window closes.
void EquipStrengthPage::leave() {
  GuideMgr::instance().nextStep();
  close();
}

Ref<Node> EquipStrengthPage::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key, {{"V5_2", "btn.autoStrengthBtn"}, {"V5_3", "returnBtn"}});
}

}  // namespace features::equipment
