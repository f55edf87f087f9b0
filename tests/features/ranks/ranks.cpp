/*
 * Tests the rank boards: which one opens, which tabs exist, what the rows show and where answers
 * are stored. The tests open the page by script or send a request directly, then read RankModel or
 * the texts on screen. A second fixture uses a newcomer account for the case without an alliance.
 */
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "game/state/ranks/RankModel.h"
#include "net/commands/RankCmd.h"
#include "support/GameTest.h"

namespace features::ranks {
namespace {

using Type = RankSystemType;

struct Ranks : support::GameTest {
  static Ref<RankModel> model() { return RankModel::instance(); }
};

TEST_F(Ranks, OnlyTheFirstThreeBoardsCanBeOpenedOn) {
  // Boards 2 and 3 open as asked, while 5 falls back to the level board.
  for (const auto& [asked, shown] :
       {std::pair{2, Type::FIGHT}, {3, Type::ALLIANCE_ACTIVE}, {5, Type::LEVEL}}) {
    pages::ranks.visit(asked, {.forceRefresh = true});
    run(1000);
    EXPECT_EQ(model()->crtType, shown);
  }
}

TEST_F(Ranks, TheBloodWarHasNoTabBelowItsLevel) {
  UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, 2);
  play("open ranks \n wait 独孤客");
  // Four titles remain at level 2, without the one for the blood war.
  EXPECT_EQ(sight().find("RankTitleRender").size(), 4u);
}

TEST_F(Ranks, TheLevelBoardTellsTheOwnLevelAndEverybodysPower) {
  play("open ranks \n wait 独孤客");
  EXPECT_EQ(textAt("lvTF:1"), "60");
  EXPECT_EQ(textAt("RankSysRender:1/valueTF"), "286400");
}

TEST_F(Ranks, ALateBoardIsKnownByItsCommand) {
  // The late answer must be stored under DUNGEON by its command, whichever tab is open when it
  // comes, and must leave the level list alone.
  play("fault RankCmd::LIST_DUNGEON_RANK late \n open ranks \n tap RankTitleRender:4 \n rest 30s");
  EXPECT_EQ(model()->getRankList(Type::DUNGEON).at(0)->name, "醉卧松云");
  EXPECT_EQ(model()->getRankList(Type::LEVEL).at(0)->name, "独孤客");
}

TEST_F(Ranks, TheOwnPlaceAloneMakesARow) {
  // No board was loaded before, so the row is made from the answer with the rank and the player's
  // own name.
  RankRequests::loadOwnPlace(Type::FIGHT);
  run();
  ASSERT_TRUE(model()->getMyRank(Type::FIGHT));
  EXPECT_EQ(model()->getMyRank(Type::FIGHT)->rank, 2);
  EXPECT_EQ(model()->getMyRank(Type::FIGHT)->name, player().name);
}

struct RanksOfANewcomer : support::GameTest {
  RanksOfANewcomer() : GameTest("newcomer") {}
};

TEST_F(RanksOfANewcomer, NoAllianceIsNotListed) {
  // Having left the alliance, the player gets a text in the own row instead of a rank.
  play("rest 2s \n leave \n open ranks \n tap RankTitleRender:3 \n wait 盟主");
  EXPECT_EQ(textAt("rankTF:1"), textOf(17007));
}

}  // namespace
}  // namespace features::ranks
