/*
 * Checks the blood war from its chest rule up to its screens. The first test writes the beaten
 * stages and claims straight into the model; the others play with late answers, a full bag and a
 * finished last layer, then read from the same model what was counted or marked.
 */
#include "game/state/bloodwar/BloodwarUtil.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace features::bloodwar {
namespace {

using namespace game;
using BloodWar = support::GameTest;

TEST_F(BloodWar, ChestsFollowTheStagesBeatenAndTheClaims) {
  using enum ChestState;
  struct Case {
    std::vector<int> beaten, claimed;
    std::array<ChestState, 3> states;
  };
  // Chests go by how many stages are beaten, not which: 6, 2 and 4 are three stages and earn only
  // the first chest, four earn the second, six the third. Claims are matched by id, so 12 marks
  // the second chest while the first stays open, and an unknown 999 changes nothing.
  for (const Case& each : {Case{{}, {}, {Unearned, Unearned, Unearned}},
                           {{6, 2, 4}, {}, {Earned, Unearned, Unearned}},
                           {{1, 2, 3, 4}, {12, 999}, {Earned, Claimed, Unearned}},
                           {{1, 2, 3, 4, 5, 6}, {11, 12}, {Claimed, Claimed, Earned}}}) {
    BloodWarModel::ins()->monsterArr = each.beaten;
    BloodWarModel::ins()->rewardsArr = each.claimed;
    for (int chest = 1; chest <= BloodwarUtil::CHESTS; ++chest)
      EXPECT_EQ(BloodwarUtil::chestState(chest), each.states[chest - 1]) << each.beaten.size();
  }
}

TEST_F(BloodWar, ALateChestStillBringsItsGoodsAndIsMarked) {
  play("open bloodWar \n fault GET_BLOODWAR_REWARD late 40s \n tap box1_2 \n tap reward");
  // Five seconds longer than the delay, so the answer has arrived before the claims are compared.
  play("rest 45s \n agree");
  EXPECT_EQ(BloodWarModel::ins()->rewardsArr, std::vector{11});
}

TEST_F(BloodWar, ALateVictoryIsPlayedAndCounted) {
  play("open bloodWar \n fault CHALLENGE_MONSTER late 40s \n tap btn5 \n tap fight");
  // The fault is lifted before the repeat is sent, so that one is answered promptly. Stage 5 must
  // then stand in the list once, although the request went out twice.
  play("rest 2m \n agree \n mend \n tap 重发 \n wait BloodWarWinView");
  EXPECT_NE(textAt("BloodWarWinView/xianhun"), "0");
  EXPECT_EQ(BloodWarModel::ins()->monsterArr, (std::vector{1, 2, 3, 5}));
}

TEST_F(BloodWar, AFullBagClosesTheStageWithoutAFight) {
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::EQUIP_BAG_SIZE, 1);
  play("open bloodWar \n tap btn4 \n tap fight \n gone BloodWarFormationView \n rest 2s");
  EXPECT_TRUE(shows(textOf(10012)));
  // No opponent may stay set, as no fight followed.
  EXPECT_FALSE(BloodWarModel::ins()->bloodWarNpcConfig);
}

TEST_F(BloodWar, NothingOpensBeyondTheLastLayer) {
  // The server's state has to be changed before the login, which loads it. Both a stage and a box
  // are tapped, and each may only lead to the message.
  play("server blood-layer 4 0 \n login veteran \n open bloodWar \n tap btn1 \n tap box1_1");
  play("wait 敬请期待下一轮的血战");
  EXPECT_FALSE(shows("BloodWarFormationView") || shows("BloodWarCheckBoxWin"));
}

}  // namespace
}  // namespace features::bloodwar
