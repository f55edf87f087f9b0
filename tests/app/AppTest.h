/*
 * Starts the whole program inside a test with replaced devices and puts the global state back
 * afterwards. The constructor installs the devices and the account, and a test then calls launch()
 * and waits with the helpers. These advance the simulated steps until a condition holds, so a
 * result that never comes ends in false instead of a hang.
 */
#pragma once

#include <filesystem>
#include <unistd.h>

#include "app/GameUtil.h"
#include "app/Register.h"
#include "app/Releaser.h"
#include "app/Settings.h"
#include "app/channel/StandInSdk.h"
#include "core/Mobile.h"
#include "core/views/SceneMgr.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "net/Links.h"
#include "support/Alert.h"
#include "support/ManagedTest.h"
#include "support/ScriptedApplication.h"
#include "support/StandIn.h"

namespace app {

/// The whole program in one process: the packed game, a channel where "veteran" is logged in at
/// once, and the stand-in server.
class AppTest : public support::ManagedTest {
 protected:
  AppTest() {
    // The game folder is looked up beside the test's executable, so the working directory does not
    // matter.
    runtime::device<runtime::Files>() = core::make<runtime::Files>(
        std::filesystem::read_symlink("/proc/self/exe").parent_path() / "game", "");
    runtime::device<runtime::Application>() = application;
    runtime::device<GameSdk>() = sdk;
    runtime::device<Releaser>() = Releaser::standard();
    settings().account = "veteran";
    // Comes last, so that registration finds the test's devices and account in place.
    registerApp();
  }
  void TearDown() override {
    // These steps have to run while the test's devices are still installed.
    steps.run(100);  // a restart may be under way
    Releaser::instance().stop();
    ManagedTest::TearDown();
    core::Mobile::initRoot(nullptr, nullptr);
    core::Mobile::initConfig(false, false);
    core::Mobile::initTimezone(0);
    ui::Button::initSound(nullptr);
    settings() = {};
    net::links() = _netLinks;
    game::links() = _gameLinks;
    runtime::device<GameSdk>() = _sdkBefore;
    runtime::device<runtime::Application>() = _applicationBefore;
    runtime::device<runtime::Files>() = _filesBefore;
    // A new one, since the one used by the test has been stopped.
    runtime::device<Releaser>() = Releaser::standard();
  }

  void launch() { core::make<Trevane_ANDROID_ZK>(*stage); }

  /// Lets time pass until the condition holds; files are read by another thread meanwhile.
  template <class Condition>
  bool becomes(Condition condition) {
    // Each turn advances 10 steps of simulated time and sleeps 50 microseconds, so giving up takes
    // 30000 steps and at least 0.15 real seconds. A condition that already holds costs no time.
    for (int turn = 0; turn < 3000; ++turn) {
      if (condition()) return true;
      steps.run(10);
      ::usleep(50);
    }
    return false;
  }
  bool says(const std::string& message) {
    return becomes([&] { return support::Alert::message() == message; });
  }
  bool isLoggedIn() {
    return becomes([] { return game::UserModel::getIns()->loginVerifyData() != nullptr; });
  }
  /// From wherever the road is before the enter button to its end.
  bool entersGame() {
    // This waits for the login data; without it the enter button is not tried.
    if (!isLoggedIn()) return false;
    GameUtil::userEnterGame();
    return becomes([] { return game::pages::mainScene.shown(); });
  }

 private:
  // Members are filled in order and before the constructor's body, so these hold the state from
  // before the test.
  const core::Ref<runtime::Files> _filesBefore = runtime::device<runtime::Files>();
  const core::Ref<runtime::Application> _applicationBefore =
      runtime::device<runtime::Application>();
  const core::Ref<GameSdk> _sdkBefore = runtime::device<GameSdk>();
  const net::Links _netLinks = net::links();
  const game::Links _gameLinks = game::links();

 protected:
  support::StandIn standIn;
  const core::Ref<support::ScriptedApplication> application =
      core::make<support::ScriptedApplication>();
  const core::Ref<StandInSdk> sdk = core::make<StandInSdk>();
  const core::Ref<runtime::Stage> stage = core::make<runtime::Stage>(640, 960);
  // Must stay below stage, which it needs when it is built.
  support::Alert alert{*stage, steps};
};

}  // namespace app
