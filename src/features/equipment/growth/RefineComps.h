#pragma once

#include "features/equipment/growth/EquipRefining.h"

namespace features::equipment {

// The pieces of the refining scene.

/// A piece with its two refined values: now, after the next success, and at their limits.
class RefineComp : public View {
 public:
  void update(const EquipRefining& refining) const;

 private:
  const Skin _skin{*this, "Equip.RefineComp"};
};

/// What one attempt costs in a mode. It lies on the mode's tab, and takes no touches.
class EquipRefineCostComp : public View {
 public:
  /// `mode` is of `RefineType`.
  EquipRefineCostComp(int mode, int stoneId);
  void updateCost(const EquipRefining& refining) const;

 private:
  const Skin _skin{*this, "Equip.RefineCostComp"};
  const int _mode, _stoneId;
};

/// So much gold or silver, or so many stones.
struct RefineAmount {
  int type, id;
  double count;
};
/// Fills a `<gear-amount>`.
void showRefineAmount(const Skin& slot, const RefineAmount& amount);

}  // namespace features::equipment
