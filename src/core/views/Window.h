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

  /// Makes it modal and puts it in the middle of the screen, by the size of its frame.
  void centreModal(const runtime::Node& frame);
  /// Closes it, and with it any other window of its class.
  void close();

  void destroy() override;

 private:
  bool _modalAble = false;
  Ref<runtime::Node> _modal;
};

}  // namespace core
