/*
 * Shows the small and the big recruiting kind with prices, guarantee and the countdown to the next
 * free big draw. A tap on a kind opens the choosing window, and updateView() redraws whatever
 * depends on the model. Once heroes have been drawn, showMoveEffect() leads to the result scene,
 * at once for several and after a slide for one. The model's recruitHero list ties these steps
 * together: it must be empty for choose() to work and filled before the result is visited.
 */
#include "features/shop/recruit/RecruitView.h"

#include "data/types/EffectType.h"
#include "features/shop/ShopStep.h"
#include "features/shop/recruit/RecruitChooseView.h"
#include "features/shop/recruit/RecruitPreview.h"
#include "features/shop/recruit/RecruitPrice.h"
#include "features/shop/recruit/RecruitResultView.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/history/RecordUtil.h"
#include "game/state/shop/RecruitUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/recruit/RecruitOneBGView.h"
#include "ui/players/EAnt.h"

namespace features::shop {

RecruitView::RecruitView() {
  constexpr int FreeText = 6006;
  addBackdrop();
  addKind(_small, RecruitType::TYPE_SMALL);
  addKind(_big, RecruitType::TYPE_BIG);
  _big.label("freeTxt", FreeText);
  _big.part("bigStarMC")->setTouchable(false);
  _skin.button("previewBtn", [] { Managers::windows().open<RecruitPreview>(); });
  _skin.button("recordBtn", [] { RecordUtil::openRecordView(RecordInfoType::HERO_RECRUIT); });
  // Heroes left from an earlier draw would make choose() ignore every tap.
  _model->recruitHero.clear();
}

void RecruitView::addBackdrop() {
  constexpr double Top = 143;
  constexpr Point Gate{320, 480};
  const auto backdrop = make<Container>();
  backdrop->setY(Top);
  // The rectangle starts at the same 143 as the container's y, so the two cancel out: a child at y
  // 480 still appears at 480, and only what lies above 143 is cut off.
  backdrop->setScrollRect(Rect{0, Top, double(Mobile::rootWidth()), double(Mobile::rootHeight())});
  backdrop->setTouchChildren(false);
  backdrop->addChild(make<RecruitOneBGView>());
  addChildAt(backdrop, 0);

  const auto glow = make<EAnt>();
  glow->setPosition(Gate.x, Gate.y);
  glow->setAlpha(0);
  glow->setLaunchUpdateEventAble(true);
  // The handler is kept by the glow itself, so it captures a plain pointer; a Ref would make the
  // glow own itself.
  glow->on(Ant::EVENT_ANT_UPDATE, [glow = glow.get()] {
    glow->gotoAndStop(0);
    Managers::animations().fadein(glow);
  });
  backdrop->addChild(glow);
  // This comes last, so that the listener is in place before the update event that fades the glow
  // in.
  glow->updateAnt("ui", EffectType::RECRUIT);
}

/// The best hero that a kind can give stands for it.
void RecruitView::addKind(const Skin& group, int type) {
  group.button("btn", {this, &RecruitView::choose, type});
  const auto heroes = RecruitPreview::heroesOf(type);
  // A kind without heroes leaves its figure as the skin has it.
  if (!heroes.empty()) heroCardIn(group, "figure")->update(heroes.front()->img);
}

void RecruitView::updateView() {
  constexpr int GuaranteeText = 6005;
  RecruitPrice::of(RecruitType::SMALL_RECRUIT, 1).showStockIn(_small.in("tokenMC"));

  const Ref<RecruitInfo> info = _model->getRecruitInfo(RecruitType::BIG_RECRUIT);
  const std::optional<int> toGo = drawsToGuarantee();
  _big.text("timesPurpelTxt")->setHtmlText(toGo ? textOf(GuaranteeText, *toGo) : "");
  _big.show("bigStarMC", RecruitUtil::isFirstRecruit(info));
  showBigPrice();

  const bool waits = info && !RecruitUtil::isFreeRecruit(info);
  _big.show("countDownTxt", waits);
  // updateView() can run again while a countdown is going, so the old one ends before a new one
  // may start.
  _countdown.stop();
  if (waits)
    _countdown.start(info->endTime, {this, &RecruitView::showTimeLeft},
                     {this, &RecruitView::showTimeLeft, 0.0});
}

void RecruitView::showBigPrice() {
  const RecruitPrice price = RecruitPrice::of(RecruitType::BIG_RECRUIT, 1);
  price.showStockIn(_big.in("tokenMC"));
  _big.show("freeTxt", price.isFree());
}

void RecruitView::showTimeLeft(double ms) {
  constexpr int FreeInText = 6002;
  _big.show("countDownTxt", ms > 0);
  // The end of the countdown arrives here as 0: the label goes, and the price is drawn again
  // because the draw may now be free.
  if (ms <= 0) return showBigPrice();
  _big.text("countDownTxt")->setHtmlText(textOf(FreeInText, clockText(ms)));
}

void RecruitView::choose(int type) {
  if (!_model->recruitHero.empty()) return;
  GuideMgr::instance().nextStep();
  Managers::windows().open<RecruitChooseView>(type);
}

void RecruitView::showMoveEffect() {
  if (_model->recruitHero.size() != 1) return visitResult();
  // The first call sets the flag and later ones stop here, so the slide and the visit it leads to
  // happen once.
  if (std::exchange(_isLeaving, true)) return;
  _model->viewMoveOut();
  letTouchesThrough(*this);
  for (const Ref<Node>& part : {Ref<Node>(_small.root()), _skin.part<Node>("previewBtn")})
    slide(part, {-part->width(), part->y()});
  const Ref<Clip>& big = _big.root();
  // The big kind leaves to the right: with a root 640 wide and a part 300 wide it goes to x 940.
  // All parts move with the same count, so one callback is enough to go on.
  slide(big, {Mobile::rootWidth() + big->width(), big->y()}, {this, &RecruitView::visitResult});
}

void RecruitView::slide(const Ref<Node>& part, Point to, AnimationMgr::Callback arrived) {
  Managers::animations().moveByCount(part, to, std::move(arrived), {}, RecruitType::MOVE_COUNT,
                                     AnimationType::MOVE_SLOW_TO_FAST);
}

void RecruitView::visitResult() {
  RecruitResultView::visit(_model->recruitHero);
}

Ref<Node> RecruitView::switchFun(const std::string& key, const std::string& compValue) {
  if (key != RecruitStep::KIND_BTN) return nullptr;
  // The guide counts kinds from 1 and the skin from 0, so "1" finds recruitBtn_0.btn.
  return _skin.find<Node>("recruitBtn_" + std::to_string(Value(compValue).integer() - 1) + ".btn");
}

}  // namespace features::shop
