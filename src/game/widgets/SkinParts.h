#pragma once

#include "game/Words.h"

namespace game {

/// The size of a skin from its origin on. It is measured once.
Rect skinSize(const std::string& name);

/// Ties something that is not on the display to a skin: it lives as long as the skin, and is
/// destroyed with the view that the skin stands in. `keptBy` finds it again by its key.
void keepWith(const Skin& skin, Ref<IDestroy> kept, Skin::Path key = {});
Ref<IDestroy> keptBy(const Skin& skin, Skin::Path key);

/// What is kept under that key; `makeIt` is called the first time only.
template <class T, class Make>
Ref<T> keptOrMade(const Skin& skin, Skin::Path key, Make makeIt) {
  Ref<T> kept = keptBy(skin, key).as<T>();
  if (!kept) keepWith(skin, kept = makeIt(), key);
  return kept;
}

/// Like `Skin::replace`, for a node of this height in the middle of the placeholder's.
void replaceCentred(const Skin& skin, Skin::Path path, const Ref<Node>& node, double height);

}  // namespace game
