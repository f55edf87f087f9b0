#pragma once

#include "core/Managers.h"

namespace net {

using core::Ref;

class INetworkInfo : public core::IDestroy {
 public:
  virtual bool isOpenNet() const = 0;
};

/// Any active interface that leads out of the device is a network. So is a system that cannot list
/// its interfaces.
class AndroidNetworkInfo : public runtime::Counted, public INetworkInfo {
 public:
  bool isOpenNet() const override;
  void destroy() override {}
};

struct NetwrokInfoFactory {
  static Ref<INetworkInfo> getNetwrokInfo() { return core::make<AndroidNetworkInfo>(); }
};

/// Tells whether the device has a network right now.
class NetworkMgr : public runtime::Counted, public core::IManager {
 public:
  /// Installs the probe once for the process.
  void init(Ref<INetworkInfo> networkInfo) { _networkInfo = std::move(networkInfo); }
  bool isOpenNet() const { return !_networkInfo || _networkInfo->isOpenNet(); }

  void cleanup() override {}

 private:
  Ref<INetworkInfo> _networkInfo;
};

}  // namespace net
