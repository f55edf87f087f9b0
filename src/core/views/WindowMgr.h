#pragma once

#include <vector>

#include "core/views/GuiMgr.h"
#include "core/views/Window.h"

namespace core {

/// Opens and closes dialogs in their layer and keeps one backdrop directly under the topmost modal
/// one.
class WindowMgr : public runtime::Counted, public IManager {
 public:
  using Windows = std::vector<Ref<Window>>;

  void setWinLayer(LayerType windowLayer) { _layer = windowLayer; }

  /// As `GuiMgr::open`. A modal window gets the backdrop, also one that was open already.
  Ref<Window> open(const GuiInfo& windowInfo, bool plural = false,
                   const std::vector<Value>& param = {});
  template <class T, class... P>
  Ref<T> open(P&&... param) {
    return open(classOf<T>(), false, {Value(std::forward<P>(param))...}).template as<T>();
  }

  /// Closes every window of the class and returns them.
  GuiMgr::Views close(const GuiInfo& windowInfo);
  void closeAllWindow();

  Windows openWinows() const;  ///< bottom to top

  /// The backdrop, while it lies under a window.
  runtime::Node* currentModal() const;
  void removeCurrentMd();
  void cleanup() override { removeCurrentMd(); }

 private:
  void coverBelow(Window& window);
  void coverBelowTopmost();

  LayerType _layer = LayerType::WINDOW;
  Ref<runtime::Node> _currentModal;
};

}  // namespace core
