/*
 * Checks how the client makes up for answers that came late or twice by asking the server for
 * fresh data. Light doubts lead to a request for totals, at most once in three seconds; grave ones
 * to a request for everything, which waits until no fight is running.
 */
#include "core/Links.h"
#include "game/state/player/PlayerTest.h"
#include "game/state/player/TimeToRefreshMgr.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/TowerCmd.h"
#include "net/commands/UserCmd.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::IsSupersetOf;

struct CatchingUp : PlayerTest {
  void SetUp() override {
    PlayerTest::SetUp();
    // Read anew at each call, so a test starts or ends a fight by setting the flag.
    core::links().fighting = [this] { return isFighting; };
    UserModel::getIns()->playerId = 7;
  }
  /// An answer that was overtaken, or one to a request that was sent again.
  void overtaken(int cmd = UserCmd::SAVE_GUIDE) {
    TimeToRefreshMgr::instance().catchUp(cmd, false);
  }
  void sentAgain() { TimeToRefreshMgr::instance().catchUp(UserCmd::SAVE_GUIDE, true); }

  bool isFighting = false;
  const testing::Matcher<std::vector<std::string>> totals =
      ElementsAre(testing::StartsWith("204 "), "206", "302 1");
};

TEST_F(CatchingUp, AsksForTotalsAtOnceButOnlyEveryThreeSeconds) {
  overtaken();
  EXPECT_THAT(sent(), totals);
  // Five more doubts inside the interval become one request at its end: nothing after 2900 ms, one
  // set after 3100.
  for (int i = 0; i < 5; ++i) overtaken();
  steps.run(2900);
  EXPECT_THAT(sent(), IsEmpty());
  steps.run(200);
  EXPECT_THAT(sent(), totals);
  steps.run(3100);
  EXPECT_THAT(sent(), IsEmpty());
  overtaken();
  EXPECT_THAT(sent(), totals);
}

TEST_F(CatchingUp, AsksForAllOnceAFightIsOver) {
  isFighting = true;
  // The totals go out even during the fight; just the large request is held back, however long it
  // lasts.
  sentAgain();
  EXPECT_THAT(sent(), totals);
  steps.run(10000);
  EXPECT_THAT(sent(), IsEmpty());
  isFighting = false;
  steps.run(3100);
  const std::vector<std::string> asked = sent();
  EXPECT_THAT(asked, IsSupersetOf({"601", "602", "410", "408", "507", "509", "2107", "2301", "2501",
                                   "2601", "654", "706", "801", "321", "703"}));
  // These requests run in the background and must not make the player wait.
  EXPECT_THAT(asked, testing::Each(testing::Not(testing::HasSubstr("waits"))));
  steps.run(3100);
  EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(CatchingUp, AsksForAllAfterAnOldListHasTakenThePlaceOfWhatCameMeanwhile) {
  constexpr int Lists[] = {HeroCmd::LIST_HEROS, DungeonCmd::LOAD_POINT_INFO,
                           TowerCmd::GET_TOWER_INFO};
  for (int cmd : Lists) {
    overtaken(cmd);
    EXPECT_THAT(sent(), IsSupersetOf({"601", "408", "703"})) << cmd;
    // Lets the interval run out, so that the next command is again answered at once.
    steps.run(3100);
  }
}

TEST_F(CatchingUp, AsksForNothingBeforeTheLogin) {
  // Player id 0 means that nobody is logged in.
  UserModel::getIns()->playerId = 0;
  sentAgain();
  steps.run(3100);
  EXPECT_THAT(sent(), IsEmpty());
}

}  // namespace
}  // namespace game
