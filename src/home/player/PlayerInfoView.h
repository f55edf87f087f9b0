#pragma once

#include "game/Words.h"

namespace home {

/// All about the player, with the time until energy and stamina are full again.
class PlayerInfoView : public Window, public ICareData {
 public:
  PlayerInfoView();
  void updateData(const Topics& typeStack) override;

 private:
  /// An attribute that recovers by itself.
  struct Recovery {
    const char* text;
    int key, maxKey;
    int interval;  // the constant that holds its seconds a point
    Countdown untilFull = {};
  };

  void showValues();
  void showRecovery(Recovery& recovery);
  void showTimeLeft(const char* text, double left);

  Skin _skin{*this, "User.UserInfoView"};
  Recovery _energy, _stamina;
};

}  // namespace home
