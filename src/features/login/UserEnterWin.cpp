/*
 * Offers login, choice of server and entry, and keeps two texts in step with `UserModel`. The
 * constructor draws both once; after that `updateData` redraws just the part whose topic has come
 * in.
 */
#include "features/login/UserEnterWin.h"

#include "features/login/SelectServerWin.h"
#include "game/state/Links.h"
#include "game/state/player/UserModel.h"

namespace features::login {

UserEnterWin::UserEnterWin() {
  _skin.button("enterBtn", [] { game::links().userEnterGame(); });
  _skin.button("selectBtn", [] { Managers::windows().open<SelectServerWin>(); });
  _skin.onTap("accountArea", [] { game::links().openUserLogin(); });
  showAccount();
  showServer();

  constexpr double BelowWindow = 50;
  updateAlign(Align::CNETER);
  // With a root height of 1000 and a window height of 300, y becomes 650, which leaves 50 free
  // below.
  setY(Mobile::rootHeight() - BelowWindow - height());
}

void UserEnterWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_USER_LOGIN_VERIFY)) showAccount();
  if (typeStack.contains(UpdateType::UPDATE_USER_SELECT_SERVER)) showServer();
}

void UserEnterWin::showAccount() {
  const Ref<UserModel> user = UserModel::getIns();
  // Being logged in is judged by the verify data, not by the account's name; without it no server
  // can be selected.
  const bool loggedIn = user->loginVerifyData() != nullptr;
  _skin.text("account")->setText(loggedIn ? user->account() : "点击选择帐号");
  _skin.show("selectBtn", loggedIn);
}

void UserEnterWin::showServer() {
  const Ref<ServerInfoData> server = UserModel::getIns()->serverInfo();
  _skin.text("serverId")->setText(server ? server->serverName : "");
}

}  // namespace features::login
