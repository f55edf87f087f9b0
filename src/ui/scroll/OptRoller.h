#pragma once

#include "ui/scroll/HScroller.h"
#include "ui/scroll/OptCanvas.h"
#include "ui/scroll/VScroller.h"

namespace ui {

/// Scrolls over a canvas that a screen fills and arranges itself; what lies outside the window is
/// hidden. After adding to the canvas call `contentUpdate()`.
template <class Scroller, class Canvas>
class OptRoller : public Scroller {
 public:
  explicit OptRoller(core::Ref<Canvas> canvas = nullptr)
      : _canvas(canvas ? std::move(canvas) : core::make<Canvas>()) {
    this->setContent(_canvas);
  }

  Canvas* canvas() const { return _canvas.get(); }

  /// Empties the canvas too.
  void destroy() override {
    Scroller::destroy();
    if (core::Ref<Canvas> canvas = std::exchange(_canvas, nullptr)) canvas->removeChildren();
  }

 protected:
  void viewportChange() override {
    Scroller::viewportChange();
    core::Ref<Canvas> canvas = _canvas;
    if (canvas && !this->rollPort().empty()) canvas->checkItems(this->rollPort());
  }

 private:
  core::Ref<Canvas> _canvas;
};

using VOptRoller = OptRoller<VScroller, VOptCanvas>;
using HOptRoller = OptRoller<HScroller, HOptCanvas>;

}  // namespace ui
