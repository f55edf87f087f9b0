#pragma once

#include "features/equipment/info/InfoColumn.h"

namespace features::equipment {

/// The heroes with whom a treasure makes a fate, whoever wears it.
class TreasureFateContainer : public InfoColumn {
 public:
  /// `fates` is the text of the treasure's row: pairs of a role and a fate.
  explicit TreasureFateContainer(const std::string& fates);
};

}  // namespace features::equipment
