#pragma once

#include <string>

#include "app/Settings.h"

namespace app {

/// Addresses on the resource host.
struct RemoteFormater {
  static std::string format(const std::string& path) {
    return settings().resources + "/ovlak/trevaneCard/" + path;
  }
};

}  // namespace app
