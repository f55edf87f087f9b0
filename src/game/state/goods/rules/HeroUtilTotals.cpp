/*
 * Adds up what fates, talents, destiny, equipment, sets, treasures and souls give a hero, and puts
 * it on top of the base properties. `HeroBonuses` does the collecting in its constructor, into two
 * arrays that share one order: hp, attack, physical defence, spell defence. One holds flat
 * amounts, the other fractions. Afterwards it is only read, as totals, as ratios or as sums by
 * attribute key. The public methods that take a `Ref` turn away a null hero first, because the
 * constructor reads the hero at once.
 */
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

/// All that a hero has beyond its base properties.
class HeroBonuses {
 public:
  HeroBonuses(const Ref<Hero>& hero, const Equips& equips, const Treasures& treasures,
              const Muhons& muhons) {
    for (int id : hero->fates) addFate(row<FateConfig>(id));
    addTalents(rowOf(hero), hero->ranks);
    if (HeroModel::instance()->isMainRoleCard(hero->id)) addDestiny();
    for (const Ref<UserEquip>& equip : equips) addEquip(equip);
    addSets(equips);
    for (const Ref<Treasure>& treasure : treasures) addTreasure(treasure);
    for (const Ref<Muhon>& muhon : muhons) addSoul(rowOf(muhon));
  }
  /// The part that the tables alone decide.
  HeroBonuses(const Hero& hero, const Equips& equips) {
    // Fates, destiny, the pieces' own values, treasures and souls are left out, so no model is
    // asked about the hero.
    addTalents(row<RoleConfig>(hero.base), hero.ranks);
    addSets(equips);
  }

  const PropertyRatios& ratios() const { return _ratios; }

  Properties onTopOf(Properties base) const {
    for (std::size_t i = 0; i < base.size(); ++i) {
      // Flat bonuses are added before the percentage, so they are raised by it as well: base 1000,
      // flat 200 and ratio 0.05 give 1200 * 1.05 = 1260.
      base[i] = toInt32((base[i] + _flats[i]) * (1 + _ratios[i]));
    }
    return base;
  }
  AttributeSum byAttribute() const {
    AttributeSum sum;
    // Relies on the four amount keys following each other, and the four percentage keys likewise.
    // Fractions become per cent here, 0.05 turning into 5. All eight keys are written, even where
    // the sum is 0.
    for (int i = 0; i < std::ssize(_flats); ++i) {
      sum[Keys::HP + i] = _flats[i];
      sum[Keys::BASE_HP_PERCENT + i] = _ratios[i] * 100;
    }
    return sum;
  }

 private:
  using Keys = PlayerAttributeKeys;
  static constexpr int RaisesAttributes = 1;  // the kind of talents, and of effects, that counts

  static bool isFlat(int key) { return key >= Keys::HP && key <= Keys::SPELL_DEFENSE; }

  /// To the property that the key names, be it the key of its amount or of its percentage.
  void add(int key, double flat, int storedRatio = 0) {
    // This key has no slot of its own. Both defences get the full bonus, not half of it each.
    if (key == Keys::DEFENSE_PERCENT) {
      add(Keys::PHYSICAL_DEFENSE, flat, storedRatio);
      add(Keys::SPELL_DEFENSE, flat, storedRatio);
      return;
    }
    // Turns a key into a slot: 103 - 101 = 2, physical defence, and the third percentage key gives
    // 2 as well. Keys outside both groups, such as those of other attributes, are dropped by the
    // range check.
    const int place = key - (isFlat(key) ? Keys::HP : Keys::BASE_HP_PERCENT);
    if (place < 0 || place >= std::ssize(_flats)) return;
    _flats[place] += flat;
    // With a base of 10000, a stored 500 adds 0.05. Ratios from different sources are summed, not
    // multiplied.
    _ratios[place] += storedRatio / _percentBase;
  }

  void add(const PropertyList& flats) {
    for (auto [key, value] : flats) add(key, value);
  }

  void addFate(const Ref<FateConfig>& fate) {
    if (!fate) return;
    add(Keys::HP, 0, fate->hpRatio);
    add(Keys::ATTACK, 0, fate->attackRatio);
    add(Keys::PHYSICAL_DEFENSE, 0, fate->physicalDefenseRatio);
    add(Keys::SPELL_DEFENSE, 0, fate->spellDefenseRatio);
  }

  /// Up to the first talent whose rank is not reached.
  void addTalents(const Ref<RoleConfig>& role, int ranks) {
    if (!role) return;
    int order = 0;
    for (int id : splitIntegers(role->talent)) {
      // Counted before the checks below, because `talentOrder` is the place in the role's list,
      // starting at 1. A talent whose row is missing must still use up its place, or the later
      // ones would be matched with the wrong rank.
      ++order;
      const Ref<GeniusConfig> talent = row<GeniusConfig>(id);
      const Ref<PhaseConfig> opening = firstWhere(rows<PhaseConfig>(), [&](const auto& step) {
        return step->type == role->starLevel && step->talentOrder == order;
      });
      if (!talent || !opening) continue;
      // Ends the whole walk, which relies on later talents opening no earlier. With openings at
      // ranks 2, 5 and 7, a hero of rank 4 gets the first talent only. A talent of another type,
      // by contrast, is passed over and the walk goes on.
      if (opening->phase > ranks) return;
      if (talent->type == RaisesAttributes) addEffects(*talent);
    }
  }

  void addEffects(const GeniusConfig& talent) {
    for (int id : splitIntegers(talent.effectId)) {
      const Ref<GeniusEffectConfig> effect = row<GeniusEffectConfig>(id);
      // `value1` is the attribute key, `value3` the flat amount and `value2` the stored
      // percentage, hence the swapped order in the call. Effects with a `value4` other than 0 are
      // left out.
      if (effect && effect->effectType == RaisesAttributes && effect->value4 == 0) {
        add(effect->value1, effect->value3, effect->value2);
      }
    }
  }

  void addDestiny() {
    add(DestinyUtil::destinyPropertyToId(DestinyModel::instance()->curDestinyId));
  }

  void addEquip(const Ref<UserEquip>& equip) {
    if (equip) add(EquipUtil::getEquipProperties(equip->equipLevel, equip->ranks, equip->baseId));
  }

  void addSets(const Equips& equips) {
    std::map<int, int> wornOfSet;
    for (const Ref<UserEquip>& equip : equips) {
      // A missing piece, a missing row and a piece without a set all give 0 here and are not
      // counted.
      if (const int suitId = field(rowOf(equip), &EquipConfig::suitId)) ++wornOfSet[suitId];
    }
    for (auto [suitId, worn] : wornOfSet) addSet(suitId, worn);
  }

  /// The tiers from the number worn downwards, until one is missing.
  void addSet(int suitId, int worn) {
    // Tiers add up: with four pieces worn and rows for 4, 3 and 2, all three are added, and the
    // walk ends at 1, which has no row.
    for (int amount = worn; amount > 0; --amount) {
      const Ref<SuitConfig> tier = firstWhere(rows<SuitConfig>(), [&](const auto& each) {
        return each->suitId == suitId && each->amount == amount;
      });
      if (!tier) return;
      add(Keys::HP, tier->hp);
      add(Keys::ATTACK, tier->attack);
      add(Keys::PHYSICAL_DEFENSE, tier->outDefense);
      add(Keys::SPELL_DEFENSE, tier->inDefense);
    }
  }

  void addTreasure(const Ref<Treasure>& treasure) {
    const auto totals = TreasureUtil::getTreasureTotalProperties(treasure);
    // The totals hold four amounts followed by four percentages, so place 4 is the percentage of
    // hp. These are already in per cent, which is why they are divided by 100 and not by
    // `_percentBase`.
    for (std::size_t i = 0; totals && i < _flats.size(); ++i) {
      _flats[i] += (*totals)[i];
      _ratios[i] += (*totals)[_flats.size() + i] / 100;
    }
  }

  /// Its level does not count here.
  void addSoul(const Ref<MuhonConfig>& soul) {
    if (!soul) return;
    // The key decides how the value is read: 300 under the key of hp is 300 hp, while under a
    // percentage key and with a base of 10000 it is 0.03.
    isFlat(soul->attr) ? add(soul->attr, soul->attrValue) : add(soul->attr, 0, soul->attrValue);
  }

  // Read once for each object, since `percentBase` looks up a table row. It has its value before
  // the constructor body runs, and as a double it keeps the division in `add` fractional.
  const double _percentBase = percentBase();
  std::array<double, 4> _flats{};
  PropertyRatios _ratios{};
};

}  // namespace

AttributeSum HeroUtil::talentsAndSets(const Hero& hero, const Equips& equips) {
  return HeroBonuses(hero, equips).byAttribute();
}

// Counts the gear it is handed, not what the hero wears, so a set that is not worn yet can be
// tried out. Level and rank are the hero's present ones. The result is empty only for a null hero.
std::optional<Properties> HeroUtil::cardTotalPropertyValues(const Ref<Hero>& hero,
                                                            const Equips& equipArr,
                                                            const Treasures& treasureArr,
                                                            const Muhons& muhonArr) {
  if (!hero) return {};
  return HeroBonuses(hero, equipArr, treasureArr, muhonArr)
      .onTopOf(cardPropertyValues(hero, hero->level, hero->ranks));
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
  return HeroBonuses(hero, equipArr, treasureArr, muhonArr).ratios();
}

std::optional<PropertyRatios> HeroUtil::cardTotalPropertyPercentByHero(const Ref<Hero>& hero) {
  if (!hero) return {};
  // Equipment can be left out because pieces and sets add flat amounts only, which do not touch
  // the ratios.
  return cardTotalPropertysPercent(hero, {}, TreasureDressUtil::getHeroTreasuresByHeroId(hero->id),
                                   MuhonModel::instance()->getHeroMuhonById(hero->id));
}

}  // namespace game
