#pragma once

#include "game/Words.h"

namespace features::equipment {

/// The large card of a piece of equipment or a treasure, with its quality and a column of stars.
class StrengCardComp : public View {
 public:
  /// Without a record, or without its row, picture and frame stay.
  void update(const Ref<Counted>& vo);

 private:
  void showStars(int count);

  const Skin _skin{*this, "Equip.StringCardComp"};
};

}  // namespace features::equipment
