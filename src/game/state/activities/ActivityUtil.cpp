/*
 * Answers questions about when activities are open, what they pay and whether a tip is due, from
 * the config tables, the model and the server clock. Opening times go from text to `ClockWindow`,
 * and `timeState` places the clock before, in or after a window; `phaseOf` and the tips build on
 * that. Entries are counted from the day's challenges and the tickets in the bag. The functions at
 * the end read and write the packed texts of an `ActivityDetail`.
 */
#include "game/state/activities/ActivityUtil.h"

#include "core/utilities/Split.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/StatusTimeMgr.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ActivityCmd.h"

namespace game {
namespace {

/// "hour_minute_length", the length in units of that many minutes.
ClockWindow windowOf(std::string_view text, int unit) {
  std::vector<int> fields = splitIntegers(text);
  // Missing fields become 0, and a window of length 0 is never open. "12_30_2" starts at 12:30 and
  // lasts 120 minutes with a unit of 60, but 2 minutes with a unit of 1.
  fields.resize(3);
  return {fields[0], fields[1], fields[2] * unit};
}

std::vector<ClockWindow> windowsOf(const std::string& text, int unit) {
  std::vector<ClockWindow> windows;
  for (const std::string& entry : split(text, '|')) {
    // An empty entry would otherwise read as a window of no length at 0:00, which `phaseOf` could
    // take for the first of the day.
    if (!entry.empty()) windows.push_back(windowOf(entry, unit));
  }
  return windows;
}

bool hasReached(int level) {
  return level <= playerLevel();
}

}  // namespace

double ClockWindow::after(int passed) const {
  return ActivityUtil::timeDate(hour, minute + passed);
}

// The first window that is not over decides, so the windows must stand in order of time. The time
// returned is the end of an open window or the start of a coming one. With windows at 12:00 and
// 18:00 that are both over, it is 12:00 tomorrow; without any windows it is 0.
Phase phaseOf(const std::vector<ClockWindow>& windows) {
  for (const ClockWindow& window : windows) {
    const WindowState now = window.state();
    if (now.state != WindowState::OVER) return {now.state == WindowState::OPEN, now.time};
  }
  return {false, windows.empty() ? 0 : windows.front().start() + ActivityUtil::DAY};
}

WindowState ClockWindow::state() const {
  return ActivityUtil::timeState({}, hour, minute, minutes);
}

WindowState ActivityUtil::timeState(std::optional<double> date, int startHour, int startMin,
                                    int durationMin) {
  const ServerDate now = Mobile::fixTimezone(date.value_or(Managers::maintimes().time()));
  // Whole minutes since the start: at 13:10 a window from 12:30 has run for 60 + 10 - 30 = 40.
  // Only the time of day counts, so a window has to end by midnight.
  const int passed = (now.hours - startHour) * 60 + now.minutes - startMin;
  const double start = timeDate(startHour, startMin);
  // The second value is the moment of the next change: the start while ahead, the end while open,
  // and 0 once over. The end itself no longer counts as open.
  if (passed < 0) return {WindowState::AHEAD, start, start};
  if (passed < durationMin) return {WindowState::OPEN, start + durationMin * 60000.0, start};
  return {WindowState::OVER, 0, start};
}

double ActivityUtil::timeDate(int hour, int minute) {
  return Mobile::configServerDate(0, 0, minute, hour);
}

std::vector<ClockWindow> ActivityUtil::dailyWindows(int id) {
  // Lengths of daily challenges are in hours, those of the boss in minutes.
  return windowsOf(challenge(id)->openTime, 60);
}

std::vector<ClockWindow> ActivityUtil::bossWindows() {
  return windowsOf(boss()->openTime, 1);
}

ClockWindow ActivityUtil::bossWindow(int id) {
  const auto row = LocalDataMgr::getCfg<BossConfig>(id);
  return row ? windowOf(row->openTime, 1) : ClockWindow();
}

bool ActivityUtil::dailyActivityOpenState(int id) {
  return std::ranges::any_of(dailyWindows(id), &ClockWindow::isOpen);
}

Ref<BossConfig> ActivityUtil::boss() {
  const auto row = LocalDataMgr::getCfg<BossConfig>(ActivityType::ACTIVITY_BOSS_ID);
  // A blank row stands in for a missing one, so callers read its fields without a null check.
  return row ? row : make<BossConfig>();
}

Ref<DailyActivityConfig> ActivityUtil::challenge(int id) {
  const auto row = LocalDataMgr::getCfg<DailyActivityConfig>(id);
  return row ? row : make<DailyActivityConfig>();
}

std::vector<int> ActivityUtil::getDailyNpcLength(int activityId) {
  const auto row = LocalDataMgr::getCfg<DailyActivityConfig>(activityId);
  return splitIntegers(row ? row->npcIds : "");
}

std::vector<int> ActivityUtil::getBossNpcLength(int bossId) {
  const auto row = LocalDataMgr::getCfg<BossConfig>(bossId);
  return row ? std::vector{row->monsterId} : std::vector<int>();
}

std::vector<Ref<DamageRewardConfig>> ActivityUtil::damageTiers(int id) {
  return LocalDataMgr::getAlikeCfg<DamageRewardConfig>(id, "activityId");
}

int ActivityUtil::dailyActivityReward(int id, int damage) {
  const auto tiers = damageTiers(id);
  // Damage below the first tier is still paid, at that tier's ratio.
  double bonus = 0, ratio = tiers.empty() ? 0 : tiers.front()->damageRatio;
  // Bonuses add up, while the ratio of the highest tier reached applies to the whole damage. Take
  // tiers at 1000 (bonus 50, ratio 0.25) and 5000 (bonus 100, ratio 0.5): damage 6000 pays 150 +
  // 3000 = 3150, and damage 800 pays 200. The `break` relies on the rising order.
  for (const auto& tier : tiers) {
    if (damage < tier->damage) break;
    bonus += tier->vale;
    ratio = tier->damageRatio;
  }
  return toInt32(bonus + std::trunc(ratio * damage));
}

int ActivityUtil::challengesLeft(int id) {
  const auto row = LocalDataMgr::getCfg<DailyActivityConfig>(id);
  const auto info = ActivityModel::ins()->getDailyActilityById(id);
  // No record yet means that nothing has been used today; an unknown challenge has none left.
  return row ? std::max(0, row->dailyAmount - (info ? info->amount : 0)) : 0;
}

int ActivityUtil::ticketCount(int id) {
  // Challenges count from 1 and the array from 0: challenge 3 reads index 2, which is item 2015.
  if (id < 1 || id > std::ssize(ActivityType::ITEM_IDS)) return 0;
  return ItemModel::instance()->getItemCountByBaseId(ActivityType::ITEM_IDS[id - 1]);
}

int ActivityUtil::entriesLeft(int id) {
  return challengesLeft(id) + ticketCount(id);
}

bool ActivityUtil::dailyActivityTip() {
  for (int id = ActivityType::ACTIVITY_SLIVER; id <= ActivityType::ACTIVITY_HORSE; ++id) {
    const auto row = LocalDataMgr::getCfg<DailyActivityConfig>(id);
    if (!row || !hasReached(row->openLevel)) continue;
    // A challenge without a record also raises the tip. Tickets do not, since only the day's own
    // challenges are asked for.
    if (!ActivityModel::ins()->getDailyActilityById(id) || challengesLeft(id) > 0) return true;
  }
  return false;
}

/// In the first minutes a boss without hit points may still be on its way.
bool ActivityUtil::popActivityTip() {
  constexpr int SurelySpawned = 3;
  if (dailyActivityTip()) return true;
  const ClockWindow window = bossWindow();
  if (!hasReached(boss()->openLevel) || !window.isOpen()) return false;
  const double heard = CmdReqMgr::instance().getCmdReqTime(ActivityCmd::LOAD_BOSS_INFO);
  // As long as `heard` lies before the window's third minute, 12:03 for a start at 12:00, the hit
  // points are not looked at and the tip shows. After that a boss with 0 hit points ends it.
  return heard < window.after(SurelySpawned) || ActivityModel::ins()->bossHP > 0;
}

void ActivityUtil::bossOpenStatusCheck() {
  constexpr int Delay = 2;
  const ClockWindow window = bossWindow();
  // One check follows the opening and one the end, each two minutes late: 12:02 and 12:32 for half
  // an hour from 12:00. They only tell listeners to ask for the tip again.
  for (int minute : {window.minute, window.minute + window.minutes}) {
    StatusTimeMgr::instance().addCheckStatus(window.hour, minute + Delay,
                                             [] { ActivityModel::ins()->updatePopActivityTip(); });
  }
}

bool ActivityUtil::hasOnLineAwardGet() {
  const Ref<ActivityModel> model = ActivityModel::ins();
  // The optional counts as true when it holds a time, so this says that a gift is still to come,
  // not that it is due.
  return model->onLineAwardId == 0 || model->nextOnlineGiftTime();
}

bool ActivityUtil::isTierClaimed(const ActivityDetail& info, int tier) {
  // Whole fields are compared, so tier 1 is not found in "10_11".
  return std::ranges::count(split(info.received), std::to_string(tier)) > 0;
}

std::array<std::string, 2> ActivityUtil::handlerActivityConditions(std::string_view str) {
  std::vector<std::string> fields = split(str);
  // The first field is left out: "4_100_200" gives "100" and "200", and missing fields give empty
  // texts.
  fields.resize(3);
  return {fields[1], fields[2]};
}

int ActivityUtil::getRankInterval(int rank, std::string_view conditions) {
  const std::vector<std::string> tiers = split(conditions, ',');
  for (int index = 0; index < std::ssize(tiers); ++index) {
    const std::vector<int> fields = splitIntegers(tiers[index]);
    // Both bounds belong to the tier: rank 5 in "6_1_1,6_2_10" gives 1. A tier that is too short
    // never matches but keeps its index. The result counts from 0, while `claimTier` counts from
    // 1.
    if (fields.size() >= 3 && fields[1] <= rank && rank <= fields[2]) return index;
  }
  return NO_TIER;
}

void ActivityUtil::setValue(ActivityDetail& info, std::size_t index, int value) {
  std::vector<std::string> fields = split(info.values);
  // Fills the gap with empty fields so that the others keep their positions: value 9 at index 3
  // turns "3_5" into "3_5__9". It also makes sure that there is a first field to read below.
  fields.resize(std::max(fields.size(), index + 1));
  fields[index] = std::to_string(value);
  info.values = fields.front();
  for (std::size_t i = 1; i < fields.size(); ++i) info.values += "_" + fields[i];
}

double ActivityUtil::getCountDownTime(const ActivityDetail& activityDetail) {
  const double now = Managers::maintimes().time();
  // The closing time is counted down first, then the end; 0 means that both have passed.
  if (activityDetail.closeTime > now) return activityDetail.closeTime;
  return activityDetail.endTime > now ? activityDetail.endTime : 0;
}

std::string ActivityUtil::getCountDownTimeString(double time) {
  // Whole minutes, and 0 for a time gone by. 1500 minutes show as 1 day and 1 hour; 125 show as 2
  // hours and 5 minutes.
  const int left = toInt32(std::max(0.0, time - Managers::maintimes().time()) / 60000);
  const int days = left / (24 * 60), hours = left / 60 % 24, minutes = left % 60;
  if (days > 0) return std::to_string(days) + "天" + std::to_string(hours) + "时";
  return std::to_string(hours) + "时" + std::to_string(minutes) + "分";
}

}  // namespace game
