#include "core/views/Window.h"

namespace core {

void Window::destroy() {
  Gui::destroy();
  Ref<runtime::Node> modal = std::exchange(_modal, nullptr);
  if (!modal) return;
  if (auto destroyable = modal.as<IDestroy>()) destroyable->destroy();
  modal->removeFromParent();
}

}  // namespace core
