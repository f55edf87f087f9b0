/*
 * Takes nodes off the display, singly or by whole containers, and frees what they hold when asked
 * to. The other methods all come down to `removeFromParent`.
 */
#include "core/views/DisplayRemover.h"

#include "runtime/display/Picture.h"
#include "runtime/objects/Report.h"

namespace core {

using runtime::Container;
using runtime::Node;
using runtime::Picture;

void DisplayRemover::removeFromParent(Ref<Node> display, bool dispose) {
  if (!display) return;
  if (dispose) {
    // A node with its own `destroy` is left to that, even if it is a picture; pixels are disposed
    // of here only for the rest.
    if (auto destroyable = display.as<IDestroy>()) {
      runtime::guard([&] { destroyable->destroy(); });
    } else if (auto picture = display.as<Picture>(); picture && picture->bitmapData()) {
      picture->bitmapData()->dispose();
    }
  }
  display->removeFromParent();
}

void DisplayRemover::removeContainer(Ref<Container> container, bool dispose, bool disposeChild) {
  clearContainer(container, disposeChild);
  removeFromParent(container, dispose);
}

void DisplayRemover::clearContainer(Ref<Container> container, bool disposeChild) {
  // Each pass removes the first child and counts again, since destroying one child may take others
  // along.
  while (container && container->numChildren() > 0) {
    removeFromParent(container->childAt(0), disposeChild);
  }
}

void DisplayRemover::thoroughClearContainer(Ref<Container> container) {
  while (container && container->numChildren() > 0) {
    Ref<Node> child = container->childAt(0);
    removeFromParent(child);
    // A node that is no container becomes null here, which ends the recursion.
    thoroughClearContainer(child.as<Container>());
  }
}

}  // namespace core
