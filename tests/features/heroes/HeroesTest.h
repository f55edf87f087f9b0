/*
 * Gives the hero tests their common ground: ways to pick a card from the sample player's
 * collection, to open a window on it, and to set a value on the client alone. Cards are looked up
 * in the live model at each call, so changes made to one are seen by the game and by later calls.
 */
#pragma once

#include "game/state/Pages.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"
#include "support/Toasts.h"

namespace features::heroes {

class HeroesTest : public support::GameTest {
 protected:
  using Keys = PlayerAttributeKeys;

  /// The first owned card that passes.
  template <class Test>
  static Ref<Hero> heroWhere(Test test) {
    const Ref<HeroModel> model = HeroModel::instance();
    for (double id : model->listHeros()) {
      const Ref<Hero> hero = model->getHeroById(id);
      // The table row is dereferenced before the test runs, so each card looked at needs one.
      if (test(*hero, *LocalDataMgr::getCfg<RoleConfig>(hero->base))) return hero;
    }
    // Throwing here lets callers use the result without a null check.
    throw std::logic_error("the veteran has no such hero");
  }
  static Ref<Hero> mainCard() { return HeroModel::instance()->getMainRoleCard(); }
  static Ref<Hero> fighter() {
    return heroWhere([](const Hero& hero, const RoleConfig&) { return hero.index == 2; });
  }
  static Ref<Hero> spare(int stars) {
    return heroWhere([stars](const Hero& hero, const RoleConfig& role) {
      // Index 0 means that the card stands in no slot.
      return hero.index == 0 && role.starLevel == stars && !role.expCard && role.job != 6;
    });
  }

  /// Opens its info window and taps one of the buttons there.
  void raise(const Ref<Hero>& hero, const std::string& button) {
    pages::heroInfo.open({hero});
    play("tap PartnerInfoView/" + button);
  }
  static void setOnClient(int key, int value) {
    // The server keeps its own number, so the two sides differ until it sends a new one.
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
  }

  support::Toasts toasts;
};

}  // namespace features::heroes
