#pragma once

#include "game/Words.h"

namespace home {

/// Redeems gift codes, as many as the player has.
class SettingConvertView : public Window {
 public:
  SettingConvertView();

 private:
  void redeem();

  Skin _skin{*this, "setting.settingConvertView"};
};

}  // namespace home
