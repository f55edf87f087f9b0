/*
 * Plays whole sessions between the socket manager and a server in memory, with time moved on by
 * hand. Connection puts the memory network in place, fills the links that show loading and alerts,
 * and starts the game; a test then sends requests and answers them through the server's socket.
 * Server notes what reaches it, while Notes keeps what comes back to handlers and listeners. A
 * test must call startServer before answer, since the server is null until then. Traffic waits for
 * the loop, so checks of what arrived come after a run of steps.
 */
#include <cmath>
#include <gmock/gmock.h>

#include "net/Frame.h"
#include "net/Links.h"
#include "net/NetworkMgr.h"
#include "net/Register.h"
#include "net/ShortlinkSocket.h"
#include "net/SocketMgr.h"
#include "net/commands/DongfuCmd.h"
#include "net/commands/SystemCmd.h"
#include "net/commands/UserCmd.h"
#include "records/Register.h"
#include "support/Errors.h"
#include "support/ManagedTest.h"
#include "support/MemoryNetwork.h"

namespace net {
namespace {

using core::Managers;
using core::TestKeys;
using runtime::Network;
using runtime::ServerSocket;
using runtime::Socket;
using runtime::Weak;
using testing::ElementsAre;
using testing::IsEmpty;

constexpr int Port = 9001;
// These are 1 and 2 on the wire, so the note "2:1" means the second request, a heart beat.
constexpr int Beat = SystemCmd::HEART_BEAT, Time = SystemCmd::GET_SERVER_TIME;

/// The server's end: notes the requests as "sn:command", with "@session id" once there is one.
struct Server : runtime::Counted {
  explicit Server(const Ref<Network>& network) : listener(network->listen(Port)) {
    listener->onConnection({this, &Server::accept});
  }
  void accept(const Ref<Socket>& arrived) {
    ++connections;
    socket = arrived;
    socket->onData({this, &Server::take});
  }
  void take() {
    runtime::Bytes bytes(socket->read());
    while (bytes.bytesAvailable() > 0) {
      bytes.readShort();
      // The frame is cut out by its length first, so whatever is left unread in it cannot shift
      // the next one.
      runtime::Bytes body{std::string(bytes.readBytes(bytes.readUnsignedShort()))};
      std::string request = std::to_string(body.readShort()) + ":";
      body.setPosition(7);  // past flag and check code
      request += std::to_string(body.readShort());
      std::uint32_t sessionId = body.readUnsignedInt();
      // A session id of 0 is left out, so requests before updateSessionId read just "1:2".
      requests.push_back(request + (sessionId ? "@" + std::to_string(sessionId) : ""));
    }
  }

  Ref<ServerSocket> listener;
  Ref<Socket> socket;
  int connections = 0;
  std::vector<std::string> requests;
};

struct Connection : support::ManagedTest {
  void SetUp() override {
    records::registerRecords();
    registerNet();
    runtime::device<Network>() = network;
    Managers::netwroks().init(NetwrokInfoFactory::getNetwrokInfo());
    net::links().showNetLoading = [this](const std::string& text, bool) { waiting = text; };
    net::links().removeNetLoading = [this] { waiting.clear(); };
    net::links().alert = [this](const std::string& text, Callback<> read) {
      alerts.push_back(text);
      sure = read;
    };
    startGame();
  }
  void TearDown() override {
    ManagedTest::TearDown();
    // These links hold lambdas that capture the fixture, so they must go before it does. The base
    // class tears down first, while they still work.
    net::links() = {};
    runtime::device<Network>() = standard;
  }

  /// What every start of the game does. Nobody but the manager keeps the connector.
  void startGame() {
    for (int cmd : {Beat, Time}) handle(cmd, {this->notes, &Notes::take});
    auto made = make<ShortlinkSocket>("game.example", Port);
    Managers::sockets().setConnector(made);
    for (auto type : {SocketEvent::BROKEN_LINK, SocketEvent::REQUEST_TIMEOUT}) {
      made->on(type, {notes, &Notes::hear});
    }
    Managers::sockets().setSilentState(false);
    Managers::sockets().setCloseState(false);
    connector = made;
  }
  static void handle(int cmd, SocketMgr::Handle handler) {
    core::links().registHandle(cmd, std::move(handler));
  }
  static void send(int cmd, Value clientData = {}, bool showLoading = true) {
    Managers::sockets().send(cmd, nullptr, clientData, showLoading);
  }
  void answer(std::string_view bytes) {
    server->socket->write(bytes);
    steps.run(50);
  }
  Ref<Server> startServer() { return server = make<Server>(network); }
  int attempts() const {
    return static_cast<int>(std::ranges::count_if(
        printed(), [](const std::string& line) { return line.starts_with("连接服务器"); }));
  }

  struct Notes : runtime::Counted {
    void take(const Message& message) {
      // Kind 2 stands for an answer to a serial number and kind 1 for a push, as the expected
      // notes show.
      messages.push_back(std::to_string(message.type()) + " " + message.clientData().text());
    }
    void hear(runtime::Event& event) {
      // A timeout carries the request as a list that starts with its serial number, whereas a
      // broken link carries none and is noted by its type alone.
      Ref<List> request = static_cast<SocketEvent&>(event).data.list();
      events.push_back(event.type + (request ? " " + request->at(0).text() : ""));
    }
    std::vector<std::string> messages;  ///< kind and client data of each
    std::vector<std::string> events;
  };

  // Taken when the fixture is built, before SetUp replaces the device, so TearDown can put it
  // back.
  const Ref<Network> standard = runtime::device<Network>();
  const Ref<support::MemoryNetwork> network = make<support::MemoryNetwork>();
  const Ref<Notes> notes = make<Notes>();
  Ref<Server> server;
  Weak<ShortlinkSocket> connector;
  std::string waiting;  ///< the text of the waiting indicator, "" while there is none
  std::vector<std::string> alerts;
  Callback<> sure;
};

TEST_F(Connection, OpensWithTheFirstRequestAndKeepsTheirOrder) {
  startServer();
  steps.run(100);
  EXPECT_EQ(server->connections, 0);
  send(Time), send(Beat), send(Time);
  EXPECT_EQ(waiting, "正在连接服务器。。。");
  steps.run(100);
  EXPECT_EQ(server->connections, 1);
  EXPECT_EQ(waiting, "等待服务器响应。。。");
  // The sum exceeds 32 bits, and the wire carries its low half: 4000000000, read unsigned. The
  // three earlier requests went out before it and bear no id.
  Managers::sockets().updateSessionId(4294967296 + 4000000000);
  send(Beat);
  steps.run(50);
  EXPECT_THAT(server->requests, ElementsAre("1:2", "2:1", "3:2", "4:1@4000000000"));
}

TEST_F(Connection, LosesWhatIsSentWhileSilentClosedOrMissing) {
  startServer();
  Managers::sockets().setSilentState(true);
  send(Beat);
  Managers::sockets().setSilentState(false);
  Managers::sockets().setCloseState(true);
  send(Beat);
  Managers::sockets().cleanup();
  send(Beat);
  startGame();
  steps.run(100);
  EXPECT_EQ(server->connections, 0);
}

TEST_F(Connection, GivesEveryRequestItsOwnClientData) {
  startServer();
  send(Beat, "first"), send(Time, "second"), send(Beat, "lost", false);
  steps.run(50);
  answer(frame(2, Time));
  // Request 1 is still open, so the indicator stays. Request 3 was sent without one, and its
  // client data "lost" comes back as null.
  EXPECT_EQ(waiting, "等待服务器响应。。。");
  answer(frame(1, Beat) + frame(3, Beat));
  EXPECT_EQ(waiting, "");
  answer(frame(0, Beat));
  EXPECT_THAT(notes->messages, ElementsAre("2 second", "2 first", "2 null", "1 null"));
  steps.run(11000);
  EXPECT_THAT(notes->events, IsEmpty());
}

TEST_F(Connection, TriesAgainAfterTwoFourAndEightSeconds) {
  send(Beat);
  std::vector<double> seconds;
  for (double start = steps.clock->time; steps.clock->time < start + 30000; steps.run(10)) {
    // Rounding to whole seconds hides the steps of 10 ms. The waits of 2, 4 and 8 seconds add up
    // to attempts at 0, 2, 6 and 14.
    double now = std::round((steps.clock->time - start) / 1000);
    if (attempts() > static_cast<int>(seconds.size())) seconds.push_back(now);
  }
  EXPECT_THAT(seconds, ElementsAre(0, 2, 6, 14));
  EXPECT_THAT(notes->events, ElementsAre("brokenlink"));
  EXPECT_EQ(waiting, "");

  startServer();
  send(Time);
  steps.run(1000);
  // After the manager gave up, a new request alone does not connect. It waits behind the first one
  // until connectAfterBroken, and both then go out in order.
  EXPECT_EQ(server->connections, 0);
  Managers::sockets().connectAfterBroken();
  steps.run(50);
  EXPECT_THAT(server->requests, ElementsAre("1:1", "2:2"));
}

TEST_F(Connection, TellsThePlayerWhenTheDeviceIsOffline) {
  // Only the loopback interface is up, which counts as offline: one attempt and an alert instead
  // of retries. The list stays so, and confirming connects all the same because a server now
  // listens.
  network->present = {{{"lo", true, true}, {"wlan0", false, false}}};
  send(Beat);
  steps.run(5000);
  EXPECT_EQ(attempts(), 1);
  EXPECT_THAT(alerts, ElementsAre("当前网络不可用，请检查您的网络设置！"));
  startServer();
  sure();
  steps.run(50);
  EXPECT_THAT(server->requests, ElementsAre("1:1"));

  // The request times out; the alert now offers to send it again.
  steps.run(10100);
  EXPECT_EQ(alerts.size(), 2u);
  EXPECT_THAT(notes->events, IsEmpty());
  sure();
  steps.run(50);
  EXPECT_EQ(server->connections, 2);
  EXPECT_THAT(server->requests, ElementsAre("1:1", "1:1"));
}

TEST_F(Connection, KeepsRequestsThatTimedOutToSendThemAgain) {
  startServer();
  send(Beat, "beat"), send(Time, "time");
  // Ten seconds is the limit: nothing at 9.9, both events at 10.1.
  steps.run(9900);
  EXPECT_THAT(notes->events, IsEmpty());
  steps.run(200);
  EXPECT_THAT(notes->events, ElementsAre("request_timeout 1", "request_timeout 2"));
  EXPECT_EQ(waiting, "");

  answer(frame(1, Beat));  // late: as good as in time, and not asked for again
  Managers::sockets().resendTimeouts();
  steps.run(50);
  EXPECT_THAT(server->requests, ElementsAre("1:1", "2:2", "2:2"));
  // The second answer to 2 still reaches the handler, but the client data went with the first.
  answer(frame(2, Time) + frame(2, Time));
  EXPECT_THAT(notes->messages, ElementsAre("2 beat", "2 time", "2 null"));
}

TEST_F(Connection, TellsOfAnAnswerWhoseTotalsMayBeOld) {
  int outdated = 0;
  net::links().answerOutdated = [&](int, bool) { ++outdated; };
  startServer();
  for (int i = 0; i < 4; ++i) send(Beat, "beat");
  constexpr bool ShowLoading = true;
  Managers::sockets().send(Time, nullptr, {}, !ShowLoading);
  steps.run(50);
  // overtaken, twice; a quiet one's overtakes nothing; the push of no request
  for (const auto& [sn, expected] :
       {std::pair(2, 0), {1, 1}, {5, 1}, {5, 1}, {4, 1}, {4, 2}, {3, 3}, {0, 3}}) {
    // 1 comes behind 2 and is told. The quiet 5 and its repeat are not, nor is the first 4, which
    // is newer than 2. The repeated 4 is told, then 3 behind it, but not the push.
    answer(frame(sn, Beat));
    EXPECT_EQ(outdated, expected) << sn;
  }
}

TEST_F(Connection, TellsOfEveryAnswerToARequestThatWasSentAgain) {
  std::vector<bool> told;
  net::links().answerOutdated = [&](int, bool wasSentAgain) { told.push_back(wasSentAgain); };
  startServer();
  send(Beat, "lost");
  steps.run(10100);
  Managers::sockets().resendTimeouts();
  steps.run(50);
  answer(frame(1, Beat));
  EXPECT_THAT(told, ElementsAre(true));
  answer(frame(1, Beat));
  EXPECT_THAT(told, ElementsAre(true, true));
  // The second answer to a request is told with true even though the client sent it once; the
  // first, in order, is not told.
  send(Beat, "answered twice all the same");
  steps.run(50);
  answer(frame(2, Beat) + frame(2, Beat));
  EXPECT_THAT(told, ElementsAre(true, true, true));
}

TEST_F(Connection, ReopensWithTheNextRequestAfterTheServerClosedIt) {
  startServer();
  send(Beat);
  steps.run(50);
  // Seven of the nine bytes of a frame. They must not be joined to what the next connection
  // brings, or the answer to 2 would be lost.
  server->socket->write(frame(1, Beat).substr(0, 7));  // its rest never comes
  server->socket->close();
  steps.run(5000);
  EXPECT_EQ(server->connections, 1);
  send(Time);
  steps.run(50);
  EXPECT_EQ(server->connections, 2);
  answer(frame(2, Time));
  EXPECT_THAT(notes->messages, ElementsAre("2 null"));
}

TEST_F(Connection, HandsOverAllThatArrivedAtOnceThoughNothingFollows) {
  // Each push costs 5 ms of the clock, which spreads the ten over several turns, so the answer
  // still waits behind them when the connection has closed. This handler notes nothing, which
  // leaves the answer as the sole message.
  handle(Time, [this] { steps.clock->time += 5; });
  startServer();
  send(Beat, "last");
  steps.run(50);
  std::string many;
  for (int i = 0; i < 10; ++i) many += frame(0, Time);
  server->socket->write(many + frame(1, Beat));
  server->socket->close();
  runtime::Loop::instance().turn();
  EXPECT_THAT(notes->messages, IsEmpty());
  send(Time);  // on a new connection
  steps.run(200);
  EXPECT_EQ(server->connections, 2);
  EXPECT_THAT(notes->messages, ElementsAre("2 last"));
}

TEST_F(Connection, ReopensByItselfAfterItBrokeAndStillWaitsForAnswers) {
  startServer();
  send(Beat, "kept");
  steps.run(50);
  network->breakConnections();
  // Unlike a close by the server, a breakdown leads to a retry, due after 2 seconds: not yet at
  // 1.9, done at 2.2.
  steps.run(1900);
  EXPECT_EQ(server->connections, 1);
  steps.run(300);
  EXPECT_EQ(server->connections, 2);
  answer(frame(1, Beat));
  EXPECT_THAT(notes->messages, ElementsAre("2 kept"));
}

TEST_F(Connection, StaysOpenWhenThePlayerConfirmsAnOldAlert) {
  startServer();
  send(Beat, "kept");
  steps.run(50);
  Managers::sockets().connectAfterBroken();
  steps.run(50);
  EXPECT_EQ(server->connections, 1);
  answer(frame(1, Beat));
  EXPECT_THAT(notes->messages, ElementsAre("2 kept"));
}

TEST_F(Connection, IsShutByThePushThatForcesThePlayerOffline) {
  handle(UserCmd::PUSH_OFFLINE, [](const Message& message) {
    if (message.serverData()->at(0) == 0) Managers::sockets().setCloseState(true);
  });
  startServer();
  send(Beat);
  steps.run(50);
  answer(frame(0, UserCmd::PUSH_OFFLINE, std::string(1, '\0')));
  send(Time);
  steps.run(50);
  EXPECT_THAT(server->requests, ElementsAre("1:1"));
}

TEST_F(Connection, SurvivesAHandlerThatRestartsTheGame) {
  handle(UserCmd::PUSH_OFFLINE, [this] {
    Managers::dispose();
    EXPECT_FALSE(Managers::sockets().getHandle(TestKeys::lib(), Beat));
    startGame();
  });
  startServer();
  send(Beat, "old"), send(Beat);
  steps.run(50);
  Weak<ShortlinkSocket> first = connector;
  // The three frames arrive in one piece. The push in the middle replaces the game, so the answer
  // to 2 belongs to a connector that is gone and must not reach the new handlers.
  answer(frame(1, Beat) + frame(0, UserCmd::PUSH_OFFLINE, "x") + frame(2, Beat));
  EXPECT_THAT(notes->messages, ElementsAre("2 old"));
  EXPECT_FALSE(first.alive());
  send(Time, "new");
  steps.run(50);
  answer(frame(1, Time));
  EXPECT_THAT(notes->messages, ElementsAre("2 old", "2 new"));
}

TEST_F(Connection, ReportsAMessageThatNobodyHandles) {
  const support::Missing missing;
  core::links().removeHandle(Beat);
  startServer();
  send(Beat);
  steps.run(50);
  answer(frame(1, Beat));
  EXPECT_EQ(printed().back(), "未注册的指令回调： 1");
  // Printed like the other, yet not among the missing things below.
  answer(frame(0, DongfuCmd::REFUSE_RESCUES_PLAYER));
  EXPECT_EQ(printed().back(), "未注册的指令回调： 918");
  EXPECT_THAT(missing.things, ElementsAre("handler command 1"));
}

}  // namespace
}  // namespace net
