#pragma once

#include "features/equipment/info/InfoColumn.h"
#include "records/Goods.h"

namespace features::equipment {

/// The members of the piece's set, the totals of its bonuses and a row for each tier. What the
/// piece's wearer has earned is lit.
void addSuitBlocks(InfoColumn& page, const UserEquip& piece, int suitId);

}  // namespace features::equipment
