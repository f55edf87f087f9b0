#include "core/utilities/Split.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/GeniusEffectConfig.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"

namespace game {

using namespace lookups;

namespace {

using Keys = PlayerAttributeKeys;

constexpr int RaisesAttributes = 1;  // the kind of talents, and of effects, that counts

/// To the property that the key names, be it the key of its amount or of its percentage.
void add(AttributeSum& sum, int key, double flat, int storedRatio = 0) {
  if (key == Keys::DEFENSE_PERCENT) {
    add(sum, Keys::PHYSICAL_DEFENSE, flat, storedRatio);
    add(sum, Keys::SPELL_DEFENSE, flat, storedRatio);
    return;
  }
  const int place = key - (key < Keys::BASE_HP_PERCENT ? Keys::HP : Keys::BASE_HP_PERCENT);
  if (place < 0 || place > Keys::SPELL_DEFENSE - Keys::HP) return;
  sum[Keys::HP + place] += flat;
  sum[Keys::BASE_HP_PERCENT + place] += inPercent(storedRatio);
}

void addFate(AttributeSum& sum, const Ref<FateConfig>& fate) {
  if (!fate) return;
  add(sum, Keys::HP, 0, fate->hpRatio);
  add(sum, Keys::ATTACK, 0, fate->attackRatio);
  add(sum, Keys::PHYSICAL_DEFENSE, 0, fate->physicalDefenseRatio);
  add(sum, Keys::SPELL_DEFENSE, 0, fate->spellDefenseRatio);
}

void addEffects(AttributeSum& sum, const GeniusConfig& talent) {
  for (int id : splitIntegers(talent.effectId)) {
    const Ref<GeniusEffectConfig> effect = row<GeniusEffectConfig>(id);
    if (effect && effect->effectType == RaisesAttributes && effect->value4 == 0)
      add(sum, effect->value1, effect->value3, effect->value2);
  }
}

/// The tiers from the number worn downwards, until one is missing.
void addSet(AttributeSum& sum, int suitId, int worn) {
  for (int amount = worn; amount > 0; --amount) {
    const Ref<SuitConfig> tier = firstWhere(rows<SuitConfig>(), [&](const auto& each) {
      return each->suitId == suitId && each->amount == amount;
    });
    if (!tier) return;
    add(sum, Keys::HP, tier->hp);
    add(sum, Keys::ATTACK, tier->attack);
    add(sum, Keys::PHYSICAL_DEFENSE, tier->outDefense);
    add(sum, Keys::SPELL_DEFENSE, tier->inDefense);
  }
}

/// Its level does not count here.
void addSoul(AttributeSum& sum, const Ref<MuhonConfig>& soul) {
  if (!soul) return;
  const bool isFlat = soul->attr <= Keys::SPELL_DEFENSE;
  add(sum, soul->attr, isFlat ? soul->attrValue : 0, isFlat ? 0 : soul->attrValue);
}

/// All that a hero has beyond its base properties.
AttributeSum bonusesOf(const Hero& hero, const Equips& equips, const Treasures& treasures,
                       const Muhons& souls) {
  AttributeSum sum =
      TreasureUtil::getTreasuresProperty(treasures, EquipUtil::getEquipsProperty(equips));
  HeroUtil::addSets(sum, equips);
  HeroUtil::addTalents(sum, hero);
  for (int id : hero.fates) addFate(sum, row<FateConfig>(id));
  for (const Ref<Muhon>& soul : souls) addSoul(sum, rowOf(soul));
  if (HeroModel::instance()->isMainRoleCard(hero.id)) {
    for (auto [key, bonus] :
         DestinyUtil::destinyPropertyToId(DestinyModel::instance()->curDestinyId))
      sum[key] += bonus;
  }
  return sum;
}

PropertyRatios ratiosOf(AttributeSum sum) {
  PropertyRatios ratios;
  for (int i = 0; double& ratio : ratios) ratio = sum[Keys::BASE_HP_PERCENT + i++] / 100;
  return ratios;
}

}  // namespace

void HeroUtil::addSets(AttributeSum& sum, const Equips& equips) {
  std::map<int, int> wornOfSet;
  for (const Ref<UserEquip>& equip : equips) ++wornOfSet[field(rowOf(equip), &EquipConfig::suitId)];
  wornOfSet.erase(0);
  for (auto [suitId, worn] : wornOfSet) addSet(sum, suitId, worn);
}

void HeroUtil::addTalents(AttributeSum& sum, const Hero& hero) {
  const Ref<RoleConfig> role = row<RoleConfig>(hero.base);
  if (!role) return;
  int order = 0;
  for (int id : splitIntegers(role->talent)) {
    ++order;
    const Ref<GeniusConfig> talent = row<GeniusConfig>(id);
    const Ref<PhaseConfig> opening = firstWhere(rows<PhaseConfig>(), [&](const auto& step) {
      return step->type == role->starLevel && step->talentOrder == order;
    });
    if (!talent || !opening) continue;
    if (opening->phase > hero.ranks) return;
    if (talent->type == RaisesAttributes) addEffects(sum, *talent);
  }
}

std::optional<Properties> HeroUtil::cardTotalPropertyValues(const Ref<Hero>& hero,
                                                            const Equips& equipArr,
                                                            const Treasures& treasureArr,
                                                            const Muhons& muhonArr) {
  if (!hero) return {};
  AttributeSum bonuses = bonusesOf(*hero, equipArr, treasureArr, muhonArr);
  const PropertyRatios ratios = ratiosOf(bonuses);
  Properties totals = cardPropertyValues(hero, hero->level, hero->ranks);
  for (int i = 0; int& total : totals) {
    total = toInt32((total + bonuses[Keys::HP + i]) * (1 + ratios[i]));
    ++i;
  }
  return totals;
}

std::optional<Properties> HeroUtil::cardTotalPropertyValuesByHero(const Ref<Hero>& hero) {
  if (!hero) return {};
  return cardTotalPropertyValues(hero, EquipDressUtil::getHeroEquipsByHeroId(hero->id),
                                 TreasureDressUtil::getHeroTreasuresByHeroId(hero->id),
                                 MuhonModel::instance()->getHeroMuhonById(hero->id));
}

std::optional<PropertyRatios> HeroUtil::cardTotalPropertysPercent(const Ref<Hero>& hero,
                                                                  const Equips& equipArr,
                                                                  const Treasures& treasureArr,
                                                                  const Muhons& muhonArr) {
  if (!hero) return {};
  return ratiosOf(bonusesOf(*hero, equipArr, treasureArr, muhonArr));
}

std::optional<PropertyRatios> HeroUtil::cardTotalPropertyPercentByHero(const Ref<Hero>& hero) {
  if (!hero) return {};
  return cardTotalPropertysPercent(hero, {}, TreasureDressUtil::getHeroTreasuresByHeroId(hero->id),
                                   MuhonModel::instance()->getHeroMuhonById(hero->id));
}

}  // namespace game
