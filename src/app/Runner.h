#pragma once

#include "app/AppUpdater.h"
#include "app/Preloader.h"
#include "app/update/ResUpdater.h"
#include "game/state/player/LoginVerifyData.h"

namespace app {

/// The road from the icon into the game, as far as it is the same for every distribution channel:
/// version check, enter window, content update, preloading, connection.
class Runner : public runtime::Counted {
 public:
  Runner();

  virtual void start();
  virtual void stop();

  virtual void openLoginUI() {}
  /// Goes on from the enter window once account and server allow it.
  void userEnterGame();

 protected:
  void verifyGameVersion(const std::string& platformID);
  void continueGame();
  void userLoginVerified(const core::Ref<game::LoginVerifyData>& loginVerifyData);

  void verifyResVersion();
  /// Makes the controllers and the connector to the chosen server.
  virtual void initCommunica();
  static void installControllers();

 private:
  void resUpdated();
  void preloaded();
  void requestTimeout();
  void brokenLink();

  core::Ref<AppUpdater> _appUpdater;
  const core::Ref<ResUpdater> _resUpdater;
  const core::Ref<Preloader> _preloader;
};

}  // namespace app
