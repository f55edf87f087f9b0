/*
 * Checks how the channel's business object answers an SDK, with a scripted SDK and web client in
 * place of real ones. SetUp() logs the launched program in first, then swaps both in and starts a
 * business object of its own. The tests report results as the SDK would and look at the events,
 * requests, alerts and calls that follow.
 */
#include <gmock/gmock.h>

#include "AppTest.h"
#include "app/channel/AndroidZKBusiness.h"
#include "core/ActiveStateMgr.h"
#include "core/views/LayerMgr.h"

namespace app {
namespace {

using core::Value;
using runtime::KeyEvent;
using testing::ElementsAre;
using testing::IsEmpty;

class Channel : public AppTest {
 protected:
  struct Sdk : StandInSdk {
    using GameSdk::report;
    std::string sessionId() override { return session; }
    void openExitDialog() override { ++exits; }
    void setExtendedData(const std::string& key, const std::string& json) override {
      // Holds the latest call only, as the key, a space and the JSON.
      extended = key + " " + json;
    }
    std::string session, extended;
    int exits = 0;
  };

  void SetUp() override {
    launch();
    ASSERT_TRUE(isLoggedIn());
    runtime::device<GameSdk>() = channel;
    runtime::device<runtime::HttpClient>() = http;
    business = core::make<AndroidZKBusiness>();
    // The listeners are added before init(), so an event sent during it would be heard as well.
    for (const char* type : {BusinesEvent::TQ_PAY_SUCCESS, BusinesEvent::TQ_PAY_FAIL}) {
      business->on(type, [this](runtime::Event& event) {
        heard.push_back(event.type + " " + static_cast<BusinesEvent&>(event).data.heldText());
      });
    }
    business->init();
  }
  /// What the web service was asked to verify since the last call.
  std::string verified() {
    // Gives a request time to go out; without one the result is empty.
    steps.run(20);
    if (http->transfers.empty()) return "";
    // Takes the newest request and empties the list, so the next call sees only later ones.
    auto transfer = std::exchange(http->transfers, {}).back();
    transfer->answer("{}");
    return transfer->request.body;
  }

  const core::Ref<Sdk> channel = core::make<Sdk>();
  const core::Ref<support::ScriptedHttp> http = core::make<support::ScriptedHttp>();
  core::Ref<AndroidZKBusiness> business;
  std::vector<std::string> heard;
};

TEST_F(Channel, TellsHowAPaymentEnded) {
  const struct {
    const char* type;
    int code;
    const char* event;
  } cases[] = {
      {"Pay", 0, "tq_pay_success "},
      {"Pay", -2, "tq_pay_fail 充值下单失败！"},
      {"ZulvoCharge", -701, "tq_pay_success "},
      {"ZulvoCharge", -10, "tq_pay_fail 尚未初始化"},
      {"ZulvoCharge", -11, "tq_pay_fail 尚未登录"},
      {"ZulvoCharge", 5, "tq_pay_fail 未知错误：code=5, msg=x"},
  };
  // Code 0 is a success for both payment types, and -701 is one for the second type only. A code
  // without a text of its own is quoted together with the SDK's message.
  for (const auto& [type, code, event] : cases) {
    channel->report(type, code, "x");
    // Emptying the list each time proves that every report causes exactly one event.
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre(event));
  }
  // Neither a payment ending in -1 nor a type unrelated to payments may send an event.
  for (const char* type : {"Pay", "ShowFloatButton", "Unheard"}) channel->report(type, -1);
  EXPECT_THAT(heard, IsEmpty());
}

TEST_F(Channel, VerifiesTheSessionOfWhoeverIsLoggedIn) {
  channel->session = "first";
  channel->report("Login", 0);
  EXPECT_EQ(verified(), "sid=first&version=1000000");
  channel->session = "";
  channel->report("Login", 0);  // again, without telling the session again
  // The session of the first login is remembered and used when the SDK gives an empty one.
  EXPECT_EQ(verified(), "sid=first&version=1000000");
  channel->report("Login", -600);
  // A failed login sends no request.
  EXPECT_EQ(verified(), "");
  channel->session = "a+b&version=9";
  channel->report("Login", 0);
  // The signs +, & and = are escaped, so the session stays one value and cannot add a second
  // version field.
  EXPECT_EQ(verified(), "sid=a%2Bb%26version%3D9&version=1000000");
  channel->session = "";

  channel->report("Logout", 0);
  EXPECT_FALSE(business->isLogined());
  channel->report("Login", 0);  // somebody else may sit there now
  // Logging out forgets the remembered session, so an empty one now leads to an alert and no
  // request.
  EXPECT_EQ(verified(), "");
  EXPECT_EQ(alert.message(), "登录失败！请稍后登录！");
  runtime::Container& alerts = core::Managers::layers().getLayer(core::LayerType::POP);
  EXPECT_EQ(alerts.childAt(0)->width(), 640);  // nothing below it can be touched
}

TEST_F(Channel, AsksBeforeTheBackKeyLeavesTheGame) {
  // While the stage is active, Back opens the exit dialog and pressKey() returns false; Enter
  // passes with true.
  EXPECT_FALSE(stage->pressKey(KeyEvent::Back));
  EXPECT_TRUE(stage->pressKey(KeyEvent::Enter));
  EXPECT_EQ(channel->exits, 1);
  stage->setActive(false);
  // On an inactive stage Back passes like other keys, and the number of dialogs stays at 1.
  EXPECT_TRUE(stage->pressKey(KeyEvent::Back));
  EXPECT_EQ(channel->exits, 1);
  stage->setActive(true);

  // The key alone does not end the program. Of the dialog's two answers here, only -702 does.
  channel->report("ExitSDK", -703);
  EXPECT_FALSE(application->exited);
  channel->report("ExitSDK", -702);
  EXPECT_TRUE(application->exited);
}

TEST_F(Channel, IsToldWhoPlays) {
  auto user = game::UserModel::getIns();
  // This is 2^32 + 5, so an id cut to 32 bits would show up as 5.
  user->playerId = 4294967301;
  // The quotation mark checks that the name is escaped in the JSON.
  user->playerName = "云\"中";
  user->updateAttributeKeyByValue(game::PlayerAttributeKeys::PLAYER_LEVEL, 7);
  business->loginGameRole();
  EXPECT_EQ(channel->extended,
            R"(loginGameRole {"roleId":4294967301,"roleName":"云\"中","roleLevel":7,)"
            R"("zoneId":"1","zoneName":"云隐山"})");
}

}  // namespace
}  // namespace app
