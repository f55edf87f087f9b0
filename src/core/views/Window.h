#pragma once

#include "core/views/Gui.h"

namespace core {

/// Base of all dialogs. `WindowMgr` opens and closes them.
class Window : public Gui {
 public:
  /// Whether everything under the window is covered while it is open.
  bool modalAble() const { return _modalAble; }
  void setModalAble(bool modalAble) { _modalAble = modalAble; }

  /// What covers it, in place of the usual backdrop. It goes with the window.
  const Ref<runtime::Node>& modal() const { return _modal; }
  void setModal(Ref<runtime::Node> modal) { _modal = std::move(modal); }

  void destroy() override;

 private:
  bool _modalAble = false;
  Ref<runtime::Node> _modal;
};

}  // namespace core
