#include <gmock/gmock.h>

#include "AppTest.h"
#include "app/AppUpdater.h"
#include "features/login/UserEnterWin.h"
#include "game/state/player/GoodsInfo.h"
#include "net/SocketMgr.h"
#include "net/commands/SystemCmd.h"
#include "net/commands/UserCmd.h"

namespace app {
namespace {

using core::Managers;
using core::Ref;
using game::UserModel;
using testing::ElementsAre;
using ui::AFlagType;

class Road : public AppTest {
 protected:
  void SetUp() override { launch(); }
  bool isInEnterWin() {
    return Managers::guis().contains(core::classOf<features::login::UserEnterWin>(), true);
  }
};

TEST_F(Road, LeadsIntoTheGameAndAgainAfterARestart) {
  ASSERT_TRUE(entersGame());
  EXPECT_EQ(UserModel::getIns()->account(), UserModel::getIns()->platformUid());

  GameUtil::manageAccount();
  EXPECT_EQ(alert.message(), "重新登录游戏？");
  alert.answer(AFlagType::SURE);
  GameUtil::restart();  // one is under way
  ASSERT_TRUE(entersGame());
  // The second start leads to six children again and not twelve, so the layers of the first are
  // gone.
  EXPECT_EQ(core::Mobile::root()->numChildren(), 6);
}

TEST_F(Road, EndsForAProgramThatIsTooOld) {
  standIn.web->leastBuild = 2000000;
  Ref<AppUpdaterUI> screen;
  ASSERT_TRUE(becomes([&] { return (screen = support::find<AppUpdaterUI>(*stage)) != nullptr; }));
  support::Pointer(*stage, steps).click(*support::find<ui::Button>(*screen));
  EXPECT_THAT(application->browsed, ElementsAre("https://game.example/download"));
  EXPECT_FALSE(isInEnterWin());

  standIn.web->leastBuild = 0;
  GameUtil::restart();
  EXPECT_TRUE(entersGame());
}

TEST_F(Road, SurvivesAFailedChannel) {
  sdk->codes = {{"InitSDK", 3}};
  ASSERT_TRUE(says("ZK SDK初始化失败，请重新登录游戏！"));
  // The whole table is replaced: the initialisation now succeeds, and the login after it fails
  // with 7.
  sdk->codes = {{"Login", 7}};
  alert.answer(AFlagType::SURE);
  ASSERT_TRUE(says("登录失败！请稍后登录！"));
  EXPECT_TRUE(isInEnterWin());
  sdk->codes = {};
  alert.answer(AFlagType::SURE);
  GameUtil::userEnterGame();  // without a login it leads to the login
  EXPECT_TRUE(entersGame());
}

TEST_F(Road, KeepsThePlayerOutOfAClosedServer) {
  ASSERT_TRUE(isLoggedIn());
  auto user = UserModel::getIns();
  Ref<game::ServerInfoData> open = user->serverInfo();
  // Without a server the player is asked to choose one, and the last in the list is under
  // maintenance. Both times the enter window has to stay.
  for (const auto& [server, told] :
       {std::pair{Ref<game::ServerInfoData>(), "请先选择服务器"},
        {user->loginVerifyData()->serverDataList.back(), "服务器正在维护，请耐心等待！"}}) {
    user->setServerInfo(server);
    GameUtil::userEnterGame();
    EXPECT_EQ(alert.message(), told);
  }
  EXPECT_TRUE(isInEnterWin());
  user->setServerInfo(open);
  EXPECT_TRUE(entersGame());
}

TEST_F(Road, OffersToSendAgainWhatWasNotAnswered) {
  ASSERT_TRUE(isLoggedIn());
  // With zero copies the answer to this command does not arrive, which looks to the player like a
  // bad network.
  standIn.game->faults[net::UserCmd::FETCH_PLAYERS] = {.copies = 0};
  GameUtil::userEnterGame();
  ASSERT_TRUE(says("网络不稳定，请求没有得到回应"));
  standIn.game->faults.clear();
  alert.answer(AFlagType::RETRY);
  EXPECT_TRUE(becomes([] { return UserModel::getIns()->playerId != 0; }));
}

TEST_F(Road, OffersToConnectAgainWhenTheLinkIsBroken) {
  ASSERT_TRUE(entersGame());
  // Read while the server still exists, because its successor has to listen on the same port.
  const int port = standIn.game->port();
  standIn.game = nullptr;
  standIn.network->breakConnections();
  Managers::sockets().send(net::SystemCmd::HEART_BEAT);
  ASSERT_TRUE(says("与服务器的连接已断开"));

  standIn.game =
      core::make<server::GameServer>(standIn.network->listen(port), support::packedGame());
  alert.answer(AFlagType::RELOGIN);
  EXPECT_TRUE(entersGame());
}

TEST_F(Road, TellsThatThereIsNoNetwork) {
  ASSERT_TRUE(isLoggedIn());
  auto interfaces =
      std::exchange(standIn.network->present, std::vector<runtime::NetworkInterface>());
  // The answer is lost as in OffersToSendAgainWhatWasNotAnswered, but without a network interface
  // the player is told something else.
  standIn.game->faults[net::UserCmd::FETCH_PLAYERS] = {.copies = 0};
  GameUtil::userEnterGame();
  ASSERT_TRUE(says("当前网络不可用，请检查您的网络设置！"));
  standIn.network->present = interfaces;
  standIn.game->faults.clear();
  alert.answer(AFlagType::SURE);
  EXPECT_TRUE(becomes([] { return UserModel::getIns()->playerId != 0; }));
}

TEST_F(Road, SurvivesAServerThatSendsRubbish) {
  ASSERT_TRUE(isLoggedIn());
  // Holds the sockets for the length of the test, so that they are not released when the handler
  // returns.
  std::vector<Ref<runtime::Socket>> connections;
  auto listener = standIn.network->listen(0);
  listener->onConnection([&](const Ref<runtime::Socket>& socket) {
    connections.push_back(socket);
    socket->write(std::string(5000, '\xFF'));
  });
  UserModel::getIns()->serverInfo()->serverPort = std::to_string(listener->port());
  GameUtil::userEnterGame();
  ASSERT_TRUE(says("网络不稳定，请求没有得到回应"));
  alert.answer(AFlagType::RELOGIN);
  EXPECT_TRUE(entersGame());
}

TEST_F(Road, PaysThroughTheChannel) {
  ASSERT_TRUE(entersGame());
  GameUtil::pay(30, game::GoodsInfoUtil::trans());
  // The payment panel is taken to be the last child of the stage, so nothing may be added between
  // pay() and this line.
  auto panel = Ref<runtime::Node>(stage->children().back()).as<runtime::Container>();
  EXPECT_EQ(support::find<runtime::TextField>(*panel)->text(), "支付");
  support::Pointer(*stage, steps).click(*support::find<ui::Button>(*panel));
  EXPECT_TRUE(becomes([&] { return standIn.game->players.paidBills.size() == 1; }));
  EXPECT_FALSE(panel->stage());
}

/// What the web service answers to a login, and what the player then reads.
TEST_F(Road, TellsWhyALoginWasNotVerified) {
  // The reason stands between the fixed beginning and end of the message. An error code written as
  // text, "2", counts like a number, and 4 has no reason of its own. The 100000 open brackets are
  // far beyond the depth that readJson accepts and end as a parsing error.
  const struct {
    std::string answer, reason;
  } cases[] = {
      {"", ":登录数据丢失"},
      {"abc", ":登录数据解析异常"},
      {"[]", ":登录数据解析异常"},
      {std::string(100000, '['), ":登录数据解析异常"},
      {R"({"error_code": 0, "data": {}})", ":登录数据解析异常"},
      {R"({"error_code": 0, "data": [], "serv_mes": [{}]})", ":登录数据解析异常"},
      {R"({"data": {}, "serv_mes": []})", "登录服务器列表为空"},
      {R"({"error_code": 1})", ":平台验证失败"},
      {R"({"error_code": "2"})", ":请求参数错误"},
      {R"({"error_code": 3})", ":其他错误"},
      {R"({"error_code": 4})", ""},
  };
  auto web = runtime::device<runtime::HttpClient>();
  for (const auto& [answer, reason] : cases) {
    ASSERT_TRUE(isLoggedIn());
    auto http = core::make<support::ScriptedHttp>();
    runtime::device<runtime::HttpClient>() = http;
    GameUtil::openUserLogin();
    ASSERT_TRUE(becomes([&] { return !http->transfers.empty(); }));
    answer.empty() ? http->transfers[0]->fail() : http->transfers[0]->answer(answer);
    EXPECT_EQ(alert.message(), "登录验证失败" + reason + "，请重新登录游戏！") << answer;
    runtime::device<runtime::HttpClient>() = web;
    alert.answer(AFlagType::SURE);
    steps.run(100);
  }
  EXPECT_TRUE(entersGame());
}

}  // namespace
}  // namespace app
