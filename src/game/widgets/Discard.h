#pragma once

#include "game/Words.h"

namespace game {

/// Destroys a piece, if there is one, and takes it off the display.
template <class T>
void discard(Ref<T>& piece) {
  if (const Ref<T> gone = std::exchange(piece, nullptr)) {
    gone->removeFromParent();
    gone->destroy();
  }
}

}  // namespace game
