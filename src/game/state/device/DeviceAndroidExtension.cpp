/*
 * Answers questions about the device that are asked by name. DeviceAndroidExtension passes the
 * name to the context held by the runtime; ThisMachine answers from a stored id and from uname. A
 * name it does not know gives an empty Value.
 */
#include "game/state/device/DeviceAndroidExtension.h"

#include <sys/utsname.h>

#include "game/Words.h"
#include "runtime/devices/Files.h"
#include "runtime/objects/Numbers.h"

namespace game {

namespace {

/// The device has no id of its own that programs may read, so a random one is kept in the storage.
std::string deviceId() {
  constexpr std::size_t Length = 32;
  const File kept = File::storage() / "device.id";
  const Ref<runtime::Files>& files = runtime::device<runtime::Files>();
  // Only a file of exactly 32 bytes counts as an id; otherwise a new one is made and written over
  // it.
  if (files->size(kept) == Length) {
    if (auto content = files->read(kept)) return std::string(content->content());
  }
  std::string id;
  while (id.size() < Length) {
    // A random 0.7 becomes 11.2, is cut to 11 and adds one hex digit.
    id += runtime::integerToHex(static_cast<std::uint32_t>(runtime::randomNumber() * 16));
  }
  files->write(kept, id);
  return id;
}

class ThisMachine : public DeviceExtensionContext {
 public:
  Value call(std::string_view function) override {
    if (function == DeviceAndroidExtension::GET_UDID) return deviceId();
    if (function == DeviceAndroidExtension::IS_WIFI_ENABLE) return true;
    // Asked only after the two answers above, which therefore hold even when uname fails.
    utsname system{};
    if (uname(&system) != 0) return {};
    if (function == DeviceAndroidExtension::SYSTEM_VERSION) return system.release;
    if (function == DeviceAndroidExtension::DEVICE_NAME) return system.nodename;
    return {};
  }
};

}  // namespace

Ref<DeviceExtensionContext> DeviceExtensionContext::standard() {
  return runtime::make<ThisMachine>();
}

DeviceAndroidExtension& DeviceAndroidExtension::getInstance() {
  static DeviceAndroidExtension instance;
  return instance;
}

Value DeviceAndroidExtension::call(std::string_view function) const {
  // After dispose the context is null, and every question gets an empty Value.
  Ref<DeviceExtensionContext> context = runtime::device<DeviceExtensionContext>();
  return context ? context->call(function) : Value();
}

}  // namespace game
