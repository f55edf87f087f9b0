#pragma once

#include "game/Words.h"

namespace game {

/// Neither the node nor anything in it takes a touch: what lies below does.
inline void letTouchesThrough(Node& node) {
  node.setTouchable(false);
  if (auto* container = dynamic_cast<Container*>(&node)) container->setTouchChildren(false);
}

}  // namespace game
