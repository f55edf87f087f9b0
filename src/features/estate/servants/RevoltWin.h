#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::estate {

/// Darts or arrows for a revolt; each tap adds one.
class RevoltReleaseComp : public View {
 public:
  enum : int { DART = 1, ARROW };

  RevoltReleaseComp(int kind, Callback<> changed);
  void updateWeapon(int count);
  int getWeaponCount() const { return _count; }
  int getCost() const;

 private:
  void addOne();

  const int _kind;
  const Callback<> _changed;
  const Skin _skin{*this, "Dongfu.RevoltReleaseComp"};
  int _count = 0;
};

/// The player arms himself, and fights his master.
class RevoltWin : public BaseEquipAlertWin {
 public:
  RevoltWin();

 private:
  int totalCost() const { return _darts->getCost() + _arrows->getCost(); }
  void showChoice();
  void rise();

  Ref<RevoltReleaseComp> _darts, _arrows;
};

}  // namespace features::estate
