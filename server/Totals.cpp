#include "server/Totals.h"

#include "server/Player.h"

namespace server {

Totals Totals::ofRole(int baseId, int level, int ranks) {
  const Ref<RoleConfig> role = LocalDataMgr::getCfg<RoleConfig>(baseId);
  if (!role) return {};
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
    return static_cast<int>(percent ? value * percent / 100 : value);
  };
  return {scaled(role.hp, monster->hpRatio), scaled(role.attack, monster->attackRatio),
          scaled(role.defense, monster->defenseRatio),
          scaled(role.spellDefense, monster->spellDefenseRatio)};
}

Totals Totals::of(const Hero& hero) {
  std::map<int, int> values;
  for (const Ref<AttributeVO>& attribute : hero.attrs) values[attribute->key] = attribute->value;
  return {values[Keys::MAX_HP], values[Keys::ATTACK], values[Keys::PHYSICAL_DEFENSE],
          values[Keys::SPELL_DEFENSE]};
}

std::vector<Ref<AttributeVO>> Totals::attributes() const {
  return {attributeOf(Keys::MAX_HP, hp), attributeOf(Keys::ATTACK, attack),
          attributeOf(Keys::PHYSICAL_DEFENSE, defense),
          attributeOf(Keys::SPELL_DEFENSE, spellDefense)};
}

int Player::recount() {
  int power = 0;
  for (const Ref<Hero>& hero : heroList) {
    const Totals totals = Totals::ofRole(hero->base, hero->level, hero->ranks);
    hero->attrs = totals.attributes();
    if (hero->position != 0) power += totals.power();
  }
  return attributes[Keys::FIGHTING_CAPACITY] = power;
}

}  // namespace server
