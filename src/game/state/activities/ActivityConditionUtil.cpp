/*
 * Turns the texts of an `ActivityDetail` into tiers and picks the skin and title that suit its
 * condition. `tiersOf` pairs each reward with the condition at the same place, then adds the
 * progress, whether the tier is reached and whether it is claimed. The skins and titles of rank
 * races both rest on the order of kinds in `raceIndex`.
 */
#include "game/state/activities/ActivityConditionUtil.h"

#include "core/utilities/Split.h"
#include "game/state/activities/ActivityUtil.h"

namespace game {

namespace {

bool reachesTier(const ActivityDetail& info, const ActivityTier& tier) {
  if (info.type == ActivityType::RANK) return false;
  // Outside single recharges only the lower bound counts; `to` is not looked at.
  if (info.type != ActivityType::SINGLE_RECHARGE) return tier.progress >= tier.from;
  const std::vector<int> recharges = splitIntegers(info.values);
  // The first value is skipped, and each later one is a recharge judged by itself. With values 0,
  // 30 and 100, a tier from 50 to 100 is reached by the 100; 30 and 30 would not add up to it. The
  // test for empty must come first, as `begin() + 1` is invalid on an empty vector.
  return !recharges.empty() && std::any_of(recharges.begin() + 1, recharges.end(), [&](int gold) {
    return tier.from <= gold && gold <= tier.to;
  });
}

}  // namespace

std::string ActivityTier::range() const {
  return std::to_string(from) + (from == to ? "" : "-" + std::to_string(to));
}

int ActivityConditionUtil::kindOf(const ActivityDetail& info) {
  // The first number of the whole text is also the first of its first tier. The guard keeps
  // `front()` from an empty text.
  return info.conditions.empty() ? 0 : splitIntegers(info.conditions).front();
}

std::vector<ActivityTier> ActivityConditionUtil::tiersOf(const ActivityDetail& info) {
  const std::vector<std::string> conditions = split(info.conditions, ',');
  std::vector<ActivityTier> tiers;
  for (const std::string& rewards : split(info.rewards, ',')) {
    // Until the push below, the size of `tiers` is the index of the current tier. With three
    // rewards and two conditions, the third finds 2 < 2 false and has no condition.
    const bool hasCondition = tiers.size() < conditions.size();
    std::vector<int> fields = splitIntegers(hasCondition ? conditions[tiers.size()] : "");
    // Pads with zeros, so that the three reads below stay in range when a condition has fewer
    // numbers.
    fields.resize(3);
    const int number = static_cast<int>(tiers.size()) + 1;
    ActivityTier tier{info.activityId, number, fields[0], fields[1], fields[2], rewards};
    tier.activityType = info.type;
    // Must be set before `reachesTier`, which compares it with `from`.
    tier.progress = progressOf(info);
    // Without the first test a tier with no condition could pass, as its `from` of 0 is met by a
    // progress of 0.
    tier.reached = hasCondition && reachesTier(info, tier);
    tier.claimed = ActivityUtil::isTierClaimed(info, number);
    tiers.push_back(tier);
  }
  return tiers;
}

int ActivityConditionUtil::progressOf(const ActivityDetail& info) {
  const std::vector<int> values = splitIntegers(info.values);
  return values.size() > 1 ? values[1] : 0;
}

int ActivityConditionUtil::getActivityIndex(int type, int condition) {
  constexpr int LevelSkin = 11, PowerSkin = 10, TurntableSkin = 12;
  // Stands in the order of `Kinds` in `raceIndex`: `FIGHT_CAPCITY` has index 1 and so skin 17. A
  // kind added there needs a skin here, or the index runs past the end.
  constexpr std::array RaceSkins{9, 17, 14, 15, 16};
  if (type == ActivityType::TURNTABLE) return TurntableSkin;
  if (type == ActivityType::RANK && raceIndex(condition)) return RaceSkins[*raceIndex(condition)];
  if (type != ActivityType::ACHIEVE) return NO_SKIN;
  if (condition == ActivityCondition::PLAYER_LEVEL) return LevelSkin;
  return condition == ActivityCondition::FIGHT_CAPCITY ? PowerSkin : NO_SKIN;
}

std::optional<int> ActivityConditionUtil::raceIndex(int condition) {
  using Kind = ActivityCondition;
  constexpr std::array Kinds{Kind::PLAYER_LEVEL, Kind::FIGHT_CAPCITY, Kind::CUMULATIVE_RECHARGE,
                             Kind::CUMULATIVE_COST, Kind::ARENA_RANK};
  const auto found = std::ranges::find(Kinds, condition);
  if (found == Kinds.end()) return {};
  return static_cast<int>(found - Kinds.begin());
}

void ActivityConditionUtil::setTitleByCondition(const Ref<Clip>& mc, int condition) {
  // Frames count from 1 and the index from 0, so `ARENA_RANK`, at 4, shows frame 5. For a kind
  // outside the list the clip keeps its frame.
  if (const auto index = raceIndex(condition)) mc->gotoAndStop(*index + 1);
}

}  // namespace game
