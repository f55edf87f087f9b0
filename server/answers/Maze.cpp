/*
 * Moves the player over a board of layers and steps by dice. A roll is paid for, carries the
 * player on, may lead into a fight and ends with the reward of the step landed on; roll runs this
 * by way of payForRoll and advance. They share the Maze in the player's state, where loadDice can
 * fix the outcome beforehand. A new day clears the counts but keeps the position.
 */
#include "game/state/estate/DongfuConfigs.h"
#include "game/state/estate/DongfuConstant.h"
#include "net/commands/DongfuCmd.h"
#include "records/Estate.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace maze {

constexpr int Faces = 6;

struct Maze {
  int layer = 1, step = 0, rolls = 0, diceUsed = 0;
  int nextPoints = 0;  ///< as a walk wants them; 0 leaves them to chance
  // Waits for the next step that has a fight, even over several rolls, whereas nextPoints is used
  // up by the very next roll.
  bool losesNext = false;
};

Ref<PlayerMaze> told(const Maze& maze) {
  auto state = make<PlayerMaze>();
  state->layer = maze.layer;
  state->step = maze.step;
  state->totalHunts = maze.rolls;
  state->useItems = maze.diceUsed;
  return state;
}

/// Gives the stacks that changed.
Ref<List> payForRoll(Player& player, Maze& maze) {
  const int daily = constant(ConstantType::TOUZI_FREE_TIMES);
  // rolls still counts the earlier rolls alone, as roll raises it after this call. With 3 free
  // ones, the counts 0, 1 and 2 pass and the fourth roll costs a die, or gold if the player has
  // none.
  if (maze.rolls < daily) return make<List>();
  if (player.count(ItemType::ITEM, DongfuConstant::TOU_ZI) == 0) {
    player.pay(Keys::GOLDEN, ExpressionUtil::expression(ExpressionUtil::MAZE_TOUZI_GOLD,
                                                        maze.rolls + 1, daily, maze.diceUsed));
    return make<List>();
  }
  ++maze.diceUsed;
  return listOf(player.pay({item(DongfuConstant::TOU_ZI)})->userItemList);
}

/// Gives the step that is landed on. The last one leads to the next layer, or back to the first.
Ref<HuntTreasureConfig> advance(Maze& maze, int points) {
  const auto steps = LocalDataMgr::getAlikeCfg<HuntTreasureConfig>(maze.layer, "layer");
  // Steps count from 1 and 0 is the place before the first, so points must be at least 1 for the
  // index below. On a layer of 30 steps, 28 and a 5 stop at 30.
  maze.step = std::min(maze.step + points, static_cast<int>(steps.size()));
  const Ref<HuntTreasureConfig> landed = steps.at(maze.step - 1);
  if (landed == steps.back()) {
    maze.layer = LocalDataMgr::getCfg<TreeLayerConfig>(maze.layer + 1) ? maze.layer + 1 : 1;
    maze.step = 0;
  }
  return landed;
}

Ref<List> roll(Request& request) {
  Player& player = request.player;
  Maze& maze = player.state<Maze>();
  const Ref<List> paid = payForRoll(player, maze);
  ++maze.rolls;
  const int wanted = std::exchange(maze.nextPoints, 0);
  // The cast cuts off the fraction: a random 0.5 makes 3, and so 4 points.
  const int points = wanted > 0 ? wanted : 1 + static_cast<int>(randomNumber() * Faces);
  const Ref<HuntTreasureConfig> step = advance(maze, points);

  auto fights = make<List>();
  bool isWon = true;
  if (step->type == HuntTreasureType::FIGHT_WIN_REWARD) {
    isWon = !std::exchange(maze.losesNext, false);
    const Troop guards = troopOfMonsters(std::vector(3, step->npcId), player.level());
    fights->push(fightOut(troopOf(player), guards, {.win = isWon}));
  }
  const Ref<RewardsVO> goods = player.give(isWon ? bundleOf(step->reward) : Bundle{});
  // The maze is told as it is after the move: past a last step it shows the next layer and step 0,
  // though the reward is that of the step landed on.
  return list(0, told(maze), points, goods, fights, list(player.attribute(Keys::GOLDEN)), paid);
}

/// "dice 4", or "dice 4 lose" for a fight that is lost.
void loadDice(Request& request) {
  Maze& maze = request.player.state<Maze>();
  maze.nextPoints = request.integer(0);
  maze.losesNext = request[1].text() == "lose";
}

void newDay(Player& player) {
  Maze& maze = player.state<Maze>();
  maze.rolls = maze.diceUsed = 0;
}

}  // namespace maze

Feature mazeAnswers() {
  using namespace maze;
  return {
      .answers = {{DongfuCmd::GET_PLAYER_MAZE_INFO,
                   [](Request& request) { return list(0, told(request.player.state<Maze>())); }},
                  {DongfuCmd::PLAYER_DICE, maze::roll}},
      .hooks = {{"dice", loadDice}},
      .newDay = maze::newDay};
}

}  // namespace server
