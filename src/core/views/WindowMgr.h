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
    return cover(Managers::guis().open<T>(_layer, std::forward<P>(param)...)).template as<T>();
  }
  Ref<Window> openMade(const GuiInfo& windowInfo, bool plural, const GuiMgr::Maker& maker) {
    return cover(Managers::guis().openMade(windowInfo, _layer, plural, maker));
  }

  /// Closes every window of the class and returns them.
  GuiMgr::Views close(const GuiInfo& windowInfo);
  template <class T>
  void close() {
    close(classOf<T>());
  }
  void closeAllWindow();

  Windows openWinows() const;  ///< bottom to top

  /// The backdrop, while it lies under a window.
  runtime::Node* currentModal() const;
  void removeCurrentMd();
  void cleanup() override { removeCurrentMd(); }

 private:
  Ref<Window> cover(const Ref<Gui>& opened);
  void coverBelow(Window& window);
  void coverBelowTopmost();

  LayerType _layer = LayerType::WINDOW;
  Ref<runtime::Node> _currentModal;
};

}  // namespace core
