/*
 * Binds ItemBagPage to pages::bag, the entry for the bag.
 */
#include "features/bag/Register.h"

#include "features/bag/ItemBagPage.h"

namespace features::bag {

void registerBag() {
  pages::bag.bind<ItemBagPage>();
}

}  // namespace features::bag
