#pragma once

#include "runtime/display/Container.h"
#include "ui/scroll/Axis.h"

namespace ui {

/// Holds what a screen puts into a canvas roller, and hides what lies outside the window.
class BaseOptCanvas : public runtime::Container {
 public:
  void checkItems(const runtime::Rect& viewport);
  /// Called when the roller is destroyed; a canvas that owns its items destroys them here.
  virtual void removeChildren() { Container::removeChildren(); }

 protected:
  virtual bool checkItemVisible(const runtime::Node&, const runtime::Rect& /*viewport*/) const {
    return false;
  }
  /// Called for every item whenever the window moves, also when nothing changes for it.
  virtual void showItem(runtime::Node& item, bool visible) { item.setVisible(visible); }
};

class VOptCanvas : public BaseOptCanvas {
 protected:
  bool checkItemVisible(const runtime::Node& item, const runtime::Rect& viewport) const override {
    return Axis::vertical().overlaps(item.y(), item.height(), viewport);
  }
};

class HOptCanvas : public BaseOptCanvas {
 protected:
  bool checkItemVisible(const runtime::Node& item, const runtime::Rect& viewport) const override {
    return Axis::horizontal().overlaps(item.x(), item.width(), viewport);
  }
};

}  // namespace ui
