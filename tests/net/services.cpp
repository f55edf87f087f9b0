/*
 * Drives the network services without a network: polls, request marks, the HTTP queue and the
 * connectivity probe run against doubles that note what is sent and let the test play the server.
 * The tests move time themselves, so the number of requests is exact. The services are shared and
 * reached through managers and device slots, so doubles go in before use, and the HTTP and probe
 * tests put the standard device back.
 */
#include <gmock/gmock.h>

#include "core/ActiveStateMgr.h"
#include "core/models/ControllerMgr.h"
#include "core/time/MaintimeMgr.h"
#include "net/CmdReqMgr.h"
#include "net/HttpMgr.h"
#include "net/NetworkMgr.h"
#include "net/PollMgr.h"
#include "net/Register.h"
#include "net/SocketMgr.h"
#include "net/SystemController.h"
#include "net/commands/SystemCmd.h"
#include "runtime/devices/Device.h"
#include "support/MemoryNetwork.h"
#include "support/NotingConnector.h"
#include "support/ScreenTest.h"
#include "support/ScriptedHttp.h"

namespace net {
namespace {

using core::Managers;
using runtime::device;
using runtime::Event;
using runtime::list;
using testing::ElementsAre;
using testing::IsEmpty;

struct Services : support::ScreenTest {
  void SetUp() override {
    registerNet();
    core::ActiveStateMgr::instance().init();
    Managers::sockets().setConnector(connector);
  }
  // Hands over what was sent and leaves the list empty, so an expectation covers just the time
  // since the last call.
  std::vector<std::string> sent() { return std::exchange(connector->sent, {}); }
  void tellTime(int cmd, double time) {
    connector->receive(cmd, Message(MessageType::RECIEVE, list(time)));
  }

  const Ref<support::NotingConnector> connector = make<support::NotingConnector>();
  PollMgr& polls = PollMgr::instance();
  CmdReqMgr& marks = CmdReqMgr::instance();
};

TEST_F(Services, PollOnlyInTheForeground) {
  // The first request goes out at once, then one a second: 0, 1000 and 2000 ms lie within 2100.
  polls.registPoll(1000, 7, list(1));
  steps.run(2100);
  EXPECT_THAT(sent(), ElementsAre("7 1", "7 1", "7 1"));
  // The argument false holds back the immediate request, so 600 ms bring just the one at 500.
  polls.registPoll(500, 7, list(2), {}, false);  // replaces the first
  steps.run(600);
  EXPECT_THAT(sent(), ElementsAre("7 2"));

  stage->dispatch(make<Event>(Event::Deactivate));
  // The limit is two rounds, yet one request is seen after activation before the poll is gone: a
  // round that passes in the background sends nothing but still counts.
  polls.registPoll(1000, 8, nullptr, {}, true, 2);
  steps.run(1100);
  EXPECT_THAT(sent(), IsEmpty());
  stage->dispatch(make<Event>(Event::Activate));
  polls.removePoll(7);
  steps.run(5000);
  EXPECT_THAT(sent(), ElementsAre("8"));
  EXPECT_FALSE(polls.contains(7) || polls.contains(8));
}

TEST_F(Services, KeepTheServerClockByHeartbeats) {
  Managers::controllers().getInstance<SystemController>();
  tellTime(SystemCmd::GET_SERVER_TIME, 5000000);
  EXPECT_EQ(Managers::maintimes().time(), 5000000);
  // A second answer must not start a second heartbeat: one request goes out in 90.1 seconds.
  tellTime(SystemCmd::GET_SERVER_TIME, 5000000);
  steps.run(90100);
  EXPECT_THAT(sent(), ElementsAre("1"));
  tellTime(SystemCmd::HEART_BEAT, 9000000);
  // A heartbeat answered without a body leaves the clock as it was.
  connector->receive(SystemCmd::HEART_BEAT, Message(MessageType::RECIEVE, nullptr));
  EXPECT_EQ(Managers::maintimes().time(), 9000000);
  Managers::controllers().remove<SystemController>();
  EXPECT_FALSE(polls.contains(SystemCmd::HEART_BEAT));
}

TEST_F(Services, AskOnceForWhatHasArrived) {
  EXPECT_FALSE(marks.cmdReqCheck(601));
  // Nothing has arrived yet, so both checks say no, but the first asks the server while this one
  // sends nothing.
  EXPECT_FALSE(marks.checkCmdLimitTime(601, 0));
  EXPECT_THAT(sent(), ElementsAre("601 waits"));
  Managers::maintimes().update(1000000);
  marks.setCmdReq(601);
  EXPECT_TRUE(marks.cmdReqCheck(601));
  EXPECT_EQ(marks.getCmdReqTime(601), 1000000);

  steps.clock->time += 500;
  // Exactly 500 ms have passed since the mark, and the limit has to be exceeded: 500 is not over
  // 500 but is over 499. The check that passes sends the request itself.
  EXPECT_FALSE(marks.checkCmdLimitTime(601, 500));
  EXPECT_THAT(sent(), IsEmpty());
  EXPECT_TRUE(marks.checkCmdLimitTime(601, 499, list(3)));
  marks.clearCmdReq(601);
  EXPECT_EQ(marks.getCmdReqTime(601), 0);
  EXPECT_FALSE(marks.cmdReqCheck(601, nullptr, {}, false));
  EXPECT_THAT(sent(), ElementsAre("601 3 waits", "601"));
}

TEST_F(Services, AskOnceADayByTheDevicesCalendar) {
  const double midnight = 1394028000000;  // 5 March 2014, 14:00 UTC: the device is in UTC+10
  // The zone counts the minutes from local time to UTC, so ten hours ahead is -600.
  steps.clock->zone = -600;
  Managers::maintimes().update(midnight - 60000);
  EXPECT_FALSE(marks.cmdReqDailyCheck(7));
  marks.setCmdReq(7);
  EXPECT_TRUE(marks.cmdReqDailyCheck(7));
  // A minute later the device has a new day, though UTC does not, so the request is due again.
  Managers::maintimes().update(midnight);
  EXPECT_FALSE(marks.cmdReqDailyCheck(7));
  EXPECT_THAT(sent(), ElementsAre("7 waits", "7 waits"));
}

struct Https : support::ManagedTest {
  // Members are initialised before this body runs, so standard already holds the earlier client,
  // which the destructor puts back for later tests.
  Https() { device<runtime::HttpClient>() = http; }
  ~Https() override { device<runtime::HttpClient>() = standard; }
  HttpMgr::Response note() {
    return [this](const std::string& answer) { answers.push_back(answer); };
  }

  const Ref<runtime::HttpClient> standard = device<runtime::HttpClient>();
  const Ref<support::ScriptedHttp> http = make<support::ScriptedHttp>();
  HttpMgr& https = Managers::https();
  std::vector<std::string> answers;
};

TEST_F(Https, RunOneAfterAnotherWhateverComesOfThem) {
  https.request("https://a/", note(), "POST", "id=1");
  https.request("https://b/");
  https.request("https://c/", note());
  // One transfer runs at a time; the next starts when it ends, even by failure. A failure reaches
  // the callback as an empty text.
  ASSERT_EQ(http->transfers.size(), 1u);
  EXPECT_EQ(http->transfers[0]->request.method + http->transfers[0]->request.body, "POSTid=1");
  http->transfers[0]->fail();
  http->transfers[1]->answer("ignored");
  ASSERT_EQ(http->transfers.size(), 3u);
  EXPECT_EQ(http->transfers[2]->request.url, "https://c/");
  http->transfers[2]->answer("read");
  EXPECT_THAT(answers, ElementsAre("", "read"));
}

TEST_F(Https, AreForgottenByARestart) {
  https.request("https://a/", note());
  https.request("https://b/", note());
  // Drops the transfer under way and the one waiting. The request for c then becomes transfers[1],
  // which shows that b never began.
  Managers::dispose();
  http->transfers[0]->answer("late");
  EXPECT_THAT(answers, IsEmpty());
  https.request("https://c/", [this](const std::string&) {
    https.request("https://e/");
    // Restarting inside a callback drops d and e as well, and the queue must still take f
    // afterwards.
    Managers::dispose();
  });
  https.request("https://d/", note());
  http->transfers[1]->answer("");
  https.request("https://f/", note());
  http->transfers.back()->answer("new");
  EXPECT_THAT(answers, ElementsAre("new"));
}

TEST(Probe, FindsAnyActiveInterfaceThatLeadsOut) {
  const Ref<runtime::Network> standard = device<runtime::Network>();
  auto network = make<support::MemoryNetwork>();
  device<runtime::Network>() = network;
  // One probe serves all the cases, so isOpenNet has to look at the interfaces anew on each call.
  Ref<INetworkInfo> probe = NetwrokInfoFactory::getNetwrokInfo();
  using Interfaces = std::vector<runtime::NetworkInterface>;
  // No list at all counts as open, while an empty one does not. An active lo is not enough; an
  // active eth0 is.
  const std::pair<std::optional<Interfaces>, bool> cases[] = {
      {std::nullopt, true},
      {Interfaces(), false},
      {{{{"lo", true, true}, {"wlan0", false, false}}}, false},
      {{{{"lo", true, true}, {"eth0", true, false}}}, true},
  };
  for (const auto& [present, open] : cases) {
    network->present = present;
    EXPECT_EQ(probe->isOpenNet(), open);
  }
  device<runtime::Network>() = standard;
}

}  // namespace
}  // namespace net
