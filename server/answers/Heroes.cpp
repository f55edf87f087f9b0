/*
 * Raises, combines and arranges a player's heroes and opens formation cards. Requests check what
 * they were given, then pay, and only then change the hero, so a refusal on the way leaves him as
 * he was. A hero's `index` is his slot, 0 for none, and his `position` is his place in the
 * formation; `place` keeps the two in step and is used both by requests and by the setup of a
 * veteran.
 */
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "net/commands/HeroCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace heroes {

constexpr int Places = 6, Slots = 16;

/// From that level to the next; 0 at the top.
int needOf(const Hero& hero, int level) {
  if (level >= constant(ConstantType::PLAYER_MAX_LEVEL)) return 0;
  return ExpressionUtil::expression(ExpressionUtil::PARNER_UPGADE, rowOf<ExpConfig>(level)->cardExp,
                                    rowOf<RoleConfig>(hero.base)->starLevel);
}

/// A companion may overtake the main card by what he is given at once, and then waits for it.
Ref<Hero> heroToRaise(Request& request) {
  const Ref<Hero> hero = request.player.hero(request[0]);
  // This refuses the main card too, as its level is never below itself.
  require(hero->level < request.player.mainCard()->level);
  return hero;
}

void gainExp(Hero& hero, int exp) {
  hero.exp += exp;
  // The need is taken off before the level goes up, so it is that of the level being left. With
  // needs of 100 and 120, 250 exp gives two levels and leaves 30. At the top the rest simply stays
  // in `exp`.
  for (int need; (need = needOf(hero, hero.level)) > 0 && hero.exp >= need; ++hero.level)
    hero.exp -= need;
}

Ref<List> feed(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = heroToRaise(request);
  std::vector<Ref<Hero>> food;
  int exp = 0;
  for (const Value& id : request.values(1)) {
    food.push_back(player.hero(id));
    // Only heroes without a slot can be eaten, and not the one being fed. The whole meal is
    // checked before silver is paid or anyone is removed.
    require(food.back() != hero && food.back()->index == 0);
    exp += HeroUtil::cardCurLevelExp(food.back()) + rowOf<RoleConfig>(food.back()->base)->exp;
  }
  require(!food.empty());
  // Silver costs one for one what the food brings in exp.
  const int silver = player.pay(Keys::SILVER, exp);
  for (const Ref<Hero>& eaten : food) std::erase(player.heroList, eaten);
  gainExp(*hero, exp);
  return list(0, hero, silver, player.recount());
}

Ref<List> raiseWithSpirit(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = heroToRaise(request);
  // What the hero already has is taken off the price. With 30 exp and needs of 100 and 120, two
  // levels cost 190, and gainExp then ends exactly on the new level with 0 left.
  int cost = -hero->exp;
  for (int i = 0; i < request.integer(1); ++i) cost += needOf(*hero, hero->level + i);
  // Refuses a request for no levels as well as a hero at the top, where each need is 0.
  require(cost > 0);
  player.pay({money(Keys::LING_QI, cost), money(Keys::SILVER, cost)});
  gainExp(*hero, cost);
  return list(0, hero, player.value(Keys::SILVER), player.value(Keys::LING_QI), player.recount());
}

Ref<List> combine(Request& request) {
  Player& player = request.player;
  auto stack = std::ranges::find(player.heroChipList, request[0].number(), &HeroChip::id);
  require(stack != player.heroChipList.end());
  // The role is looked up before paying, since the payment takes chips and `stack` should not be
  // relied on afterwards.
  const Ref<RoleConfig> role = rowOf<RoleConfig>((*stack)->baseID);
  player.pay({{ItemType::CARD_CHIP, role->id, role->chips}});
  return list(0, player.give({{ItemType::CARD, role->id}})->heros.at(0));
}

Ref<List> rankUp(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = player.hero(request[0]);
  const Ref<PhaseConfig> phase = HeroUtil::getPhaseConfig(hero);
  // Without a phase there is no further rank to reach.
  require(phase && hero->level >= phase->levelLimit);
  Bundle price = bundleOf(phase->cost);
  price.push_back({ItemType::CARD, hero->base, phase->selfNum});
  price.push_back(
      money(Keys::SILVER, ExpressionUtil::expression(ExpressionUtil::UPGRADE_COST, hero->ranks,
                                                     rowOf<RoleConfig>(hero->base)->starLevel)));
  // The price can include cards with the hero's own base, so `pay` is also told which hero is
  // being raised. The silver was worked out from the rank he had before.
  const Ref<ChangeVO> paid = player.pay(price, hero->id);
  ++hero->ranks;
  return list(0, hero, paid, player.recount());
}

Ref<List> trainElement(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = player.hero(request[0]);
  const int element = rowOf<RoleConfig>(hero->base)->job;
  // A first training is attached to the hero only after payment, so a refused one leaves his list
  // empty.
  const Ref<WuXingInfo> training = hero->wuXing.empty() ? make<WuXingInfo>() : hero->wuXing.front();
  const Ref<WuXingLevelConfig> step = rowOf<WuXingLevelConfig>(training->level);
  // A step that costs nothing marks the end of the training, not a free level.
  require(step->costJingHua > 0 && hero->level >= step->cardLevel);
  const Ref<ChangeVO> paid =
      player.pay({money(ElementsType::getPropertyByType(element), step->costJingHua),
                  money(Keys::SILVER, step->costJingHua)});
  training->type = element;
  ++training->level;
  hero->wuXing = {training};
  return list(0, listOf(paid->attrVOList), listOf(hero->wuXing), player.recount(), hero);
}

// The lineup

Ref<List> arrange(Request& request) {
  const std::vector<Value> ids = request.values(0);
  // Each hero of the lineup has to appear exactly once, and all are checked before any is moved.
  // Other ids may stand between them and leave gaps: with 7, 0, 9 hero 7 gets place 1 and hero 9
  // place 3.
  for (const Ref<Hero>& hero : request.player.lineup())
    require(std::ranges::count(ids, Value(hero->id)) == 1);
  for (const Ref<Hero>& hero : request.player.lineup()) {
    hero->position = static_cast<int>(std::ranges::find(ids, Value(hero->id)) - ids.begin()) + 1;
  }
  return list(0, request.player.recount());
}

// The lowest place not taken: with 1, 2 and 4 in use it is 3.
int freePlace(const Player& player) {
  const std::vector<Ref<Hero>> lineup = player.lineup();
  int place = 1;
  while (std::ranges::count(lineup, place, &Hero::position) > 0) ++place;
  return place;
}

template <class T>
void handOver(const std::vector<Ref<T>>& gear, const Hero& from, const Hero& to) {
  for (const Ref<T>& piece : gear) {
    if (piece->heroId == from.id) piece->heroId = to.id;
  }
}

// The slot must not be 0, or the search would find someone who has none. Whoever holds the slot
// gives up his position and all his gear to the newcomer and ends with 0 for both numbers. An
// empty slot brings a free position only up to Places; beyond that the position is left alone.
void place(Player& player, Hero& hero, int slot) {
  auto former = std::ranges::find(player.heroList, slot, &Hero::index);
  if (former != player.heroList.end()) {
    hero.position = std::exchange((*former)->position, 0);
    (*former)->index = 0;
    handOver(player.userEquipList, **former, hero);
    handOver(player.treasureList, **former, hero);
    handOver(player.muhonList, **former, hero);
  } else if (slot <= Places) {
    hero.position = freePlace(player);
  }
  hero.index = slot;
}

/// Fates may change for everybody, so all who have a slot are told.
Ref<List> changeHero(Request& request) {
  Player& player = request.player;
  const Ref<Hero> hero = player.hero(request[0]);
  const int slot = request.integer(1);
  // Slot 1 cannot be changed, and a hero who already has a slot cannot move to another.
  require(hero->index == 0 && slot > 1 && slot <= Slots);
  // Collected before the change, because afterwards the hero who was replaced has index 0 and
  // would be left out of the answer.
  std::vector<Ref<Hero>> changed = player.heroList;
  std::erase_if(changed, [&](const Ref<Hero>& each) { return each->index == 0 && each != hero; });
  place(player, *hero, slot);
  return list(0, listOf(changed), player.recount());
}

Ref<List> openFormationCard(Request& request) {
  std::vector<int>& opened = request.player.zhenfaCardList;
  require(std::ranges::count(opened, rowOf<ZhenFaCardConfig>(request[0])->id) == 0);
  // The price depends on how many cards are open, not on which is chosen: with 3 open, any other
  // costs what row 4 says.
  const Ref<ZhenFaCardConfig> price = rowOf<ZhenFaCardConfig>(opened.size() + 1);
  const Ref<ChangeVO> paid =
      request.player.pay({request[1].flag() ? money(Keys::GOLDEN, price->costGold)
                                            : money(Keys::SILVER, price->costSilver)});
  opened.push_back(request.integer(0));
  return list(0, listOf(paid->attrVOList));
}

Ref<List> setFormationCards(Request& request) {
  std::vector<int> cards;
  for (const Value& card : request.values(0)) {
    cards.push_back(card.integer());
    // A 0 stands for an empty place; any other card has to be open already.
    require(cards.back() == 0 ||
            std::ranges::count(request.player.zhenfaCardList, cards.back()) > 0);
  }
  request.player.zhenfaList = cards;
  return list(0, request.player.recount());
}

// What a veteran has: one of every hero, the best in the lineup, some twice, and chips

void fillLineup(Player& player) {
  // Expects the first hero in the list to be the main card and leaves him out. The sort is stable,
  // so equals keep their order, and exp cards come last. At level 60, slot 2 gets level 54 and
  // slot 9 level 33.
  constexpr int Filled = 9;
  std::vector<Ref<Hero>> best(player.heroList.begin() + 1, player.heroList.end());
  auto worth = [](const Ref<Hero>& hero) {
    const Ref<RoleConfig> role = rowOf<RoleConfig>(hero->base);
    return role->expCard ? 0 : role->starLevel;
  };
  std::ranges::stable_sort(best, std::greater(), worth);
  for (int slot = 2; slot <= Filled && slot - 2 < std::ssize(best); ++slot) {
    Hero& hero = *best[slot - 2];
    place(player, hero, slot);
    hero.level = player.level() - 3 * slot;
    hero.ranks = slot <= Places ? 2 : 0;
  }
}

void setUp(Player& player) {
  player.zhenfaList = {0, 0, 0};
  if (!player.isVeteran) return;
  Bundle once, more;
  for (const Ref<RoleConfig>& role : allRows<RoleConfig>()) {
    if (HeroUtil::isMainCard(role->id) || (role->chips == 0 && !role->expCard)) continue;
    once.push_back({ItemType::CARD, role->id});
    // The size already counts this role, so odd ones get a second card and even ones 0 more, while
    // exp cards get 3.
    more.push_back({ItemType::CARD, role->id, role->expCard ? 3 : once.size() % 2 ? 1 : 0});
    // Each third role also gets chips, by turns one and a half times and half of what a card
    // needs: of 20 that is 30, enough to combine, then 10, which is not.
    if (once.size() % 3 == 0)
      more.push_back({ItemType::CARD_CHIP, role->id, role->chips * (once.size() % 2 ? 3 : 1) / 2});
  }
  player.give(once);
  // Comes between the two gifts so that the lineup is picked from single cards and the doubles
  // stay without a slot.
  fillLineup(player);
  player.give(more);
  player.mainCard()->ranks = 3;
  player.zhenfaCardList = {1, 7, 13};
  player.zhenfaList = {13, 1, 7};
}

}  // namespace heroes

Feature heroAnswers() {
  using namespace heroes;
  return {.answers =
              {
                  {HeroCmd::LIST_HEROS,
                   [](Request& request) { return list(0, listOf(request.player.heroList)); }},
                  {HeroCmd::LIST_HEROCLIPS,
                   [](Request& request) { return list(0, listOf(request.player.heroChipList)); }},
                  {HeroCmd::HERO_STRENGTH_1, feed},
                  {HeroCmd::HERO_STRENGTH_2, raiseWithSpirit},
                  {HeroCmd::HERO_COMBINE, combine},
                  {HeroCmd::HERO_PHASE, rankUp},
                  {HeroCmd::HERO_WUXING_STRENG, trainElement},
                  {HeroCmd::CHANGE_POSITON, arrange},
                  {HeroCmd::CHANGE_FIGHT_HERO, changeHero},
                  {HeroCmd::ZHENFA_CARD_OPEN, openFormationCard},
                  {HeroCmd::ZHENFA_CARD_SETTING, setFormationCards},
                  {HeroCmd::LOAD_ZHENFA_INFO,
                   [](Request& request) {
                     return list(0, listOf(request.player.zhenfaList),
                                 listOf(request.player.zhenfaCardList));
                   }},
              },
          .setUp = setUp};
}

}  // namespace server
