#pragma once

#include "app/update/PkgUpdater.h"
#include "app/update/VersionValidator.h"

namespace app {

/// Brings the game's content up to date before anything of it is loaded: offers the player what the
/// resource host has newer, installs it, and tells the loaders where each file is.
///
/// Any failure ends in an alert that restarts the game. What was installed before works then, and
/// the update starts anew.
class ResUpdater : public runtime::Counted {
 public:
  /// `updatedCall` is called once the loaders can load, also when the player wants no update.
  void update(Callback<> updatedCall);
  /// Ends an update that runs, and takes its panel away.
  void clear();

  /// For the steps of an update.
  static void errorAlert(const std::string& tip);
  /// Throws away all that was installed: the next start uses the packaged files and offers the
  /// newest package again. False when there was nothing.
  static bool forgetCache();

 private:
  void verified(const VersionValidator::Versions& newer);
  void answered(const VersionValidator::Versions& newer, int flag);
  void installed();
  void initTactics();
  void restart();

  static inline core::Weak<ResUpdater> _running;

  Callback<> _updatedCall;
  Ref<ResUpdateUI> _panel;
  Ref<VersionValidator> _validator;
  Ref<PkgUpdater> _pkgUpdater;
};

}  // namespace app
