/*
 * Installs the listed versions in their order with a single installer, whose completion call
 * advances to the next one. All packages enter their files in the same map, and an empty list
 * completes at once.
 */
#include "app/update/PkgUpdater.h"

#include "app/update/RemoteFormater.h"
#include "app/update/ResConsts.h"

namespace app {

void PkgUpdater::update(std::vector<int> updVsnList, Ref<Dictionary> cacheResCfgs,
                        Callback<> completeCall, Callback<double> progressCall) {
  _updVsnList = std::move(updVsnList);
  _pkgs = {static_cast<int>(_updVsnList.size())};
  _cacheResCfgs = std::move(cacheResCfgs);
  _completeCall = std::move(completeCall);
  _progressCall = std::move(progressCall);
  installNext();
}

void PkgUpdater::installNext() {
  if (_pkgs.isOver()) return std::exchange(_completeCall, {})();
  int version = _updVsnList[static_cast<std::size_t>(_pkgs.done)];
  std::string name = ResConsts::RES_PKG_NAME + std::to_string(version) + ResConsts::RES_PKG_TYPE;
  // For version 12 as the first of three, the text ends in "pkg_V12.res (1/3)".
  _panel->updateMatter(ResConsts::MATTER_UPD_RES_PKG + name + " (" +
                       std::to_string(_pkgs.done + 1) + "/" + std::to_string(_pkgs.total) + ")");
  _installer->install(RemoteFormater::format(ResConsts::RES_PKG_DIR + name), version, _cacheResCfgs,
                      {this, &PkgUpdater::installed}, {this, &PkgUpdater::progress});
}

void PkgUpdater::installed() {
  // Counted before the next start, as progress() builds on it: half of the second of three
  // packages is (1 + 0.5) / 3 = 0.5.
  ++_pkgs.done;
  installNext();
}

void PkgUpdater::destroy() {
  _installer->destroy();
  _cacheResCfgs = nullptr;
  _completeCall = {};
  _progressCall = {};
}

}  // namespace app
