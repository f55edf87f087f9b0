#pragma once

#include "core/Console.h"
#include "runtime/display/Container.h"
#include "runtime/display/Stage.h"

namespace app {

/// The start of the program and of the game in it, and what screens ask of the application.
class GameUtil {
 public:
  /// Starts everything; the document lies on the stage and holds all that the game shows.
  static void setup(const core::Ref<runtime::Container>& document);
  /// Drops everything and begins again with the login. It mends whatever made the game unusable.
  static void restart();

  /// Where the log goes from the next set-up on. The one for players is silent.
  static std::shared_ptr<core::ICustomConsole> console;

  static void openUserLogin();
  static void userEnterGame();
  static void manageAccount();
  static void pay(double money, const core::Ref<core::Dictionary>& goodsInfo);
  static void payResultsNotify(int code, const core::Value& billId);

 private:
  // Once for the process
  static void waitForUpright(runtime::Stage& stage);
  static void onResize();
  static void splash();
  static void splashComplete();
  static void init();
  static void adaptSetting();
  static void necessaryInit();

  // Once for each start of the game
  static void start();
  static void stop();
};

/// The root of the display, which starts the program as it is made.
class Trevane_ANDROID_ZK : public runtime::Container {
 public:
  explicit Trevane_ANDROID_ZK(runtime::Stage& stage) {
    stage.addChild(this);
    GameUtil::setup(this);
  }
};

}  // namespace app
