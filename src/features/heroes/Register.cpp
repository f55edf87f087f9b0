/*
 * Ties each page to its view, so that PartnerRender, for one, can open a hero's window without
 * including it.
 */
#include "features/heroes/Register.h"

#include "features/heroes/HeroPhaseView.h"
#include "features/heroes/HeroView.h"
#include "features/heroes/PartnerInfoView.h"

namespace features::heroes {

void registerHeroes() {
  pages::heroes.bind<HeroView>();
  pages::heroInfo.bind<PartnerInfoView>();
  pages::heroRankUp.bind<HeroPhaseView>();
}

}  // namespace features::heroes
