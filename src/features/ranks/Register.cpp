/*
 * Makes RankSystemPage the scene behind pages::ranks, with a single binding.
 */
#include "features/ranks/Register.h"

#include "features/ranks/RankSystemPage.h"
#include "game/state/Pages.h"

namespace features::ranks {

void registerRanks() {
  pages::ranks.bind<RankSystemPage>();
}

}  // namespace features::ranks
