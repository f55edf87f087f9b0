/*
 * Shows the player's name, level and server in a skin from the symbol library, and hands a click
 * on its button to the account link. The texts are read from `UserModel` at each `refresh`;
 * nothing here follows later changes by itself.
 */
#include "app/LoggedInScene.h"

#include "core/views/DisplayRemover.h"
#include "game/state/Links.h"
#include "game/state/player/UserModel.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"

namespace app {

LoggedInScene::LoggedInScene()
    : _skin(runtime::SymbolLibrary::program().create<runtime::Container>("LoggedInMc")) {
  addChild(_skin);
  _accountBtn->setSkinByMovie(_skin->child<runtime::Clip>("accountBtn"));
  _accountBtn->on(ui::ClickEvent::BUTTON_CLICK, [] { game::links().manageAccount(); });
}

void LoggedInScene::refresh(const core::Value&) {
  const core::Ref<game::UserModel> user = game::UserModel::getIns();
  double level = user->getAttributeValue(game::PlayerAttributeKeys::PLAYER_LEVEL);
  auto show = [&](const char* field, const std::string& text) {
    _skin->child<runtime::TextField>(field)->setText(text);
  };
  show("nameTF", user->playerName);
  show("levelTF", core::Value(level).text() + "级");
  // Without server info the field is blanked, so no earlier name stays in it.
  show("serverTF", user->serverInfo() ? user->serverInfo()->serverName : "");
}

void LoggedInScene::destroy() {
  core::DisplayRemover::thoroughClearContainer(this);
  Scene::destroy();
}

}  // namespace app
