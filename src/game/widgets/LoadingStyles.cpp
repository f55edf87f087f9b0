/*
 * Builds the waiting views and hooks the network one into `net::links`. Each time a view enters
 * the stage it is fitted to the current root size and picks a hint for the player's level.
 * `NetLoadStyle` then also shows the text that the link left in its static `netMatters`.
 */
#include "game/widgets/LoadingStyles.h"

#include "core/Mobile.h"
#include "core/views/Align.h"
#include "core/views/DisplayRemover.h"
#include "data/LoadingMgr.h"
#include "data/tables/Configs.h"
#include "data/tables/LocalDataMgr.h"
#include "game/Words.h"
#include "game/state/player/UserModel.h"
#include "net/Links.h"
#include "runtime/devices/Device.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace game {

BaseLoading::BaseLoading() : _backdrop(SymbolLibrary::program().createNode("OnePixeSelf")) {
  setCacheAble(true);
  addChild(_backdrop);
  const Skin skin(*this, "LoadingUI");
  _panel = skin.root();
  _stateTxt = skin.text("stateTxt");
  _descTxt = skin.text("descTxt");
}

void BaseLoading::enteredStage() {
  const double width = Mobile::rootWidth(), height = Mobile::rootHeight();
  _backdrop->setWidth(width);
  _backdrop->setHeight(height);
  Align::update(*_panel, Align::CENTER_MIDDLE, width, height);
  _descTxt->setHtmlText(chooseHint());
}

std::string BaseLoading::chooseHint() {
  using data::LoadingDescConfig;
  // The view may show before the hint table has been loaded, so a fixed text stands in.
  if (!data::LocalDataMgr::isCfgLoaded<LoadingDescConfig>()) return "多注意小提示或许能得到帮助";
  const int level = playerLevel();
  std::vector<std::string> hints;
  for (const auto& row : data::LocalDataMgr::getAllCfgsByName<LoadingDescConfig>()) {
    // "10_20" is cut into "10" and "20". Without a "_", `find` gives `npos`; the two `std::min`
    // calls then keep the positions within the text, as `substr` throws beyond its end.
    const std::size_t split = std::min(row->level.find('_'), row->level.size());
    const Value lowest(row->level.substr(0, split));
    const Value highest(row->level.substr(std::min(split + 1, row->level.size())));
    if (lowest.integer() <= level && level <= highest.integer()) hints.push_back(row->content);
  }
  if (hints.empty()) return "累死了，来跟我一起休息下吧！";
  // Four hints and a random 0.6 give 2.4, cut down to index 2. The random number has to stay below
  // 1, or the index would pass the end.
  return hints[static_cast<std::size_t>(hints.size() * runtime::randomNumber())];
}

void BaseLoading::destroy() {
  _stateTxt->destroy();
  _descTxt->destroy();
  core::DisplayRemover::thoroughClearContainer(this);
  Gui::destroy();
}

void NetLoadStyle::enteredStage() {
  BaseLoading::enteredStage();
  _stateTxt->setText(netMatters);
}

void registerLoadingStyles() {
  runtime::describe<FileLoadStyle>("com.view.loading.FileLoadStyle");
  runtime::describe<NetLoadStyle>("com.view.loading.NetLoadStyle");
  net::links().showNetLoading = [](const std::string& netMatters, bool atOnce) {
    // Set before the view is added, because `enteredStage` reads it.
    NetLoadStyle::netMatters = netMatters;
    if (atOnce) {
      Managers::loadings().add(core::classOf<NetLoadStyle>(), 0);
    } else {
      Managers::loadings().add(core::classOf<NetLoadStyle>());
    }
  };
  net::links().removeNetLoading = [] {
    Managers::loadings().remove(core::classOf<NetLoadStyle>());
  };
}

}  // namespace game
