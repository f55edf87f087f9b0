/*
 * Moves one backdrop along as windows are opened and closed through the gui manager. Each opening
 * ends in cover, which puts the backdrop under the new window when that is modal; closing a modal
 * one searches for the topmost modal window that is left. No list of open windows is kept: they
 * are read from the children of the layer, whose order decides which is topmost.
 */
#include "core/views/WindowMgr.h"

#include "core/Mobile.h"
#include "core/views/LayerMgr.h"
#include "runtime/display/Shape.h"

namespace core {

using runtime::Container;
using runtime::Node;

WindowMgr& Managers::windows() {
  return getInstance<WindowMgr>();
}

namespace {

/// A container, since shapes take no touches and the backdrop has to.
Ref<Node> makeBackdrop() {
  auto shade = make<runtime::Shape>();
  shade->fillRect({0, 0, 1, 1}, 0x000000, 0.6);
  auto backdrop = make<Container>();
  backdrop->addChild(shade);
  return backdrop;
}

}  // namespace

Ref<Window> WindowMgr::open(const GuiInfo& windowInfo, bool plural,
                            const std::vector<Value>& param) {
  return cover(Managers::guis().open(windowInfo, _layer, plural, param));
}

Ref<Window> WindowMgr::cover(const Ref<Gui>& opened) {
  auto window = opened.as<Window>();
  if (window) window->setVisible(true);  // a fight may have hidden it
  if (!window) {
    // Either nothing was opened or it is no window, so the backdrop is set afresh from the windows
    // that are open.
    coverBelowTopmost();
  } else if (window->modalAble() && window->parent()) {
    // A window without a parent is skipped, because coverBelow inserts the backdrop into that
    // parent.
    coverBelow(*window);
  }
  return window;
}

GuiMgr::Views WindowMgr::close(const GuiInfo& windowInfo) {
  GuiMgr::Views closed = Managers::guis().close(windowInfo);
  for (const Ref<Gui>& view : closed) {
    if (auto window = view.as<Window>(); window && window->modalAble()) coverBelowTopmost();
  }
  return closed;
}

void WindowMgr::closeAllWindow() {
  Windows tried;  // closing one may open others, and may leave it where it is
  auto next = [&]() -> Ref<Window> {
    for (const Ref<Window>& window : openWinows()) {
      if (std::ranges::find(tried, window) == tried.end()) return window;
    }
    return nullptr;
  };
  // The layer is read anew in each round, which also catches windows opened by a close. One that
  // stays in the layer is already in the list and is not picked twice.
  while (Ref<Window> window = next()) {
    tried.push_back(window);
    close(window);
  }
}

WindowMgr::Windows WindowMgr::openWinows() const {
  Windows windows;
  if (!Managers::layers().contains(_layer)) return windows;
  for (const Ref<Node>& child : Managers::layers().getLayer(_layer).children()) {
    if (auto window = child.as<Window>()) windows.push_back(window);
  }
  return windows;
}

Node* WindowMgr::currentModal() const {
  // Destroying a window takes its own cover off the display while this field still holds it, so a
  // backdrop without a parent counts as none.
  return _currentModal && _currentModal->parent() ? _currentModal.get() : nullptr;
}

void WindowMgr::removeCurrentMd() {
  if (Ref<Node> modal = std::exchange(_currentModal, nullptr)) modal->removeFromParent();
}

void WindowMgr::coverBelowTopmost() {
  removeCurrentMd();
  Windows windows = openWinows();
  // The list runs from bottom to top, so the search from its end meets the topmost modal window
  // first.
  auto modal = std::find_if(windows.rbegin(), windows.rend(),
                            [](const Ref<Window>& window) { return window->modalAble(); });
  if (modal != windows.rend()) coverBelow(**modal);
}

void WindowMgr::coverBelow(Window& window) {
  removeCurrentMd();
  _currentModal = window.modal() ? window.modal() : makeBackdrop();
  _currentModal->setVisible(window.visible());
  _currentModal->setPosition(0, 0);
  _currentModal->setWidth(Mobile::rootWidth());
  _currentModal->setHeight(Mobile::rootHeight());
  // The backdrop takes the window's index and pushes the window up by one: with the window at 3,
  // the backdrop gets 3 and the window 4. The index is read after the old backdrop is gone, as its
  // removal can shift it.
  window.parent()->addChildAt(_currentModal, window.parent()->indexOf(&window));
}

}  // namespace core
