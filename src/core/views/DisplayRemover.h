#pragma once

#include "core/Contracts.h"
#include "runtime/display/Container.h"

namespace core {

/// Takes nodes off the display for good. With `dispose` a node is destroyed when it can be, and a
/// plain picture's pixels are freed: a picture that shows pixels of the cache or of anyone else is
/// removed without.
struct DisplayRemover {
  static void removeFromParent(Ref<runtime::Node> display, bool dispose = true);
  /// The children first, the lowest before the others, then the container.
  static void removeContainer(Ref<runtime::Container> container, bool dispose = true,
                              bool disposeChild = true);
  static void clearContainer(Ref<runtime::Container> container, bool disposeChild = true);
  /// Removes everything in the container, down the whole tree.
  static void thoroughClearContainer(Ref<runtime::Container> container);
  static void removeMC(const Ref<runtime::Node>& mc) { removeFromParent(mc, false); }
};

}  // namespace core
