/*
 * Counts what a player does towards the daily tasks and pays reward tiers for it. `count` is
 * registered as `served` and raises the tasks whose page belongs to the command; hasEarned turns
 * the counts into a score, and claim gives a tier once if the score suffices. All of it lies in
 * Today, which a new day replaces.
 */
#include "game/state/rules/UIModelIDType.h"
#include "game/state/tasks/DailyTaskConfigs.h"
#include "net/commands/ActivityCmd.h"
#include "net/commands/DailyTaskCmd.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/EscortCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/RobCmd.h"
#include "net/commands/TowerCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace tasks {

struct Today {
  std::map<int, int> counts;  ///< by task
  // Ids of the reward tiers already paid out.
  std::vector<int> claimed;
};

/// The page whose task a command counts for; 0 for none.
int pageOf(int cmd) {
  using Id = UIModelIDType;
  // clang-format off
  switch (cmd) {
    case DungeonCmd::ATTACK_POINT:
    case DungeonCmd::BATCH_ATTACK_POINT:   return Id::DUNGEON_NORMAL;
    case DungeonCmd::ATTACK_ELITE_DUNGEON: return Id::DUNGEON_ELITE;
    case HeroCmd::HERO_RECRUIT:            return Id::SHOP_RECRUIT;
    case HeroCmd::HERO_STRENGTH_1:
    case HeroCmd::HERO_STRENGTH_2:         return Id::HERO_PARTNER;
    case ActivityCmd::EAT_PEENTO:          return Id::ACTIVITY_PANTAO;
    case ActivityCmd::ATTACK_BOSS:         return Id::ACTIVITY_BOSS;
    case RobCmd::ROB:                      return Id::ROB_TREASURE;
    case TowerCmd::CHALLENGE_TOWER:        return Id::TOWER;
    case EscortCmd::START_ESCORT:          return Id::ESCORT;
    default:                               return 0;
  }
  // clang-format on
}

/// A sweep is as many challenges as it names; a stage's later waves are none of their own.
int timesOf(const Request& request, int cmd) {
  // The third value is a number of sweeps here but the wave below: a sweep of 5 counts 5, wave 1
  // counts 1, wave 2 counts 0.
  if (cmd == DungeonCmd::BATCH_ATTACK_POINT) return request.integer(2);
  const bool hasWaves = cmd == DungeonCmd::ATTACK_POINT || cmd == DungeonCmd::ATTACK_ELITE_DUNGEON;
  return hasWaves && request.integer(2) != 1 ? 0 : 1;
}

void count(Request& request, int cmd) {
  // Tasks that share a page are all raised. A later wave adds 0, which still creates the entry
  // that load then lists.
  for (const auto& task : allRows<DailyTaskConfig>()) {
    if (task->uiid == pageOf(cmd))
      request.player.state<Today>().counts[task->id] += timesOf(request, cmd);
  }
}

// Writes a veteran's first counts as 1_4|2_1|3_2|6_3, and the claimed tiers as ids joined by
// underscores.
Ref<List> load(Request& request) {
  const Today& today = request.player.state<Today>();
  std::string counts, claimed;
  for (const auto& [id, times] : today.counts)
    counts += (counts.empty() ? "" : "|") + std::to_string(id) + "_" + std::to_string(times);
  for (int id : today.claimed) claimed += (claimed.empty() ? "" : "_") + std::to_string(id);
  return list(0, counts, claimed);
}

// A task scores in full or not at all. With a total of 120, a tier of 50 needs 60 points if the
// percent constant is 100.
bool hasEarned(Player& player, const DailyTaskRewardConfig& tier) {
  const std::map<int, int>& counts = player.state<Today>().counts;
  int total = 0, score = 0;
  for (const auto& task : allRows<DailyTaskConfig>()) {
    // openLevel names a constant that holds the level, not the level itself.
    if (player.level() >= constant(task->openLevel)) total += task->score;
    if (counts.contains(task->id) && counts.at(task->id) >= task->amount) score += task->score;
  }
  return score * constant(ConstantType::DAILY_TASK_PERCENT) / 100 >= tier.amount * total / 100;
}

Ref<List> claim(Request& request) {
  Player& player = request.player;
  const auto tier = rowOf<DailyTaskRewardConfig>(request[0]);
  std::vector<int>& claimed = player.state<Today>().claimed;
  // Tiers are independent: a higher one can be claimed before a lower one.
  require(hasEarned(player, *tier) && std::ranges::count(claimed, tier->id) == 0);
  claimed.push_back(tier->id);
  return list(0, player.give(bundleOf(tier->rewards)));
}

void finishAll(Request& request) {
  // Sets the counts rather than adding to them; the rewards still have to be claimed.
  for (const auto& task : allRows<DailyTaskConfig>())
    request.player.state<Today>().counts[task->id] = task->amount;
}

void setUp(Player& player) {
  if (player.isVeteran) player.state<Today>().counts = {{1, 4}, {2, 1}, {3, 2}, {6, 3}};
}

}  // namespace tasks

// Since newDay empties Today, tiers that were earned but not claimed lapse.
Feature taskAnswers() {
  return {
      .answers = {{DailyTaskCmd::LOAD_TASK_INFO, tasks::load},
                  {DailyTaskCmd::RECEIVE_DAILY_TASK_REWARD, tasks::claim}},
      .hooks = {{"finish-tasks", tasks::finishAll}},
      .setUp = tasks::setUp,
      .newDay = [](Player& player) { player.state<tasks::Today>() = {}; },
      .served = tasks::count,
  };
}

}  // namespace server
