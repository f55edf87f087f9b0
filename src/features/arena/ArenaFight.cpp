/*
 * Plays a fight report through a RobBattleVO and chains what follows by callbacks: the end of the
 * fight opens the result, and closing the result leaves the scene. The same object carries the
 * target, the report and the draw along the whole way.
 */
#include "features/arena/ArenaFight.h"

#include "data/types/SoundType.h"
#include "fight/results/RobBattleVO.h"
#include "game/state/Answer.h"
#include "game/state/arena/ArenaModel.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "net/commands/ArenaCmd.h"

namespace features::arena {
namespace {

using namespace fight;

/// Once, however often the fight is watched.
void tellNewBestRank() {
  constexpr int NewBestRank = 3002;
  const Ref<ArenaModel> model = ArenaModel::instance();
  // Taken and cleared in one step, even if the next line returns, so gold without a player record
  // isn't announced later.
  const int gold = std::exchange(model->rankGoldReward, 0);
  if (gold <= 0 || !model->playerArena) return;
  const int best = model->playerArena->bestRank;
  Managers::alerts().show(textOf(NewBestRank, best, gold), {AFlagType::SURE}, {},
                          {.modalAble = true});
  PropertyChangeUtil::arenaRankChange(model->preArenaRank, best);
}

void resultClosed(bool isWin) {
  // Only a win asks for the opponents again; after a loss the scene just goes back.
  if (isWin) request(ArenaCmd::LIST_TARGETS);
  SceneMgr::instance().back();
}

void fightEnded(bool isWin, const Ref<RobBattleVO>& result) {
  // Set before the result is opened, since that gets this very object.
  result->callBack = [isWin] { resultClosed(isWin); };
  openRobResult(isWin, result, FightType::ARENA);
  if (isWin) tellNewBestRank();
}

}  // namespace

void playChallenge(const ArenaTarget& target, const Ref<FightReport>& report,
                   const Ref<LettoryVO>& draw) {
  const auto result = make<RobBattleVO>();
  result->targetVO = {target.name, target.id, target.type};
  result->enermyType = target.type;
  result->fightReport = report;
  result->lettory = draw;
  // The result comes back as `data`; capturing the Ref here would make the object own itself.
  result->fightCallBack = [](bool isWin, const Value& data) {
    fightEnded(isWin, data.as<RobBattleVO>());
  };
  result->play(BackgroundSound::BGF2);
}

}  // namespace features::arena
