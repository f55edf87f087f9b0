/*
 * Leads an update from the check to the loaders: update() starts the validator, verified() asks
 * the player when something is newer, answered() starts the installation, and each way without a
 * failure ends in initTactics(). _running refers to the updater at work, so that the steps can
 * report a failure through the static errorAlert() without holding a reference to it.
 */
#include "app/update/ResUpdater.h"

#include "app/update/ResConsts.h"
#include "app/update/TacticsMaker.h"
#include "core/Mobile.h"
#include "core/views/DisplayRemover.h"
#include "core/views/LayerMgr.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "game/state/Links.h"
#include "runtime/devices/Device.h"
#include "ui/alert/AlertMgr.h"

namespace app {

using core::make;
using core::Managers;
using runtime::File;
using ui::AFlagType;

namespace {

/// The panel near the lower edge of the screen.
Ref<ResUpdateUI> openPanel() {
  constexpr int Matters = 2;  // the check and the installation
  constexpr double FromBottom = 100;
  auto panel = make<ResUpdateUI>(Matters);
  // Rounded down to a whole coordinate: a panel 301 wide on a root 800 wide stands at 249, not
  // 249.5.
  panel->setPosition(std::floor((core::Mobile::rootWidth() - panel->width()) / 2),
                     core::Mobile::rootHeight() - FromBottom);
  Managers::layers().addAt(panel, core::LayerType::LOADING);
  return panel;
}

}  // namespace

void ResUpdater::update(Callback<> updatedCall) {
  // Has to come before the new callback is stored, since it empties _updatedCall.
  clear();
  _updatedCall = std::move(updatedCall);
  _running = this;
  _panel = openPanel();
  _validator = make<VersionValidator>(_panel);
  _validator->verify({this, &ResUpdater::verified}, {_panel, &ResUpdateUI::updateProgress});
}

void ResUpdater::verified(const VersionValidator::Versions& newer) {
  _panel->matterComplete();
  if (newer.empty()) return initTactics();
  Managers::alerts().show(ResConsts::TIP_UPD_CONFIRM, {AFlagType::SURE, AFlagType::CANCLE},
                          {this, &ResUpdater::answered, newer});
}

void ResUpdater::answered(const VersionValidator::Versions& newer, int flag) {
  // The alert can be answered after clear(), when _panel and _validator are null and must not be
  // used.
  if (_running.get() != this) return;  // cleared meanwhile
  if (flag != AFlagType::SURE) return initTactics();
  _pkgUpdater = make<PkgUpdater>(_panel);
  _pkgUpdater->update(newer, _validator->cacheResConfigs(), {this, &ResUpdater::installed},
                      {_panel, &ResUpdateUI::updateProgress});
}

void ResUpdater::installed() {
  Managers::resources().symbolDomain().unload();  // the package may have others
  _panel->matterComplete();
  initTactics();
}

void ResUpdater::initTactics() {
  // Set before the callback runs, which may load at once. The map is fetched after the
  // installation, which enters its files there.
  Managers::loaders().setTacticsMaker(
      make<TacticsMaker>(_validator->clientResVersion(), File::application(),
                         _validator->cacheResConfigs(), File::storage() / ResConsts::CACHE_DIR));
  // Emptied before the call, so that the callback may clear() this updater without destroying the
  // function it runs in.
  std::exchange(_updatedCall, {})();
}

void ResUpdater::clear() {
  // Another updater's run stays registered.
  if (_running.get() == this) _running = {};
  _updatedCall = {};
  if (auto validator = std::exchange(_validator, nullptr)) validator->destroy();
  if (auto updater = std::exchange(_pkgUpdater, nullptr)) updater->destroy();
  if (auto panel = std::exchange(_panel, nullptr)) core::DisplayRemover::removeFromParent(panel);
}

void ResUpdater::errorAlert(const std::string& tip) {
  // Without a running update there is nothing to end, so the game restarts at once and the tip is
  // not shown.
  Ref<ResUpdater> running = _running.lock();
  if (!running) return game::links().restart();
  Managers::alerts().show(tip, {AFlagType::SURE}, {running, &ResUpdater::restart});
}

bool ResUpdater::forgetCache() {
  runtime::Files& files = *runtime::device<runtime::Files>();
  const File map = File::storage() / ResConsts::CACHE_RES_CFG_PATH;
  // Asked before the removal, as the answer is also the result.
  const bool wasThere = files.exists(map);
  // The version goes first: alone it would say that everything is installed.
  files.remove(File::storage() / ResConsts::CACHE_RES_VSN_PATH);
  files.remove(map);
  // The function tells which names to keep; here it keeps none.
  files.clear(File::storage() / ResConsts::CACHE_DIR, [](const std::string&) { return false; });
  if (wasThere) Managers::resources().symbolDomain().unload();
  return wasThere;
}

void ResUpdater::restart() {
  clear();
  game::links().restart();
}

}  // namespace app
