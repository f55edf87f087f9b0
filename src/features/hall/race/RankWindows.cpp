/*
 * Builds the two windows opened from the rank panel: the ranking of a race and the goods of one
 * tier. The ranking is read from the activity model's hash once, in the constructor, split into
 * leaders and the rest by placesOf, and drawn by RankActivityRender. The score header is shared
 * with the rank panel.
 */
#include "features/hall/race/RankWindows.h"

#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityConditionUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/vip/VipLibaoInfoRender.h"

namespace features::hall {

void showScoreHeader(const Skin& skin, const ActivityDetail& race) {
  constexpr std::array HeaderTexts{8531, 8534, 8535, 8536, 8537};
  // HeaderTexts has to keep the order of the numbers raceIndex gives out; a kind without such a
  // number leaves the label untouched.
  if (auto index = ActivityConditionUtil::raceIndex(ActivityConditionUtil::kindOf(race)))
    skin.label("scoreDescTF", HeaderTexts[*index]);
}

RankActivityRankWin::RankActivityRankWin(const Ref<ActivityDetail>& race)
    : BaseEquipAlertWin("GeneralActivity.RankActivityRankPanel") {
  ActivityConditionUtil::setTitleByCondition(_panel.part("title"),
                                             ActivityConditionUtil::kindOf(*race));
  showScoreHeader(_panel, *race);
  _panel.closeButton("closeBtn");
  const auto places = placesOf(ActivityModel::ins()->activityRankHash.getValue(race->activityId));
  listIn<RankActivityRender>(_panel, "list", 0)->updateData(listOf(places));
  _panel.show("empty", places.empty());
}

std::vector<RacePlace> RankActivityRankWin::placesOf(ActivityRanking ranking) {
  // With 10 entries 3 lead, with 5 it is min(3, 2) = 2, and a single entry has no leader. Only
  // what follows the leaders is sorted, and equal ranks keep their order.
  const std::ptrdiff_t leaders = std::min<std::ptrdiff_t>(3, std::ssize(ranking) / 2);
  std::ranges::stable_sort(ranking.begin() + leaders, ranking.end(), {},
                           &PlayerActivityRankVO::rank);
  std::vector<RacePlace> places;
  for (const auto& vo : ranking) places.push_back({vo, std::ssize(places) < leaders});
  return places;
}

void RankActivityRender::show(const RacePlace& place) {
  const PlayerActivityRankVO& vo = *place.vo;
  // The rank doubles as the frame number of the medal, so it must lie in 1 to 3 even for a leader.
  const bool hasMedal = place.isThree && vo.rank >= 1 && vo.rank <= 3;
  const bool isOwn = vo.playerId == UserModel::getIns()->playerId;
  const std::string name = StringUtil::escapeHTML(vo.name);
  skin().show("rank", hasMedal);
  if (hasMedal) skin().part("rank")->gotoAndStop(vo.rank);
  skin().text("rankTF")->setText(hasMedal ? "" : std::to_string(vo.rank));
  skin().text("nameTF")->setHtmlText(colored(name, isOwn ? ColorType::GREEN : ColorType::WHITE));
  skin().text("pointTF")->setText(std::to_string(vo.value));
  skin().show("bg", isOwn);
}

RankActivityWin::RankActivityWin(const std::vector<RewardVO>& goods)
    : BaseEquipAlertWin("GeneralActivity.RankRewardPanel") {
  _panel.closeButton("closeBtn");
  listIn<VipLibaoInfoRender>(_panel, "list", 0)->updateData(listOf(goods));
}

}  // namespace features::hall
