/*
 * Decodes the packed texts of a limited recruiting: `values` carries the player's own state as
 * fields, and `info` carries the offer as comma-separated pieces. The two readers do the parsing,
 * and the questions about free draws and the purple card build on them. Nothing is kept between
 * calls, so a change to a text counts at the next question.
 */
#include "game/state/activities/ActivityDetailUtil.h"

#include "core/utilities/Split.h"

namespace game {

namespace {

// 300012 becomes kind 3 and id 12, which works only while base ids stay below 100000.
RewardVO goodsOfCode(int code, int count = 0) {
  constexpr int PerKind = 100000;
  return {code / PerKind, code % PerKind, count};
}

// The score comes first, then pairs of code and count. A last code without its count is dropped,
// and `fields` must not be empty.
RecruitInfos::ScoreReward scoreRewardOf(const std::vector<int>& fields) {
  RecruitInfos::ScoreReward reward{fields.front(), {}};
  for (std::size_t i = 1; i + 1 < fields.size(); i += 2)
    reward.goods.push_back(goodsOfCode(fields[i], fields[i + 1]));
  return reward;
}

}  // namespace

double ActivityDetailUtil::getRecruitValues(const Detail& info, int type) {
  if (!info || info->values.empty()) return 0;
  const std::vector<std::string> fields = split(info->values);
  if (type >= std::ssize(fields)) return NAN;
  // The due time is stored in seconds, while the server clock counts milliseconds.
  return textToNumber(fields[type]) * (type == RECRUIT_FREE ? 1000 : 1);
}

RecruitInfos ActivityDetailUtil::getRecruitInfos(const Detail& info) {
  std::vector<std::string> pieces = split(info ? info->info : "", ',');
  // Gives every index of the enum a piece to read, however short the text is.
  pieces.resize(RECRUIT_RANK_MIN_INTEGRAL + 1);
  const auto number = [&](int piece) { return toInt32(textToNumber(pieces[piece])); };

  RecruitInfos infos;
  infos.cardCount = number(RECRUIT_CARD_COUNT);
  infos.scorePerFreeDraw = number(RECRUIT_GET_FREE);
  infos.leastRankedScore = number(RECRUIT_RANK_MIN_INTEGRAL);
  for (const auto& card : splitEntries(pieces[RECRUIT_CARDS]))
    infos.cards.push_back(goodsOfCode(card.front()).id);
  for (const auto& reward : splitEntries(pieces[RECRUIT_INTEGRAL_REWARD]))
    infos.scoreRewards.push_back(scoreRewardOf(reward));
  return infos;
}

int ActivityDetailUtil::recruitPurpleTimes(const Detail& info) {
  if (!info) return 0;
  const double times = toInt32(getRecruitValues(info, RECRUIT_TIMES));
  // With 10 for `RECRUIT_TIMES` and 3 for `RECRUIT_HAD_TIMES` this gives 8.
  return toInt32(times - toInt32(getRecruitValues(info, RECRUIT_HAD_TIMES)) + 1);
}

bool ActivityDetailUtil::isRecruitFreeTime(const Detail& info) {
  // A missing field is NaN and compares false; wholly empty `values` give 0, which counts as due.
  return info && Managers::maintimes().time() >= getRecruitValues(info, RECRUIT_FREE);
}

bool ActivityDetailUtil::isRecruitFreeIntegral(const Detail& info) {
  const int step = getRecruitInfos(info).scorePerFreeDraw;
  // A score of 250 with a step of 100 has earned 2 free draws. The test of `step` prevents a
  // division by zero.
  const int earned = step > 0 ? getRecruitIntegral(info) / step : 0;
  return earned > toInt32(getRecruitValues(info, RECRUIT_USED_TIMES));
}

bool ActivityDetailUtil::isRecruitFinish(const Detail& info) {
  return !(info && info->endTime > Managers::maintimes().time());
}

RewardVO ActivityDetailUtil::getRewardTypeAndBase(std::string_view info) {
  std::vector<int> fields = splitIntegers(info);
  fields.resize(2);
  return goodsOfCode(fields[0], fields[1]);
}

}  // namespace game
