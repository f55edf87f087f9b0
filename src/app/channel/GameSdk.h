#pragma once

#include "core/Contracts.h"
#include "runtime/devices/Device.h"

namespace app {

/// The distribution channel's game SDK: its accounts, its payment and its question before the game
/// is left. Only `AndroidZKBusiness` talks to it, through `device<GameSdk>()`. Parameters without a
/// name are switches of its own.
class GameSdk : public runtime::Counted {
 public:
  /// Where no channel is, a stand-in with small panels of its own.
  static core::Ref<GameSdk> standard();

  /// Every result comes later: what was asked, a code, and more about it.
  using Listener = core::Callback<const std::string&, int, const core::Value&>;
  void setListener(Listener listener) { _listener = std::move(listener); }

  virtual void setLogLevel(int level) = 0;
  virtual void setOrientation(int orientation) = 0;
  virtual void setLoginType(int type) = 0;
  /// Reports "InitSDK".
  virtual void initSDK(bool debugMode, int logLevel, int gameId, int developerId, int,
                       const std::string& gameName, bool, bool) = 0;
  virtual void createFloatButton() = 0;
  virtual void showFloatButton(int x, int y, bool visible) = 0;

  /// Reports "Login".
  virtual void login(bool, const std::string& title, const core::Value& data) = 0;
  /// Proves to the web service who is logged in; "" when nobody is. It is a secret.
  virtual std::string sessionId() = 0;
  virtual void logout() = 0;  ///< reports "Logout"

  struct Order {
    int price = 0;
    int serverId = 0;
    std::string roleId, roleName, roleLevel;
    std::string billNo, extraInfo;
  };
  virtual void pay(bool, const Order& order) = 0;  ///< reports "Pay" or "ZulvoCharge"
  virtual void setExtendedData(const std::string& key, const std::string& json) = 0;

  virtual void openExitDialog() = 0;  ///< reports "ExitSDK"
  virtual void release() = 0;

 protected:
  void report(const std::string& type, int code, const core::Value& data = {}) {
    const Listener kept = _listener;
    kept(type, code, data);
  }

 private:
  Listener _listener;
};

}  // namespace app
