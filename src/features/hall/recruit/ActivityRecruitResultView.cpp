/*
 * Reveals the first hero in the activity model's recruitHeros and then offers another draw.
 * updateHero hides the controls and starts the background effect and the card's entrance together;
 * the end of the entrance calls offerDraws, which brings the controls back with fresh prices and
 * the free-draw countdown. The buttons look the activity up in the model at the moment they are
 * pressed.
 */
#include "features/hall/recruit/ActivityRecruitResultView.h"

#include "data/types/ConstantType.h"
#include "features/hall/HallPage.h"
#include "features/hall/recruit/ActivityRecruitSender.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/MenuParts.h"
#include "game/state/shop/RecruitModel.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/recruit/DrawTone.h"
#include "game/widgets/recruit/RecruitOneBGView.h"

namespace features::hall {

ActivityRecruitResultView::ActivityRecruitResultView() {
  _skin.button("bottomMC.freeBtn", [] { draw(ActivityRecruitSender::FREE); });
  _skin.button("bottomMC.goldBtn", [] { draw(ActivityRecruitSender::GOLD); });
  _skin.button("bottomMC.sureBtn", [] { leave(); });
  _skin.button("closeBtn", [] { leave(); });
}

std::vector<int> ActivityRecruitResultView::getMenuProxy(const Value&) {
  return {MenuParts::POST};
}

Paths ActivityRecruitResultView::getPreloads(const Value&) {
  // The card pictures depend on the heroes just drawn, so recruitHeros must be filled before the
  // scene is preloaded.
  Paths paths =
      RecruitModel::revealFiles(ActivityModel::ins()->recruitHeros, &RolePathUtil::roleCard3URL);
  paths.push_back(RecruitOneBGView::PATH);
  return paths;
}

void ActivityRecruitResultView::updateHero() {
  const std::vector<Ref<Hero>>& heroes = ActivityModel::ins()->recruitHeros;
  // With no hero to show, the scene goes back to the hall before any widget is made.
  if (heroes.empty()) return leave();
  // The widgets are made once, with the first hero at hand, because the effect takes a star level
  // when built. Later draws reuse them and only pass the new level to updateQuality.
  if (!_effect) {
    const int stars = shownRow(heroes.front())->starLevel;
    _effect = _skin.widget<RecruitOneEffectView>("bgMC", Callback<>(), stars);
    _hero = _skin.widget<ActivityRecruitResultOneView>(
        "hero", Callback<>{this, &ActivityRecruitResultView::offerDraws});
  }
  updateOneEffect(heroes.front());
}

void ActivityRecruitResultView::updateOneEffect(const Ref<Hero>& hero) {
  showControls(false);
  _effect->updateQuality(shownRow(hero)->starLevel);
  _effect->play();
  _hero->playRoleAnt(hero);
}

void ActivityRecruitResultView::showControls(bool shown) {
  for (const char* part : {"titleMC", "closeBtn", "bottomMC", "predict0MC"})
    _skin.show(part, shown);
}

void ActivityRecruitResultView::offerDraws() {
  const Ref<ActivityDetail> info = activity();
  // When score pays for the draw, the gold price gives way to the free1Txt note; one of the two
  // shows, never both.
  const bool isFreeByScore = ActivityDetailUtil::isRecruitFreeIntegral(info);
  showControls(true);
  showDrawsToGo(_skin.in("predict0MC"), ActivityDetailUtil::recruitPurpleTimes(info));
  priceIn(_skin, "bottomMC.tokenMC", PlayerAttributeKeys::GOLDEN,
          constant(ConstantType::ACTIVITY_RECRUIT_GOLD));
  _skin.show("bottomMC.tokenMC", !isFreeByScore);
  _skin.show("bottomMC.free1Txt", isFreeByScore);
  const double due = ActivityDetailUtil::getRecruitValues(info, ActivityDetailUtil::RECRUIT_FREE);
  // NaN stands for no known time of the next free draw; the countdown is then not started from
  // here.
  if (!std::isnan(due)) _freeCountdown.start(due, {this, &ActivityRecruitResultView::showFreeTime});
}

void ActivityRecruitResultView::showFreeTime(double left) {
  constexpr int FreeInText = 6002;
  const std::string time = clockText(left);
  _skin.text("bottomMC.freeTxt")->setText(left > 0 ? textOf(FreeInText, time) : "本次免费");
  // The emphasis moves with the time: while the player still has to wait it lies on sureBtn and
  // freeBtn is pale, and at 0 it passes to freeBtn.
  setDrawTone(_skin, "bottomMC.freeBtn", left <= 0);
  _skin.button("bottomMC.freeBtn")->setPale(left > 0);
  setDrawTone(_skin, "bottomMC.sureBtn", left > 0);
}

Ref<ActivityDetail> ActivityRecruitResultView::activity() {
  const Ref<ActivityDetail> kept = ActivityModel::ins()->recruitActivityInfo;
  // The kept activity is passed through HeldActivity and not returned directly; null comes back
  // when the model keeps none.
  return kept ? HeldActivity(kept)() : nullptr;
}

void ActivityRecruitResultView::draw(int type) {
  if (const Ref<ActivityDetail> info = activity()) ActivityRecruitSender::recruitSender(info, type);
}

void ActivityRecruitResultView::leave() {
  const Ref<ActivityDetail> info = activity();
  // A finished recruiting has no page to return to, so the hall opens with a default HallTab
  // instead of this activity's tab.
  if (ActivityDetailUtil::isRecruitFinish(info)) return pages::hall.visit(pages::HallTab());
  pages::hall.visit({ActivityType::ACT_RECRUIT, info});
}

}  // namespace features::hall
