/*
 * Ties the page entry `pages::arena` to the ArenaView scene.
 */
#include "features/arena/Register.h"

#include "features/arena/ArenaView.h"
#include "game/state/Pages.h"

namespace features::arena {

void registerArenaScreens() {
  pages::arena.bind<ArenaView>();
}

}  // namespace features::arena
