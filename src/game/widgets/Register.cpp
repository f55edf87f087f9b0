/*
 * Connects the `pages::itemInfo` entry with the `ItemInfoPage` class.
 */
#include "game/widgets/Register.h"

#include "game/state/Pages.h"
#include "game/widgets/frames/ItemInfoPage.h"

namespace game {

void registerWidgets() {
  pages::itemInfo.bind<ItemInfoPage>();
}

}  // namespace game
