#pragma once

#include <string>
#include <vector>

#include "ui/buttons/ButtonBase.h"

namespace ui {

/// Buttons of which one is selected at a time, as tabs are. It owns them, and their clicks end
/// here.
class ButtonGroup : public runtime::Counted, public core::IDestroy {
 public:
  using Buttons = std::vector<runtime::Ref<ButtonBase>>;
  /// Receives the button that was clicked, also when it was selected already.
  using Change = runtime::Callback<ButtonBase&>;

  /// Selects the button at `defautIndex`, without a call.
  ButtonGroup(Buttons buttonList, Change changeCallback,
              std::string eventType = ClickEvent::BUTTON_CLICK, int defautIndex = 0);

  /// An index outside the list selects none. With `isTriggle` the callback is called.
  void setSelected(int index, bool isTriggle = false);
  void setEnable(int index, bool enable);

  ButtonBase* getButtonByIndex(int index) const;  ///< nothing outside the list
  ButtonBase* selectedButton() const { return getButtonByIndex(_selectedIndex); }

  /// Destroys the buttons too and takes them off the display.
  void destroy() override;

 private:
  void clicked(runtime::Event& event);

  Buttons _buttonList;
  Change _changeCallback;
  const std::string _eventType;
  int _selectedIndex = -1;
};

}  // namespace ui
