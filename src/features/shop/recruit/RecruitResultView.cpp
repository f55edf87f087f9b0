/*
 * Plays the reveal of drawn heroes and then offers what the player can afford next. Heroes arrive
 * either boxed in the scene data or, after another draw from here, through the model when its
 * result topic fires; both ways end in reveal(). That hides the bottom bar and hands over to the
 * single card or the cards of ten, whose finishing callback leads to showButtons(). Until then
 * _effectPlaying stays true and drawAgain() only shows a tip.
 */
#include "features/shop/recruit/RecruitResultView.h"

#include "data/types/MenuConsts.h"
#include "features/shop/ShopStep.h"
#include "features/shop/recruit/RecruitSender.h"
#include "game/guide/GuideMgr.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/widgets/Discard.h"
#include "game/widgets/recruit/DrawTone.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::shop {

void RecruitResultView::visit(const Heroes& heroes) {
  SceneMgr::instance().visit(&classOf<RecruitResultView>(), box(Drawn{heroes}));
}

RecruitResultView::RecruitResultView() {
  constexpr int FreeText = 6006, BestQuality = 6;
  _skin.root()->setY(MenuConsts::ANNOUNCE_HEIGHT);
  _skin.button("closeBtn", {this, &RecruitResultView::leave});
  _bottom.button("okBtn", {this, &RecruitResultView::leave});
  _bottom.button("recruitOneBtn", {this, &RecruitResultView::drawAgain, 1});
  _bottom.button("recruitTenBtn", {this, &RecruitResultView::drawAgain, RecruitPrice::TEN});
  _bottom.label("freeTxt", FreeText);
  _effect = _skin.widget<RecruitOneEffectView>("bgMC", Callback<>(), BestQuality);
  // Only the reveal of a single hero plays this effect, so until then it rests on its last frame.
  _effect->goAndStopLast();
}

void RecruitResultView::refresh(const Value& sceneData) {
  // Data that holds no Drawn becomes an empty hero list, which reveal() sends to the view of ten.
  reveal(unbox<Drawn>(sceneData).value_or(Drawn()).heroes);
}

void RecruitResultView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_RECRUIT_RESULT)) reveal(_model->recruitHero);
}

// The reveal

void RecruitResultView::reveal(const Heroes& heroes) {
  _effectPlaying = true;
  for (const Ref<Node>& part : _bottom.root()->children()) part->setVisible(false);
  // Only a big draw fills this part again, at the end of the reveal.
  _skin.show("predict0MC", false);
  // A single hero is revealed without title, close button and bottom bar; oneRevealed() brings
  // them back.
  showFrame(heroes.size() != 1);
  discard(_one);
  heroes.size() == 1 ? updateOneEffect(heroes.front()) : revealTen(heroes);
}

void RecruitResultView::updateOneEffect(const Ref<Hero>& hero) {
  discard(_ten);
  _one = make<RecruitResultOneView>(hero, Callback<>{this, &RecruitResultView::oneRevealed});
  _skin.part("content")->addChild(_one);
  _effect->updateQuality(AllItemUtil::facts(ItemType::CARD, hero->base).quality);
  _effect->play();
  _one->playRoleAnt();
}

void RecruitResultView::revealTen(const Heroes& heroes) {
  // The view of ten is kept from one tenfold draw to the next; it is built anew only after a
  // single hero has discarded it.
  if (!_ten) {
    _ten =
        make<RecruitResultTenView>(_skin.root(), Callback<>{this, &RecruitResultView::showButtons});
    _skin.part("content")->addChild(_ten);
  }
  _ten->setInfo(heroes);
}

void RecruitResultView::oneRevealed() {
  showFrame(true);
  showButtons();
  initView();
}

void RecruitResultView::showFrame(bool shown) {
  for (const char* part : {"titleMC", "closeBtn", "bottomMC"}) _skin.show(part, shown);
}

// What the player can do next

void RecruitResultView::showButtons() {
  _effectPlaying = false;
  const int kind = _model->curResultType;
  const bool isSmall = kind == RecruitType::SMALL_RECRUIT, isBig = kind == RecruitType::BIG_RECRUIT;
  if (isSmall || isBig || kind == RecruitType::MEDIUM_RECRUIT) {
    RecruitPrice price = RecruitPrice::of(kind, 1);
    // This changes the local copy used for display; RecruitSender works out the price afresh when
    // the player draws.
    if (isSmall) price.amount = 1;
    offer("recruitOneBtn", "tokenMC_0", price);
    _bottom.show("freeTxt", price.isFree());
    setDrawTone(_bottom, "recruitOneBtn", price.isFree());
    setDrawTone(_bottom, "okBtn", !price.isFree());
  }
  if (isSmall || isBig)
    offer("recruitTenBtn", "tokenMC_1", RecruitPrice::of(kind, RecruitPrice::TEN));
  if (isBig) showGuaranteeIn(_skin.in("predict0MC"));
  _bottom.show("okBtn", true);
  layoutButtons();
}

void RecruitResultView::offer(Skin::Path button, Skin::Path box, const RecruitPrice& price) {
  // The button needs no hiding here, because reveal() has already hidden every child of the bottom
  // bar.
  if (price.lacksTokens()) return;
  _bottom.show(button, true);
  price.showStockIn(_bottom.in(box));
}

/// A price is as wide as its button.
void RecruitResultView::layoutButtons() {
  const Ref<Node> one = _bottom.button("recruitOneBtn"), ten = _bottom.button("recruitTenBtn"),
                  ok = _bottom.button("okBtn");
  LayoutUtil::layoutByCount({one, ten, ok}, Mobile::rootWidth());
  // Beside a draw button okBtn sits in their row; alone it returns to its own height from the
  // skin.
  ok->setY(one->visible() || ten->visible() ? _drawRowY : _okY);
  // The price boxes and the free label copy their x from the buttons, so this must follow the
  // layout above.
  _bottom.part("tokenMC_0")->setX(one->x());
  _bottom.text("freeTxt")->setX(one->x());
  _bottom.part("tokenMC_1")->setX(ten->x());
}

void RecruitResultView::drawAgain(int times) {
  constexpr int WaitText = 6001;
  if (_effectPlaying) return TipsView::showTips(textOf(WaitText));
  if (_one) _one->resetView();
  if (_ten) _ten->resetView();
  // False means that no request went out, so no result will come to start another reveal, and the
  // scene goes back.
  if (!RecruitSender::heroRecruit(_model->curResultType, times)) SceneMgr::instance().back();
}

void RecruitResultView::leave() {
  GuideMgr::instance().nextStep();
  SceneMgr::instance().back();
}

Ref<Node> RecruitResultView::switchFun(const std::string& key, const std::string&) {
  return key == RecruitStep::OK_BTN ? _bottom.part<Node>("okBtn") : nullptr;
}

}  // namespace features::shop
