#include "features/estate/Register.h"

#include "features/estate/cards/DongfuCardPage.h"
#include "features/estate/tree/DongfuFruitPage.h"
#include "game/state/Pages.h"

namespace features::estate {

void registerEstate() {
  pages::estate.bind<DongfuFruitPage>();
  pages::estateCards.bind<DongfuCardPage>();
}

}  // namespace features::estate
