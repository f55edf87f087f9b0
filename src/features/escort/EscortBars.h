#pragma once

#include "game/Words.h"

namespace features::escort {

/// Above the map: the player's place and points, and how far the own caravan has come.
class EscortTitleComp : public View, public ICareData {
 public:
  /// `hideChosen` hears that the player chose anew whether to hide what cannot be robbed.
  explicit EscortTitleComp(Callback<> hideChosen);
  void updateData(const Topics& typeStack) override;

 private:
  void chooseHiding();
  void followTrip();
  void showProgress(double tripTime, double remaining);

  const Skin _skin{*this, "Escort.RoleInfoComp"};
  const Callback<> _hideChosen;
  Countdown _trip;
};

/// Below the map: what is left for today.
class EscortInfoComp : public View, public ICareData {
 public:
  EscortInfoComp() { show(); }
  void updateData(const Topics& typeStack) override;

 private:
  void show();

  const Skin _skin{*this, "Escort.InfoComp"};
};

}  // namespace features::escort
