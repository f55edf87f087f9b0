#pragma once

#include "core/Managers.h"

namespace game {

/// What the game server is told about the device; "" for what the device does not tell.
class IDeviceInformation {
 public:
  virtual ~IDeviceInformation() = default;
  virtual std::string operatingSystem() const = 0;
  virtual std::string systemVersion() const = 0;
  virtual std::string deviceName() const = 0;
  virtual std::string deviceType() const = 0;
  virtual std::string resolution() const = 0;  ///< as "1080*1920"
  virtual std::string mobileNetworkOperators() const = 0;
  virtual std::string networkPattern() const = 0;  ///< "WIFI", "3G" or ""
  virtual std::string deviceId() const = 0;
};

/// Knows the resolution alone.
class AbstraceDeviceInformation : public runtime::Counted, public IDeviceInformation {
 public:
  std::string operatingSystem() const override { return ""; }
  std::string systemVersion() const override { return ""; }
  std::string deviceName() const override { return ""; }
  std::string deviceType() const override { return ""; }
  std::string resolution() const override;
  std::string mobileNetworkOperators() const override { return ""; }
  std::string networkPattern() const override { return ""; }
  std::string deviceId() const override { return ""; }
};

/// Room for the facts of a phone.
class MobileDeviceInformation : public AbstraceDeviceInformation {
 protected:
  std::string _operatingSystem, _systemVersion, _deviceName, _deviceType;
  std::string _mobileNetworkOperators, _networkPattern, _deviceId;
};

/// Reads the facts when it is made.
class AndroidDeviceInfomation : public MobileDeviceInformation {
 public:
  AndroidDeviceInfomation();

  std::string operatingSystem() const override { return _operatingSystem; }
  std::string systemVersion() const override { return _systemVersion; }
  std::string deviceName() const override { return _deviceName; }
  std::string deviceType() const override { return _deviceType; }
  std::string mobileNetworkOperators() const override { return _mobileNetworkOperators; }
  std::string networkPattern() const override { return _networkPattern; }
  std::string deviceId() const override { return _deviceId; }
};

/// Keeps the facts from their first use until a restart.
class DeviceInformation : public runtime::Counted, public core::IManager {
 public:
  static DeviceInformation& instance() { return core::Managers::getInstance<DeviceInformation>(); }

  const core::Ref<IDeviceInformation>& deviceInfo();
  void cleanup() override { _deviceInfo = nullptr; }

 private:
  core::Ref<IDeviceInformation> _deviceInfo;
};

}  // namespace game
