/*
 * Passes the request to the bottom menu, if there is one.
 */
#include "home/parts/MenuMgr.h"

#include "home/parts/MainMenuView.h"

namespace home {

void MenuMgr::cleanPopMenuView() {
  if (auto menu = Managers::guis().getGuiByClass<MainMenuView>()) menu->cleanPopMenuView();
}

}  // namespace home
