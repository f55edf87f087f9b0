/*
 * Turns experience into levels, finds the rows behind cards, and works out base properties and
 * totals. The level methods share cardExpNeed, and a cardExp of 0 marks the end of the levels.
 * Role rows are handed out as copies, because names and skills are changed on them and the table's
 * own rows must stay as loaded. cardPropertyValues counts from formulas, while
 * cardTotalPropertyByHero only adds up the attributes that the hero already carries.
 */
#include "game/state/goods/rules/HeroUtil.h"

#include "game/formula/ExpressionUtil.h"
#include "game/state/Texts.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/rules/Lookups.h"

// Levels, rows and base properties. HeroUtilTotals.cpp and HeroUtilBag.cpp have the rest.
namespace game {

using namespace lookups;
using formula::ExpressionUtil;

namespace {

/// 0 from the last level on.
int cardExpBase(int level) {
  return field(row<ExpConfig>(level), &ExpConfig::cardExp);
}

int cardExpNeed(const Ref<Hero>& hero, int level) {
  return ExpressionUtil::expression(ExpressionUtil::PARNER_UPGADE, cardExpBase(level),
                                    field(rowOf(hero), &RoleConfig::starLevel));
}

/// The row that a card of either kind has its figure and values from.
Ref<RoleConfig> lookOf(int baseId, int kind) {
  // A monster has no figure of its own: its baseId leads to the role row. Any other kind finds
  // nothing.
  if (kind == HeroUtil::HERO) return row<RoleConfig>(baseId);
  const auto monster = kind == HeroUtil::MONSTER ? row<MonsterConfig>(baseId) : nullptr;
  return monster ? row<RoleConfig>(monster->baseId) : nullptr;
}

// `html` goes in as it is, so text typed by a player must be escaped before it gets here.
Ref<RoleConfig> copyNamed(const RoleConfig& role, const std::string& html) {
  auto copy = make<RoleConfig>(role);
  copy->name = colored(html, role.starLevel);
  return copy;
}

void takeDestinySkill(RoleConfig& mainCard) {
  const Ref<DestinyModel> destiny = DestinyModel::instance();
  // With no skill chosen the copy keeps the anger skill of its row.
  if (destiny->curSkillId == 0) return;
  if (const auto skill = destiny->getDestinySkillById(destiny->curSkillId)) {
    mainCard.angerId = skill->skillId;
    mainCard.angerName = skill->skillName;
  }
}

Properties scaledFor(const MonsterConfig& monster, Properties values) {
  const Properties percents{monster.hpRatio, monster.attackRatio, monster.defenseRatio,
                            monster.spellDefenseRatio};
  // A ratio of 0 leaves the value alone instead of clearing it; 150 turns 200 into 300. Both lists
  // must keep the order health, attack, defence, spell defence.
  for (std::size_t i = 0; i < values.size(); ++i) {
    if (percents[i] != 0) values[i] = toInt32(values[i] * (percents[i] / 100.0));
  }
  return values;
}

}  // namespace

// Takes whole levels off the gain first and counts the experience already held only at the last
// step. With 30 held and 100 needed at level 5, a gain of 70 stays at 5, as 30 is not more than
// 100 - 70, while 71 reaches 6.
int HeroUtil::cardExpGetToLevel(const Ref<Hero>& hero, int expGet) {
  if (!hero) return 0;
  int level = hero->level;
  for (; cardExpBase(level) != 0; ++level) {
    const int need = cardExpNeed(hero, level);
    if (expGet < need) return hero->exp > need - expGet ? level + 1 : level;
    expGet -= need;
  }
  return level;
}

bool HeroUtil::cardFullLevel(const Ref<Hero>& hero) {
  if (!hero) return false;
  // Either limit is enough: the highest level allowed, or a level that asks for no more
  // experience. Level 0 is kept out of the second test.
  return hero->level >= constant(ConstantType::PLAYER_MAX_LEVEL) ||
         (hero->level > 0 && cardExpBase(hero->level) == 0);
}

int HeroUtil::cardCurLevelExp(const Ref<Hero>& hero) {
  if (!hero) return 0;
  // Adds the needs of all levels already passed: at level 3 with 30 held, those of levels 1 and 2
  // plus 30. The sum runs in a double and becomes an int only at the end.
  double exp = hero->exp;
  for (int level = 1; level < hero->level; ++level) exp += cardExpNeed(hero, level);
  return toInt32(exp);
}

Ref<RoleConfig> HeroUtil::getRoleConfig(const Ref<Hero>& hero) {
  const Ref<RoleConfig> role = rowOf(hero);
  if (!role) return nullptr;
  if (!HeroModel::instance()->isMainRoleCard(hero->id)) return copyNamed(*role, role->name);
  auto copy = copyNamed(*role, StringUtil::escapeHTML(UserModel::getIns()->playerName));
  takeDestinySkill(*copy);
  return copy;
}

Ref<RoleConfig> HeroUtil::getRoleConfigById(double heroId) {
  return getRoleConfig(HeroModel::instance()->getHeroById(heroId));
}

Ref<RoleConfig> HeroUtil::getRoleConfigByTypeBaseId(int baseId, int type,
                                                    const std::string& playerName) {
  const Ref<RoleConfig> role = lookOf(baseId, type);
  if (!role) return nullptr;
  // The role's id is tested, not baseId, so a monster that looks like a main card takes the given
  // name too.
  if (isMainCard(role->id) && !playerName.empty()) {
    return copyNamed(*role, StringUtil::escapeHTML(playerName));
  }
  // A monster keeps its own name over the figure's. Its row exists here, since lookOf could only
  // find the role through it.
  return copyNamed(*role, type == MONSTER ? row<MonsterConfig>(baseId)->name : role->name);
}

Ref<PhaseConfig> HeroUtil::getPhaseConfig(const Ref<Hero>& hero) {
  const Ref<RoleConfig> role = rowOf(hero);
  if (!role) return nullptr;
  // Main cards have steps of their own under type 0; other cards use those of their star level. A
  // card at rank 2 gets the step with phase 3.
  const int type = isMainCard(role->id) ? 0 : role->starLevel;
  return firstWhere(rows<PhaseConfig>(), [&](const auto& step) {
    return step->type == type && step->phase == hero->ranks + 1;
  });
}

// The map refers to the hero's own attribute objects, so changing one through it changes the hero.
HashMap<int, Ref<AttributeVO>> HeroUtil::getHeroPropertys(const Ref<Hero>& hero) {
  HashMap<int, Ref<AttributeVO>> byKey;
  if (!hero) return byKey;
  for (const Ref<AttributeVO>& attribute : hero->attrs) {
    if (attribute) byKey.put(attribute->key, attribute);
  }
  return byKey;
}

// Each formula takes potential, level and rank, then the gifts it builds on; attack needs both
// strength and wakan. The level and rank come from the arguments and not from the hero, which lets
// a preview ask for others.
Properties HeroUtil::cardPropertyValues(const Ref<Hero>& hero, int level, int ranks, int type) {
  const Ref<RoleConfig> role = hero ? lookOf(hero->base, type) : nullptr;
  if (!role) return {};
  auto by = [&](int formula, auto... gifts) {
    return ExpressionUtil::expression(formula, role->potential, level, ranks, gifts...);
  };
  const Properties values{by(ExpressionUtil::BASE_HP, role->vitality),
                          by(ExpressionUtil::BASE_ATTACK, role->strength, role->wakan),
                          by(ExpressionUtil::BASE_DEFENS, role->strength),
                          by(ExpressionUtil::BASE_SPELL_DEFENS, role->wakan)};
  return type == MONSTER ? scaledFor(*row<MonsterConfig>(hero->base), values) : values;
}

Properties HeroUtil::cardTotalPropertyByHero(const Ref<Hero>& hero) {
  if (!hero) return {};
  auto total = [&](int key) {
    // Several attributes with the same key add up, and empty entries count as 0.
    return sumOf(hero->attrs,
                 [&](auto& each) { return each && each->key == key ? each->value : 0; });
  };
  using Keys = PlayerAttributeKeys;
  return {total(Keys::MAX_HP), total(Keys::ATTACK), total(Keys::PHYSICAL_DEFENSE),
          total(Keys::SPELL_DEFENSE)};
}

}  // namespace game
