/*
 * Shows the server list from the login data and stores the chosen server in UserModel. The
 * proposed button and the tiles in the list are both ServerBtn, so one listener on the window
 * handles them all and closes it after the choice.
 */
#include "features/login/SelectServerWin.h"

#include "features/login/ServerBtn.h"
#include "game/state/player/UserModel.h"
#include "ui/scroll/VRollTile.h"

namespace features::login {

SelectServerWin::SelectServerWin() {
  centreModal(*_skin.root());
  showServers();
  on(ClickEvent::BUTTON_CLICK, {this, &SelectServerWin::choose});
}

void SelectServerWin::showServers() {
  constexpr int Columns = 2, Gap = 16;
  const Rect area = _skin.area("list");
  auto proposed = _skin.widget<ServerBtn>("proposed");
  auto servers = _skin.widget<VRollTile>("list", classOf<ServerBtn>(), Columns, Gap, Gap);
  servers->setSize(area.width, area.height);

  const Ref<LoginVerifyData> login = UserModel::getIns()->loginVerifyData();
  // Without login data the window opens with an empty list.
  if (!login) return;
  auto tiles = make<List>();
  for (const auto& server : login->serverDataList) {
    // The order is taken before the push, so the first server gets 0, which decides its badge. The
    // proposed button gets the same order and so the same badge as its tile.
    const int order = static_cast<int>(tiles->size());
    tiles->push(box(ServerBtn::Tile{server, order}));
    if (server->serverId == login->defaultsid) proposed->update(server, order);
  }
  servers->updateData(tiles);
}

void SelectServerWin::choose(const Event& click) {
  // Clicks of other buttons, such as one that closes the window, arrive here too and are passed
  // over.
  auto* tile = dynamic_cast<ServerBtn*>(click.target());
  if (!tile) return;
  UserModel::getIns()->setServerInfo(tile->serverInfo());
  close();
}

}  // namespace features::login
