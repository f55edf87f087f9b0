#pragma once

#include "core/Contracts.h"
#include "runtime/display/Container.h"

namespace ui {

/// Shows its content within a box from its origin on, and nothing before the box has a size.
class ScrollContainer : public runtime::Container, public core::IDestroy {
 public:
  ScrollContainer() { setSize(0, 0); }
  void setSize(double width, double height) { setScrollRect(runtime::Rect{0, 0, width, height}); }
  void destroy() override {}
};

}  // namespace ui
