/*
 * Names openers for the hero and destiny pages, using the player's own heroes or one made up for
 * the preview.
 */
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "support/walking/Samples.h"

namespace {

using namespace game;

// Falls back to the main role's card when the list holds fewer than two heroes.
Ref<Hero> secondHero() {
  const Ref<HeroModel> model = HeroModel::instance();
  return model->listHeros().size() > 1 ? model->getHeroById(model->listHeros()[1])
                                       : model->getMainRoleCard();
}

// This hero has only a base id and is not added to HeroModel.
void previewHero() {
  auto hero = make<Hero>();
  hero->base = 401;
  pages::heroInfo.open({hero, pages::HeroInfoMode::RECRUIT});
}

const walking::Samples heroSamples{
    {"heroInfo", [] { pages::heroInfo.open({secondHero()}); }},
    {"heroPreview", previewHero},
    {"heroRankUp", [] { pages::heroRankUp.open(secondHero()); }},
    {"destinySkill",
     [] { pages::destinySkill.open(DestinyModel::instance()->getDestinySkillById(0)); }},
};

}  // namespace
