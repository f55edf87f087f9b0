#pragma once

#include "game/Words.h"
#include "records/Goods.h"

namespace features::equipment {

/// A treasure, and what food of some experience would make of it.
class StrengComp : public View {
 public:
  /// Without a treasure it is empty.
  void update(const Ref<Treasure>& treasure, int foodExp);

 private:
  void showExp(const Treasure& treasure, int foodExp) const;
  void showGains(const Treasure& treasure, int levels) const;

  const Skin _skin{*this, "Treasure.StrengComp"};
};

}  // namespace features::equipment
