/*
 * Composes the html for a limited recruiting from its activity record. target and rules work on
 * the parsed RecruitInfos, while description goes back to the raw comma-separated rewards and
 * conditions and pairs them up itself.
 */
#include "features/hall/recruit/RecruitTexts.h"

#include "core/utilities/Split.h"
#include "features/hall/GoodsWords.h"
#include "game/state/activities/ActivityConditionUtil.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/ActivityTypes.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace features::hall {

std::string RecruitTexts::target(const Ref<ActivityDetail>& info) {
  constexpr int ToRewardText = 8565, ToRankingText = 8566, ToFreeDrawText = 8567;
  const RecruitInfos infos = ActivityDetailUtil::getRecruitInfos(info);
  const int score = ActivityDetailUtil::getRecruitIntegral(info);
  const int firstReward = infos.scoreRewards.empty() ? 0 : infos.scoreRewards.front().score;
  const int step = infos.scorePerFreeDraw;
  // The goals are tried in order: the first reward, then a place in the ranking, then the next
  // free draw. Without score rewards the first goal is 0, which no score from 0 up falls short of.
  if (score < firstReward) return textOf(ToRewardText, firstReward - score);
  if (score < infos.leastRankedScore) return textOf(ToRankingText, infos.leastRankedScore - score);
  // With a step of 100 a score of 250 lacks 50, and 300 lacks a full 100, as that mark is already
  // reached. A step of 0 would divide by zero, so it gives no text.
  return step > 0 ? textOf(ToFreeDrawText, step - score % step) : "";
}

std::string RecruitTexts::description(const ActivityDetail& info) {
  constexpr int TierText = 8538;
  if (!info.introduce.empty()) return info.introduce;
  const std::vector<std::string> rewards = split(info.rewards, ',');
  const std::vector<std::string> conditions = split(info.conditions, ',');
  // More conditions than rewards means that some conditions carry no goods. Only those of the
  // RECRUIT kind then take part, and goods advances for these alone, so that each keeps its own
  // reward.
  const bool isMixed = conditions.size() > rewards.size();
  std::string html;
  auto goods = rewards.begin();
  for (const std::string& condition : conditions) {
    std::vector<int> fields = splitIntegers(condition);
    // Missing fields become 0, which makes the three reads below valid for a short condition.
    fields.resize(3);
    if (isMixed && fields[0] != ActivityCondition::RECRUIT) continue;
    if (goods == rewards.end()) break;
    if (!html.empty()) html += "<br/>";
    html += textOf(TierText, ActivityTier{.from = fields[1], .to = fields[2]}.range(),
                   goodsWords(RewardsUtil::handlerRewards(*goods++)));
  }
  return html;
}

std::string RecruitTexts::rules(const Ref<ActivityDetail>& info) {
  constexpr int HeadText = 8539, FirstNumberText = 8540, RewardText = 8541;
  const RecruitInfos infos = ActivityDetailUtil::getRecruitInfos(info);
  std::string html =
      textOf(HeadText, stressed(infos.scorePerFreeDraw), stressed(infos.leastRankedScore));
  // The number of the first reward line comes from the text table, so the count goes on from the
  // rules in the head text.
  int number = toInt32(textToNumber(textOf(FirstNumberText)));
  for (const auto& [score, goods] : infos.scoreRewards) {
    html +=
        "<br/>" + std::to_string(number++) + textOf(RewardText, stressed(score), goodsWords(goods));
  }
  return html;
}

}  // namespace features::hall
