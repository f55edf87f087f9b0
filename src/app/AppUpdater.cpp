/*
 * Sends the platform, the version and the app id to the web service and waits for its JSON answer
 * behind a loading display. `answered` then either runs the stored callback, so that the game goes
 * on, or puts up a screen whose button opens the address from that same answer. An empty or
 * unreadable answer, or one with another code, lets the game go on.
 */
#include "app/AppUpdater.h"

#include "app/Json.h"
#include "app/Settings.h"
#include "core/Console.h"
#include "core/Mobile.h"
#include "core/views/Align.h"
#include "core/views/DisplayRemover.h"
#include "core/views/LayerMgr.h"
#include "data/LoadingMgr.h"
#include "game/widgets/LoadingStyles.h"
#include "net/HttpMgr.h"
#include "runtime/devices/Application.h"
#include "runtime/devices/Device.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/Skin.h"

namespace app {

using core::Align;
using core::Dictionary;
using core::Managers;
using core::Mobile;
using core::Ref;
using game::NetLoadStyle;
using runtime::SymbolLibrary;

namespace {

/// Names in the web service's answer.
struct AppUpdJsonKey {
  static constexpr const char* ERROR_CODE = "error_code";
  static constexpr const char* APP_INFO = "apkUrl";
  static constexpr const char* APP_URL = "url";  ///< in `APP_INFO`
};
constexpr int UpdateDemanded = 3;

}  // namespace

AppUpdaterUI::AppUpdaterUI()
    : _backdrop(SymbolLibrary::program().createNode("OnePixeSelf")),
      _navigateBtn(core::make<ui::Button>()) {
  const double width = Mobile::rootWidth(), height = Mobile::rootHeight();
  _backdrop->setWidth(width);
  _backdrop->setHeight(height);
  addChild(_backdrop);

  const ui::Skin panel(*this, "AppUpdUI");
  Align::update(*panel.root(), Align::CENTER_MIDDLE, width, height);
  _navigateBtn->setSkinByMovie(panel.part("navigateBtn"));
  _navigateBtn->on(ui::ClickEvent::BUTTON_CLICK, {this, &AppUpdaterUI::navigate});
}

/// A browser window of a given name, which the answer may wish for, is nothing that a device has.
void AppUpdaterUI::navigate() {
  // Without an answer, without a dictionary under `APP_INFO` or without an address in it, the
  // button does nothing.
  Ref<Dictionary> info =
      _reponseData ? _reponseData->at(AppUpdJsonKey::APP_INFO).dictionary() : nullptr;
  if (!info || !info->contains(AppUpdJsonKey::APP_URL)) return;
  runtime::device<runtime::Application>()->openAddress(info->at(AppUpdJsonKey::APP_URL).text());
}

void AppUpdaterUI::destroy() {
  core::DisplayRemover::removeFromParent(std::exchange(_backdrop, nullptr));
  _navigateBtn->destroy();
  _reponseData = nullptr;
}

void AppUpdater::checkUpdate(const std::string& platformID, core::Callback<> continueGame) {
  // Stored because the answer comes later; a new check replaces the callback of an earlier one.
  _continueGame = std::move(continueGame);
  NetLoadStyle::netMatters = "验证游戏版本，请稍后";
  Managers::loadings().add(core::classOf<NetLoadStyle>());
  Managers::https().request(settings().webApi + "/ovlak/api/client_api/gameUpdateVerify.php?os=" +
                                (Mobile::isIOS() ? "ios" : "android") + "&opId=" + platformID +
                                "&app_build=" + core::Value(Mobile::versionNumber()).text() +
                                "&res_build=1&package_name=" + Mobile::appId(),
                            {this, &AppUpdater::answered});
}

void AppUpdater::answered(const std::string& answer) {
  Managers::loadings().remove(core::classOf<NetLoadStyle>());
  Ref<Dictionary> verdict = readJson(answer).dictionary();
  // An empty answer is passed over in silence; text that is no JSON object gets logged.
  if (!verdict && !answer.empty()) {
    core::Console::print("后台返回强更信息格式异常：\n" + answer);
  }
  // `readJson` lets texts read as numbers, so an `error_code` of "3" counts like 3. The null test
  // has to stay ahead of the access.
  if (!verdict || verdict->at(AppUpdJsonKey::ERROR_CODE).integer() != UpdateDemanded) {
    // A copy is called, so the game may call `clear` from within and empty the member without
    // destroying the function that is running.
    return core::Callback<>(_continueGame)();
  }
  // A repeated demand reuses the screen and gives it the newer answer.
  if (!_screen) _screen = core::make<AppUpdaterUI>();
  _screen->update(verdict);
  Managers::layers().addAt(_screen, core::LayerType::LOADING);
}

void AppUpdater::clear() {
  _continueGame = {};
  core::DisplayRemover::removeFromParent(std::exchange(_screen, nullptr));
}

}  // namespace app
