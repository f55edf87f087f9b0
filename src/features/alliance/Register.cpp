/*
 * Binds the alliance page handles to the classes that implement them, so code elsewhere can name a
 * handle such as pages::allianceShop without including the page's class. A further alliance page
 * needs its own bind here.
 */
#include "features/alliance/Register.h"

#include "features/alliance/buildings/altar/AllianceAltarPage.h"
#include "features/alliance/buildings/beast/AllianceDeityBeastPage.h"
#include "features/alliance/buildings/city/AllianceMainCityPage.h"
#include "features/alliance/buildings/shop/AllianceShopPage.h"
#include "features/alliance/buildings/tasks/AllianceTaskPage.h"
#include "features/alliance/finder/AllianceCreatePage.h"
#include "features/alliance/pages/AllianceMainPage.h"
#include "game/state/Pages.h"

namespace features::alliance {

void registerAlliance() {
  // The names differ here: the finder's handle gets AllianceCreatePage.
  pages::allianceFinder.bind<AllianceCreatePage>();
  pages::alliance.bind<AllianceMainPage>();
  pages::allianceCity.bind<AllianceMainCityPage>();
  pages::allianceShop.bind<AllianceShopPage>();
  pages::allianceBeast.bind<AllianceDeityBeastPage>();
  pages::allianceAltar.bind<AllianceAltarPage>();
  pages::allianceTasks.bind<AllianceTaskPage>();
}

}  // namespace features::alliance
