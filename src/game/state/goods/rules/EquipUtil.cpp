/*
 * Computes what equipment gives by level and rank, what its set adds, how far it is refined and
 * what its next level costs. Functions that take a base id read the config tables, while those
 * that take a piece's id look up the owned piece first. One table of stats feeds the property
 * lists and fixes their order. Neither the number of refinings nor the state of a set is stored:
 * both are worked out on each call, from the refined attributes and from what the wearer has on.
 */
#include "game/state/goods/rules/EquipUtil.h"

#include "game/formula/ExpressionUtil.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"

// Properties, sets and growth. EquipUtilBag.cpp has the rest.
namespace game {

using namespace lookups;
using formula::ExpressionUtil;

namespace {

// Ties an attribute to the config fields for its starting amount and its gain per level. A row
// added to the table below shows up in both property lists.
struct EquipStat {
  int key;
  int EquipConfig::* base;
  int EquipConfig::* perLevel;
};
constexpr EquipStat EquipStats[] = {
    {PlayerAttributeKeys::ATTACK, &EquipConfig::baseAtk, &EquipConfig::addAtk},
    {PlayerAttributeKeys::PHYSICAL_DEFENSE, &EquipConfig::baseDefense, &EquipConfig::addDefens},
    {PlayerAttributeKeys::SPELL_DEFENSE, &EquipConfig::baseSpellDef, &EquipConfig::addSpellDef},
    {PlayerAttributeKeys::HP, &EquipConfig::baseHp, &EquipConfig::addHp},
};

// The last line ends with a line break too, and an empty list gives an empty text.
std::string labelledLines(const PropertyList& properties, const char* sign) {
  std::string lines;
  for (const Property& each : properties) {
    lines += each.label() + sign + std::to_string(each.value) + "\n";
  }
  return lines;
}

/// The rows of a table that are of the same set as the piece.
template <class Row>
std::vector<Ref<Row>> ofSameSet(int baseId) {
  // An unknown base id leaves this null, and then no row matches.
  const Ref<EquipConfig> cfg = row<EquipConfig>(baseId);
  return where(rows<Row>(), [&](auto& each) { return cfg && each->suitId == cfg->suitId; });
}

std::vector<Ref<RefineRateConfig>> refineRatesOf(int star, int mainType) {
  return where(rows<RefineRateConfig>(),
               [&](auto& rate) { return rate->starLevel == star && rate->mainType == mainType; });
}

// Helmets and armour share one price column. A type that is none of the four has a base of 0.
int silverBase(const ExpConfig& level, int mainType) {
  switch (mainType) {
    case EquipType::MAIN_WEAPON:
      return level.weaponSilver;
    case EquipType::MAIN_ARMET:
    case EquipType::MAIN_ARMOR:
      return level.equipSilver;
    case EquipType::MAIN_JEWEL:
      return level.jewelrySilver;
    default:
      return 0;
  }
}

}  // namespace

PropertyList EquipUtil::getEquipProperties(int level, int ranks, int baseID) {
  const Ref<EquipConfig> cfg = row<EquipConfig>(baseID);
  // Each rank counts as `phaseLevel` further levels. At level 10 and rank 2, with a `phaseLevel`
  // of 5, that makes 20 levels; a base of 100 and a gain of 3 then give 160.
  const double levels = level + field(cfg, &EquipConfig::phaseLevel) * ranks;
  PropertyList properties;
  for (const EquipStat& stat : EquipStats) {
    // The base alone decides whether a stat is listed, so a gain without a base is left out. As
    // level and rank play no part in this, the lists of one piece at two levels have the same
    // entries.
    if (const int base = field(cfg, stat.base)) {
      properties.push_back({stat.key, toInt32(base + levels * field(cfg, stat.perLevel))});
    }
  }
  return properties;
}

std::string EquipUtil::getEquipBasePropertiesDesc(int level, int ranks, int baseID) {
  return labelledLines(getEquipProperties(level, ranks, baseID), "+");
}

PropertyList EquipUtil::getEquipAddProperties(int baseID) {
  const Ref<EquipConfig> cfg = row<EquipConfig>(baseID);
  PropertyList gains;
  for (const EquipStat& stat : EquipStats) gains.push_back({stat.key, field(cfg, stat.perLevel)});
  // Here the gain decides what is listed, not the base, so this list need not match that of
  // `getEquipProperties` place by place.
  return withoutZeros(gains);
}

std::string EquipUtil::getEquipAddPropertiesDesc(int baseID) {
  return labelledLines(getEquipAddProperties(baseID), ":+");
}

int EquipUtil::getEquipMaxLevel() {
  return 2 * playerLevel();
}

// `propertyDic` comes by value: the sum continues from it, and the caller has to use the returned
// one. Empty slots in the list are skipped.
AttributeSum EquipUtil::getEquipsProperty(const Equips& equips, AttributeSum propertyDic) {
  for (const Ref<UserEquip>& equip : equips) {
    if (!equip) continue;
    for (auto [key, value] : getEquipProperties(equip->equipLevel, equip->ranks, equip->baseId)) {
      propertyDic[key] += value;
    }
  }
  return propertyDic;
}

AttributeSum EquipUtil::getEquipsChangeProperty(const Equips& oldEquips, const Equips& equips,
                                                AttributeSum propertyDic) {
  // Both sums start from nothing and `propertyDic` joins only in the comparison; otherwise its
  // amounts would be in the old and the new sum alike.
  return PropertyChangeUtil::changePropertyDic(getEquipsProperty(oldEquips),
                                               getEquipsProperty(equips), std::move(propertyDic));
}

Equips EquipUtil::equipsByIds(const std::vector<double>& ids) {
  return byIds(ids, [](double id) { return EquipModel::getInstance()->getEquip(id); });
}

bool EquipUtil::isSuit(int baseId) {
  return isSuitByCfg(row<EquipConfig>(baseId));
}

bool EquipUtil::isSuitByCfg(const Ref<EquipConfig>& cfg) {
  return cfg && cfg->suitId != 0;
}

// Each tier of a set is a row of its own, and the first one found gives the name. Without a tier
// the name is empty.
std::string EquipUtil::getSuitNameByBaseId(int baseId) {
  const auto tiers = ofSameSet<SuitConfig>(baseId);
  return tiers.empty() ? "" : tiers.front()->name;
}

std::vector<int> EquipUtil::getSuitBaseIdsByEquipBaseId(int baseId) {
  std::vector<int> ids;
  for (const Ref<EquipConfig>& piece : ofSameSet<EquipConfig>(baseId)) ids.push_back(piece->id);
  return ids;
}

PropertyList EquipUtil::getSuitTotalProperties(int baseId) {
  // A piece without a set has set id 0, which would otherwise be compared like any other id.
  if (!isSuit(baseId)) return {};
  // The lambda keeps the tiers it was made with, so the table is filtered once and not for each of
  // the four bonuses.
  auto total = [tiers = ofSameSet<SuitConfig>(baseId)](int SuitConfig::* bonus) {
    return sumOf(tiers, [&](auto& tier) { return field(tier, bonus); });
  };
  return withoutZeros({{PlayerAttributeKeys::ATTACK, total(&SuitConfig::attack)},
                       {PlayerAttributeKeys::HP, total(&SuitConfig::hp)},
                       {PlayerAttributeKeys::PHYSICAL_DEFENSE, total(&SuitConfig::outDefense)},
                       {PlayerAttributeKeys::SPELL_DEFENSE, total(&SuitConfig::inDefense)}});
}

bool EquipUtil::isOpenSuitPropertiesByCount(int count, double equipId) {
  const Ref<UserEquip> equip = EquipModel::getInstance()->getEquip(equipId);
  // The count needs a wearer to look at, so a piece that is not worn never opens anything.
  if (!equip || !isWorn(*equip)) return false;
  const std::vector<int> set = getSuitBaseIdsByEquipBaseId(equip->baseId);
  const auto worn = std::ranges::count_if(EquipDressUtil::getHeroEquipsByHeroId(equip->heroId),
                                          [&](auto& each) { return holds(set, each->baseId); });
  // The piece itself is among those counted. In a set of 4 with 3 worn, a `count` of 2 is met,
  // while 0 stands for all 4 and is not.
  return worn >= (count == 0 ? std::ssize(set) : count);
}

// Empty for a piece that is not owned or not refined. Should an attribute occur twice, the last
// amount stays.
std::map<int, int> EquipUtil::getRefineProperties(double id) {
  std::map<int, int> refined;
  if (const Ref<UserEquip> equip = EquipModel::getInstance()->getEquip(id)) {
    for (auto [key, value] : parseProperties(equip->refineAttrs)) refined[key] = value;
  }
  return refined;
}

std::string EquipUtil::getRefinePropertiesDesc(double id) {
  const std::map<int, int> refined = getRefineProperties(id);
  PropertyList shown;
  // Only these two attributes are shown, in this order; other refined ones are passed over.
  for (int key : {PlayerAttributeKeys::FINAL_DAMAGE, PlayerAttributeKeys::FINAL_REDUCE_DAMAGE}) {
    if (refined.contains(key)) shown.push_back({key, refined.at(key)});
  }
  return attributeLines(shown);
}

int EquipUtil::getRefineTimes(double id, const Ref<EquipConfig>& cfg) {
  // The number of refinings is read off the final damage, in steps of `addHarmLimit`: 30 refined
  // at 10 a step makes 3. The brackets give 0 where the attribute is missing, whereas `at` would
  // throw.
  return wholeSteps(getRefineProperties(id)[PlayerAttributeKeys::FINAL_DAMAGE],
                    field(cfg, &EquipConfig::addHarmLimit));
}

int EquipUtil::getRefineLimit(const Ref<EquipConfig>& cfg) {
  // Uses the same step as `getRefineTimes`, so the two numbers can be compared directly.
  return cfg ? wholeSteps(cfg->harmLimit, cfg->addHarmLimit) : 0;
}

// If several rows share star and type, the last one counts here, while `getRefineRateCfg` returns
// the first.
int EquipUtil::getBaseRefineRate(int star, int mainType) {
  const auto rates = refineRatesOf(star, mainType);
  return rates.empty() ? 0 : rates.back()->baseRate;
}

int EquipUtil::getBaseRefineRateByCfg(const Ref<EquipConfig>& cfg) {
  return cfg ? getBaseRefineRate(cfg->star, cfg->mainType) : 0;
}

int EquipUtil::getBaseRefineRateByUserEquip(const Ref<UserEquip>& vo) {
  return getBaseRefineRateByCfg(rowOf(vo));
}

Ref<RefineRateConfig> EquipUtil::getRefineRateCfg(const Ref<EquipConfig>& eCfg) {
  if (!eCfg) return nullptr;
  const auto rates = refineRatesOf(eCfg->star, eCfg->mainType);
  return rates.empty() ? nullptr : rates.front();
}

int EquipUtil::getUpgradePayCount(int baseId, double id) {
  return std::ranges::count_if(ownedEquips(), [&](const Ref<UserEquip>& equip) {
    // Leaves out the piece being upgraded and any that has been ranked, levelled or refined, so
    // that nothing invested is used up. A piece counts as free when its wearer is not among the
    // heroes, whatever id it still carries.
    return equip->baseId == baseId && equip->id != id && equip->ranks == 0 &&
           equip->equipLevel == 0 && equip->refineAttrs.empty() &&
           !HeroModel::instance()->getHeroById(equip->heroId);
  });
}

int EquipUtil::getEquipStrengthCost(const Ref<UserEquip>& equip) {
  const Ref<EquipConfig> cfg = rowOf(equip);
  // The price stands in the row of the present level: a piece at level 7 reads row 7 for its step
  // to 8. A result of 0 can also mean that no price was found.
  const Ref<ExpConfig> level = cfg ? row<ExpConfig>(equip->equipLevel) : nullptr;
  if (!level) return 0;
  return ExpressionUtil::expression(ExpressionUtil::EQUIP_STRENGTH,
                                    silverBase(*level, cfg->mainType), cfg->star);
}

}  // namespace game
