#pragma once

#include <string>
#include <vector>

#include "data/ResourceMgr.h"

namespace data {

struct ResUtils {
  /// Removes the paths that need no loading: empty ones and those in the cache.
  static void removeLoadedRes(std::vector<std::string>& paths) {
    std::erase_if(paths, [](const std::string& path) {
      return path.empty() || core::Managers::resources().contains(path);
    });
  }
};

}  // namespace data
