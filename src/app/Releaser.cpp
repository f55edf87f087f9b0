/*
 * Ties the common road of Runner to the object of the distribution channel, whose events drive it.
 * start() leads to the channel's init, then to a version check by the channel or by Runner, and
 * from there to the enter window and the channel's login. A successful login only stores its data
 * in UserModel; entering the game is a later step that reads it there. Payments go through one
 * Payment object, made at the first purchase, to which the channel's results are passed on.
 */
#include "app/Releaser.h"

#include "app/GameUtil.h"
#include "app/channel/Busines.h"
#include "app/channel/SDKUtil.h"
#include "core/time/EnterFrameMgr.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/player/UserModel.h"
#include "ui/alert/AlertMgr.h"

namespace app {

using core::Managers;
using core::Ref;
using game::UserModel;
using ui::AFlagType;

namespace {

const core::Value& dataOf(const runtime::Event& event) {
  // The cast is unchecked, so only handlers of events sent as BusinesEvent may use this.
  return static_cast<const BusinesEvent&>(event).data;
}

// The text is put between the headline and the closing words of loginFailed(). ERROR_CODE_PARAM
// gives "登录验证失败:请求参数错误，请重新登录游戏！", and an unknown code adds nothing.
const char* reasonOf(int loginError) {
  switch (loginError) {
    case LoginErrorCode::ERROR_CODE_NO_SERS:
      return "登录服务器列表为空";
    case LoginErrorCode::ERROR_CODE_ABNORMAL:
      return ":登录数据解析异常";
    case LoginErrorCode::ERROR_CODE_NODATA:
      return ":登录数据丢失";
    case LoginErrorCode::ERROR_CODE_FAILED:
      return ":平台验证失败";
    case LoginErrorCode::ERROR_CODE_PARAM:
      return ":请求参数错误";
    case LoginErrorCode::ERROR_CODE_OTHER:
      return ":其他错误";
    default:
      return "";
  }
}

}  // namespace

// The handlers are bound here, before start() can set off init(), so that no early answer of the
// channel is missed.
Releaser::Releaser() : _busines(BusinessFactory::getBusines()) {
  _busines->on(BusinesEvent::TQ_INIT_COMPLETE, {this, &Releaser::inited});
  _busines->on(BusinesEvent::TQ_VERIFY_GAME_COMPLETE, {this, &Releaser::continueGame});
  _busines->on(BusinesEvent::TQ_ACC_LOGIN_SUCCESS, {this, &Releaser::loginSucceeded});
  _busines->on(BusinesEvent::TQ_ACC_LOGIN_FAIL, {this, &Releaser::loginFailed});
  _busines->on(BusinesEvent::TQ_ACC_LOGOUT, &GameUtil::restart);
  _busines->on(BusinesEvent::TQ_PAY_SUCCESS, {this, &Releaser::paySucceeded});
  _busines->on(BusinesEvent::TQ_PAY_FAIL, {this, &Releaser::payFailed});
}

void Releaser::start() {
  Runner::start();
  Managers::enterframes().callLater({this, &Releaser::startBusines});
}

void Releaser::stop() {
  Runner::stop();
  if (_payment) _payment->stopAllTask();
}

void Releaser::startBusines() {
  // A channel that is already initialised is not asked again; its step is taken directly.
  // Otherwise TQ_INIT_COMPLETE leads to inited().
  _busines->isInited() ? inited() : _busines->init();
}

void Releaser::inited() {
  game::AnalyticsMgr& analytics = game::AnalyticsMgr::instance();
  analytics.setChannelID(_busines->platfromID());
  analytics.setAccountType(game::AnalyticsAccountType::REGISTERED);
  // Just one of the two checks runs. The channel's own reports through TQ_VERIFY_GAME_COMPLETE,
  // the other through Runner's updater, and both end in continueGame().
  if (_busines->provideUpdate()) return _busines->verifyGameVersion();
  verifyGameVersion(_busines->platfromID());
}

// Login

void Releaser::openLoginUI() {
  if (_busines->isLogined()) {
    userLogout();
    // Some channels show their login by themselves after a logout; opening it here too would show
    // it twice.
    if (_busines->provideLogOutPushLoginUI()) return;
  }
  _busines->openLoginUI();
}

void Releaser::userLogout() {
  // Without this data userEnterGame() sends the player back to the login, so the old account
  // cannot be used to enter.
  UserModel::getIns()->setLoginVerifyData(nullptr);
  _busines->accLogout();
}

void Releaser::loginSucceeded(const runtime::Event& event) {
  userLoginVerified(dataOf(event).as<game::LoginVerifyData>());
}

void Releaser::loginFailed(const runtime::Event& event) {
  const std::string reason = reasonOf(dataOf(event).integer());
  Managers::alerts().show("登录验证失败" + reason + "，请重新登录游戏！", {AFlagType::SURE},
                          [](int flag) {
                            if (flag == AFlagType::SURE) GameUtil::restart();
                          });
}

void Releaser::initCommunica() {
  auto user = UserModel::getIns();
  // The chosen server must be set by now; userEnterGame() has seen to that before the update and
  // preloading began.
  SDKUtil::reportLoginServerInfo(_busines->loginReportUrl(), user->platformId(),
                                 user->platformUid(), user->serverInfo()->serverId);
  Runner::initCommunica();
}

// Payment

void Releaser::pay(double money, const Ref<core::Dictionary>& goodsInfo) {
  if (!_busines->isOpenRecharge()) return Managers::alerts().show("暂未开放充值！");
  if (!_payment) _payment = core::make<Payment>(_busines);
  _payment->launch(money, goodsInfo);
}

void Releaser::payResultsNotify(int code, const core::Value& billId) {
  // Before the first purchase there is no Payment, and the result is dropped.
  if (_payment) _payment->payResultsNotify(code, billId);
}

void Releaser::paySucceeded() {
  if (_payment) _payment->sdkPaySuccess();
}

void Releaser::payFailed(const runtime::Event& event) {
  const std::string& tips = dataOf(event).heldText();
  // An empty text shows no alert, but the payment is still told of the failure.
  if (!tips.empty()) Managers::alerts().show(tips, {AFlagType::SURE});
  if (_payment) _payment->sdkPayFail();
}

}  // namespace app
