#pragma once

#include "app/update/PkgWriter.h"
#include "data/files/RemoteLoader.h"
#include "runtime/objects/Value.h"

namespace app {

using core::Dictionary;

/// Installs one content package: downloads it, writes its files, then the map of all installed
/// files, and last its version. Cut off anywhere, it leaves a cache that works and is updated
/// again.
class PkgInstaller : public runtime::Counted, public core::IDestroy {
 public:
  void install(const std::string& pkgPath, int pkgVersion, Ref<Dictionary> cacheResCfgs,
               Callback<> completeCall, Callback<double> progressCall);
  void destroy() override;

 private:
  void downloadProgress(const std::string&, double loaded, double total);
  void downloaded(const std::string&, const Ref<runtime::Bytes>& body);
  void filesWritten(const PkgFiles& files);
  void mapWritten();
  void versionWritten();

  void write(const char* path, std::string content, void (PkgInstaller::*next)(),
             const char* failure);
  void stepProgress(double ratio) { _progressCall(_steps.ratio(ratio)); }
  void stepComplete();

  const Ref<data::RemoteLoader> _remoteLoader = core::make<data::RemoteLoader>();
  const Ref<PkgWriter> _pkgWriter = core::make<PkgWriter>();
  const Ref<data::AsynLocalWriter> _fileWriter = core::make<data::AsynLocalWriter>();
  Stages _steps;
  int _pkgVersion = 0;
  Ref<Dictionary> _cacheResCfgs;
  Callback<> _completeCall;
  Callback<double> _progressCall;
};

}  // namespace app
