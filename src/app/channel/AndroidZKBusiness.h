#pragma once

#include "app/GeneralSplash.h"
#include "app/channel/Busines.h"
#include "app/channel/GameSdk.h"

namespace app {

/// The ids of the channels that editions of the game are made for.
struct PlatFormID {
  static constexpr const char* ANDROID_ZK = "4";
};

/// How this edition uses the channel's SDK.
struct ZKSDKSetting {
  static constexpr bool isOpenRecharge = true;
  static constexpr bool DEBUG_MODE = false;
  static constexpr int LOGLEVEL_DEBUG = 2;
  static constexpr int ORIENTATION = 0;              ///< upright
  static constexpr int ZKLOGIN_TYPE_USE_WIDGET = 1;  ///< the SDK's own login view
};

/// The channel of this edition. It lives as long as the program, also through restarts of the game.
class AndroidZKBusiness : public Busines {
 public:
  AndroidZKBusiness();

  bool provideUpdate() const override { return false; }
  bool provideLogOutPushLoginUI() const override { return false; }
  bool isOpenRecharge() const override { return ZKSDKSetting::isOpenRecharge; }
  std::string loginReportUrl() const override;
  std::string platfromID() const override { return PlatFormID::ANDROID_ZK; }
  bool isInited() const override { return _isInited; }
  bool isLogined() const override { return _isLogin; }

  void splash(core::Callback<> callback) override;
  void init() override;
  void verifyGameVersion() override { launchVerifyGameVersion(); }
  void openLoginUI() override;
  void manageAcc() override;
  void accLogout() override { _sdk->logout(); }
  void pay(const BillInfo& billInfo) override;
  void loginGameRole() override;
  void destroy() override;

 protected:
  void launchAccLoginSuccess(const core::Ref<game::LoginVerifyData>& data) override;

 private:
  void callback(const std::string& type, int code, const core::Value& data);
  void inited(int code);
  void logined(int code);
  void logouted();
  void payed(int code);
  void charged(int code, const core::Value& data);
  void exited(int code);
  void keyPressed(int key);

  core::Ref<GameSdk> _sdk;
  core::Ref<GeneralSplash> _splash;
  std::string _sessionId;  ///< a secret
  bool _isInited = false, _isLogin = false;
};

}  // namespace app
