/*
 * Drives the channel's SDK for login, payment, role data and exit, and turns its results into
 * events for the login road. Requests go out through _sdk, and results come back later through
 * callback, which picks a handler by the result's type. A login has two stages: logined takes the
 * session id from the SDK, then the web service verifies it before a success event is sent. init
 * has to run before the other requests, since it registers the listener that the results pass
 * through.
 */
#include "app/channel/AndroidZKBusiness.h"

#include <nlohmann/json.hpp>

#include "app/GameUtil.h"
#include "app/Settings.h"
#include "app/channel/AndroidUtil.h"
#include "app/channel/PlatformSDKUtil.h"
#include "app/payment/BillInfo.h"
#include "core/Mobile.h"
#include "game/state/player/UserModel.h"
#include "runtime/devices/Application.h"
#include "runtime/devices/Http.h"
#include "ui/alert/AlertMgr.h"

namespace app {

using core::Managers;
using core::Mobile;
using core::Value;
using game::PlayerAttributeKeys;
using game::UserModel;

core::Ref<IBusines> BusinessFactory::getBusines() {
  return core::make<AndroidZKBusiness>();
}

AndroidZKBusiness::AndroidZKBusiness() : _sdk(runtime::device<GameSdk>()) {}

std::string AndroidZKBusiness::loginReportUrl() const {
  return settings().webApi + "/ovlak/api/client_api/defaultSid.php";
}

void AndroidZKBusiness::splash(core::Callback<> callback) {
  _splash = core::make<GeneralSplash>();
  _splash->start(std::move(callback));
}

// The listener is set before initSDK, whose "InitSDK" result arrives through it. Log level,
// orientation and login type are also handed over before the SDK starts.
void AndroidZKBusiness::init() {
  _sdk->setListener({this, &AndroidZKBusiness::callback});
  _sdk->setLogLevel(ZKSDKSetting::LOGLEVEL_DEBUG);
  _sdk->setOrientation(ZKSDKSetting::ORIENTATION);
  _sdk->setLoginType(ZKSDKSetting::ZKLOGIN_TYPE_USE_WIDGET);
  _sdk->initSDK(ZKSDKSetting::DEBUG_MODE, ZKSDKSetting::LOGLEVEL_DEBUG, settings().gameId,
                settings().developerId, 0, settings().gameName, true, false);
  AndroidUtil::addBackListener({this, &AndroidZKBusiness::keyPressed});
}

void AndroidZKBusiness::openLoginUI() {
  _sdk->login(false, "登录界面", {});
}

void AndroidZKBusiness::manageAcc() {
  AndroidUtil::manageAccountView({});
}

void AndroidZKBusiness::pay(const BillInfo& billInfo) {
  auto player = UserModel::getIns();
  // The bill number travels twice, as the order's own number and as its extra information.
  _sdk->pay(false, {.price = Value(billInfo.billPrice).integer(),
                    .serverId = 0,
                    .roleId = Value(player->playerId).text(),
                    .roleName = player->playerName,
                    .roleLevel =
                        Value(player->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL)).text(),
                    .billNo = billInfo.billNo,
                    .extraInfo = billInfo.billNo});
}

void AndroidZKBusiness::loginGameRole() {
  auto player = UserModel::getIns();
  const auto& server = player->serverInfo();
  // Without a chosen server there is no zone to report, so nothing is sent.
  if (!server) return;
  auto whole = [](double number) {  // an id without a fraction in its text
    constexpr double Limit = 0x1p63;
    // 12.7 gives 12. NaN fails the comparison and gives 0, as does anything from 2^63 up, because
    // converting such a double to a 64-bit integer is undefined.
    return std::abs(number) < Limit ? static_cast<std::int64_t>(number) : 0;
  };
  const nlohmann::ordered_json role{
      {"roleId", whole(player->playerId)},
      {"roleName", player->playerName},
      {"roleLevel", whole(player->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL))},
      {"zoneId", server->serverId},
      {"zoneName", server->serverName},
  };
  // A name with invalid UTF-8 gets replacement characters; the default handler would make dump
  // throw.
  constexpr auto Lenient = nlohmann::ordered_json::error_handler_t::replace;
  _sdk->setExtendedData("loginGameRole", role.dump(-1, ' ', false, Lenient));
}

void AndroidZKBusiness::destroy() {
  // The member is emptied first, so a second call finds null and does nothing.
  if (auto sdk = std::exchange(_sdk, nullptr)) sdk->setListener({});
}

// Results of the SDK

void AndroidZKBusiness::callback(const std::string& type, int code, const Value& data) {
  // A type that is not listed here is ignored.
  if (type == "InitSDK") return inited(code);
  if (type == "Login") return logined(code);
  if (type == "Logout") return logouted();
  if (type == "Pay") return payed(code);
  if (type == "ZulvoCharge") return charged(code, data);
  if (type == "ExitSDK") return exited(code);
}

void AndroidZKBusiness::inited(int code) {
  if (code != 0) {
    return Managers::alerts().show("ZK SDK初始化失败，请重新登录游戏！", {ui::AFlagType::SURE},
                                   &GameUtil::restart, {.modalAble = true});
  }
  // Set before the event goes out, so that a listener asking isInited already gets true.
  _isInited = true;
  _sdk->createFloatButton();
  _sdk->showFloatButton(0, 0, true);
  launchInitComplete();
}

void AndroidZKBusiness::logined(int code) {
  constexpr int Cancelled = -600;
  // A player who closed the login gets no message and no event, and the state stays as it was.
  if (code == Cancelled) return;
  // The SDK may tell the session only once; a login right after another one is the same person's.
  std::string sessionId = code == 0 ? _sdk->sessionId() : "";
  // An empty id leaves the earlier one in place. Code 0 with "" therefore still goes on to
  // verification if a session was kept, and fails only if there was none.
  if (!sessionId.empty()) _sessionId = sessionId;
  if (code != 0 || _sessionId.empty()) {
    return Managers::alerts().show("登录失败！请稍后登录！", {}, {}, {.modalAble = true});
  }
  // This records the SDK's login only; the web service may still refuse it in the verification
  // that starts next.
  _isLogin = true;
  loginVerify(settings().webApi + "/ovlak/zk/android/loginVerify",
              runtime::formText({{"sid", _sessionId}, {"version", Mobile::versionNumber()}}));
}

void AndroidZKBusiness::launchAccLoginSuccess(const core::Ref<game::LoginVerifyData>& data) {
  // Filled in before the base class sends the event, so its listeners find the account's name set
  // to the platform's user id.
  data->userAcc = data->platformUid;
  Busines::launchAccLoginSuccess(data);
}

void AndroidZKBusiness::logouted() {
  _isLogin = false;
  _sessionId.clear();  // the next one to log in may be somebody else
  // The login view comes back by itself only in the enter window; elsewhere just the state is
  // cleared.
  if (PlatformSDKUtil::isInEnterWin()) openLoginUI();
}

void AndroidZKBusiness::payed(int code) {
  constexpr int Success = 0, OrderFailed = -2;
  if (code == Success) return launchPaySuccess();
  // Other codes send no event: a payment cancelled with -1, for example, ends silently here.
  if (code == OrderFailed) launchPayFail("充值下单失败！");
}

void AndroidZKBusiness::charged(int code, const Value& data) {
  constexpr int Success = -701, NotInited = -10, NotLogined = -11;
  if (code == Success) return launchPaySuccess();
  if (code == NotInited) return launchPayFail("尚未初始化");
  if (code == NotLogined) return launchPayFail("尚未登录");
  // Codes without a text of their own are shown with their number and the SDK's message.
  launchPayFail("未知错误：code=" + std::to_string(code) + ", msg=" + data.text());
}

void AndroidZKBusiness::exited(int code) {
  constexpr int Left = -702;
  // Any other code, such as -703 from a player who stays, leaves the game running. The SDK is
  // released before the application exits.
  if (code != Left) return;
  _sdk->release();
  runtime::device<runtime::Application>()->exit();
}

void AndroidZKBusiness::keyPressed(int key) {
  if (key == runtime::KeyEvent::Back) _sdk->openExitDialog();
}

}  // namespace app
