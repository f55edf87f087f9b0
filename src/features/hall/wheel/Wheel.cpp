/*
 * Reads the wheel's settings and the player's counts out of the activity's texts, and derives from
 * them the free spins, the prizes and the rules; it also plans the path of the highlight. A Wheel
 * is a snapshot taken by its constructor: countSpins writes to the activity, and only a new Wheel
 * sees the change. Results count from 1, slots and positions from 0.
 */
#include "features/hall/wheel/Wheel.h"

#include "core/utilities/Split.h"
#include "data/types/ConstantType.h"
#include "features/hall/GoodsWords.h"
#include "game/state/activities/ActivityConditionUtil.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace features::hall {

namespace {

// Places in the activity's values. The constructor reads by them and countSpins writes by them, so
// they must match the order of the text.
enum WheelValue { WheelRank = 1, WheelSpins, WheelFreeSpinsUsed, WheelValueCount };

std::vector<std::string> fieldsOf(std::string_view text, char separator, std::size_t count) {
  std::vector<std::string> fields = split(text, separator);
  // Pads a short text with empty fields, so that the fixed indexes used by the constructor exist,
  // and cuts off extra ones.
  fields.resize(count);
  return fields;
}

}  // namespace

Wheel::Wheel(const ActivityDetail& activity) {
  const auto integer = [](const std::string& text) { return toInt32(textToNumber(text)); };
  const auto parts = fieldsOf(activity.info, ',', 3);
  for (const std::string& slot : split(parts[0], '|')) {
    if (slots.size() < LEN) slots.push_back(ActivityDetailUtil::getRewardTypeAndBase(slot));
  }
  const auto settings = fieldsOf(parts[1], '_', 6);
  freeSpins = integer(settings[0]);
  spinLimit = integer(settings[1]);
  price = settings[2];
  scoreStep = integer(settings[4]);
  leastRankedScore = integer(settings[5]);
  // Ends before the first separator, so 100_5|200_8 gives 100; without a separator the whole part
  // is taken.
  firstMark = parts[2].substr(0, parts[2].find_first_of("_|"));
  const auto values = fieldsOf(activity.values, '_', WheelValueCount);
  rank = values[WheelRank];
  spins = integer(values[WheelSpins]);
  freeSpinsUsed = integer(values[WheelFreeSpinsUsed]);
}

int Wheel::freeSpinsLeft() const {
  const double score = double(spins) * constant(ConstantType::ACTIVITY_RECRUIT_INTEGRAL);
  // A score of 0 leaves no remainder either, so without the test of freeSpinsUsed an unused wheel
  // would gain a spin. At 10 points a spin and a step of 100, 20 spins make 200 and earn one,
  // while 21 make 210 and do not. A step of 0 bypasses fmod, which would give NaN, and counts as
  // earned.
  const bool hasEarnedOne =
      freeSpinsUsed > 0 && (scoreStep == 0 || std::fmod(score, scoreStep) == 0);
  return std::max(0, freeSpins - freeSpinsUsed + (hasEarnedOne ? 1 : 0));
}

std::optional<RewardVO> Wheel::prize(int result) const {
  if (result < 1 || result > std::ssize(slots)) return {};
  return slots[result - 1];
}

void Wheel::countSpins(ActivityDetail& activity, int results) {
  const Wheel before(activity);
  activity.value2 += constant(ConstantType::ACTIVITY_RECRUIT_INTEGRAL) * results;
  // The spins stop at the limit, so 18 and 10 more become 20 of 20; the score above is not capped.
  ActivityUtil::setValue(activity, WheelSpins, std::min(before.spins + results, before.spinLimit));
  if (before.freeSpinsUsed == 0) ActivityUtil::setValue(activity, WheelFreeSpinsUsed, 1);
}

std::string Wheel::rules(const ActivityDetail& activity) {
  constexpr int HeadText = 8543, FirstNumberText = 8544, TierText = 8555;
  const Wheel wheel(activity);
  std::string html = textOf(HeadText, stressed(wheel.freeSpins), stressed(wheel.scoreStep),
                            stressed(wheel.leastRankedScore)) +
                     "<br/>";
  int number = toInt32(textToNumber(textOf(FirstNumberText)));
  for (const ActivityTier& tier : ActivityConditionUtil::tiersOf(activity)) {
    const std::string goods =
        goodsWords(RewardsUtil::handlerRewards(tier.rewards), ColorType::PURPLE);
    html += textOf(TierText, number++, stressed(tier.from), goods) + "<br/>";
  }
  return html;
}

// Runs on to 0, makes five laps, goes to the place overshoot + 1 past the target and slows down
// from there. If LEN were 12, from 10 to 3 with overshoot 1 would take 2 + 60 + 5 quick steps,
// then 10 from 5 round to 3 with waits of 30, 80 and so on up to 480. The target must lie within 0
// and LEN - 1, or the loops never end.
std::vector<Wheel::Step> Wheel::roll(int from, int target, int overshoot) {
  constexpr int DefaultSpeed = 30, Circle = 5, Slowing = 50;
  std::vector<Step> steps;
  int position = from;
  const auto step = [&](int wait) {
    position = (position + 1) % LEN;
    steps.push_back({position, steps.empty() ? 0 : wait});
  };
  while (position != 0) step(DefaultSpeed);
  for (int i = 0; i < Circle * LEN; ++i) step(DefaultSpeed);
  // Steps before it tests: if the place sought is 0, the highlight already stands there and makes
  // one more lap.
  do {
    step(DefaultSpeed);
  } while (position != (target + overshoot + 1) % LEN);
  for (int wait = DefaultSpeed; steps.back().position != target; wait += Slowing) step(wait);
  return steps;
}

}  // namespace features::hall
