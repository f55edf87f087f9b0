/*
 * Runs a loop of request, answer and replay for refining one piece. A tap moves the state from
 * Idle to Asking, and the answer moves it to Replaying and fills a queue. Each step applies one
 * attempt to the record and starts the base effect, whose end sets a timer for the next step. An
 * empty queue unlocks the page. Lists that arrive outside Idle do not replace the record being
 * replayed.
 */
#include "features/equipment/growth/EquipRefinePage.h"

#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "net/commands/EquipCmd.h"

namespace features::equipment {

// May run again on a built page, so _modes tells whether the widgets exist. A missing piece leaves
// before anything is built, and _refining then stays empty, which is what updateData tests.
void EquipRefinePage::refresh(const Value& sceneData) {
  _cardId = sceneData.number();
  if (!_model->hasEquipById(_cardId)) {
    SceneMgr::instance().back();
    return;
  }
  if (!_modes) build();
  _model->getEquipResult<EquipModel::RefineSteps>();  // one that nobody played
  readPiece();
  initView();
}

void EquipRefinePage::build() {
  constexpr int ProgressLabel = 10022, ProgressHint = 10023;
  _stoneId = constant(ConstantType::EQUIP_REFINE_ITEM_ID);
  _skin.backButton("returnBtn");
  _skin.button("btn.refineBtn", {this, &EquipRefinePage::refine, 1});
  _skin.button("btn.refineFiveBtn", {this, &EquipRefinePage::refine, MANY});
  _skin.label("progress.textTF", ProgressLabel);
  _skin.label("progress.descTF", ProgressHint);
  _modes =
      tabsIn(_skin, {"cost.normalTabBotton", "cost.silverTabBotton", "cost.higeTabBotton"}, {});
  _skin.widget<RefineComp>("piece");
  // The places must stand in the order of the refine types, as must the tabs above: refine() adds
  // the chosen tab's index to ORDINARY, so the third tab asks for ORDINARY + 2, and its price must
  // be of that same mode.
  for (int mode = RefineType::ORDINARY;
       const char* place : {"cost.normal", "cost.silver", "cost.gold"})
    _prices.push_back(_skin.widget<EquipRefineCostComp>(place, mode++, _stoneId));
  // Of the three effects only this one reports its end, so it alone drives the replay.
  _base = _skin.widget<OneShotEffect>("effect", BASE_EFFECT,
                                      Callback<>{this, &EquipRefinePage::effectEnded});
  _crit = _skin.widget<OneShotEffect>("critEffect", CRIT_EFFECT);
  _great = _skin.widget<OneShotEffect>("greatEffect", GREAT_EFFECT);
}

void EquipRefinePage::updateData(const Topics& typeStack) {
  if (!_refining) return;
  // The answer goes first. If both topics come together, it sets Replaying, and the next line then
  // leaves the record alone until the attempts have been played.
  if (typeStack.contains(UpdateType::UPDATE_EQUIP_REFINE)) answered();
  if (typeStack.contains(UpdateType::UPDATE_USER_EQUIP) && _state == State::Idle) readPiece();
  if (typeStack.containsAny({UpdateType::UPDATE_PLAYER_ATTRIBUTES, UpdateType::UPDATE_ITEM_LIST}))
    showOwned();
}

Ref<Node> EquipRefinePage::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key, {{"V3_6", "btn.refineFiveBtn"}});
}

// Takes an answer that has come but was not picked up yet, then applies what is left without
// effects. Closed after 3 of 10 attempts, it applies the other 7. The queue can only be filled
// after a request, so _refining is set whenever the loop runs.
void EquipRefinePage::destroy() {
  takeAttempts();
  for (const RefineResult& attempt : std::exchange(_attempts, {})) _refining->apply(attempt);
  BackdropScene::destroy();
}

// What it shows

void EquipRefinePage::readPiece() {
  // A list may have put a new object in the model, so the refining is made anew from it. If the
  // piece is gone, the old one stays in view.
  const Ref<UserEquip> piece = _model->getEquip(_cardId);
  if (!piece) return;
  _refining.emplace(piece);
  showPiece();
}

void EquipRefinePage::showPiece() const {
  _skin.part<RefineComp>("piece")->update(*_refining);
  barIn(_skin, "progress.progress", "progress.text2TF")
      ->setCurrent(_refining->piece()->successRate, _refining->progressNeeded());
  showOwned();
  for (const char* button : {"btn.refineBtn", "btn.refineFiveBtn"})
    _skin.button(button)->setPale(!_refining->isPossible());
}

/// And with it, what each way costs: that is red where it is lacking.
void EquipRefinePage::showOwned() const {
  auto attribute = [](int key) {
    return RefineAmount{ItemType::PROPERTY, key, double(playerHas(key))};
  };
  const double stones = ItemModel::instance()->getItemCountByBaseId(_stoneId);
  showRefineAmount(_skin.in("refineCost.stones"), {ItemType::ITEM, _stoneId, stones});
  showRefineAmount(_skin.in("refineCost.silver"), attribute(PlayerAttributeKeys::SILVER));
  showRefineAmount(_skin.in("refineCost.gold"), attribute(PlayerAttributeKeys::GOLDEN));
  for (const Ref<EquipRefineCostComp>& price : _prices) price->updateCost(*_refining);
}

// Asking, and the replay

void EquipRefinePage::refine(int count) {
  constexpr int CannotRefineText = 10025;
  const int mode = RefineType::ORDINARY + _modes->selectIndex();
  // Blocks further taps both while waiting and during the replay.
  if (_state != State::Idle) return;
  if (!_refining->isPossible() || _stoneId == 0)
    return TipsView::showTips(textOf(CannotRefineText));
  if (!canPay(mode)) return;
  // Set before the request goes out, since takeAttempts accepts an answer only in this state. The
  // callback returns to Idle without a replay.
  _state = State::Asking;
  EquipRequests::refine(_cardId, mode, count, {this, &EquipRefinePage::unlock});
  if (count == MANY) GuideMgr::instance().nextStep();
}

/// For one attempt; what is lacking is told to the player.
bool EquipRefinePage::canPay(int mode) const {
  const EquipRefining::Price price = _refining->price(mode);
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price.gold)) return false;
  if (playerHas(PlayerAttributeKeys::SILVER) < price.silver) {
    tellLacking(AttributeUtil::getAttributeName(PlayerAttributeKeys::SILVER));
    return false;
  }
  if (ItemModel::instance()->getItemCountByBaseId(_stoneId) >= price.stones) return true;
  // Only the ordinary mode tries the quick guide. The text follows when the guide has nothing to
  // open, and in the other modes it comes at once.
  if (mode != RefineType::ORDINARY ||
      !QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, _stoneId))
    tellLacking(AllItemUtil::getItemName(ItemType::ITEM, _stoneId));
  return false;
}

/// An answer that it does not wait for may be a copy, or that of a request sent again.
void EquipRefinePage::answered() {
  takeAttempts() ? step() : requestQuietly(EquipCmd::LIST_USER_EQUIP_BAG);
}

// True only for an answer that was waited for. The attempts will be applied to the record held in
// _refining; if the model holds another object by now, a fresh list is requested to settle the
// true values.
bool EquipRefinePage::takeAttempts() {
  const auto attempts = _model->getEquipResult<EquipModel::RefineSteps>();
  if (!attempts || _state != State::Asking) return false;
  _state = State::Replaying;
  _attempts.assign(attempts->begin(), attempts->end());
  // A list that came meanwhile may or may not have them in it
  if (_model->getEquip(_cardId) != _refining->piece())
    requestQuietly(EquipCmd::LIST_USER_EQUIP_BAG);
  return true;
}

void EquipRefinePage::step() {
  constexpr int Critical = 2;
  // Reached after the last attempt, and at once when the answer holds none.
  if (_attempts.empty()) return unlock();
  // A copy, because pop_front destroys the element.
  const RefineResult attempt = _attempts.front();
  _attempts.pop_front();
  // Applied before showPiece, so the panel shows the values after this attempt.
  const AttributeSum gains = _refining->apply(attempt);
  PropertyChangeUtil::openPropertyChangeView(PropertyChangeUtil::dictionayToVOArray(gains));
  showPiece();
  // Grade 2 adds the critical effect and anything higher the great one; lower grades play the base
  // effect alone.
  if (attempt.grade >= Critical) (attempt.grade == Critical ? _crit : _great)->start();
  _base->start();
}

void EquipRefinePage::effectEnded() {
  constexpr double Pause = 200;
  _crit->hide();
  _great->hide();
  Managers::timers().add({this, &EquipRefinePage::step}, Pause, 1);
}

// Idle comes first, then the model's record is read again: a list that came during the replay was
// passed over by updateData and is taken up here.
void EquipRefinePage::unlock() {
  _state = State::Idle;
  readPiece();
}

}  // namespace features::equipment
