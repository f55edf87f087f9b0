/*
 * Runs the screen of the card game, from the draw to the reward. Topics from the model drive it: a
 * deal on an empty table first shakes the sticks, and the end of that animation calls showState,
 * which lays out the cards; other news is drawn at once. `_shownOrder` remembers the order on the
 * table, so that cards are dealt only when it differs from the model's.
 */
#include "features/estate/cards/DongfuCardPage.h"

#include "data/types/SoundType.h"
#include "features/estate/cards/OfferRules.h"
#include "game/state/Answer.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/commands/DongfuCmd.h"

namespace features::estate {
namespace {

constexpr int NoDrawsLeft = 1542;

EffectIds cardAnimations() {
  EffectIds ids{EffectType::DRAW_FRONT, EffectType::DRAW_STICKS, EffectType::TIPS_EFFECT};
  // Relies on the ids of the faces being consecutive, as dressFace does when it adds a value to
  // the first of them.
  for (int face = EffectType::GOLD_FRONT; face <= EffectType::FIVE_FRONT; ++face)
    ids.push_back(face);
  return ids;
}

}  // namespace

DongfuCardPage::DongfuCardPage()
    : BackdropScene("Dongfu.CardPanel", UI_BG::QIU_QIAN, cardAnimations()) {
  addChild(make<PlayerAttackInfo>());
  _skin.backButton("returnBtn");
  _skin.button("infoBtn", {this, &DongfuCardPage::toggleAmounts});
  _skin.image("tokens.icon")
      ->setSource(ItemUtil::getItemPathsByBaseId(DongfuConstant::SHANG_SHANG_QIAN));
  _skin.show("tokens", false);
  _skin.image("chest")->setSource("resource/img/ui/estate/box.img");
  _skin.replace("boxGlow", _boxGlow);
  lightBox(false);
  _sticks->setSmoothEnable(true);
  _sticks->updateAnt("ui", EffectType::DRAW_STICKS);
  _sticks->addCompleteScript({this, &DongfuCardPage::showState});
  _skin.onTap("sticks", {this, &DongfuCardPage::draw});
  _skin.show("sticks", false);
}

void DongfuCardPage::refresh(const Value&) {
  if (CmdReqMgr::instance().cmdReqCheck(DongfuCmd::LOAD_OFFERING_GUI)) showState();
}

void DongfuCardPage::updateData(const Topics& typeStack) {
  // The sticks shake only when a table shown as empty gets a deal. Until something has been shown
  // `_shownOrder` is unset, which is not equal to "", so a deal that was there on entering appears
  // without the shake.
  if (typeStack.contains(UpdateType::UPDATE_PLAYER_TREE))
    _shownOrder == "" && !cardOrder().empty() ? shakeSticks() : showState();
  if (typeStack.contains(UpdateType::UPDATE_CARD_ORDER)) {
    // Remembers the order while passing it on; otherwise the next showState would see a difference
    // and deal the whole row again.
    _cards.changeCardOrder(*(_shownOrder = cardOrder()));
    showTable();
  }
  if (typeStack.contains(UpdateType::UPDATE_GET_TREE_REWARD)) showState();
}

std::string DongfuCardPage::cardOrder() const {
  return _model->playerTree() ? _model->playerTree()->cardOrder : "";
}

void DongfuCardPage::draw() {
  // Taps are ignored until the tree is loaded and while the sticks are shaking, so no further draw
  // is asked for before the last one is shown.
  if (!_model->playerTree() || _sticks->playing()) return;
  if (freeDraws() <= 0 && tokensHeld() <= 0) return TipsView::showTips(textOf(NoDrawsLeft));
  request(DongfuCmd::START_DRAWING);
}

/// The new deal shows when they come to rest.
void DongfuCardPage::shakeSticks() {
  if (_sticks->playing()) return;
  _skin.show("sticks", true);
  _sticks->gotoAndPlay(0);
  SoundManager::instance().normalPlay(SoundType::DONGFU_DRAW_CARD);
}

void DongfuCardPage::showState() {
  showCounter();
  if (_shownOrder != cardOrder()) _cards.updateCardOrder(*(_shownOrder = cardOrder()));
  showTable();
}

void DongfuCardPage::showCounter() {
  const bool isFree = freeDraws() > 0;
  _skin.text("countTF")->setText(isFree ? std::to_string(freeDraws()) : textOf(NoDrawsLeft));
  // A draw needs a free turn or a token; draw makes the same test before it sends the request.
  _actions->setDrawable(isFree || tokensHeld() > 0);
  _skin.show("tokens", !isFree);
  _skin.text("tokens.numTF")->setText("：" + std::to_string(tokensHeld()));
}

void DongfuCardPage::showTable() {
  const std::string order = cardOrder();
  _skin.show("sticks", order.empty());
  _sticks->gotoAndStop(1);
  showChange();
  _actions->setState(order.empty() ? DongfuGetCardComp::DRAW : DongfuGetCardComp::GET);
  const std::optional<CardDeal> deal = CardDeal::of(order);
  // Without a deal both hands are worth 0.
  _elements->update(deal ? DongfuUtil::getOffer(deal->elements) : 0);
  _numbers->update(deal ? DongfuUtil::getOffer(deal->numbers) : 0);
  lightBox(DongfuUtil::isActiveBox(order));
}

void DongfuCardPage::lightBox(bool isLit) {
  constexpr int Lit = 1, Dark = 2;
  constexpr double Dimmed = 0.55;
  _skin.part("box")->gotoAndStop(isLit ? Lit : Dark);
  _skin.image("chest")->setAlpha(isLit ? 1 : Dimmed);
  showGlow(*_boxGlow, isLit);
  for (const Ref<Hands>& hands : {_elements, _numbers})
    isLit ? hands->playEffect() : hands->stopEffect();
}

void DongfuCardPage::toggleAmounts() {
  // The state of the elements decides for both hands, so the two always switch together.
  const int state =
      _elements->state() == Hands::STATE_REWARD ? Hands::STATE_TEXT : Hands::STATE_REWARD;
  _elements->setState(state);
  _numbers->setState(state);
}

}  // namespace features::estate
