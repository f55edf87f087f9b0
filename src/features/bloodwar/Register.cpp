/*
 * Binds BloodWarView to pages::bloodWar, which is visited again after a fight.
 */
#include "features/bloodwar/Register.h"

#include "features/bloodwar/BloodWarView.h"
#include "game/state/Pages.h"

namespace features::bloodwar {

void registerBloodWar() {
  pages::bloodWar.bind<BloodWarView>();
}

}  // namespace features::bloodwar
