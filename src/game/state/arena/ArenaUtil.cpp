/*
 * Works out what the arena tells about ranks, settlements and the entries of its ladders. Rank
 * rewards and robot lineups are read from tables, and settlement times follow from the daily hour
 * and the server's clock. The functions that take an `ArenaTarget` depend on its `type`, since
 * players and robots differ in name, power and portrait.
 */
#include "game/state/arena/ArenaUtil.h"

#include <ranges>

#include "core/utilities/Split.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/arena/ArenaConfigs.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"
#include "net/commands/ArenaCmd.h"

namespace game {

std::optional<int> RankReward::amountOf(int key) const {
  for (const RewardVO& entry : goods) {
    // The type is compared too, because an id alone could belong to another kind of item.
    if (entry.type == ItemType::PROPERTY && entry.id == key) return entry.num;
  }
  return {};
}

std::optional<RankReward> ArenaUtil::arenaRankReward(int rank) {
  for (const auto& row : LocalDataMgr::getAllCfgsByName<ArenaRankRewardConfig>()) {
    const std::vector<int> band = splitIntegers(row->ranks);
    // "7" splits into one number that is both ends of its band; "11_20" covers rank 15 and gives
    // 11 and 20.
    if (band.empty() || band.size() > 2 || rank < band.front() || rank > band.back()) continue;
    return RankReward{band.front(), band.back(), RewardsUtil::handlerRewards(row->goods)};
  }
  return {};
}

Heroes ArenaUtil::robArenaHeros(int robotId) {
  const auto robot = LocalDataMgr::getCfg<RobotConfig>(robotId);
  if (!robot) return {};
  Heroes heroes;
  int slot = 0;
  for (const int monsterId : splitIntegers(robot->monsterIds)) {
    // Counted before the empty ones are skipped, so monsters 5, 0, 8 stand in slots 1 and 3.
    ++slot;
    if (monsterId == 0) continue;
    auto hero = make<Hero>();
    hero->id = hero->index = hero->position = slot;
    hero->base = monsterId;
    // A robot of dynamic level is one level above the player.
    hero->level = robot->dynamicLevel == 1 ? playerLevel() + 1 : robot->level;
    heroes.push_back(hero);
  }
  return heroes;
}

double ArenaUtil::nextSettlement() {
  const double today = ActivityUtil::timeDate(ARENA_REFRESH_TIME, 0);
  // At exactly the settlement's hour the next one is already tomorrow's.
  return today > Managers::maintimes().time() ? today : today + ActivityUtil::DAY;
}

// Asks again unless the last request came more than a minute after the last settlement. A list
// fetched at 22:00:30 is asked for again, one fetched at 22:05 lasts until the next settlement.
bool ArenaUtil::luckRankReq() {
  constexpr double Settling = 60000;
  const double settled = nextSettlement() - ActivityUtil::DAY + Settling;  // the last one
  return !(CmdReqMgr::instance().getCmdReqTime(ArenaCmd::LIST_LUCK_RANK) > settled);
}

bool ArenaUtil::isOwn(const ArenaTarget& entry) {
  // A robot may carry the same number as the player, so the id alone does not decide.
  return entry.type == RobType::PLAYER && entry.id == UserModel::getIns()->playerId;
}

bool ArenaUtil::isLucky(const ArenaTarget& entry) {
  return BitUtil::getNumberByIndex(entry.status, 1) != 0;
}

std::string ArenaUtil::nameOf(const ArenaTarget& entry) {
  return entry.type == RobType::PLAYER ? StringUtil::escapeHTML(entry.name) : entry.name;
}

int ArenaUtil::powerOf(const ArenaTarget& entry) {
  if (entry.type != RobType::ROBOT) return entry.fightCapcity;
  // The rate is a percentage: 5000 at a rate of 80 shows 4000. The product is taken in double so
  // that it can't overflow an int.
  return toInt32(double(entry.fightCapcity) * constant(ConstantType::ARENA_FIGHT_RATE) / 100);
}

// A chosen icon wins. Otherwise a robot shows its first hero, and others their first main card.
Ref<RoleConfig> ArenaUtil::portraitOf(const ArenaTarget& entry) {
  if (entry.icon > 0) return HeroUtil::getRoleConfigByTypeBaseId(entry.icon, entry.type);
  for (int hero : entry.heros) {
    if (entry.type == RobType::ROBOT || HeroUtil::isMainCard(hero))
      return HeroUtil::getRoleConfigByTypeBaseId(hero, entry.type);
  }
  return nullptr;
}

std::vector<Ref<RoleConfig>> ArenaUtil::lineupOf(const ArenaTarget& entry, std::size_t positions) {
  std::vector<Ref<RoleConfig>> roles;
  // The cut comes before the gaps are dropped, so an empty second position of three leaves two
  // roles and draws no fourth.
  for (int hero : entry.heros | std::views::take(positions)) {
    if (auto role = HeroUtil::getRoleConfigByTypeBaseId(hero, entry.type)) roles.push_back(role);
  }
  return roles;
}

}  // namespace game
