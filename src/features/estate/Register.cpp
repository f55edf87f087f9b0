/*
 * Ties the four estate entries in `pages`, for the tree, the cards, the maze and the servant town,
 * to their page classes.
 */
#include "features/estate/Register.h"

#include "features/estate/cards/DongfuCardPage.h"
#include "features/estate/maze/MazePage.h"
#include "features/estate/servants/UnderTownPage.h"
#include "features/estate/tree/DongfuFruitPage.h"
#include "game/state/Pages.h"

namespace features::estate {

void registerEstate() {
  pages::estate.bind<DongfuFruitPage>();
  pages::estateCards.bind<DongfuCardPage>();
  pages::maze.bind<MazePage>();
  pages::servantTown.bind<UnderTownPage>();
}

}  // namespace features::estate
