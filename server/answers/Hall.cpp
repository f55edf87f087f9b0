/*
 * Runs the timed events of a player along with the feasts, the funds and the demon fights. Setup
 * builds the events from text samples into the player's Hall state, and later requests look them
 * up by id and change them in place. Progress lives in their `values`, fields joined by
 * underscores, and in `value2`, the score. Recharges and spending reach them through the two count
 * functions. The new day reopens the funds and the demon, while feasts go by the time last eaten.
 */
#include "server/answers/Hall.h"

#include "core/utilities/Split.h"
#include "game/state/activities/ActivityConditionUtil.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/ActivityShopData.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/activities/DailyActUtil.h"
#include "net/commands/ActivityCmd.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace hall {

using Type = ActivityType;
using Recruiting = ActivityDetailUtil;

// The player comes third in each ranking made here, and both the rows and the rank prizes rely on
// that one number.
constexpr int OwnRank = 3, WheelPrice = 50, WheelSpinLimit = 50, WheelScoreStep = 200;

// Kept for each player. demonStage runs from 0 to 3 and stays at 3 until the next day; spinsAtOnce
// is above 1 only when the hook has asked for it, and for one spin request.
struct Hall {
  ActivityDetails activities;
  int demonStage = 0;
  bool hasFoughtDemon = false;
  int spinsAtOnce = 1;
};

struct Sample {
  int type;
  std::string rewards, conditions = {}, values = {}, info = {}, introduce = {};
};

std::vector<Sample> samples(const Player& player) {
  // Commas part the tiers and bars the rewards within a tier. These four tiers pair by place with
  // the four conditions of each event that uses them, so a tier added here needs a condition there
  // too.
  const std::string tiers =
      "0_2004_1|2_1_100,0_2019_20|0_4002_2|2_2_50000,0_2008_1|0_2002_20|0_3002_1,6_401_10|2_1_500";
  const std::string prizes = "1_501_1|2_1_1000|0_2008_3,2_1_500|0_2008_1,2_1_200|0_2008_1";
  // Someone who is not a veteran starts with zeros, which keeps field 1 in place for the totals
  // that are written there.
  const auto paid = [&](const char* amounts) { return player.isVeteran ? amounts : "0_0_0"; };
  return {
      {Type::LOGIN, "2_1_188|0_4002_3|0_2003_5"},
      {Type::ACHIEVE, tiers, "1_10_0,1_30_0,1_60_0,1_80_0", "0_" + std::to_string(player.level())},
      {Type::SINGLE_RECHARGE, tiers, "3_60_299,3_300_999,3_1000_2999,3_3000_9999",
       paid("0_60_500")},
      {Type::CUMULATIVE_RECHARGE, tiers, "4_100_100,4_500_500,4_2000_2000,4_5000_5000",
       paid("0_560")},
      {Type::CUMULATIVE_COST, tiers, "5_200_200,5_1000_1000,5_3000_3000,5_8000_8000",
       paid("0_300")},
      {Type::RANK, prizes, "1_1_1,1_2_3,1_4_10"},
      {Type::SECRET_STORE,
       "0_2004_2_20_1_10_0|0_2008_1_10_1_200_0|0_4002_5_0_2_20000_0|0_3002_3_50_1_20_0"},
      {Type::RECRUIT, prizes, "8_1_1,8_2_3,8_4_10", "0_3_0_3_10_0_0_0",
       "100501_1|100402_1|100405_1,10,100,50_2004_1|200_2008_1_200001_100,100"},
      {Type::ROULETTE_RANK, prizes, "9_1_1,9_2_3,9_4_10", "0_3_0_0",
       "2004_1|200001_10|2019_5|4002_1|200002_20000|2008_1|2001_10|600401_2|3001_1|200007_50,"
       "1_50_50_0_200_100,100",
       "每转一次得10积分。活动结束时，积分榜前十名另有大奖。"},
  };
}

/// They began the day before the player did, count for three days more and end after a week.
void setUp(Player& player) {
  for (const Sample& sample : samples(player)) {
    const auto detail = make<ActivityDetail>();
    // The id follows from the type, so there can be only one event of each type.
    detail->activityId = 100 + sample.type;
    detail->type = sample.type;
    detail->startTime = player.clock.midnight() - Day;
    detail->closeTime = player.clock.midnight() + 3 * Day;
    detail->endTime = player.clock.midnight() + 7 * Day;
    detail->imgPath1 = "holiday";
    detail->rewards = sample.rewards;
    detail->conditions = sample.conditions;
    detail->values = sample.values;
    detail->info = sample.info;
    detail->introduce = sample.introduce;
    player.state<Hall>().activities.push_back(detail);
  }
}

// The list is a copy, so erasing from it leaves the player's own list whole, while the events in
// it are the shared ones and can be changed through it. An event counts up to and including its
// closeTime.
ActivityDetails eventsThatCount(Player& player, int type) {
  ActivityDetails found = player.state<Hall>().activities;
  std::erase_if(found, [&](const Ref<ActivityDetail>& event) {
    return event->type != type || event->closeTime < player.clock.now();
  });
  return found;
}

// The new total replaces field 1 of `values`, counted from 0; the other fields stay as they are.
void addToTotal(Player& player, int type, int gold) {
  for (const Ref<ActivityDetail>& event : eventsThatCount(player, type))
    ActivityUtil::setValue(*event, 1, ActivityConditionUtil::progressOf(*event) + gold);
}

void countRecharge(Player& player, int gold) {
  addToTotal(player, Type::CUMULATIVE_RECHARGE, gold);
  // Single recharges are not summed: each amount is appended as a field of its own, so "0_60_500"
  // becomes "0_60_500_300" after 300 more.
  for (const Ref<ActivityDetail>& event : eventsThatCount(player, Type::SINGLE_RECHARGE))
    event->values += "_" + std::to_string(gold);
}

void countSpending(Player& player, int gold) {
  addToTotal(player, Type::CUMULATIVE_COST, gold);
}

Ref<List> activities(Request& request) {
  Player& player = request.player;
  const ActivityDetails& all = player.state<Hall>().activities;
  for (const Ref<ActivityDetail>& activity : all) {
    // Nothing reports a new level to the event, so its progress is brought up to date whenever the
    // list is asked for.
    if (activity->type == Type::ACHIEVE) ActivityUtil::setValue(*activity, 1, player.level());
  }
  return list(0, listOf(all));
}

/// The running one that the request names first; of that type, if one is given.
Ref<ActivityDetail> activityOf(const Request& request, int type = 0) {
  const ActivityDetails& all = request.player.state<Hall>().activities;
  const auto found = std::ranges::find(all, request.integer(0), &ActivityDetail::activityId);
  // This goes by endTime, not closeTime: an event that has stopped counting can still be named,
  // and its rewards claimed, until it ends.
  require(found != all.end() && (*found)->endTime >= request.now());
  require(type == 0 || type == (*found)->type);
  return *found;
}

// Rank prizes wait until the event has closed and go to the tier whose range holds OwnRank: 2 to 3
// is earned, 4 to 10 is not. A login event asks for nothing more than the claim, and other types
// go by `reached`.
bool hasEarned(const Request& request, const ActivityDetail& activity, const ActivityTier& tier) {
  if (activity.type != Type::RANK) return activity.type == Type::LOGIN || tier.reached;
  return activity.closeTime <= request.now() && tier.from <= OwnRank && OwnRank <= tier.to;
}

Ref<List> claim(Request& request) {
  const Ref<ActivityDetail> activity = activityOf(request);
  const std::vector<ActivityTier> tiers = ActivityConditionUtil::tiersOf(*activity);
  const auto tier = std::ranges::find(tiers, request.integer(1), &ActivityTier::number);
  // The number comes from the request, so an unknown tier, a claimed one and one not yet earned
  // are all refused before anything is written.
  require(tier != tiers.end() && !tier->claimed && hasEarned(request, *activity, *tier));
  activity->received += "_" + std::to_string(tier->number);
  return list(0, request.player.give(bundleOf(tier->rewards)));
}

Ref<List> ranking(Request& request) {
  // The third name is empty because that row takes the player's own name. Adding or moving a name
  // must keep the gap at OwnRank.
  constexpr std::array Rivals{"剑心",     "一蓑烟雨", "",         "醉卧松云",
                              "晚来风急", "青衫客",   "月下独酌", "南柯一梦"};
  const Ref<ActivityDetail> activity = activityOf(request);
  const bool isRace = activity->type == Type::RANK;
  const Player& player = request.player;
  ActivityRanking rows;
  for (int rank = 1; rank <= std::ssize(Rivals); ++rank) {
    const auto row = rows.emplace_back(make<PlayerActivityRankVO>());
    const bool isOwn = rank == OwnRank;
    row->playerId = isOwn ? player.id : 900000 + rank;
    row->name = isOwn ? player.name : Rivals[rank - 1];
    row->rank = rank;
    // Values are built around the player's so that they fall with rank. In a race at level 40 the
    // first has 42, the player 40 and the eighth 35. Elsewhere, at a score of 200, the first two
    // have 500 and 350, the fourth 190 and the eighth 150, and none goes below 0.
    row->value =
        isRace  ? std::max(1, player.level() + OwnRank - rank)
        : isOwn ? activity->value2
                : std::max(0, activity->value2 + (rank < OwnRank ? 150 : 10) * (OwnRank - rank));
  }
  if (activity->type == Type::RECRUIT) {
    // Rows below the least score are dropped after ranks were given, so those that stay keep their
    // numbers.
    const int least = Recruiting::getRecruitInfos(activity).leastRankedScore;
    std::erase_if(rows, [&](const auto& row) { return row->value < least; });
  }
  return list(0, listOf(rows), activity->activityId, OwnRank);
}

Ref<List> buy(Request& request) {
  const Ref<ActivityDetail> sale = activityOf(request, Type::SECRET_STORE);
  for (const ActivityShopData& offer : ActivityShopDataUtil::activityShopDataArray(*sale)) {
    if (offer.itemType != request.integer(1) || offer.id != request.integer(2)) continue;
    // A gNum of 0 means that there is no common limit, so only the personal one is checked.
    require(offer.personalLeft(*sale) > 0 && (offer.gNum == 0 || offer.commonLeft(*sale) > 0));
    // Payment comes before the note, so if it throws, the purchase is not counted against the
    // limits.
    const Ref<ChangeVO> paid = request.player.pay({money(offer.pType, offer.price)});
    offer.notePurchase(*sale);
    return list(0, paid, request.player.give({{offer.itemType, offer.id}}));
  }
  // Reached when no offer matches both the type and the id that were asked for.
  throw Refusal();
}

Ref<List> spin(Request& request) {
  constexpr int Spins = 2, FreeSpinsUsed = 3;
  Player& player = request.player;
  const Ref<ActivityDetail> wheel = activityOf(request, Type::ROULETTE_RANK);
  const int spins = splitIntegers(wheel->values)[Spins];
  // The exchange puts the count back to 1 before the limit is checked, so even a refused request
  // uses up what the hook had set.
  const int count = std::exchange(player.state<Hall>().spinsAtOnce, 1);
  require(spins + count <= WheelSpinLimit);
  // A score that is a multiple of 200, 0 included, makes the request free: at 400 it costs
  // nothing, at 410 it costs 50. The price is the same however many spins are made at once.
  player.pay(Keys::GOLDEN, wheel->value2 % WheelScoreStep == 0 ? 0 : WheelPrice);
  const std::vector<std::string> slots = split(split(wheel->info, ',').front(), '|');
  std::vector<int> results;
  Bundle won;
  for (int i = spins; i < spins + count; ++i) {
    // No chance is involved: the slot follows from the number of spins so far. With ten slots,
    // spins 0, 1, 2 and 3 land on 3, 6, 9 and 2, and ten in a row hit each slot once. Results
    // count from 1, hence the -1 below.
    results.push_back((i * 3 + 2) % std::ssize(slots) + 1);
    const RewardVO prize = Recruiting::getRewardTypeAndBase(slots[results.back() - 1]);
    won.push_back({prize.type, prize.id, prize.num});
  }
  wheel->value2 += count * constant(ConstantType::ACTIVITY_RECRUIT_INTEGRAL);
  ActivityUtil::setValue(*wheel, Spins, spins + count);
  ActivityUtil::setValue(*wheel, FreeSpinsUsed, 1);
  // Given in a statement of its own, since the order in which arguments are evaluated is not fixed
  // and the gold in the answer has to include any that was won.
  const Ref<RewardsVO> given = player.give(won);
  return list(0, player.attribute(Keys::GOLDEN), given, listOf(results));
}

Ref<List> recruit(Request& request) {
  Player& player = request.player;
  const Ref<ActivityDetail> activity = activityOf(request, Type::RECRUIT);
  // A copy from before the draw: the calls of `set` below change the event, not these numbers, so
  // later reads still see the old counts.
  const std::vector<int> values = splitIntegers(activity->values);
  const auto set = [&](int field, double to) {
    ActivityUtil::setValue(*activity, field, toInt32(to));
  };
  if (request.integer(1) == 0) {
    // The field holds the time of the next free draw in seconds, while the clock runs in
    // milliseconds. The factor is a double because a present-day time in milliseconds does not fit
    // an int.
    require(values[Recruiting::RECRUIT_FREE] * 1000.0 <= request.now());
    set(Recruiting::RECRUIT_FREE, (request.now() + Day) / 1000);
  } else if (Recruiting::isRecruitFreeIntegral(activity)) {
    set(Recruiting::RECRUIT_USED_TIMES, values[Recruiting::RECRUIT_USED_TIMES] + 1);
  } else {
    player.pay(Keys::GOLDEN, constant(ConstantType::ACTIVITY_RECRUIT_GOLD));
  }
  const int drawn = values[Recruiting::RECRUIT_HAD_TIMES];
  // If RECRUIT_TIMES holds 3, the draws at 0, 1 and 2 give cards 301, 302 and 303; the fourth
  // gives 402 and sets the count back to 0. Free and paid draws move the same count.
  const bool isPurple = drawn >= values[Recruiting::RECRUIT_TIMES];
  set(Recruiting::RECRUIT_HAD_TIMES, isPurple ? 0 : drawn + 1);
  activity->value2 += constant(ConstantType::ACTIVITY_RECRUIT_INTEGRAL);
  player.give({{ItemType::CARD, isPurple ? 402 : 301 + drawn}});
  // Takes the card just given to be the last in heroList, so nothing may be added between the two
  // lines.
  return list(0, player.value(Keys::GOLDEN), list(player.heroList.back()), activity->value2,
              activity->values);
}

Ref<List> eatPeach(Request& request) {
  constexpr int Energy = 30, Stamina = 10;
  Player& player = request.player;
  const double midnight = player.clock.midnight();
  // Feasts are given in seconds after midnight, so one from 43200 to 50400 lasts from 12:00 to
  // 14:00. The last meal must lie before the start of the feast, which allows one fruit at each,
  // whichever kind is chosen.
  require(std::ranges::any_of(DailyActUtil::timeToEat, [&](DailyActUtil::Feast feast) {
    const double start = midnight + feast.start * 1000.0;
    return player.activity->eatDate < start && start < request.now() &&
           request.now() < midnight + feast.end * 1000.0;
  }));
  player.activity->eatDate = request.now();
  const bool forEnergy = request.integer(0) == FruitType::PEENTO;
  player.give({forEnergy ? money(Keys::ENERGY, Energy) : money(Keys::NAI_LI, Stamina)});
  return list(0, player.value(Keys::ENERGY), player.value(Keys::NAI_LI));
}

/// One that was not bought has no days and nothing to take.
Ref<FundInfo> fundOf(Player& player, int id) {
  const auto found = std::ranges::find(player.fundInfos, id, &FundInfo::fundId);
  if (found != player.fundInfos.end()) return *found;
  // The entry joins the player's list even if the caller then refuses the request, so an entry
  // alone does not mean that the fund was bought.
  const auto fund = player.fundInfos.emplace_back(make<FundInfo>());
  fund->fundId = id;
  fund->received = true;
  return fund;
}

Ref<List> buyFund(Request& request) {
  const auto row = rowOf<FundConfig>(request[0]);
  const Ref<FundInfo> fund = fundOf(request.player, row->id);
  // Both parts are needed: a fund just bought also has 0 days, but its income is still waiting,
  // and one under way has days above 0.
  require(fund->days == 0 && fund->received);
  const int gold = request.player.pay(Keys::GOLDEN, row->price);
  fund->received = false;
  return list(0, gold, fund);
}

Ref<List> takeIncome(Request& request) {
  const auto row = rowOf<FundConfig>(request[0]);
  const Ref<FundInfo> fund = fundOf(request.player, row->id);
  require(!std::exchange(fund->received, true));
  // The last income sets the days back to 0 with `received` true, the same state as a fund never
  // bought, so it can be bought again. With 7 days that happens at the seventh income.
  if (++fund->days >= row->days) fund->days = 0;
  request.player.give({money(Keys::GOLDEN, row->golden)});
  return list(0, request.player.value(Keys::GOLDEN), fund);
}

Ref<List> demon(Request& request) {
  const Hall& hall = request.player.state<Hall>();
  return list(0, hall.hasFoughtDemon ? 1 : 0, hall.demonStage);
}

Ref<List> fightDemon(Request& request) {
  constexpr int Monster = 10011, Stages = 3;
  Player& player = request.player;
  Hall& hall = player.state<Hall>();
  // Marks the day's fight as used in the same step that checks it.
  require(!std::exchange(hall.hasFoughtDemon, true));
  const auto report =
      fightOut(troopOf(player), troopOfMonsters({0, Monster, 0}, player.level()), {.win = true});
  const auto chest = rowOf<DropConfig>(constant(ConstantType::WHITE_DEMON_REWAR_ID));
  // Wins at stages 1 and 2 bring silver, and the third brings the chest.
  const bool isLast = ++hall.demonStage == Stages;
  return list(0, report,
              player.give(isLast ? bundleOf(chest->rewards) : Bundle{money(Keys::SILVER, 5000)}));
}

void newDay(Player& player) {
  // Only a fund under way with its income taken opens again. One with 0 days and `received` true
  // stays shut, and an income not yet taken stays waiting: a missed day is put off, neither lost
  // nor doubled.
  for (const auto& fund : player.fundInfos) fund->received = fund->received && fund->days == 0;
  Hall& hall = player.state<Hall>();
  hall.hasFoughtDemon = false;
  // Turns a finished 3 into 0 and leaves 1 and 2, so the way to the chest may stretch over any
  // number of days.
  hall.demonStage %= 3;
}

}  // namespace hall

Feature hallAnswers() {
  return {
      .answers = {{ActivityCmd::LOAD_CUSTOM_ACTIVITY2, hall::activities},
                  {ActivityCmd::RECEIVE_CUSTOM_ACTIVITY_REWARD, hall::claim},
                  {ActivityCmd::LIST_ACTIVITY_RANK, hall::ranking},
                  {ActivityCmd::ACTIVITY_SWOP_GOODS, hall::buy},
                  {ActivityCmd::ACTIIVTY_LOTTERY, hall::spin},
                  {ActivityCmd::ACTIVITY_HERO_RECRUIT, hall::recruit},
                  {ActivityCmd::EAT_PEENTO, hall::eatPeach},
                  {ActivityCmd::BUY_FUND, hall::buyFund},
                  {ActivityCmd::FUND_INCOME, hall::takeIncome},
                  {ActivityCmd::LOAD_HIT_WHITE_DEMON, hall::demon},
                  {ActivityCmd::CHALLENGE_WHITE_DEMON, hall::fightDemon}},
      .hooks = {{"wheel-results",
                 [](Request& request) {
                   // Holds for the next spin request alone.
                   request.player.state<hall::Hall>().spinsAtOnce = request.integer(0);
                 }}},
      .setUp = hall::setUp,
      .newDay = hall::newDay,
  };
}

}  // namespace server
