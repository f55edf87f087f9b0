/*
 * Follows a purchase from launch() to the notice of success, with a channel that merely records
 * bill numbers and a connector that records what is sent. launch() makes the bill, the channel
 * reports through sdkPaySuccess() or sdkPayFail(), the server is asked about open bills with
 * command 2502, and payResultsNotify() settles them. Tests let time go by with pass() and count
 * the questions with polls(). The last test stands apart and checks how goods are described.
 */
#include "app/payment/Payment.h"

#include <gmock/gmock.h>

#include "core/time/MaintimeMgr.h"
#include "game/state/player/GoodsInfo.h"
#include "game/state/player/UserModel.h"
#include "net/SocketMgr.h"
#include "support/Alert.h"
#include "support/NotingConnector.h"
#include "support/ScreenTest.h"

namespace app {
namespace {

using core::make;
using core::Managers;
using core::Ref;
using testing::ElementsAre;
using testing::IsEmpty;

struct Purchases : support::ScreenTest {
  struct Channel : IBusines {
    bool provideUpdate() const override { return false; }
    bool provideLogOutPushLoginUI() const override { return false; }
    bool isOpenRecharge() const override { return true; }
    std::string loginReportUrl() const override { return ""; }
    std::string platfromID() const override { return ""; }
    bool isInited() const override { return true; }
    bool isLogined() const override { return true; }
    void splash(core::Callback<>) override {}
    void init() override {}
    void verifyGameVersion() override {}
    void openLoginUI() override {}
    void manageAcc() override {}
    void accLogout() override {}
    void pay(const BillInfo& billInfo) override { bills.push_back(billInfo.billNo); }
    void loginGameRole() override {}
    void destroy() override {}
    std::vector<std::string> bills;
  };

  Purchases() {
    Managers::sockets().setConnector(connector);
    Managers::maintimes().update(1394000000000);
    const Ref<game::UserModel> user = game::UserModel::getIns();
    auto login = make<game::LoginVerifyData>();
    login->platformId = "4";
    login->serverDataList = {make<game::ServerInfoData>()};
    login->serverDataList[0]->serverId = "3";
    user->setLoginVerifyData(login);
    // This id is 2^32 + 5, so an id cut to 32 bits would show up as 5 in the bill number.
    user->playerId = 4294967301;
  }
  /// The id of a new bill.
  std::string buy(int payType = game::PayType::NORMAL) {
    payment->launch(30, game::GoodsInfoUtil::trans(payType));
    return channel->bills.back();
  }
  void pass(double seconds) { steps.run(seconds * 1000, 100); }
  /// How often the server was asked since the last time.
  int polls() {
    // Taking the list empties it, so requests other than 2502 are dropped here too and the next
    // call starts from nothing.
    std::vector<std::string> sent = std::exchange(connector->sent, {});
    return static_cast<int>(std::ranges::count_if(
        sent, [](const std::string& each) { return each.starts_with("2502 "); }));
  }
  bool toldSuccess() {
    bool told = alert.message() == "您的付费已成功！";
    // Closed at once, so that one notice is not counted again by the next call.
    Managers::alerts().close();
    return told;
  }

  support::Alert alert{*stage, steps};
  const Ref<support::NotingConnector> connector = make<support::NotingConnector>();
  const Ref<Channel> channel = make<Channel>();
  const Ref<Payment> payment = make<Payment>(channel);
};

TEST_F(Purchases, EndWithTheServersWord) {
  std::string bill = buy(game::PayType::MONTH_CARD);
  // The time, server id, player id and platform id from the constructor all reappear in the bill
  // number.
  EXPECT_EQ(bill, "1394000000000_3_4294967301_1_4");
  EXPECT_THAT(connector->sent, ElementsAre("1 waits"));
  pass(5);
  EXPECT_EQ(polls(), 0);  // the channel has not reported yet

  payment->sdkPaySuccess();
  pass(2.2);
  EXPECT_THAT(connector->sent, ElementsAre("2502 " + bill + " waits"));
  EXPECT_EQ(connector->lastClientData, core::Value(bill));
  polls();
  // A result of -1 leaves the bill open: the 0 that follows for the same bill still succeeds, and
  // after that the questions stop.
  payment->payResultsNotify(-1, bill);
  EXPECT_FALSE(toldSuccess());
  payment->payResultsNotify(0, bill);
  EXPECT_TRUE(toldSuccess());
  pass(5);
  EXPECT_EQ(polls(), 0);
}

TEST_F(Purchases, AreAskedAboutFiveTimes) {
  buy();
  payment->sdkPaySuccess();
  pass(5);
  payment->sdkPaySuccess();  // goes on as it was
  pass(30);
  // Five questions in 35 seconds for one bill; a second report that began a new count would lead
  // to more.
  EXPECT_EQ(polls(), 5);
  payment->payResultsNotify(0, {});  // no bill is open any more
  EXPECT_FALSE(toldSuccess());
}

TEST_F(Purchases, ThatFailedAreDroppedOnlyWhenItIsClearWhich) {
  buy();
  payment->sdkPayFail();
  pass(3);
  EXPECT_EQ(polls(), 0);

  std::string first = buy();
  pass(1);
  buy();
  // The failure names no bill. With one open, as above, that one is dropped; with two open both
  // are kept, and two questions follow.
  payment->sdkPayFail();
  pass(2.2);
  EXPECT_EQ(polls(), 2);
  // An empty bill number is taken for the open bill if there is just one. Here two are open, so
  // nothing is told; once the first is settled by name, the same call succeeds.
  payment->payResultsNotify(0, {});
  EXPECT_FALSE(toldSuccess());
  payment->payResultsNotify(0, first);
  EXPECT_TRUE(toldSuccess());
  payment->payResultsNotify(0, {});  // only one is left
  EXPECT_TRUE(toldSuccess());
  pass(3);
  EXPECT_EQ(polls(), 0);
}

TEST_F(Purchases, StopWithTheGame) {
  buy();
  pass(1);
  buy();
  payment->sdkPaySuccess();
  payment->stopAllTask();
  pass(5);
  EXPECT_EQ(polls(), 0);
}

TEST(GoodsInfo, DescribesWhatIsBought) {
  auto text = [](const Ref<core::Dictionary>& info) {
    std::string fields;
    // The values are joined without their keys, so the texts below also fix the order of the
    // fields.
    for (const auto& [key, value] : info->items) fields += value.text() + ",";
    return fields;
  };
  EXPECT_EQ(text(game::GoodsInfoUtil::trans(1, 1, 30)),
            "1,2,1,月卡,month card,1张月卡,1 month card,30,");
  EXPECT_EQ(text(game::GoodsInfoUtil::trans()), "0,1,10,元宝,yuan bao,10元宝,10 yuan bao,1,");
}

}  // namespace
}  // namespace app
