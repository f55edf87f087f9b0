/*
 * Opens the result windows of fights against other players and reads what they show. A shared
 * maker builds the fight with its opponent and prize cards, the window is opened with it and a
 * kind of fight, and scripts tap through it while callbacks and page spies note what follows. The
 * window manager, the config table and the replay flag of RobModel are shared between passes, so
 * windows are closed before the next case opens its own.
 */
#include <gmock/gmock.h>

#include "fight/results/EscortBattleWin.h"
#include "fight/results/RobBattleLoseWin.h"
#include "fight/results/RobBattleWin.h"
#include "game/state/Pages.h"
#include "game/state/plunder/RobModel.h"
#include "support/GameTest.h"
#include "support/PageSpies.h"

namespace support {
namespace {

using namespace fight;

class PlayerFightResult : public GameTest {
 protected:
  /// Card n is 11 × n silver.
  static Ref<RobBattleVO> fightWith(int cards) {
    // Only the opponent's name is given, so his id keeps its default. The power is odd so that a
    // halved value can be recognised by its .5.
    auto fight = make<RobBattleVO>();
    fight->targetVO = {"对手"};
    fight->fightReport = make<FightReport>();
    fight->fightReport->defenseFightingCapacity = 1001;
    fight->lettory = make<LettoryVO>();
    for (int card = 1; card <= cards; ++card) {
      auto goods = fight->lettory->rewards.emplace_back(make<GoodsVO>());
      goods->type = ItemType::PROPERTY;
      goods->rewardID = 2;
      goods->num = 11 * card;
    }
    return fight;
  }
  bool hasBorder(const std::string& card) {  // it fades and comes back
    // The border pulses, so a single look could fall into a gap. It counts as shown if it appears
    // within 400; a card without one costs the whole wait.
    return walker().runUntil([&] { return shows(card + "border"); }, 400);
  }
  /// What each card shows; the prize with a "*".
  std::string cards() {
    std::string shown;
    for (const std::string card :
         {"RobDrawCardComp:1/", "RobDrawCardComp:2/", "RobDrawCardComp:3/"})
      shown += "[" + textAt(card + "numTF") + (hasBorder(card) ? "*]" : "]");
    return shown;
  }
};

TEST_F(PlayerFightResult, TheTouchedCardIsThePrizeAlsoAfterAReplay) {
  const struct {
    int goods, touched;
    std::string shown;
  } cases[] = {{3, 1, "[11*][22][33]"},
               {3, 2, "[22][11*][33]"},
               {2, 3, "[22][][11*]"},
               {0, 1, "[][][]"},
               {4, 1, "[][][]"}};
  for (const auto& [goods, touched, shown] : cases) {
    const Ref<RobBattleVO> fight = fightWith(goods);
    int confirmed = 0;
    fight->callBack = [&] { ++confirmed; };
    Managers::windows().open<RobBattleWin>(fight);
    play("wait cardGroup \n rest 1100");  // into the first pulse
    // There is no way out of the window until a card has been chosen.
    EXPECT_FALSE(shows("okBtn"));
    // The tap on card 2 comes second and must change nothing, or the first case would move its
    // prize away from card 1.
    play("tap RobDrawCardComp:" + std::to_string(touched) + "\n tap RobDrawCardComp:2 \n rest 1s");
    EXPECT_EQ(cards(), shown);

    Managers::windows().close<RobBattleWin>();
    // Opened as a replay, the window offers its button without a touch and shows the same cards,
    // so the choice must have been kept with the fight.
    RobModel::instance()->isReplay = true;
    Managers::windows().open<RobBattleWin>(fight);
    play("wait okBtn");
    if (goods <= 3) EXPECT_EQ(cards(), shown);
    play("tap okBtn");
    // The window was opened twice but confirmed once: closing it from outside must not run the
    // callback.
    EXPECT_EQ(confirmed, 1);
    EXPECT_FALSE(RobModel::instance()->isReplay);
  }
}

TEST_F(PlayerFightResult, GainsAndCostsGoByTheKindOfFight) {
  // The rate is a percentage that the defeat window applies to a robot's power: 50 of 1001 gives
  // 500.5. The victory window shows the full 1001.
  LocalDataMgr::getCfg<KeyConfig>(ConstantType::ARENA_FIGHT_RATE)->val = 50;
  const struct {
    bool win;
    int type;
    std::string shown;  // at level 60: silver, experience, stamina, the robot's power
  } cases[] = {
      {true, FightType::ROB, "4100 280 -2 1001"},
      {true, FightType::ALLIANCE_SAVE, "4100 7000 -2 1001"},
      {true, FightType::BLOOD, "4100 0 0 1001"},
      {false, FightType::ARENA, "1400 140 -2 500.5"},
      {false, FightType::ALLIANCE_SAVE, "1400 0 0 500.5"},
      {false, FightType::BLOOD, "0 0 0 500.5"},
  };
  for (const auto& [win, type, shown] : cases) {
    const Ref<RobBattleVO> fight = fightWith(3);
    fight->enermyType = RobType::ROBOT;
    // The two calls return different window types, and casting both to void lets them stand in one
    // conditional expression.
    win ? void(Managers::windows().open<RobBattleWin>(fight, type))
        : void(Managers::windows().open<RobBattleLoseWin>(fight, type));
    play("wait 对手");
    // The silver field is spelt differently in the two windows, so its name has to follow the
    // result.
    EXPECT_EQ(textAt(win ? "sliverTF" : "silverTF") + " " + textAt("expTF") + " " +
                  textAt("nailiTF") + " " + textAt("enemyFightTF"),
              shown);
    Managers::windows().closeAllWindow();
  }
}

TEST_F(PlayerFightResult, ADefeatShowsOnlyAKnownLineupAndRunsBothSteps) {
  // The spy takes the place of the page and notes the player's id. One entry at the end proves
  // that the first tap, made without an id, opened nothing.
  PageSpies spies;
  spies.watch<pages::otherLineup>([](const pages::OtherPlayer& other) { return other.playerId; });
  std::string steps;
  const Ref<RobBattleVO> fight = fightWith(0);
  fight->callBack = [&] { steps += "own "; };
  Managers::windows().open<RobBattleLoseWin>(fight, FightType::ARENA, [&] { steps += "extra"; });
  play("pale battleBtn \n tap battleBtn");
  // The id is set while the window is open, so the second tap works only if the window reads the
  // fight at the moment of the tap.
  fight->targetVO.id = 7;
  play("tap battleBtn \n tap okBtn \n gone RobBattleLoseWin");
  EXPECT_THAT(spies.take(), testing::ElementsAre("otherLineup 7"));
  // The callback of the fight runs before the one that was given to open().
  EXPECT_EQ(steps, "own extra");
}

TEST_F(PlayerFightResult, TheEscortLineGoesByTheKindOfFight) {
  // A won escort carries points and silver behind the last two underscores: "<b>a_b_1_2" gives the
  // name "<b>a_b", 1 and 2. A lost one is all name. The tags of a name are shown as they are,
  // while WHITE_DEMON reads them as markup. No message leaves the line empty.
  const struct {
    bool win;
    int type;
    std::optional<std::string> message;
    std::string shown;
  } cases[] = {
      {true, FightType::ESCORT, "<b>a_b_1_2", "成功拦截<b>a_b的车队\n夺得积分1，银币2"},
      {false, FightType::ESCORT, "<b>a_b", "拦截<b>a_b的车队失败"},
      {false, FightType::WHITE_DEMON, "<b>a_b</b>", "a_b"},
      {true, FightType::ESCORT, {}, ""},
      {true, FightType::ARENA, "a_1_2", ""},
  };
  for (const auto& [win, type, message, shown] : cases) {
    auto fight = make<EscortBattleVO>();
    fight->type = type;
    fight->message = message;
    openEscortResult(win, Ref<Counted>(fight));
    EXPECT_EQ(textAt("contentTF"), shown);
    play("tap okBtn");
  }
}

}  // namespace
}  // namespace support
