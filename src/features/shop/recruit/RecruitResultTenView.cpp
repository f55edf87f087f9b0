/*
 * Plays the heroes of a ten-draw one after another. `setInfo` fills the cards while they are
 * hidden, then `showNext` drops one, its tween ends in `shake`, and the end of the shake calls
 * `showNext` again until all are out and `_ended` runs. `_next` and `_count` hold the place in
 * this chain, so only one chain may run at a time.
 */
#include "features/shop/recruit/RecruitResultTenView.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/goods/Cells.h"
#include "ui/tween/AnimationMgr.h"

namespace features::shop {

RecruitTenResultRender::RecruitTenResultRender() {
  constexpr int DropTween = 24;
  _tween->updateTween(_skin.root(), DropTween);
  hide();
}

void RecruitTenResultRender::setData(const Hero& hero) {
  const GoodsFacts facts = AllItemUtil::facts(ItemType::CARD, hero.base);
  _skin.text("nameTxt")->setHtmlText(facts.htmlName());
  starsIn(_skin, "startMC", facts.quality, 0, true);
  goodsIn(_skin, "cell", {ItemType::CARD, hero.base});
}

void RecruitTenResultRender::play(Callback<> complete) {
  setVisible(true);
  // A card is played again in later rounds. Without this the old script would run beside the new
  // one and push the chain on twice.
  _tween->removeAllCompleteScript();
  _tween->addCompleteScript(std::move(complete));
  _tween->gotoAndPlay(0);
}

void RecruitTenResultRender::hide() {
  _tween->stop();
  setVisible(false);
}

RecruitResultTenView::RecruitResultTenView(const Ref<Node>& panel, Callback<> ended)
    : _panel(panel), _ended(std::move(ended)) {
  for (int index = 0; index < RENDER_COUNT; ++index)
    _cards.push_back(_skin.widget<RecruitTenResultRender>("cardMC_" + std::to_string(index)));
}

void RecruitResultTenView::setInfo(const std::vector<Ref<Hero>>& heroes) {
  // Stops the chain of an earlier round before its counters are overwritten.
  resetView();
  // Heroes beyond the cards are not shown, and with fewer the spare cards stay hidden.
  _count = std::min(int(heroes.size()), RENDER_COUNT);
  _next = 0;
  for (int index = 0; index < _count; ++index) _cards[index]->setData(*heroes[index]);
  showNext();
}

void RecruitResultTenView::resetView() {
  stopShake();
  for (const auto& card : _cards) card->hide();
}

void RecruitResultTenView::showNext() {
  // With 3 heroes the fourth call ends the chain; with none the first one does. Touches on the
  // children are held back until then.
  const bool done = _next == _count;
  setTouchChildren(done);
  if (done) return _ended();
  _cards[_next++]->play({this, &RecruitResultTenView::shake});
}

void RecruitResultTenView::shake() {
  constexpr int Passes = 1, Distance = 3;
  Managers::animations().shake(_panel.lock(), {this, &RecruitResultTenView::showNext}, {}, Passes,
                               Distance, AnimationType::SHAKE_BOTH);
}

void RecruitResultTenView::stopShake() {
  // The panel is held weakly and may be gone before this view.
  if (const Ref<Node> panel = _panel.lock())
    Managers::animations().stopAnimation(AnimationType::SHAKE, panel, false);
}

void RecruitResultTenView::destroy() {
  // The shake runs on the panel and calls back into this view, so it is stopped before the view
  // goes.
  stopShake();
  View::destroy();
}

}  // namespace features::shop
