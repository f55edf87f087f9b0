#pragma once

#include "runtime/devices/Device.h"
#include "runtime/objects/Value.h"

namespace game {

/// The system's side of the extension that knows the device: functions without arguments, called by
/// their names.
class DeviceExtensionContext : public runtime::Counted {
 public:
  /// Answers for the machine that the program runs on.
  static runtime::Ref<DeviceExtensionContext> standard();
  /// None for what it cannot tell.
  virtual runtime::Value call(std::string_view function) = 0;
};

/// The program's side. A result of another kind counts as missing, which is "" or false.
class DeviceAndroidExtension {
 public:
  static constexpr const char* TEST_EXT_CONNECT = "TEST_EXT_CONNECT";
  static constexpr const char* DEVICE_NAME = "DEVICE_NAME";
  static constexpr const char* IS_3G_ENABLE = "IS_3G_ENABLE";
  static constexpr const char* IS_WIFI_ENABLE = "IS_WIFI_ENABLE";
  static constexpr const char* MOBILE_NETWORK_OPERATOR_NAME = "MOBILE_NETWORK_OPERATOR_NAME";
  static constexpr const char* MOBILE_NETWORK_OPERATOR = "MOBILE_NETWORK_OPERATOR";
  static constexpr const char* SYSTEM_VERSION = "SYSTEM_VERSION";
  static constexpr const char* GET_UDID = "GET_UDID";

  static DeviceAndroidExtension& getInstance();

  std::string testExtConnect() const { return text(TEST_EXT_CONNECT); }
  std::string deviceName() const { return text(DEVICE_NAME); }
  bool is3GEnable() const { return flag(IS_3G_ENABLE); }
  bool isWifiEnable() const { return flag(IS_WIFI_ENABLE); }
  std::string mobileNetworkOperatorName() const { return text(MOBILE_NETWORK_OPERATOR_NAME); }
  std::string mobileNetworkOperator() const { return text(MOBILE_NETWORK_OPERATOR); }
  std::string systemVersion() const { return text(SYSTEM_VERSION); }
  std::string getUDID() const { return text(GET_UDID); }

  /// Lets go of the context; from then on everything is missing.
  void dispose() { runtime::device<DeviceExtensionContext>() = nullptr; }

 private:
  runtime::Value call(std::string_view function) const;
  std::string text(std::string_view function) const { return call(function).heldText(); }
  bool flag(std::string_view function) const { return call(function) == runtime::Value(true); }
};

}  // namespace game
