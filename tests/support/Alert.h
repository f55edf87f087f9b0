#pragma once

#include "core/views/GuiMgr.h"
#include "support/Pointer.h"
#include "ui/alert/AlertMgr.h"
#include "ui/alert/AlertParts.h"
#include "ui/alert/AlertUI.h"

namespace support {

/// The first node of a class in a container, however deep it lies.
template <class T>
runtime::Ref<T> find(const runtime::Container& container) {
  for (const runtime::Ref<runtime::Node>& child : container.children()) {
    if (runtime::Ref<T> found = child.as<T>()) return found;
    if (auto inner = child.as<runtime::Container>()) {
      if (runtime::Ref<T> found = find<T>(*inner)) return found;
    }
  }
  return nullptr;
}

/// The program's alert, as the player reads and answers it.
class Alert {
 public:
  Alert(runtime::Stage& stage, Steps& steps) : _pointer(stage, steps) {
    core::Managers::alerts().setAltert(core::classOf<ui::AlertUI>(), core::LayerType::POP);
  }

  static runtime::Ref<ui::AlertUI> view() {
    return core::Managers::guis().getGuiByClass<ui::AlertUI>(true);
  }
  /// "" while none is shown.
  static std::string message() {
    runtime::Ref<ui::AlertUI> alert = view();
    return alert ? find<runtime::TextField>(*find<ui::StringContent>(*alert))->text() : "";
  }
  /// Nothing when the alert does not offer that answer.
  static runtime::Ref<runtime::Node> button(int flag) {
    for (const runtime::Ref<runtime::Node>& child : find<ui::AlertBtns>(*view())->children()) {
      if (child.as<ui::AlertButton>()->flag == flag) return child;
    }
    return nullptr;
  }
  void answer(int flag) { _pointer.click(*button(flag)); }

 private:
  Pointer _pointer;
};

}  // namespace support
