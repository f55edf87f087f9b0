/*
 * Runs the whole login against a server within the test: fetch the players, log in, then ask for a
 * bundle that carries the first data of many commands. The bundle's pieces are passed to the
 * handlers of those commands as if they had come singly. Once it is handled, initGameMgrs opens
 * the game.
 */
#include "game/state/player/LoginMsgUtil.h"
#include "game/state/player/PlayerTest.h"
#include "net/Cmd.h"
#include "support/StandIn.h"

namespace game {
namespace {

using core::Managers;
using net::UserCmd;
using runtime::list;

/// The road from the account's players to the first screen, with the real protocol.
struct Login : PlayerTest {
  void SetUp() override {
    PlayerTest::SetUp();
    // Has to follow the base SetUp, which installs a connector that gives no answers.
    world.connect();
    world.game->players.create("账号|4|1", "云中君", 2);
    links().requestPreData = [] {
      auto keys = make<List>();
      for (int key : Keys::BASE_ATTRIBUTE_KEY) keys->push(key);
      Managers::sockets().send(UserCmd::GET_LOGINMGR, list(keys));
    };
    links().initGameMgrs = [this] { isIn = true; };
  }
  void logIn() {
    Managers::sockets().send(UserCmd::FETCH_PLAYERS, list("账号", "4", "1"));
    steps.run(500);
  }
  Ref<server::Player> player() { return world.game->players.ofAccount("账号|4|1").front(); }

  support::StandIn world;
  bool isIn = false;
};

TEST_F(Login, HandsTheBundleToTheHandlersOfItsPieces) {
  std::string replayed;
  for (int cmd :
       {706, 1301, 601, 602, 607, 654, 801, 410, 408, 507, 509, 302, 2107, 2301, 321, 1501}) {
    // Registered before the login, since the pieces are handed out while the bundle is handled.
    Managers::sockets().registHandle(
        core::TestKeys::lib(), cmd, [&, cmd](const net::Message& message) {
          EXPECT_EQ(message.type(), 0);
          replayed +=
              std::to_string(cmd) + ":" + std::to_string(message.serverData()->size()) + " ";
        });
  }
  logIn();
  EXPECT_TRUE(isIn);
  // The order matters as well as the number of fields in each piece.
  EXPECT_EQ(
      replayed,
      "706:2 1301:9 601:2 602:2 607:2 654:3 801:4 410:1 408:1 507:1 509:1 302:1 2107:1 2301:5 "
      "321:2 1501:2 ");
  EXPECT_EQ(UserModel::getIns()->playerName, "云中君");
  EXPECT_EQ(value(Keys::PLAYER_LEVEL), 1);
}

TEST_F(Login, GoesOnWithoutTheHandlers) {
  logIn();
  EXPECT_TRUE(isIn);
  // A piece with an unknown command must pass without harm.
  LoginMsgUtil::handleMsg(9999, list(0));
}

TEST_F(Login, LetsThePlayerInOnceHoweverOftenItIsAnswered) {
  logIn();
  isIn = false;
  // Asks for the bundle a second time; neither this nor a full login may start the game again.
  links().requestPreData();
  steps.run(500);
  EXPECT_FALSE(isIn);
  logIn();
  EXPECT_FALSE(isIn);
}

/// The bundle brings energy and stamina before their maxima.
TEST_F(Login, StartsTheRecovery) {
  player()->attributes[Keys::ENERGY] = 100;
  // 350 of the 360 seconds are over, so one point is due about ten seconds after the start, and
  // twelve are enough.
  player()->energyRecoverTime = ServerStart - 350000;
  logIn();
  EXPECT_EQ(value(Keys::ENERGY), 100);
  steps.run(12000, 100);
  EXPECT_EQ(value(Keys::ENERGY), 101);
}

}  // namespace
}  // namespace game
