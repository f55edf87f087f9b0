#include "features/login/UserEnterWin.h"

#include "core/Mobile.h"
#include "core/views/Align.h"
#include "core/views/DisplayRemover.h"
#include "core/views/WindowMgr.h"
#include "features/login/SelectServerWin.h"
#include "game/state/Links.h"
#include "game/state/player/UserModel.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace features::login {

using core::Ref;
using data::UpdateType;
using game::UserModel;
using runtime::Clip;
using runtime::make;
using runtime::PointerEvent;
using runtime::TextField;

UserEnterWin::UserEnterWin() : _enterBtn(make<ui::Button>()), _selectBtn(make<ui::Button>()) {
  auto skin = runtime::SymbolLibrary::program().create<Clip>("MainView");
  addChild(skin);
  _enterBtn->setSkinByMovie(skin->child<Clip>("enterBtn"));
  _selectBtn->setSkinByMovie(skin->child<Clip>("selectBtn"));
  _account = make<ui::EmfontTF>(skin->child<TextField>("account"));
  _serverId = make<ui::EmfontTF>(skin->child<TextField>("serverId"));
  _accountArea = skin->child<Clip>("accountArea");
  _accountArea->setTouchChildren(false);
  showAccount();
  showServer();

  constexpr double belowWindow = 50;
  updateAlign(core::Align::CNETER);
  setY(core::Mobile::rootHeight() - belowWindow - height());
  on(PointerEvent::Click, {this, &UserEnterWin::clicked});
}

void UserEnterWin::updateData(const core::Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_USER_LOGIN_VERIFY)) showAccount();
  if (typeStack.contains(UpdateType::UPDATE_USER_SELECT_SERVER)) showServer();
}

void UserEnterWin::showAccount() {
  const Ref<UserModel> user = UserModel::getIns();
  bool loggedIn = user->loginVerifyData() != nullptr;
  _account->setText(loggedIn ? user->account() : "点击选择帐号");
  _selectBtn->setVisible(loggedIn);
}

void UserEnterWin::showServer() {
  const Ref<game::ServerInfoData> server = UserModel::getIns()->serverInfo();
  _serverId->setText(server ? server->serverName : "");
}

void UserEnterWin::clicked(const runtime::Event& event) {
  const runtime::EventDispatcher* part = event.target();
  if (part == _enterBtn.get()) {
    game::links().userEnterGame();
  } else if (part == _selectBtn.get()) {
    core::Managers::windows().open<SelectServerWin>();
  } else if (part == _accountArea.get()) {
    game::links().openUserLogin();
  }
}

void UserEnterWin::destroy() {
  off(PointerEvent::Click, {this, &UserEnterWin::clicked});
  core::DisplayRemover::thoroughClearContainer(this);
  Window::destroy();
}

}  // namespace features::login
