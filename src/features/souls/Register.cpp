/*
 * Binds five page handles to their views, so that code such as the soul list can open a page
 * through `pages` without including its view; binding must come before opening.
 */
#include "features/souls/Register.h"

#include "features/souls/ChangeMuhonView.h"
#include "features/souls/MuhonSoulInfoView.h"
#include "features/souls/MuhonStrengthView.h"
#include "features/souls/MuhonTenResultView.h"
#include "features/souls/MuhonView.h"
#include "game/state/Pages.h"

namespace features::souls {

void registerSouls() {
  pages::souls.bind<MuhonView>();
  pages::soulInfo.bind<MuhonSoulInfoView>();
  pages::soulStrength.bind<MuhonStrengthView>();
  pages::changeSoul.bind<ChangeMuhonView>();
  pages::soulTenResult.bind<MuhonTenResultView>();
}

}  // namespace features::souls
