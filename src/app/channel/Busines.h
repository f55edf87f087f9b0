#pragma once

#include "app/channel/IBusines.h"
#include "game/state/player/LoginVerifyData.h"

namespace app {

/// The outcome of a login's verification: what the web service said, or why it said nothing.
struct LoginErrorCode {
  static constexpr int ERROR_CODE_NO_SERS = -3;   ///< verified, but there is nowhere to play
  static constexpr int ERROR_CODE_ABNORMAL = -2;  ///< an answer that cannot be read
  static constexpr int ERROR_CODE_NODATA = -1;    ///< no answer
  static constexpr int ERROR_CODE_SUCCESS = 0;
  static constexpr int ERROR_CODE_FAILED = 1;
  static constexpr int ERROR_CODE_PARAM = 2;
  static constexpr int ERROR_CODE_OTHER = 3;
};

/// What all channels share: the operator's web service has to verify each login.
class Busines : public IBusines {
 public:
  void destroy() override {}

 protected:
  /// Posts a form text; ends in one of the two login events.
  void loginVerify(const std::string& url, const std::string& verifyData);
  void loginVerifyReponse(const std::string& data);

  void launchInitComplete() { launch(BusinesEvent::TQ_INIT_COMPLETE); }
  void launchVerifyGameVersion() { launch(BusinesEvent::TQ_VERIFY_GAME_COMPLETE); }
  virtual void launchAccLoginSuccess(const core::Ref<game::LoginVerifyData>& data) {
    launch(BusinesEvent::TQ_ACC_LOGIN_SUCCESS, data);
  }
  void launchAccLoginFail(int errorCode) { launch(BusinesEvent::TQ_ACC_LOGIN_FAIL, errorCode); }
  void launchAccLogout() { launch(BusinesEvent::TQ_ACC_LOGOUT); }
  void launchPaySuccess() { launch(BusinesEvent::TQ_PAY_SUCCESS); }
  void launchPayFail(const std::string& tips) { launch(BusinesEvent::TQ_PAY_FAIL, tips); }

 private:
  void launch(const char* type, core::Value data = {}) {
    dispatch(core::make<BusinesEvent>(type, std::move(data)));
  }
};

}  // namespace app
