/*
 * Draws the large card from whatever GearLook finds for a record, and clears what must not remain
 * from the previous one.
 */
#include "features/equipment/parts/StrengCardComp.h"

#include "features/equipment/parts/GearLook.h"

namespace features::equipment {

void StrengCardComp::update(const Ref<Counted>& vo) {
  const std::optional<GearLook> look = GearLook::of(vo);
  // Hidden up front; showCard() shows it again if there is a look.
  _skin.show("card.quality", false);
  _skin.show("card.mainType", look.has_value());
  showStars(look ? look->star : 0);
  if (look) look->showCard(_skin.in("card"));
}

void StrengCardComp::showStars(int count) {
  const Ref<Clip> column = _skin.part("stars");
  for (int i = 0; i < column->numChildren(); ++i) column->childAt(i)->setVisible(i < count);
}

}  // namespace features::equipment
