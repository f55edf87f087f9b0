#pragma once

#include "core/models/ICareData.h"
#include "core/views/Window.h"
#include "ui/buttons/Button.h"
#include "ui/text/EmfontTF.h"

namespace features::login {

/// The first window in which the player acts: it shows the account and the chosen server, and lets
/// the player in.
class UserEnterWin : public core::Window, public core::ICareData {
 public:
  UserEnterWin();
  void updateData(const core::Topics& typeStack) override;
  void destroy() override;

 private:
  void showAccount();
  void showServer();
  void clicked(const runtime::Event& event);

  core::Ref<ui::Button> _enterBtn, _selectBtn;
  core::Ref<runtime::Container> _accountArea;
  core::Ref<ui::EmfontTF> _account, _serverId;
};

}  // namespace features::login
