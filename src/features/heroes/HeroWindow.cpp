/*
 * Guards _hero against null: a missing hero becomes a blank record, and a reread that finds
 * nothing keeps the record already held.
 */
#include "features/heroes/HeroWindow.h"

#include "data/types/MenuConsts.h"
#include "game/state/goods/heroes/HeroModel.h"

namespace features::heroes {

HeroWindow::HeroWindow(const std::string& skinName, Ref<Hero> hero, EffectIds effects)
    : BackdropWindow(skinName, std::move(effects)), _hero(hero ? std::move(hero) : make<Hero>()) {
  _skin.root()->setY(MenuConsts::ANNOUNCE_HEIGHT);
}

void HeroWindow::rereadHero() {
  if (Ref<Hero> newer = HeroModel::instance()->getHeroById(_hero->id)) _hero = std::move(newer);
}

}  // namespace features::heroes
