/*
 * Places a modal window in the middle, closes it through the window manager and destroys it along
 * with its own cover.
 */
#include "core/views/Window.h"

#include "core/views/Align.h"
#include "core/views/WindowMgr.h"

namespace core {

void Window::centreModal(const runtime::Node& frame) {
  setModalAble(true);
  updateAlign(Align::CENTER_MIDDLE, frame.width(), frame.height());
}

void Window::close() {
  if (id() != 0) Managers::windows().close(this);
}

void Window::destroy() {
  Gui::destroy();
  // The field is emptied first, so a repeated destroy finds no cover.
  Ref<runtime::Node> modal = std::exchange(_modal, nullptr);
  if (!modal) return;
  if (auto destroyable = modal.as<IDestroy>()) destroyable->destroy();
  modal->removeFromParent();
}

}  // namespace core
