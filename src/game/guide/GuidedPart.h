#pragma once

#include "game/Words.h"

namespace game {

/// For a `switchFun` with several keys: the part that stands beside the key, or nothing.
inline Ref<Node> guidedPart(const Skin& skin, const std::string& key,
                            const std::map<std::string, Skin::Path>& parts) {
  const auto found = parts.find(key);
  return found == parts.end() ? nullptr : skin.part<Node>(found->second);
}

}  // namespace game
