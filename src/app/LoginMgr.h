#pragma once

namespace app {

/// The way from the accepted login to the first screen.
struct LoginMgr {
  /// Asks for all that the first screens need; the login bundle comes last.
  static void requestPreData();
  /// Goes on once the login bundle is in the models.
  static void initGameMgrs();

  // A new player sees the prologue first: an animation, and behind it three fights.
  static void playPrologue();
  static void handlerAtkPointHandler();

 private:
  static void habitInitComplete();
  static void enterScreen();
  static void getRefreshData();
};

}  // namespace app
