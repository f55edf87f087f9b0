#pragma once

#include "game/Words.h"

namespace home {

/// Sound, frame rate and reminders. Every choice holds at once and is kept with the account.
class SettingView : public Window {
 public:
  SettingView();

 private:
  void toggleSound();
  void showSound();
  void listReminders();

  // The slider of the frame rate
  void placeKnob();
  void beginDrag();
  void drag();
  void endDrag();

  Skin _skin{*this, "setting.settingView"};
  const Ref<Button> _knob = _skin.button("deviceQualityBar");
};

}  // namespace home
