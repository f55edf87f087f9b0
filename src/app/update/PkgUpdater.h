#pragma once

#include <vector>

#include "app/update/PkgInstaller.h"
#include "app/update/ResUpdateUI.h"

namespace app {

/// Installs content packages, one after the other.
class PkgUpdater : public runtime::Counted, public core::IDestroy {
 public:
  explicit PkgUpdater(Ref<ResUpdateUI> panel) : _panel(std::move(panel)) {}

  /// `cacheResCfgs` learns the version of every file that was installed.
  void update(std::vector<int> updVsnList, Ref<Dictionary> cacheResCfgs, Callback<> completeCall,
              Callback<double> progressCall);
  void destroy() override;

 private:
  void installNext();
  void installed();
  void progress(double ratio) { _progressCall(_pkgs.ratio(ratio)); }

  const Ref<ResUpdateUI> _panel;
  const Ref<PkgInstaller> _installer = core::make<PkgInstaller>();
  std::vector<int> _updVsnList;
  Stages _pkgs;
  Ref<Dictionary> _cacheResCfgs;
  Callback<> _completeCall;
  Callback<double> _progressCall;
};

}  // namespace app
