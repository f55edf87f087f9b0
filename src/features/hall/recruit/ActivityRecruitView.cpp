/*
 * Runs the page of a limited recruiting: a carousel of featured heroes, a free and a gold draw,
 * the player's score and the ranking. The constructor asks for the ranking, build sets up the
 * controls and fills everything from what is already known, and updateData later redraws just the
 * parts named by the incoming topics. Presses on the draw buttons end in ActivityRecruitSender,
 * and updateInfo leaves the activity in the shared model for the result scene.
 */
#include "features/hall/recruit/ActivityRecruitView.h"

#include "data/types/ConstantType.h"
#include "features/hall/recruit/ActivityRecruitSender.h"
#include "features/hall/recruit/RecruitTexts.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/recruit/DrawTone.h"
#include "net/commands/ActivityCmd.h"

namespace features::hall {

using Recruiting = ActivityDetailUtil;

ActivityRecruitView::ActivityRecruitView(Ref<ActivityDetail> detail)
    : ActivityPage(std::move(detail), "dailyAct.recruitView", 17) {
  // The answer is not awaited: build lists whatever activityRankHash holds by then, and the rank
  // topic in updateData lists it again.
  request(ActivityCmd::LIST_ACTIVITY_RANK, activity()->activityId);
}

void ActivityRecruitView::build() {
  using Self = ActivityRecruitView;
  skin().button("declareBtn", {this, &Self::showRules});
  skin().button("freeBtn", {this, &Self::draw, int{ActivityRecruitSender::FREE}});
  skin().button("recruitBtn", {this, &Self::draw, int{ActivityRecruitSender::GOLD}});
  skin().button("leftBtn", {this, &Self::turn, -1});
  skin().button("rightBtn", {this, &Self::turn, 1});
  // Must be filled before the carousel and showHero use it, since both the list data and the index
  // checks come from it.
  _featured = Recruiting::getRecruitInfos(activity()).cards;
  _carousel = pagesIn<ActivityRecruitPartnerRender>(skin(), "heroes", {this, &Self::showHero});
  _carousel->updateData(listOf(_featured));
  showHero(0);
  updateInfo();
  updateIntegrals();
}

void ActivityRecruitView::updateData(const Topics& typeStack) {
  // One batch may carry several topics, so the two tests are independent and both parts can be
  // redrawn.
  if (typeStack.contains(UpdateType::UPDATE_ACTIVITY_RANK)) updateIntegrals();
  if (typeStack.containsAny(
          {UpdateType::ACTIVITY_RECRUIT_RESULT, UpdateType::UPDATE_ACTIVITY_INFOS})) {
    updateInfo();
  }
}

void ActivityRecruitView::updateInfo() {
  const Ref<ActivityDetail> info = activity();
  // The result scene reads the activity from here for its own draws, prices and way back to the
  // hall, so this has to be renewed with each update.
  ActivityModel::ins()->recruitActivityInfo = info;
  skin().text("goldTxt")->setText(heldText(PlayerAttributeKeys::GOLDEN));
  showScrollingText(skin(), "detailTxt", RecruitTexts::description(*info));
  showScore();
  skin().text("predictMC.times")->setText(std::to_string(Recruiting::recruitPurpleTimes(info)));
  priceIn(skin(), "price", PlayerAttributeKeys::GOLDEN,
          constant(ConstantType::ACTIVITY_RECRUIT_GOLD));
  skin().show("price", !Recruiting::isRecruitFreeIntegral(info));
  skin().show("freeByScore", Recruiting::isRecruitFreeIntegral(info));
  countDown("actCountDownTxt", info->endTime, {this, &ActivityRecruitView::showEnded});
  // NaN means that no time for a free draw is known; the free countdown is then left as it is.
  if (const double due = Recruiting::getRecruitValues(info, Recruiting::RECRUIT_FREE);
      !std::isnan(due))
    _freeCountdown.start(due, {this, &ActivityRecruitView::showFreeTime});
}

void ActivityRecruitView::showScore() {
  const Ref<ActivityDetail> info = activity();
  const int score = Recruiting::getRecruitIntegral(info);
  const int rank = toInt32(Recruiting::getRecruitValues(info, Recruiting::RECRUIT_RANK));
  skin().text("integralTxt")->setText(std::to_string(score));
  skin().text("targetTxt")->setHtmlText(RecruitTexts::target(info));
  // With a least ranked score of 100, a score of 99 shows noRank and 100 shows the rank. The test
  // for more than 0 keeps a player without score unranked even if the least score is 0.
  const bool isRanked = score > 0 && score >= Recruiting::getRecruitInfos(info).leastRankedScore;
  skin().text("rankTxt")->setText(isRanked ? std::to_string(rank) : "");
  skin().show("noRank", !isRanked);
}

void ActivityRecruitView::updateIntegrals() {
  listIn<ActivityRecruitRankRender>(skin(), "positionTxt", -5)
      ->updateData(listOf(ActivityModel::ins()->activityRankHash.getValue(activity()->activityId)));
}

void ActivityRecruitView::showFreeTime(double left) {
  skin().text("freeCountDownTxt")->setText(left > 0 ? clockText(left) : "本次免费");
  setDrawTone(skin(), "freeBtn", left <= 0);
  skin().button("freeBtn")->setPale(left > 0);
  // The gold draw is emphasised while the free one has to wait, and also when score pays for it.
  // At 0 with such a score both buttons are emphasised.
  setDrawTone(skin(), "recruitBtn", left > 0 || Recruiting::isRecruitFreeIntegral(activity()));
}

void ActivityRecruitView::showEnded() {
  skin().text("actCountDownTxt")->setText("活动已结束");
}

void ActivityRecruitView::showHero(int index) {
  // build calls this with 0 even if no hero is featured, and a base id may have no config row.
  // Either way the name is emptied and a single star level is used.
  const bool exists = index >= 0 && index < std::ssize(_featured);
  const auto role = exists ? LocalDataMgr::getCfg<RoleConfig>(_featured[index]) : nullptr;
  skin().text("infoMC.nameTxt")->setHtmlText(role ? colored(role->name, role->starLevel) : "");
  starsIn(skin(), "infoMC.starMC", role ? role->starLevel : 1, 0, true);
}

void ActivityRecruitView::turn(int by) {
  // The carousel does not wrap: with 3 heroes a step right from index 2 gives 3 and is ignored, as
  // is a step left from 0.
  const int index = _carousel->currentIndex() + by;
  if (index < 0 || index >= std::ssize(_featured)) return;
  _carousel->accessItem(index, true);
  showHero(index);
}

void ActivityRecruitView::draw(int type) {
  ActivityRecruitSender::recruitSender(activity(), type);
}

void ActivityRecruitView::showRules() {
  pages::rules.open(RecruitTexts::rules(activity()));
}

void ActivityRecruitPartnerRender::build() {
  skin().onTap("card", {this, &ActivityRecruitPartnerRender::openInfo});
}

void ActivityRecruitPartnerRender::show(const int& baseId) {
  const Ref<HeroCard> card = heroCardIn(skin(), "figure");
  // Rows are refilled with other heroes, so an id without config clears the old picture before the
  // default one is set.
  if (auto role = LocalDataMgr::getCfg<RoleConfig>(baseId)) return card->update(role->img);
  card->clear();
  card->setDefaultBmp();
}

void ActivityRecruitPartnerRender::openInfo() {
  if (!LocalDataMgr::getCfg<RoleConfig>(row())) return;
  // A featured hero is not one the player owns, so the info page gets a fresh Hero with nothing
  // but its base id set.
  const auto hero = make<Hero>();
  hero->base = row();
  pages::heroInfo.open({hero, pages::HeroInfoMode::RECRUIT});
}

void ActivityRecruitRankRender::show(const Ref<PlayerActivityRankVO>& vo) {
  // The name is escaped because the field takes html; otherwise characters such as < in a player's
  // name would be read as markup.
  skin().text("nameTxt")->setHtmlText(std::to_string(vo->rank) + "." +
                                      colored(StringUtil::escapeHTML(vo->name), ColorType::PURPLE));
  skin().text("integralTxt")->setText(std::to_string(vo->value));
}

}  // namespace features::hall
