#include "features/heroes/HeroWindow.h"

#include "game/state/goods/heroes/HeroModel.h"

namespace features::heroes {

HeroWindow::HeroWindow(const std::string& skinName, Ref<Hero> hero)
    : _skin(skinName), _hero(hero ? std::move(hero) : make<Hero>()) {}

void HeroWindow::onMade() {
  Managers::loaders().load(getPreloads(), {this, &HeroWindow::loaded});
}

void HeroWindow::loaded() {
  if (std::exchange(_isBuilt, true)) return;
  _skin.background(BACKGROUND);
  _skin.root()->setY(TOP);
  addChild(_skin.root());
  build();
}

void HeroWindow::rereadHero() {
  if (Ref<Hero> newer = HeroModel::instance()->getHeroById(_hero->id)) _hero = std::move(newer);
}

}  // namespace features::heroes
