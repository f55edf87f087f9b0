/*
 * Tears a view down: its callbacks are silenced first, then what stands in it is destroyed, outer
 * nodes before inner ones, and last the children are taken out.
 */
#include "core/views/View.h"

#include "runtime/objects/Report.h"

namespace core {
namespace {

void destroyWithin(runtime::Container& container) {
  // Walks a copy, since a child's destroy may change the list.
  for (const Ref<runtime::Node>& child : std::vector(container.children())) {
    if (child->parent() != &container) continue;  // an earlier one took it along
    if (auto destroyable = child.as<IDestroy>()) runtime::guard([&] { destroyable->destroy(); });
    if (auto inner = child.as<runtime::Container>()) destroyWithin(*inner);
  }
}

}  // namespace

void View::destroy() {
  const Ref<View> kept = this;
  dropWatchers();
  destroyWithin(*this);
  removeChildren();
}

}  // namespace core
