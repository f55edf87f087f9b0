/*
 * Works out the fighting values of heroes and monsters from the tables. `Player::recount` ties it
 * together: for each hero it finds the active fates, adds up the bonuses and stores the resulting
 * attributes on the hero, then sums up the power of those with a position. The fates have to be
 * set before the totals, which read them from the hero.
 */
#include "server/Totals.h"

#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "server/Player.h"

namespace server {

Totals Totals::ofRole(int baseId, int level, int ranks) {
  const Ref<RoleConfig> role = LocalDataMgr::getCfg<RoleConfig>(baseId);
  if (!role) return {};
  // Potential, level and ranks go into each formula; only the traits after them differ.
  auto formula = [&](int id, auto... traits) {
    return ExpressionUtil::expression(id, role->potential, level, ranks, traits...);
  };
  return {formula(ExpressionUtil::BASE_HP, role->vitality),
          formula(ExpressionUtil::BASE_ATTACK, role->strength, role->wakan),
          formula(ExpressionUtil::BASE_DEFENS, role->strength),
          formula(ExpressionUtil::BASE_SPELL_DEFENS, role->wakan)};
}

Totals Totals::ofMonster(int monsterId, int level) {
  const Ref<MonsterConfig> monster = LocalDataMgr::getCfg<MonsterConfig>(monsterId);
  if (!monster) return {};
  const Totals role = ofRole(monster->baseId, level);
  auto scaled = [](double value, int percent) {
    // A ratio of 0 means unscaled, not nothing: 200 at 150 percent gives 300, at 0 it stays 200.
    // Fractions are cut off.
    return static_cast<int>(percent ? value * percent / 100 : value);
  };
  return {scaled(role.hp, monster->hpRatio), scaled(role.attack, monster->attackRatio),
          scaled(role.defense, monster->defenseRatio),
          scaled(role.spellDefense, monster->spellDefenseRatio)};
}

Totals Totals::of(const Hero& hero) {
  std::map<int, int> values;
  // Reads back what `attributes` wrote; a value the hero lacks becomes 0.
  for (const Ref<AttributeVO>& attribute : hero.attrs) values[attribute->key] = attribute->value;
  return {values[Keys::MAX_HP], values[Keys::ATTACK], values[Keys::PHYSICAL_DEFENSE],
          values[Keys::SPELL_DEFENSE]};
}

std::vector<Ref<AttributeVO>> Totals::attributes() const {
  return {attributeOf(Keys::MAX_HP, hp), attributeOf(Keys::ATTACK, attack),
          attributeOf(Keys::PHYSICAL_DEFENSE, defense),
          attributeOf(Keys::SPELL_DEFENSE, spellDefense)};
}

namespace {

template <class T>
std::vector<Ref<T>> gearOf(const Hero& hero, std::vector<Ref<T>> all) {
  // `all` is a copy, so the player's own list keeps its pieces.
  std::erase_if(all, [&](const Ref<T>& piece) { return piece->heroId != hero.id; });
  return all;
}

/// What the card has from its talents, and in a slot from its gear and from the whole lineup.
AttributeSum bonusesOf(const Hero& hero, Player& player) {
  const Equips equips = gearOf(hero, player.userEquipList);
  AttributeSum sum = HeroUtil::talentsAndSets(hero, equips);
  // A card outside the slots stops at its talents and sets.
  if (hero.index == 0) return sum;
  // Each step takes the sum so far and returns it enlarged, so none may be left out of the chain.
  sum = EquipUtil::getEquipsProperty(equips, sum);
  sum = TreasureUtil::getTreasuresProperty(gearOf(hero, player.treasureList), sum);
  sum = MuhonUtil::getMuhonsProperty(gearOf(hero, player.muhonList), sum);
  for (const auto [key, bonus] : player.state<LineupBonus>().byAttribute) sum[key] += bonus;
  // The destiny bonus goes to the first slot alone, where the constructor of `Player` puts the
  // main card.
  if (hero.index == 1) {
    for (const auto [key, bonus] : DestinyUtil::destinyPropertyToId(player.maxActivateId))
      sum[key] += bonus;
  }
  return sum;
}

/// The card's own values with its bonuses, raised by its fates and by the percentages among them.
Totals totalsOf(const Hero& hero, Player& player) {
  const Totals own = Totals::ofRole(hero.base, hero.level, hero.ranks);
  AttributeSum bonuses = bonusesOf(hero, player), fates;
  for (int fate : hero.fates) FateUtil::updateFateProperty(fates, fate);
  auto total = [&](int base, int key, int percentKey) {
    // Bonuses are added first, then the percentages together: base 1000 with bonus 200, 10 from
    // fates and 5 percent gives 1200 * 115 / 100 = 1380. What fates hold under a plain key counts
    // as a percentage here.
    return static_cast<int>((base + bonuses[key]) * (100 + fates[key] + bonuses[percentKey]) / 100);
  };
  // Health is summed under `HP`, though the hero's attribute is `MAX_HP`.
  return {total(own.hp, Keys::HP, Keys::BASE_HP_PERCENT),
          total(own.attack, Keys::ATTACK, Keys::BASE_ATK_PERCENT),
          total(own.defense, Keys::PHYSICAL_DEFENSE, Keys::PHYSICAL_DEFENSE_PERCENT),
          total(own.spellDefense, Keys::SPELL_DEFENSE, Keys::SPELL_DEFENSE_PERCENT)};
}

/// Partners complete fates too, and have their own.
std::vector<int> activeFates(const Hero& hero, const Heroes& slotted, const Player& player) {
  const auto stands = [&](int base) {
    // 0 stands for no demand, here as in `wears`.
    return base == 0 ||
           std::ranges::any_of(slotted, [&](auto& each) { return each->base == base; });
  };
  const auto wears = [&](int baseId, const auto& pieces) {
    return baseId == 0 || std::ranges::any_of(pieces, [&](const auto& piece) {
             // The hero must wear the piece itself; for roles it is enough that they stand in some
             // slot.
             return piece->heroId == hero.id && piece->baseId == baseId;
           });
  };
  std::vector<int> fates = FateUtil::cardFates(hero.base);
  std::erase_if(fates, [&](int id) {
    const auto fate = LocalDataMgr::getCfg<FateConfig>(id);
    // A fate needs all its roles, its equipment and its treasure at once. An id without a row is
    // dropped.
    return !fate || !std::ranges::all_of(fate->roleIds(), stands) ||
           !wears(fate->equipId, player.userEquipList) ||
           !wears(fate->treasureId, player.treasureList);
  });
  return fates;
}

}  // namespace

int Player::recount() {
  Heroes slotted = heroList;
  // Goes by index, not position, so heroes in a slot but off the grid help to complete fates.
  std::erase_if(slotted, [](const Ref<Hero>& hero) { return hero->index == 0; });
  int power = 0;
  for (const Ref<Hero>& hero : heroList) {
    // Fates are cleared outside the slots, or a hero who was taken out would keep the old ones.
    hero->fates = hero->index != 0 ? activeFates(*hero, slotted, *this) : std::vector<int>();
    const Totals totals = totalsOf(*hero, *this);
    hero->attrs = totals.attributes();
    // Only a place on the grid adds power, while attributes are renewed for spare heroes too.
    if (hero->position != 0) power += totals.power();
  }
  return attributes[Keys::FIGHTING_CAPACITY] = power;
}

}  // namespace server
