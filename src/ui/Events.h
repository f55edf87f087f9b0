#pragma once

#include "runtime/objects/Event.h"
#include "runtime/objects/Value.h"

namespace ui {

/// A button was clicked. Buttons' own clicks bubble, so that a view listens once, on itself.
class ClickEvent : public runtime::Event {
 public:
  explicit ClickEvent(std::string type, runtime::Value param = {}, bool bubbles = false,
                      bool cancelable = false)
      : Event(std::move(type), bubbles, cancelable), param(std::move(param)) {}

  static constexpr const char* BUTTON_CLICK = "button_click";

  const runtime::Value param;
};

/// An item of a list was chosen.
class SelectEvent : public runtime::Event {
 public:
  explicit SelectEvent(std::string type, runtime::Value param = {}, bool bubbles = false,
                       bool cancelable = false)
      : Event(std::move(type), bubbles, cancelable), param(std::move(param)) {}

  static constexpr const char* SELECTED = "selectevent_selected";

  const runtime::Value param;
};

/// Something has its size now, as an image view when its picture has come.
class ResizeEvent : public runtime::Event {
 public:
  ResizeEvent(std::string type, double width, double height, bool bubbles = false,
              bool cancelable = false)
      : Event(std::move(type), bubbles, cancelable), width(width), height(height) {}

  static constexpr const char* RESIZE = "resizeevent_resize";

  const double width, height;
};

}  // namespace ui
