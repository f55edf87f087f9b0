#pragma once

#include "core/Contracts.h"
#include "runtime/display/Container.h"
#include "ui/buttons/Button.h"

namespace app {

/// The screen of a program that is too old to play with. It leads to the new one, and nowhere else.
class AppUpdaterUI : public runtime::Container, public core::IDestroy {
 public:
  AppUpdaterUI();
  /// Takes the web service's answer, which holds the address.
  void update(core::Ref<core::Dictionary> reponseData) { _reponseData = std::move(reponseData); }
  void destroy() override;

 private:
  void navigate();

  core::Ref<runtime::Node> _backdrop;
  core::Ref<ui::Button> _navigateBtn;
  core::Ref<core::Dictionary> _reponseData;
};

/// Asks the operator's web service whether this version of the program may still play. Only a clear
/// no keeps the player out.
class AppUpdater : public runtime::Counted {
 public:
  void checkUpdate(const std::string& platformID, core::Callback<> continueGame);
  void clear();

 private:
  void answered(const std::string& answer);

  core::Callback<> _continueGame;
  core::Ref<AppUpdaterUI> _screen;
};

}  // namespace app
