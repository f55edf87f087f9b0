#pragma once

#include <vector>

#include "app/update/ResUpdateUI.h"
#include "data/files/AsynLocalLoader.h"
#include "data/files/RemoteLoader.h"

namespace app {

using core::Callback;
using core::Dictionary;
using core::Ref;

/// Compares the content that the program came with, what was installed since, and what the resource
/// host offers.
class VersionValidator : public runtime::Counted, public core::IDestroy {
 public:
  using Versions = std::vector<int>;

  explicit VersionValidator(Ref<ResUpdateUI> panel) : _panel(std::move(panel)) {}

  /// `completeCall` receives the versions to install: the newest one, or none when there is nothing
  /// new or the resource host does not answer. `progressCall` receives 0 to 1.
  void verify(Callback<const Versions&> completeCall, Callback<double> progressCall);

  int clientResVersion() const { return _clientResVersion; }
  /// The installed files: the version of each content path.
  const Ref<Dictionary>& cacheResConfigs() const { return _cacheResConfigs; }

  void destroy() override;

 private:
  using Bytes = runtime::Bytes;
  using Parse = void (VersionValidator::*)(const std::string& url, const Ref<Bytes>& bytes);

  void clientVersionRead(const std::string&, const Ref<Bytes>& bytes);
  void loadCacheConfigs();
  void cacheConfigsRead(const std::string&, const Ref<Bytes>& bytes);
  void loadRemoteVersion();
  void remoteVersionRead(const std::string&, const Ref<Bytes>& bytes);
  void remoteVersionMissing() { end({}); }  // the game goes on with what it has
  void loadCacheVersion();
  void cacheVersionRead(const std::string&, const Ref<Bytes>& bytes);
  void compare();
  void end(const Versions& toInstall);

  void read(const runtime::File& file, Parse parse, const char* failure);
  void stepProgress(const std::string&, double loaded, double total);
  void stepComplete();

  Ref<ResUpdateUI> _panel;
  Callback<const Versions&> _completeCall;
  Callback<double> _progressCall;
  Ref<data::AsynLocalLoader> _localLoader = core::make<data::AsynLocalLoader>();
  Ref<data::RemoteLoader> _remoteLoader =
      core::make<data::RemoteLoader>(data::RemoteLoader::Answer::Short);
  Stages _steps{4};

  int _clientResVersion = 0, _remoteResVersion = 0, _cacheResVersion = 0;
  Ref<Dictionary> _cacheResConfigs;
};

}  // namespace app
