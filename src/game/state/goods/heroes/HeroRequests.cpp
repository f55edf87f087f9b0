/*
 * Sends the commands about heroes and the lineup. `requestWith` keeps its first argument beside
 * the command, where `HeroController` finds it again through `answer.sent`; plain `request` serves
 * where the answer alone is enough. What a handler needs later must therefore go into the kept
 * struct.
 */
#include "game/state/goods/heroes/HeroRequests.h"

#include "game/state/Answer.h"
#include "net/commands/HeroCmd.h"

namespace game {

void HeroRequests::feed(double heroId, const Ids& foodIds) {
  requestWith(Feed{foodIds}, HeroCmd::HERO_STRENGTH_1, heroId, listOf(foodIds));
}

void HeroRequests::strengthenWithSpirit(double heroId, int levels) {
  request(HeroCmd::HERO_STRENGTH_2, heroId, levels);
}

void HeroRequests::rankUp(double heroId) {
  request(HeroCmd::HERO_PHASE, heroId);
}

void HeroRequests::trainElement(double heroId, const std::vector<Ref<AttributeVO>>& essences) {
  requestWith(TrainElement{heroId}, HeroCmd::HERO_WUXING_STRENG, heroId, listOf(essences));
}

void HeroRequests::combine(double chipId) {
  requestWith(Combine{chipId}, HeroCmd::HERO_COMBINE, chipId);
}

void HeroRequests::recruit(int kind, int count, bool withItem) {
  requestWith(Recruit{kind}, HeroCmd::HERO_RECRUIT, kind, count, withItem);
}

void HeroRequests::changePosition(const Ids& heroIds, const std::vector<int>& elementsIds) {
  // Only the hero ids travel to the server. `elementsIds` waits in the kept struct until the
  // places are accepted, and may then go out through `setFormationCards`.
  requestWith(ChangePosition{heroIds, elementsIds}, HeroCmd::CHANGE_POSITON, listOf(heroIds));
}

void HeroRequests::changeFightHero(double heroId, int slot) {
  requestWith(ChangeFightHero{heroId, slot}, HeroCmd::CHANGE_FIGHT_HERO, heroId, slot);
}

void HeroRequests::openFormationCard(int cardId, bool withGold) {
  requestWith(OpenCard{cardId}, HeroCmd::ZHENFA_CARD_OPEN, cardId, withGold);
}

void HeroRequests::setFormationCards(const std::vector<int>& cardIds) {
  requestWith(SetCards{cardIds}, HeroCmd::ZHENFA_CARD_SETTING, listOf(cardIds));
}

}  // namespace game
