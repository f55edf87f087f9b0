#include "features/login/SelectServerWin.h"

#include "core/views/Align.h"
#include "core/views/DisplayRemover.h"
#include "core/views/WindowMgr.h"
#include "game/state/player/UserModel.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace features::login {

using core::Ref;
using core::Value;
using game::UserModel;
using runtime::Clip;
using runtime::make;
using ui::ClickEvent;

namespace {

constexpr int Columns = 2, Gap = 16;

Value tileOf(const Ref<game::ServerInfoData>& server, int order) {
  auto tile = make<core::Dictionary>(core::Dictionary::Form::Record);
  tile->put("info", server);
  tile->put("order", order);
  return tile;
}

}  // namespace

SelectServerWin::SelectServerWin()
    : _proposed(make<ServerBtn>()),
      _servers(make<ui::VRollTile>(core::classOf<ServerBtn>(), Columns, Gap, Gap)) {
  setModalAble(true);
  auto skin = runtime::SymbolLibrary::program().create<Clip>("SeleceServerView");
  addChild(skin);
  _captions = ui::BitmapTextUtil::findTFInContainer(*skin);

  const Ref<Clip> proposedPlace = skin->child<Clip>("proposed"), list = skin->child<Clip>("list");
  _proposed->setPosition(proposedPlace->x(), proposedPlace->y());
  _servers->setPosition(list->x(), list->y());
  _servers->setSize(list->width(), list->height());
  addChild(_proposed);
  addChild(_servers);
  showServers();

  updateAlign(core::Align::CENTER_MIDDLE, skin->width(), skin->height());
  on(ClickEvent::BUTTON_CLICK, {this, &SelectServerWin::clicked});
}

void SelectServerWin::showServers() {
  const Ref<game::LoginVerifyData> login = UserModel::getIns()->loginVerifyData();
  if (!login) return;
  auto tiles = make<core::List>();
  for (const auto& server : login->serverDataList) {
    int order = static_cast<int>(tiles->size());
    tiles->push(tileOf(server, order));
    if (server->serverId == login->defaultsid) _proposed->update(server, order);
  }
  _servers->updateData(tiles);
}

void SelectServerWin::clicked(const runtime::Event& event) {
  auto* tile = dynamic_cast<ServerBtn*>(event.target());
  if (!tile) return;
  UserModel::getIns()->setServerInfo(tile->serverInfo());
  core::Managers::windows().close(this);
}

void SelectServerWin::destroy() {
  off(ClickEvent::BUTTON_CLICK, {this, &SelectServerWin::clicked});
  core::DisplayRemover::thoroughClearContainer(this);
  Window::destroy();
}

}  // namespace features::login
