/*
 * Checks the dice roll of the maze at two levels. MazeRoll is first driven alone with events in
 * many orders, its effects noted as letters; the later tests play whole rolls against the game
 * server, covering late refusals, payment and missing state. In both, a roll that has begun must
 * end, because the modal window blocks the screen until then.
 */
#include "features/estate/maze/MazeRoll.h"
#include "game/state/Answer.h"
#include "game/state/estate/DongfuModel.h"
#include "net/commands/DongfuCmd.h"
#include "support/GameTest.h"

namespace features::estate {
namespace {

/// Writes down what a roll has it do: begin, number, walk, end.
struct NotedSteps final : MazeRoll::Steps {
  void beginRoll() override { done += 'b'; }
  void giveNumber() override { done += 'n'; }
  void beginWalk() override { done += 'w'; }
  void endRoll() override { done += 'e'; }
  std::string done;
};

// Dice and arrival count only after the answer: in "TDFADF" the first D and F are ignored. Leaving
// before the walk gives "bne" without a walk; leaving during it ends the roll, and the F that
// follows adds no second end.
TEST(MazeRoll, EndsOnceInEveryOrderOfEvents) {
  const std::map<char, void (MazeRoll::*)()> events{
      {'T', &MazeRoll::tapped},      {'A', &MazeRoll::answered}, {'R', &MazeRoll::refused},
      {'D', &MazeRoll::diceStopped}, {'F', &MazeRoll::arrived},  {'L', &MazeRoll::left}};
  const std::pair<std::string, std::string> cases[] = {
      {"TADF", "bnwe"},   {"TTAADDFF", "bnwe"}, {"TRR", "be"},        {"TRADF", "be"},
      {"TARDRF", "bnwe"}, {"ADFRL", ""},        {"TDFADF", "bnwe"},   {"TLA", "be"},
      {"TALD", "bne"},    {"TADLF", "bnwe"},    {"TRTADFL", "bebnwe"}};
  for (const auto& [order, expected] : cases) {
    NotedSteps steps;
    MazeRoll roll(steps);
    // Each letter selects a member function, which is called on this case's own roll.
    for (const char event : order) (roll.*events.at(event))();
    EXPECT_EQ(steps.done, expected) << order;
    EXPECT_FALSE(roll.running()) << order;
  }
}

struct Maze : support::GameTest {
  void roll(int points) {
    // Waiting for the window to go keeps the next roll from starting during this one.
    play("server dice " + std::to_string(points) + "\n tap touziBtn \n gone DongfuModalWin");
  }
};

TEST_F(Maze, ARollRefusedAfterItsTimeOutFreesTheScreen) {
  gameServer().answers[DongfuCmd::PLAYER_DICE] = [](server::Request&) { return list(-2); };
  // The prompt to send again appears before the refusal arrives, so the refusal meets a roll whose
  // request has already timed out.
  play(
      "open maze \n fault PLAYER_DICE late 12s \n tap touziBtn \n wait DongfuModalWin \n wait "
      "重发");
  play("gone DongfuModalWin");
}

TEST_F(Maze, IsPaidWithFreeRollsThenDiceThenGold) {
  constexpr int Dice = 2010;
  player().give({server::item(Dice, 2)});
  // Giving two first makes this work from any stock: with none held, 2 are given, 1 is paid and 1
  // remains.
  player().pay({server::item(Dice, player().count(ItemType::ITEM, Dice) - 1)});
  play("login veteran \n open maze");
  for (const int points : {1, 1, 1, 1, 2}) roll(points);
  EXPECT_EQ(textAt("freeTF"), "0");
  // The free rolls are gone and one die is in hand for the one needed. The next roll uses it,
  // after which gold is asked: 5, then 10.
  EXPECT_EQ(textAt("costTF"), "1/1");
  roll(1);
  EXPECT_EQ(textAt("costTF"), "5");
  const int gold = player().value(PlayerAttributeKeys::GOLDEN);
  roll(1);
  EXPECT_EQ(player().value(PlayerAttributeKeys::GOLDEN), gold - 5);
  EXPECT_EQ(textAt("costTF"), "10");
  play("agree");
}

TEST_F(Maze, AStepBehindTheFigureEndsTheRoll) {
  play("open maze");
  roll(4);
  play("fault PLAYER_DICE never \n tap touziBtn");
  const Ref<DongfuModel> model = DongfuModel::instance();
  // The figure stands on 4, so step 2 cannot be reached by walking forwards. PLAYER_DICE stays
  // unanswered, which leaves this update as the only thing that can end the roll.
  model->mazeInfo()->step = 2;
  model->updateMaze(model->mazeInfo());
  play("patience 5s \n gone DongfuModalWin");
}

TEST_F(Maze, TheDiceWaitsForTheFirstState) {
  // With the first state refused, a tap on the dice must not open the modal window, since nothing
  // would be there to close it.
  play("fault GET_PLAYER_MAZE_INFO refused \n login veteran \n open maze \n tap touziBtn");
  EXPECT_FALSE(shows("DongfuModalWin"));
  EXPECT_FALSE(shows("MazeNodeComp"));
  play("mend");
  request(DongfuCmd::GET_PLAYER_MAZE_INFO);
  play("wait MazeNodeComp");
  roll(1);
  EXPECT_EQ(DongfuModel::instance()->mazeInfo()->step, 1);
}

}  // namespace
}  // namespace features::estate
