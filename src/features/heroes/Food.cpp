/*
 * Manages the choice of cards to be fed to a hero. Each change works on a list of its own and
 * hands it to choose(), which stores it together with a freshly summed total, so the two stay in
 * step.
 */
#include "features/heroes/Food.h"

#include "game/state/goods/rules/HeroUtil.h"

namespace features::heroes {

namespace {

bool isFoodFor(double heroId, double cardId) {
  const Ref<Hero> card = HeroModel::instance()->getHeroById(cardId);
  return card && cardId != heroId && HeroUtil::strengthRoleSelect(card);
}

}  // namespace

int Food::valueOf(const Ref<Hero>& card) {
  const auto role = card ? LocalDataMgr::getCfg<RoleConfig>(card->base) : nullptr;
  return role ? HeroUtil::cardCurLevelExp(card) + role->exp : 0;
}

Heroes Food::candidates(double heroId) {
  const Ref<HeroModel> model = HeroModel::instance();
  Heroes cards;
  for (double id : model->listHeros()) {
    if (isFoodFor(heroId, id)) cards.push_back(model->getHeroById(id));
  }
  return cards;
}

bool Food::toggle(double cardId) {
  Ids ids = chosen();
  // Erasing doubles as the test: nothing removed means that the card was not chosen. Taking a card
  // off therefore works even when the choice is full.
  if (std::erase(ids, cardId) == 0) {
    if (isFull()) return false;
    ids.push_back(cardId);
  }
  choose(std::move(ids));
  return true;
}

void Food::chooseWeakest(double heroId) {
  const Heroes cards = candidates(heroId);
  Ids ids;
  // Walks the hero list from its end, so these are the weakest only while that list runs from
  // strong to weak.
  for (auto card = cards.rbegin(); card != cards.rend() && ids.size() < MAX_COUNT; ++card)
    ids.push_back((*card)->id);
  choose(std::move(ids));
}

void Food::keepFitFor(double heroId) {
  Ids ids = chosen();
  std::erase_if(ids, [heroId](double id) { return !isFoodFor(heroId, id); });
  choose(std::move(ids));
}

void Food::choose(Ids cardIds) {
  const Ref<HeroModel> model = HeroModel::instance();
  model->totalExp = 0;
  // A card the model does not find counts 0.
  for (double id : cardIds) model->totalExp += valueOf(model->getHeroById(id));
  model->strengthRoleSelectArr = std::move(cardIds);
}

}  // namespace features::heroes
