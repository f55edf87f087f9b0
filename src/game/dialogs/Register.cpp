/*
 * Ties page handles to the window classes that show them, so that code opening a page needs only
 * the handle and not the class.
 */
#include "game/dialogs/Register.h"

#include "game/dialogs/DeclareDetailView.h"
#include "game/dialogs/ErrorEnergyView.h"
#include "game/dialogs/ErrorGoldView.h"
#include "game/dialogs/GetItemPage.h"
#include "game/dialogs/GetItemView.h"
#include "game/dialogs/PropertyChangeView.h"
#include "game/dialogs/QuickGuideWin.h"
#include "game/state/Pages.h"

namespace game {

void registerDialogs() {
  pages::goldShortage.bind<ErrorGoldView>();
  pages::energyShortage.bind<ErrorEnergyView>();
  pages::whereToGet.bind<QuickGuideWin>();
  pages::goodsReceived.bind<GetItemPage>();
  pages::heroReveal.bind<GetItemView>();
  // The one page here that names its layer; the others leave it to the default of bind.
  pages::propertyChange.bind<PropertyChangeView>(LayerType::POP);
  pages::rules.bind<DeclareDetailView>();
}

}  // namespace game
