/*
 * Runs a climb through layers of stages and chests, whose progress is kept in the player.
 * challenge() records beaten stages, claim() opens chests by the number of stages beaten, and the
 * last chest of a layer begins the next one. Past the last layer there is nothing more to do until
 * newDay() starts again at layer 1, which the client is told after its next command.
 */
#include "core/utilities/Split.h"
#include "game/state/bloodwar/BloodwarUtil.h"
#include "net/commands/BloodWarCmd.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace bloodwar {

// Set by the "blood-lose" hook and used up by the next challenge that is fought.
struct Luck {
  bool losesNext = false;
};

struct Round {
  bool isUntold = false;  ///< it began while the client was open
};

/// Others have won the first three stages of every layer.
void beginLayer(Player& player, int layer) {
  // Also wipes the beaten stages and claimed chests, so callers add progress afterwards. On layer
  // 2 the reports show a power of 18000 and the record ids 21, 22 and 23.
  constexpr int Recorded = 3;
  player.layer = layer;
  player.beatSet.clear();
  player.rewardIdSet.clear();
  player.bloodWarReportList.clear();
  for (int stage = 1; stage <= Recorded; ++stage) {
    const auto report = player.bloodWarReportList.emplace_back(make<BloodWarReport>());
    report->monsterType = stage;
    report->playerName = "凌霄子";
    report->fightCapcity = 9000 * layer;
    report->fightRecordId = layer * 10 + stage;
  }
}

Ref<List> info(Request& request) {
  const Player& player = request.player;
  return list(0, player.layer, listOf(player.beatSet), listOf(player.rewardIdSet),
              listOf(player.bloodWarReportList));
}

Ref<List> challenge(Request& request) {
  Player& player = request.player;
  const auto stage = BloodwarUtil::stageRow(player.layer, request.integer(0));
  // A beaten stage can't be fought again, but a lost one can be tried without limit.
  require(stage && std::ranges::count(player.beatSet, stage->type) == 0);
  const auto team = rowOf<RobotConfig>(stage->robotId);
  FightOptions options;
  // Read and cleared in one step, after the check above, so a refused challenge doesn't use it up.
  // Without it the win option stays unset.
  if (std::exchange(player.state<Luck>().losesNext, false)) options.win = false;
  const Ref<FightReport> report = fightOut(
      troopOf(player), troopOfMonsters(splitIntegers(team->monsterIds), team->level), options);
  if (report->win) {
    player.beatSet.push_back(stage->type);
    player.give({money(Keys::SILVER, stage->silver), money(Keys::LING_QI, stage->lingQi)});
  }
  return list(0, player.totals({Keys::SILVER, Keys::LING_QI}), report);
}

Ref<List> claim(Request& request) {
  Player& player = request.player;
  const auto chest = BloodwarUtil::chestRow(request.integer(0), request.integer(1));
  // The chest must belong to the current layer, need no more stages than are beaten and be
  // unclaimed.
  require(chest && chest->layer == player.layer && chest->beatNpc <= std::ssize(player.beatSet) &&
          std::ranges::count(player.rewardIdSet, chest->id) == 0);
  player.rewardIdSet.push_back(chest->id);
  // It is the number of claimed chests that ends a layer, not the number of beaten stages. The new
  // layer empties rewardIdSet, so the id has to be added and counted first.
  if (std::ssize(player.rewardIdSet) == BloodwarUtil::CHESTS) beginLayer(player, player.layer + 1);
  return list(0, player.give(bundleOf(rowOf<DropConfig>(chest->rewardId)->rewards)));
}

/// "blood-layer 2 4": on the second layer, with four stages beaten.
void setProgress(Player& player, int layer, int beaten) {
  beginLayer(player, layer);
  for (int stage = 1; stage <= beaten; ++stage) player.beatSet.push_back(stage);
}

/// Whoever has done the last layer begins anew.
void newDay(Player& player) {
  // A layer that still has a first chest is not past the end, so it is kept with its progress.
  if (BloodwarUtil::chestRow(player.layer, 1)) return;
  beginLayer(player, 1);
  player.state<Round>().isUntold = true;
}

// newDay() has no request to push with, so it leaves a mark that is handled here after any served
// command. The exchange clears the mark, so the news goes out once.
void tellOfNewRound(Request& request, int /*cmd*/) {
  if (std::exchange(request.player.state<Round>().isUntold, false))
    request.pushTo(request.player, BloodWarCmd::GET_BLOODWAR_INFO, info(request));
}

}  // namespace bloodwar

Feature bloodWarAnswers() {
  return {
      .answers = {{BloodWarCmd::GET_BLOODWAR_INFO, bloodwar::info},
                  {BloodWarCmd::GET_BLOODWAR_REWARD, bloodwar::claim},
                  {BloodWarCmd::CHALLENGE_MONSTER, bloodwar::challenge}},
      .hooks = {{"blood-lose",
                 [](Request& request) { request.player.state<bloodwar::Luck>().losesNext = true; }},
                {"blood-layer",
                 [](Request& request) {
                   bloodwar::setProgress(request.player, request.integer(0), request.integer(1));
                 }}},
      .setUp = [](Player& player) { bloodwar::setProgress(player, 1, player.isVeteran ? 3 : 0); },
      .newDay = bloodwar::newDay,
      .served = bloodwar::tellOfNewRound};
}

}  // namespace server
