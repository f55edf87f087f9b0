#pragma once

#include "ui/buttons/ButtonBase.h"

namespace ui {

/// A button that changes between selected and not with each of its own clicks. Who listens further
/// up sees the new value already.
class CheckBox : public ButtonBase {
 public:
  explicit CheckBox(std::string triggleEvent = ClickEvent::BUTTON_CLICK)
      : _triggleEvent(std::move(triggleEvent)) {}

 protected:
  void addEvents() override;
  void removeEvents() override;

 private:
  void toggle() { setSelected(!selected()); }

  const std::string _triggleEvent;
};

/// A check box that brings the program's own skin.
class ECheckBox : public CheckBox {
 public:
  explicit ECheckBox(std::string triggleEvent = ClickEvent::BUTTON_CLICK);
};

}  // namespace ui
