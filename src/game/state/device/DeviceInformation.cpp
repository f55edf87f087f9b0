/*
 * Gathers the facts about the device for the game server. They are read once, when the object is
 * made, except for the resolution, which is worked out at each call.
 */
#include "game/state/device/DeviceInformation.h"

#include "core/Mobile.h"
#include "game/state/device/DeviceAndroidExtension.h"
#include "runtime/objects/Numbers.h"

namespace game {

std::string AbstraceDeviceInformation::resolution() const {
  return runtime::numberToText(core::Mobile::deviceWidth()) + "*" +
         runtime::numberToText(core::Mobile::deviceHeight());
}

AndroidDeviceInfomation::AndroidDeviceInfomation() {
  const DeviceAndroidExtension& extension = DeviceAndroidExtension::getInstance();
  _operatingSystem = "android";
  _systemVersion = extension.systemVersion();
  _deviceName = extension.deviceName();
  _deviceType = "android";
  _mobileNetworkOperators = extension.mobileNetworkOperatorName();
  // Wifi goes first: 3G is asked about only without it.
  if (extension.isWifiEnable()) {
    _networkPattern = "WIFI";
  } else if (extension.is3GEnable()) {
    _networkPattern = "3G";
  }
  _deviceId = extension.getUDID();
}

const core::Ref<IDeviceInformation>& DeviceInformation::deviceInfo() {
  // The caller gets a reference to the member itself, so cleanup empties it for holders too; the
  // next call reads the facts anew.
  if (!_deviceInfo) _deviceInfo = core::make<AndroidDeviceInfomation>();
  return _deviceInfo;
}

}  // namespace game
