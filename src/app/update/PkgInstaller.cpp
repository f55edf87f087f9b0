/*
 * Runs the four steps of an installation as a chain of callbacks, in which each success starts the
 * next step and a failure leads to an alert instead. The map of installed files is shared with the
 * caller and changed in place. The members hold the state of a single installation, so the next
 * may start only when this one has completed.
 */
#include "app/update/PkgInstaller.h"

#include "app/update/ResConsts.h"
#include "app/update/ResUpdater.h"
#include "runtime/formats/Amf3.h"

namespace app {

namespace {

/// What calls back after a failure: the alert that ends the update.
auto alertOf(const char* tip) {
  return [tip] { ResUpdater::errorAlert(tip); };
}

}  // namespace

void PkgInstaller::install(const std::string& pkgPath, int pkgVersion, Ref<Dictionary> cacheResCfgs,
                           Callback<> completeCall, Callback<double> progressCall) {
  constexpr int TotalStep = 4;
  _steps = {TotalStep};
  _pkgVersion = pkgVersion;
  _cacheResCfgs = std::move(cacheResCfgs);
  _completeCall = std::move(completeCall);
  _progressCall = std::move(progressCall);
  _remoteLoader->start({pkgPath,
                        {this, &PkgInstaller::downloaded},
                        alertOf(ResConsts::TIP_UPD_PKG_LOAD),
                        {this, &PkgInstaller::downloadProgress}});
}

void PkgInstaller::downloadProgress(const std::string&, double loaded, double total) {
  // Without a known total there is no ratio, and the progress stays where it is.
  if (total > 0) stepProgress(loaded / total);
}

void PkgInstaller::downloaded(const std::string&, const Ref<runtime::Bytes>& body) {
  stepComplete();
  // The writer may also take entries out of the map, where installed files and folders clash with
  // those of the package.
  _pkgWriter->save(body, *_cacheResCfgs, {this, &PkgInstaller::filesWritten},
                   alertOf(ResConsts::TIP_UPD_PKG_WRITE), {this, &PkgInstaller::stepProgress});
}

void PkgInstaller::filesWritten(const PkgFiles& files) {
  stepComplete();
  // Entered only when all files are written. Keys start at the cache folder: a.png of package 7
  // becomes "resource/a.png" with the value 7.
  for (const PkgFile& file : files) _cacheResCfgs->put("resource/" + file.path, _pkgVersion);
  write(ResConsts::CACHE_RES_CFG_PATH, runtime::writeAmf3(_cacheResCfgs), &PkgInstaller::mapWritten,
        ResConsts::TIP_CACHE_CFG_WRITE);
}

void PkgInstaller::mapWritten() {
  stepComplete();
  // Cut off before this write, the old number stays in the storage, so the package does not count
  // as installed.
  write(ResConsts::CACHE_RES_VSN_PATH, std::to_string(_pkgVersion), &PkgInstaller::versionWritten,
        ResConsts::TIP_CACHE_VSN_WRITE);
}

void PkgInstaller::versionWritten() {
  stepComplete();
  // Emptied before the call, because the call may start the next install() on this object, which
  // sets _completeCall anew.
  std::exchange(_completeCall, {})();
}

void PkgInstaller::write(const char* path, std::string content, void (PkgInstaller::*next)(),
                         const char* failure) {
  _fileWriter->write(runtime::File::storage() / path, std::move(content), {this, next},
                     alertOf(failure));
}

void PkgInstaller::stepComplete() {
  // With four steps, the end of the download gives (1 + 0) / 4 = 0.25.
  ++_steps.done;
  stepProgress(0);
}

void PkgInstaller::destroy() {
  _remoteLoader->destroy();
  _pkgWriter->destroy();
  _fileWriter->destroy();
  _cacheResCfgs = nullptr;
  _completeCall = {};
  _progressCall = {};
}

}  // namespace app
