#pragma once

#include "game/Words.h"

namespace game {

/// The size of a skin from its origin on. It is measured once.
Rect skinSize(const std::string& name);

/// Ties something that is not on the display to a skin: it lives as long as the skin, and is
/// destroyed with the view that the skin stands in. `keptBy` finds it again by its key.
void keepWith(const Skin& skin, Ref<IDestroy> kept, Skin::Path key = {});
std::vector<Ref<IDestroy>> keptBy(const Skin& skin, Skin::Path key);

/// The `T` that is kept under that key; `makeIt` is called the first time only.
template <class T, class Make>
Ref<T> keptOrMade(const Skin& skin, Skin::Path key, Make makeIt) {
  for (const Ref<IDestroy>& kept : keptBy(skin, key)) {
    if (Ref<T> found = kept.as<T>()) return found;
  }
  Ref<T> made = makeIt();
  keepWith(skin, made, key);
  return made;
}

/// Like `Skin::replace`, for a node of this height in the middle of the placeholder's.
void replaceCentred(const Skin& skin, Skin::Path path, const Ref<Node>& node, double height);

}  // namespace game
