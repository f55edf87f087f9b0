/*
 * Runs the daily challenges in two steps. `enter` checks level, mode and ticket, takes the gold
 * and stores an `Entry`; `wave` then fights by that entry, so it has to come second. The day's
 * count and the best mode are kept apart from it in `dailyActivityInfos`, where `infoOf` adds a
 * record on first use.
 */
#include "core/utilities/Split.h"
#include "game/state/activities/ActivityUtil.h"
#include "net/commands/ActivityCmd.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace challenges {

/// The challenge that was entered last.
struct Entry {
  int id = 0, mode = 0;
  // Set by `enter` and cleared by the first wave, so one entry costs at most one ticket.
  bool owesTicket = false;
  bool willLose = false;
};

DailyActivityInfo& infoOf(Player& player, int id) {
  for (const auto& info : player.dailyActivityInfos) {
    if (info->activityId == id) return *info;
  }
  player.dailyActivityInfos.push_back(make<DailyActivityInfo>());
  player.dailyActivityInfos.back()->activityId = id;
  return *player.dailyActivityInfos.back();
}

Ref<List> activities(Request& request) {
  const Player& player = request.player;
  return list(0, player.activity, listOf(player.dailyActivityInfos), listOf(player.fundInfos),
              player.conDays, player.pointVipBuyAmount, player.loginDays, player.onlineRewardId,
              player.onlineTimes);
}

bool isFree(const Request& request, int id) {
  const double minute = (request.now() - request.players.clock.midnight()) / Minute;
  return std::ranges::any_of(ActivityUtil::dailyWindows(id), [minute](const ClockWindow& window) {
    // For a window from 12:30 lasting 60 minutes, 13:10 is minute 790 and 790 - 720 - 30 = 40 is
    // free; at 13:30 the result is 60 and no longer is.
    const double passed = minute - window.hour * 60 - window.minute;
    return passed >= 0 && passed < window.minutes;
  });
}

Ref<List> enter(Request& request) {
  Player& player = request.player;
  const auto row = rowOf<DailyActivityConfig>(request[0]);
  const DailyActivityInfo& info = infoOf(player, row->id);
  const bool owesTicket = info.amount >= row->dailyAmount;
  require(player.level() >= row->openLevel && request.integer(1) <= info.mode + 1);
  // The ticket must be there now but is only taken in `wave`.
  require(!owesTicket || player.count(ItemType::ITEM, row->itemId) > 0);
  const int gold = player.pay(Keys::GOLDEN, isFree(request, row->id) ? 0 : row->forceGolden);
  Entry& entry = player.state<Entry>();
  // Replaces the whole entry yet carries `willLose` over, so the hook may be called before
  // entering.
  entry = {row->id, request.integer(1), owesTicket, entry.willLose};
  return list(0, gold);
}

Bundle prizeOf(const Entry& entry, const FightReport& report) {
  constexpr int RefiningStone = 2002, TreasureFood = 6901, MountFood = 5901;
  // Comes before the test for a win, because these challenges pay for damage even in a defeat.
  if (ActivityType::paysByDamage(entry.id)) {
    const int key = entry.id == ActivityType::ACTIVITY_SLIVER ? Keys::SILVER : Keys::LING_QI;
    return {money(key, ActivityUtil::dailyActivityReward(entry.id, report.attackTotalDamage))};
  }
  if (!report.win) return {};
  const int food = entry.id == ActivityType::ACTIVITY_TREASURE ? TreasureFood : MountFood;
  // Mode 3 brings 3 of the food and 6 stones.
  return {{ItemType::TREASURE, food, entry.mode}, item(RefiningStone, 2 * entry.mode)};
}

Ref<List> wave(Request& request) {
  Player& player = request.player;
  Entry& entry = player.state<Entry>();
  const auto row = rowOf<DailyActivityConfig>(entry.id);
  const std::vector<int> waves = splitIntegers(row->npcIds);
  require(request.integer(0) >= 1 && request.integer(0) <= std::ssize(waves));
  const int monster = waves[request.integer(0) - 1];
  const bool byDamage = ActivityType::paysByDamage(entry.id);
  const int guard = byDamage ? 0 : monster;
  const Ref<ChangeVO> paid =
      player.pay(std::exchange(entry.owesTicket, false) ? Bundle{item(row->itemId)} : Bundle());
  // The level rises by 10 per mode: opening at 20, mode 3 meets level 50. Challenges paid by
  // damage are set to be lost and, as the condition stops early, leave `willLose` for a later one.
  const auto report = fightOut(
      troopOf(player), troopOfMonsters({guard, monster, guard}, row->openLevel + 10 * entry.mode),
      {.background = row->background, .win = !byDamage && !std::exchange(entry.willLose, false)});
  DailyActivityInfo& info = infoOf(player, entry.id);
  // Challenges paid by damage count every fight, the others only wins.
  if (report->win || byDamage) ++info.amount;
  if (report->win) info.mode = std::max(info.mode, entry.mode);
  return list(0, report, player.give(prizeOf(entry, *report)), listOf(paid->userItemList));
}

}  // namespace challenges

Feature challengeAnswers() {
  return {
      .answers = {{ActivityCmd::LOAD_ACTIVTY_INFO, challenges::activities},
                  {ActivityCmd::ENTER_DAILY_ACTIVITY, challenges::enter},
                  {ActivityCmd::CHALLENGE_DAILY_ACTIVITY, challenges::wave}},
      .hooks = {{"lose-challenge",
                 [](Request& request) {
                   request.player.state<challenges::Entry>().willLose = true;
                 }}},
      .newDay =
          [](Player& player) {
            // The best mode stays, so harder modes remain open.
            for (const auto& info : player.dailyActivityInfos) info->amount = 0;
          },
  };
}

}  // namespace server
