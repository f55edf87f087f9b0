/*
 * Draws one server as a button with its name and a badge. The list fills it through setData, while
 * the window calls update directly for the proposed server.
 */
#include "features/login/ServerBtn.h"

#include "runtime/symbols/SymbolLibrary.h"
#include "ui/text/FontEmbed.h"

namespace features::login {

namespace {

// A closed server shows that whatever its place; among the open ones only the first is new.
const char* badgeOf(const ServerInfoData& server, int index) {
  if (server.isOpen == 0) return "ServerBtnOff";
  return index == 0 ? "ServerBtnNew" : "ServerBtnHot";
}

}  // namespace

ServerBtn::ServerBtn() {
  const Ref<Clip> skin = Skin("ServerBtn").root();
  // Measured before a badge is added, so the tile size does not depend on it.
  _width = skin->width();
  _height = skin->height();
  embedFont(FontEmbed::fontName());
  setSkinByMovie(skin);
}

void ServerBtn::update(const Ref<ServerInfoData>& serverInfo, int index) {
  _serverInfo = serverInfo;
  setLabel(serverInfo->serverName);
  // A tile can be filled again for another server, so the old badge has to go first.
  DisplayRemover::removeFromParent(std::exchange(_badge, nullptr));
  _badge = SymbolLibrary::program().createNode(badgeOf(*serverInfo, index));
  addChild(_badge);
}

void ServerBtn::setData(const Value& data) {
  _data = data;
  if (auto tile = unbox<Tile>(data)) update(tile->info, tile->order);
}

}  // namespace features::login
