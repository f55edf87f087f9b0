/*
 * Compares the given piece count with the player's capacity attribute and can offer to tidy;
 * reaching the capacity is already full, so 100 of 100 gives true.
 */
#include "game/state/goods/heroes/GearBag.h"

#include "game/state/player/UserModel.h"

namespace game {

bool GearBag::isFull(int count, bool tell) const {
  if (count < playerHas(sizeKey)) return false;
  if (tell) {
    auto answered = [enter = enter](int flag) {
      if (flag != AFlagType::TIDY) return;
      Managers::windows().closeAllWindow();
      enter();
    };
    Managers::alerts().show(textOf(fullText), {AFlagType::TIDY}, answered,
                            {.modalAble = true, .close = true});
  }
  return true;
}

}  // namespace game
