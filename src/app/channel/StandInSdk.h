#pragma once

#include <map>

#include "app/channel/GameSdk.h"
#include "runtime/display/Container.h"

namespace app {

/// Stands in for a channel's SDK on a machine without one. An account is whatever name is typed in,
/// or the one of the settings. Paying is a question, whose yes is told to the web service.
class StandInSdk : public GameSdk {
 public:
  /// Codes to report in place of a success, by the type of the result: `codes["Login"] = 7`.
  std::map<std::string, int> codes;

  void setLogLevel(int) override {}
  void setOrientation(int) override {}
  void setLoginType(int) override {}
  void initSDK(bool, int, int, int, int, const std::string&, bool, bool) override;
  void createFloatButton() override {}
  void showFloatButton(int, int, bool) override {}
  void login(bool, const std::string& title, const core::Value&) override;
  std::string sessionId() override { return _account; }
  void logout() override;
  void pay(bool, const Order& order) override;
  void setExtendedData(const std::string&, const std::string&) override {}
  void openExitDialog() override;
  void release() override;

 private:
  /// Reports in the next turn.
  void answer(const std::string& type, int code, const std::string& data = "");
  void loggedIn(const std::string& account);
  void paid(const Order& order);

  enum class Panel { Question, Account, Exit };
  using Answered = core::Callback<bool, const std::string&>;  ///< yes or no, and what was typed
  /// Takes the place of an open one, which then gets no answer; only the question whether to
  /// leave lies over it for its time.
  void openPanel(Panel kind, const std::string& title, const std::string& content,
                 Answered answered);
  static void close(core::Ref<runtime::Container>& panel);
  void focusAccount();

  std::string _account, _lastAccount = "player";
  core::Ref<runtime::Container> _panel, _exitPanel;
};

}  // namespace app
