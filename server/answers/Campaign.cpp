/*
 * Answers the commands for stage fights, elite stages, star rewards and purchases from one
 * `Progress` kept per player. `winUpTo` rebuilds that state whole, from `setUp` or a hook;
 * afterwards it grows through `raise` and `winElite`. A fight handler checks its requirements,
 * lets `fightWave` settle one wave, and pays through `winStage` or `payWin` once the last wave is
 * won. Replies carry 0 first and keep the same places for their fields, with null or an empty list
 * where nothing was gained. `newDay` clears the daily counters but leaves the stars.
 */
#include "records/Campaign.h"

#include "core/utilities/Split.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/shop/ShopConfigs.h"
#include "net/commands/DungeonCmd.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace campaign {

constexpr int ExtraRewardFlag = 4;
constexpr int OutOfStep = -305;  // of an attack; of a box the same number is `AlreadyTaken`
constexpr int NoAttacksLeft = -301, Cooling = -302, TooFewStars = -304, AlreadyTaken = -305,
              TooFewEliteStars = -308, NoExchangesLeft = -309;

/// The chapters that are open, and the stages that are won.
struct Progress {
  // A key that is present means the chapter is open, even with no stars; `openChapter` relies on
  // this.
  std::map<int, Ref<DungeonInfo>> chapters;
  std::map<int, Ref<PointInfo>> stages;
  Ref<PlayerDungeon> totals = make<PlayerDungeon>();
  // Counted from 1. The value 0 matches no fight, because `fightWave` refuses waves below 1.
  int waveToLose = 0;  // once, whoever is stronger
};

template <class Record>
Ref<Record> entryOf(std::map<int, Ref<Record>>& records, int id) {
  // The subscript inserts a null entry for an unknown id, and the reference lets the next line
  // fill it in place. Callers therefore get a record that is never null.
  Ref<Record>& record = records[id];
  if (!record) (record = make<Record>())->baseID = id;
  return record;
}

// Looks without inserting, so that asking about a stage that was never won leaves no null entry
// for `loadStages` to send.
int starsOf(const Progress& progress, int pointId) {
  return progress.stages.contains(pointId) ? progress.stages.at(pointId)->starLevel : 0;
}

int winsToday(const Progress& progress, int pointId) {
  return progress.stages.contains(pointId) ? progress.stages.at(pointId)->acttackTimes : 0;
}

/// The stars also count for the player's destiny.
void raise(Player& player, const PointConfig& row, int mode) {
  Progress& progress = player.state<Progress>();
  const Ref<PointInfo> stage = entryOf(progress.stages, row.id);
  // Only the difference counts: a stage with 1 star won in mode 3 gains 2, while a repeat in mode
  // 1 gains 0 and never lowers the stage.
  const int gained = std::max(mode - stage->starLevel, 0);
  stage->starLevel += gained;
  entryOf(progress.chapters, row.dungeonId)->starLevel += gained;
  // Evaluated from right to left: the total grows first and then replaces `player.stars`.
  player.stars = progress.totals->stars += gained;
  // Winning a stage opens the chapter of the stage with the next id. Within the same chapter this
  // finds the existing entry, and after the last stage there is no row and nothing to open.
  if (auto next = LocalDataMgr::getCfg<PointConfig>(row.id + 1))
    entryOf(progress.chapters, next->dungeonId);
}

/// Begins anew with the stages up to `last` won, those up to `lastFull` in every difficulty.
void winUpTo(Player& player, int last, int lastFull) {
  // The reference binds to the state just emptied, so a pending `waveToLose` and the bought or
  // counted attacks held here are gone too.
  Progress& progress = player.state<Progress>() = {};
  // Needed when no stage is won: `raise` then never runs, and the old `player.stars` would remain.
  progress.totals->autoCoolTime = player.stars = 0;
  // `raise` opens chapters only after a win, so a player without wins needs these two from the
  // start.
  entryOf(progress.chapters, DungeonModel::FIRST_DUNGEON - 1);
  entryOf(progress.chapters, DungeonModel::FIRST_DUNGEON);
  for (const auto& row : allRows<PointConfig>()) {
    if (row->id > last) continue;
    // The number of stars is passed as the mode. With 54 and 24, stages up to 24 get all their
    // stars, 25 to 54 get one and later ones none. Today's attacks are not used up, as `raise`
    // does not count them.
    raise(player, *row, row->id <= lastFull ? DungeonUtil::calPointStarNum(row) : 1);
  }
}

// Call it in the order of the ids: `attackElite` takes the length of this list as the highest
// elite stage won. `eliteStars` is no such measure, since `exchangeStars` spends it.
void winElite(Progress& progress, int eliteId) {
  auto won = make<ElitePointInfo>();
  won->baseID = eliteId;
  won->starLevel = DungeonMode::EASY;
  progress.totals->elitePointInfos.push_back(won);
  ++progress.totals->eliteStars;
}

void setUp(Player& player) {
  if (!player.isVeteran) return winUpTo(player, 0, 0);
  winUpTo(player, 54, 24);
  Progress& progress = player.state<Progress>();
  // The subscript gives null for a chapter that is not open, so the stages won above must reach as
  // far as chapter 5.
  progress.chapters[2]->rewardStatus = progress.chapters[3]->rewardStatus = 0b111;
  progress.chapters[3]->extraAmount = 12;
  progress.chapters[5]->rewardStatus = 0b1;
  for (int eliteId : {1, 2}) winElite(progress, eliteId);
  // Replaces the 2 that `winElite` has just counted, so it has to follow the loop.
  progress.totals->eliteStars = 8;
}

void newDay(Player& player) {
  Progress& progress = player.state<Progress>();
  for (const auto& [id, stage] : progress.stages) stage->acttackTimes = 0;
  player.pointVipBuyAmount = progress.totals->eliteAttacks = progress.totals->vipBuyEliteAmount = 0;
  // Exchanges whose row has a `totalAmount` other than 0 keep their count over the days.
  std::erase_if(player.starExchanges, [](const auto& exchanged) {
    return rowOf<StarSwopConfig>(exchanged.first)->totalAmount == 0;
  });
}

Ref<List> loadChapters(Request& request) {
  const Progress& progress = request.player.state<Progress>();
  const Ref<List> chapters = list();
  for (const auto& [id, chapter] : progress.chapters) chapters->push(chapter);
  return list(0, progress.totals, chapters);
}

Ref<List> loadStages(Request& request) {
  const Ref<List> stages = list();
  for (const auto& [id, stage] : request.player.state<Progress>().stages) {
    // Stages never won have no entry and are not sent at all.
    if (rowOf<PointConfig>(id)->dungeonId == request.integer(0)) stages->push(stage);
  }
  return list(0, stages);
}

Ref<List> references() {
  auto entry = make<PointReferenceVO>();
  entry->mode1Name = "剑心";
  return list(entry);
}

// Fights

Bundle dropOf(int dropId) {
  // Id 0 stands for no drop and is answered without looking up a row.
  return dropId == 0 ? Bundle() : bundleOf(rowOf<DropConfig>(dropId)->rewards);
}

// `winsStage` is true only for a win in the last wave. A win in an earlier wave gives a report but
// no pay.
struct Wave {
  Ref<FightReport> report;
  bool winsStage;
};

Wave fightWave(Player& player, const StageConfig& stage, int mode, int wave) {
  const std::vector<int> troops = splitIntegers(stage.troopIds);
  // The range is checked before `troops[wave - 1]` is read; an empty troop list refuses every
  // wave.
  require(stage.ratio(mode) > 0 && wave >= 1 && wave <= std::ssize(troops));
  // Energy is only checked here. `payWin` takes it after the last wave, so a lost fight costs
  // none.
  require(player.value(Keys::ENERGY) >= stage.costEnergy, Refusal::Energy);
  const auto troop = rowOf<TroopConfig>(troops[wave - 1]);
  // Whole-number percent: level 20 at a ratio of 150 becomes 30. Level 1 at 50 would round down to
  // 0 and is lifted to 1.
  const int level = std::max(troop->level * stage.ratio(mode) / 100, 1);

  FightOptions options{.background = stage.background};
  // Cleared through the reference before the fight, so the forced defeat happens once. Any stage
  // will do, elite ones too, as long as the wave number matches.
  if (int& toLose = player.state<Progress>().waveToLose; toLose == wave) {
    options.win = false;
    toLose = 0;
  }
  const auto report =
      fightOut(troopOf(player), troopOfMonsters(splitIntegers(troop->monsterIds), level), options);
  return {report, report->win && wave == std::ssize(troops)};
}

/// Takes the energy and gives what a win brings. The energy and the level are always told.
Ref<RewardsVO> payWin(Player& player, const StageConfig& stage, int mode, Bundle gains) {
  // Worked out before anything is given, so it rests on the level the player had in the fight, not
  // one reached through this experience.
  const int exp = ExpressionUtil::expression(ExpressionUtil::COST_ENERGY_LEVEL_WIN_EXP,
                                             stage.costEnergy, player.level());
  player.pay(Keys::ENERGY, stage.costEnergy);
  gains.insert(gains.end(),
               {money(Keys::SILVER, stage.silver(mode)), money(Keys::LING_QI, stage.lingqi(mode)),
                money(Keys::PLAYER_EXP, exp)});
  const Ref<RewardsVO> told = player.give(gains);
  for (int key : {Keys::ENERGY, Keys::PLAYER_LEVEL}) {
    // Drops what `give` may already have listed under the key, so that it appears once, with the
    // value after paying and gaining.
    std::erase_if(told->attrs, [key](const auto& attribute) { return attribute->key == key; });
    told->attrs.push_back(player.attribute(key));
  }
  return told;
}

/// A new star brings all of the stage's drops, any other win one of them in turn but no pack.
Ref<RewardsVO> winStage(Player& player, const PointConfig& row, int mode) {
  Progress& progress = player.state<Progress>();
  Bundle drops = dropOf(row.dropId);
  // Must be decided before `raise`, which lifts the stars to `mode` and would make each win look
  // like a repeat.
  if (mode <= starsOf(progress, row.id)) {
    std::erase_if(drops, isPack);
    // Today's wins choose the drop: with 3 drops left and 4 wins, 4 % 3 = 1 picks the second. The
    // test for an empty bundle prevents a division by zero.
    if (!drops.empty()) drops = {drops[winsToday(progress, row.id) % drops.size()]};
  }
  const Ref<RewardsVO> rewards = payWin(player, row, mode, drops);
  const Ref<DungeonInfo> chapter = entryOf(progress.chapters, row.dungeonId);
  // Compared before `raise`, so the win that completes the chapter does not count yet; only wins
  // in an already complete chapter do.
  if (chapter->starLevel == DungeonUtil::calDungeonStarNum(row.dungeonId)) ++chapter->extraAmount;
  raise(player, row, mode);
  // The entry exists here because `raise` has created it.
  ++progress.stages[row.id]->acttackTimes;
  return rewards;
}

Ref<List> bonusFor(Player& player) {
  constexpr int BonusItem = 2001;
  return list(player.give({money(Keys::GOLDEN, 5), item(BonusItem, 2)}));
}

Ref<List> attack(Request& request) {
  Player& player = request.player;
  const Progress& progress = player.state<Progress>();
  const auto row = rowOf<PointConfig>(request[0]);
  const int mode = request.integer(1);
  // The first stage is known by having no row before it, and needs no earlier win.
  const bool isFirst = !LocalDataMgr::getCfg<PointConfig>(row->id - 1);
  require(isFirst || starsOf(progress, row->id - 1) > 0, OutOfStep);
  // Modes open one at a time: a stage with 1 star can be fought in mode 1 or 2, not in 3.
  require(mode <= starsOf(progress, row->id) + 1, OutOfStep);
  // Only `winStage` raises this count, so lost fights and earlier waves do not use up the day's
  // attacks.
  require(winsToday(progress, row->id) < row->dailyAmount, NoAttacksLeft);

  const Wave wave = fightWave(player, *row, mode, request.integer(2));
  if (!wave.winsStage) return list(0, nullptr, wave.report, list(), references());
  const Ref<RewardsVO> rewards = winStage(player, *row, mode);
  const Ref<List> bonus = row->type == PointConfig::BOSS ? bonusFor(player) : list();
  return list(0, rewards, wave.report, bonus, references());
}

Ref<List> attackElite(Request& request) {
  Player& player = request.player;
  Progress& progress = player.state<Progress>();
  const auto row = rowOf<EliteDungeonConfig>(request[0]);
  // Read before `winElite` lengthens the list. With 2 won, ids up to 3 may be fought, and only id
  // 3 is a first win.
  const int won = std::ssize(progress.totals->elitePointInfos);
  const bool needsTicket =
      progress.totals->eliteAttacks >= constant(ConstantType::DAILY_EILTE_LEVEL);
  require(row->id <= won + 1 && starsOf(progress, row->pointId) > 0);
  require(!needsTicket || player.count(ItemType::ITEM, DungeonUtil::ELITE_TICKET_ID) > 0,
          NoAttacksLeft);

  const Wave wave = fightWave(player, *row, request.integer(1), request.integer(2));
  if (!wave.winsStage) return list(0, nullptr, wave.report);
  // The ticket was checked before the fight but is taken only now, so a defeat leaves it with the
  // player.
  const auto spent =
      player.pay(needsTicket ? Bundle{item(DungeonUtil::ELITE_TICKET_ID)} : Bundle());
  const bool isFirstWin = row->id > won;
  if (isFirstWin) winElite(progress, row->id);
  ++progress.totals->eliteAttacks;
  const Bundle drops = dropOf(isFirstWin ? row->firstDropId : row->dropId);
  return list(0, payWin(player, *row, request.integer(1), drops), wave.report,
              listOf(spent->userItemList));
}

Ref<List> sweep(Request& request) {
  constexpr int TriesForBonus = 10;
  Player& player = request.player;
  Progress& progress = player.state<Progress>();
  const auto row = rowOf<PointConfig>(request[0]);
  const int mode = request.integer(1), tries = request.integer(2);
  // No fight takes place, hence only modes already won are allowed. Every try is then a repeat for
  // `winStage` and brings no new star.
  require(tries > 0 && mode >= DungeonMode::EASY && mode <= starsOf(progress, row->id));
  require(progress.totals->autoCoolTime <= request.now(), Cooling);
  require(winsToday(progress, row->id) + tries <= row->dailyAmount, NoAttacksLeft);
  // Asks for the energy of all tries at once, because `winStage` takes it try by try and the loop
  // should not stop halfway.
  require(player.value(Keys::ENERGY) >= tries * row->costEnergy, Refusal::Energy);

  const Ref<List> fights = list();
  // Each call raises today's wins and so moves on to the next drop: 4 tries from 0 wins over 3
  // drops give the first, second, third and first again.
  for (int i = 0; i < tries; ++i) fights->push(winStage(player, *row, mode));
  progress.totals->autoCoolTime = request.now() + Minute;
  return list(0, fights, tries >= TriesForBonus ? bonusFor(player) : list(),
              progress.totals->autoCoolTime);
}

/// A stored or a test fight: the player against the rival.
Ref<List> report(Request& request) {
  return list(0, fightOut(troopOf(request.player), troopOf(request.players.rival()),
                          {.seed = static_cast<std::uint32_t>(request.integer(0))}));
}

// Rewards

Ref<DungeonInfo> openChapter(Request& request) {
  const auto& chapters = request.player.state<Progress>().chapters;
  require(chapters.contains(request.integer(0)));
  return chapters.at(request.integer(0));
}

// The chapter is shared with `Progress`, so the flag set here lasts. Flags 1 to 3 belong to the
// star boxes and `ExtraRewardFlag` to the extra reward.
Ref<List> giveOnce(Player& player, DungeonInfo& chapter, int flag, const Bundle& goods) {
  require(!BitUtil::getNumberByIndex(chapter.rewardStatus, flag), AlreadyTaken);
  chapter.rewardStatus = BitUtil::updateNumberByIndex(chapter.rewardStatus, flag, 1);
  return list(0, player.give(goods));
}

Ref<List> starBox(Request& request) {
  const Ref<DungeonInfo> chapter = openChapter(request);
  const auto row = rowOf<DungeonConfig>(chapter->baseID);
  const int box = request.integer(1);
  // Keeps the box within 1 to 3, both for the array below and to stay clear of the extra reward's
  // flag.
  require(box >= 1 && box < ExtraRewardFlag);
  const auto fields = splitIntegers(std::array{row->reward1, row->reward2, row->reward3}[box - 1]);
  // The pair is the stars needed and the drop id: 10 and 7 ask for 10 stars and give drop 7.
  require(fields.size() == 2);
  require(chapter->starLevel >= fields[0], TooFewStars);
  return giveOnce(request.player, *chapter, box, dropOf(fields[1]));
}

Ref<List> extraReward(Request& request) {
  const Ref<DungeonInfo> chapter = openChapter(request);
  const auto row = rowOf<DungeonConfig>(chapter->baseID);
  // Without the first test, a row with 0 would pass for every open chapter, since 0 >= 0.
  require(row->extraAmount > 0 && chapter->extraAmount >= row->extraAmount);
  return giveOnce(request.player, *chapter, ExtraRewardFlag, bundleOf(row->extraReward));
}

Ref<List> exchangeStars(Request& request) {
  Player& player = request.player;
  const auto offer = rowOf<StarSwopConfig>(request[0]);
  int& stars = player.state<Progress>().totals->eliteStars;
  // A first exchange starts at 0 through the subscript. Both references point into the player's
  // state, so the changes below are kept.
  int& exchanges = player.starExchanges[offer->id];
  require(exchanges < offer->dailyAmount, NoExchangesLeft);
  require(stars >= offer->costStar, TooFewEliteStars);
  stars -= offer->costStar;
  ++exchanges;
  return list(0, exchanges, stars, player.give(bundleOf(offer->goods)));
}

// Purchases

Ref<List> payGold(Request& request, int price) {
  return list(0, request.player.pay(Keys::GOLDEN, price));
}

Ref<List> clearCoolTime(Request& request) {
  // Paid before the reset: should the payment throw, the cooldown stays.
  const Ref<List> paid = payGold(request, constant(ConstantType::DUNGEON_COOL_TIME_MONEY));
  request.player.state<Progress>().totals->autoCoolTime = 0;
  return paid;
}

Ref<List> revive(Request& request) {
  return payGold(request, constant(ConstantType::REBIRTH_MONEY));
}

Ref<List> buyAttacks(Request& request) {
  Player& player = request.player;
  Progress& progress = player.state<Progress>();
  const auto vip = rowOf<VIPConfig>(player.value(Keys::VIP_LEVEL));
  // A win today also proves that the stage has an entry, which the subscript below depends on.
  require(winsToday(progress, request.integer(0)) > 0 &&
          player.pointVipBuyAmount < vip->pointBuyAmount);
  // The price grows with each purchase of the day, whichever stage it was for: a base of 20 and a
  // step of 10 make the third one cost 20 + 2 * 10 = 40.
  const Ref<List> paid =
      payGold(request, vip->pointBuyGold + player.pointVipBuyAmount * vip->pointBuyGoldAdd);
  ++player.pointVipBuyAmount;
  // Gives back the full daily amount and also starts the turn of the repeat drops from the first
  // again.
  progress.stages[request.integer(0)]->acttackTimes = 0;
  return paid;
}

}  // namespace campaign

Feature campaignAnswers() {
  using namespace campaign;
  return {
      .answers = {{DungeonCmd::ATTACK_POINT, campaign::attack},
                  {DungeonCmd::RECEIVE_STAR_REWARDS, starBox},
                  {DungeonCmd::LOAD_DUNGEON_INFO, loadChapters},
                  {DungeonCmd::LOAD_POINT_INFO, loadStages},
                  {DungeonCmd::ATTACK_ELITE_DUNGEON, attackElite},
                  {DungeonCmd::STAR_SWOP, exchangeStars},
                  {DungeonCmd::BATCH_ATTACK_POINT, sweep},
                  {DungeonCmd::CLEAR_BATCH_ATTACK_COOLTIME, clearCoolTime},
                  {DungeonCmd::RESURRECTION, revive},
                  {DungeonCmd::BUY_POINT_AMOUNT, buyAttacks},
                  {DungeonCmd::GET_FIGHT_REPORT, report},
                  {DungeonCmd::GET_POINT_REFERENCE, [](Request&) { return list(0, references()); }},
                  {DungeonCmd::RECEIVE_DUNGEON_EXTRA_REWARD, extraReward},
                  {DungeonCmd::TEST_FIGHT, report}},
      .hooks = {{"campaign-progress",
                 [](Request& request) {
                   winUpTo(request.player, request.integer(0), request.integer(1));
                 }},
                {"campaign-lose",
                 [](Request& request) {
                   request.player.state<Progress>().waveToLose = request.integer(0);
                 }}},
      .setUp = campaign::setUp,
      .newDay = campaign::newDay};
}

}  // namespace server
