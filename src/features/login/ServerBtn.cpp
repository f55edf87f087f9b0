#include "features/login/ServerBtn.h"

#include "core/views/DisplayRemover.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/text/FontEmbed.h"

namespace features::login {

using core::Ref;
using game::ServerInfoData;
using runtime::SymbolLibrary;

namespace {

const char* badgeOf(const ServerInfoData& server, int index) {
  if (server.isOpen == 0) return "ServerBtnOff";
  return index == 0 ? "ServerBtnNew" : "ServerBtnHot";
}

}  // namespace

ServerBtn::ServerBtn() {
  auto skin = SymbolLibrary::program().create<runtime::Clip>("ServerBtn");
  _width = skin->width();
  _height = skin->height();
  embedFont(ui::FontEmbed::fontName());
  setSkinByMovie(skin);
}

void ServerBtn::update(const Ref<ServerInfoData>& serverInfo, int index) {
  _serverInfo = serverInfo;
  setLabel(serverInfo->serverName);
  core::DisplayRemover::removeFromParent(std::exchange(_badge, nullptr));
  _badge = SymbolLibrary::program().createNode(badgeOf(*serverInfo, index));
  addChild(_badge);
}

void ServerBtn::setData(const core::Value& data) {
  _data = data;
  if (Ref<core::Dictionary> tile = data.dictionary()) {
    update(tile->at("info").as<ServerInfoData>(), tile->at("order").integer());
  }
}

void ServerBtn::destroy() {
  core::DisplayRemover::removeFromParent(std::exchange(_badge, nullptr));
  Button::destroy();
}

}  // namespace features::login
