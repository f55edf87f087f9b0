#pragma once

#include "game/Words.h"
#include "records/Goods.h"

namespace features::equipment {

/// A piece at its level, and what the next one makes of it.
class StrengthComp : public View {
 public:
  StrengthComp();
  void update(const Ref<UserEquip>& piece) const;

 private:
  const Skin _skin{*this, "Equip.StrengthComp"};
};

}  // namespace features::equipment
