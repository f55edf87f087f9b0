#pragma once

#include "features/equipment/info/InfoColumn.h"
#include "records/Goods.h"

namespace features::equipment {

// What the info window shows of a piece's set. What the piece's wearer has earned is lit.

/// The members of the set.
class EquipSuitComp : public InfoBlock {
 public:
  explicit EquipSuitComp(const UserEquip& piece);
};

/// The bonuses of all tiers together.
class SuitPropertiesComp : public InfoBlock {
 public:
  explicit SuitPropertiesComp(const UserEquip& piece);
};

/// A row for each tier.
class EquipSuitTextGroup : public InfoColumn {
 public:
  EquipSuitTextGroup(const UserEquip& piece, int suitId);
};

}  // namespace features::equipment
