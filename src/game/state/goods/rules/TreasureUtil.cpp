/*
 * Works out what a treasure gives and costs from its table row, its level and its refine string.
 * TreasureStats ties attribute keys to table columns, and both the property list and the total of
 * a treasure are computed from it. Refine strings such as "1_50|2_20" are parsed into key and
 * value pairs, measured in steps through Refining, and written back by refineString. The
 * experience functions build on getNeedExp, the price of a single level. No state is kept between
 * calls.
 */
#include "game/state/goods/rules/TreasureUtil.h"

#include "game/formula/ExpressionUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"

// Properties and growth. TreasureUtilBag.cpp has the rest.
namespace game {

using namespace lookups;
using formula::ExpressionUtil;

namespace {

struct TreasureStat {
  int key;
  int TreasureConfig::* base;
  int TreasureConfig::* perLevel = nullptr;

  int at(const TreasureConfig& cfg, int level) const {
    // With a base of 100 and 5 per level, level 10 gives 100 + 10 * 5 = 150. A null perLevel marks
    // a stat that does not grow, and must not be read through.
    return cfg.*base + (perLevel ? level * cfg.*perLevel : 0);
  }
};
constexpr TreasureStat TreasureStats[] = {
    {PlayerAttributeKeys::ATTACK, &TreasureConfig::baseAtk},
    {PlayerAttributeKeys::PHYSICAL_DEFENSE, &TreasureConfig::baseDefense},
    {PlayerAttributeKeys::SPELL_DEFENSE, &TreasureConfig::baseSpellDef},
    {PlayerAttributeKeys::HP, &TreasureConfig::baseHp},
    {PlayerAttributeKeys::BASE_HP_PERCENT, &TreasureConfig::baseHpPercent, &TreasureConfig::addHp},
    {PlayerAttributeKeys::BASE_ATK_PERCENT, &TreasureConfig::baseAtkPercent,
     &TreasureConfig::addAtk},
    {PlayerAttributeKeys::CRIT, &TreasureConfig::crit},
    {PlayerAttributeKeys::ANTI_CRIT, &TreasureConfig::defendCrit},
    {PlayerAttributeKeys::HIT, &TreasureConfig::hitRate},
    {PlayerAttributeKeys::DODGE, &TreasureConfig::dodgeRate},
    {PlayerAttributeKeys::BLOCK, &TreasureConfig::blockRate},
    {PlayerAttributeKeys::STRIKE, &TreasureConfig::defeatBlockRate},
    {PlayerAttributeKeys::CURE, &TreasureConfig::treatRate},
    {PlayerAttributeKeys::CURED, &TreasureConfig::resistTreatRate},
};

/// It is the label that marks a percentage.
std::string treasureLine(const Property& property) {
  constexpr std::string_view Mark = "percent";
  std::string label = property.label();
  const bool marked = label.ends_with(Mark);
  // Two endings make a percentage: Mark, which is cut off, and 率, which stays in the label. So
  // "Xpercent" prints as "X:+", the number with two decimals and "%", while other labels print the
  // plain integer.
  if (!marked && !label.ends_with("率")) return label + ":+" + std::to_string(property.value);
  if (marked) label.resize(label.size() - Mark.size());
  return label + ":+" + numberToFixed(inPercent(property.value), 2) + "%";
}

/// The extras that the level has opened, as one text of entries.
std::string openExtras(const TreasureConfig& cfg, int level) {
  // Both thresholds are inclusive: were the constants 10 and 20, level 9 would open nothing,
  // levels 10 to 19 add1, and level 20 both texts.
  if (level < constant(ConstantType::TREASURE_FIRST_ATTR)) return "";
  if (level < constant(ConstantType::TREASURE_SECOND_ATTR)) return cfg.add1;
  return cfg.add1 + "|" + cfg.add2;
}

/// How one attribute of a treasure is refined.
struct Refining {
  int key, step, limit;

  static Refining ofHp(const TreasureConfig& cfg) {
    return {PlayerAttributeKeys::HP, cfg.refineAddHp, cfg.refineHpLimit};
  }
  static Refining ofAttack(const TreasureConfig& cfg) {
    return {PlayerAttributeKeys::ATTACK, cfg.refineAddAtk, cfg.refineAtkLimit};
  }
  /// The one by which the limit is told.
  static Refining leading(const TreasureConfig& cfg) {
    return cfg.refineAddAtk > 0 ? ofAttack(cfg) : ofHp(cfg);
  }

  // A step is taken only when it stays within the limit. With step 10 and limit 100, 90 becomes
  // 100, but 95 stays 95 because 105 would pass it.
  Property after(int value) const { return {key, value > limit - step ? value : value + step}; }
};

std::string refineString(const PropertyList& properties) {
  std::string text;
  for (auto [key, value] : properties) {
    text += (text.empty() ? "" : "|") + std::to_string(key) + "_" + std::to_string(value);
  }
  return text;
}

}  // namespace

PropertyList TreasureUtil::getTreasureProperties(int level, int baseID) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseID);
  PropertyList properties;
  for (const TreasureStat& stat : TreasureStats) {
    // The base column alone decides whether a stat is listed. The test also guards *cfg: field has
    // to yield 0 for a missing row, or a null reference would be dereferenced.
    if (field(cfg, stat.base) != 0) properties.push_back({stat.key, stat.at(*cfg, level)});
  }
  return properties;
}

std::string TreasureUtil::getBaseProperties(int level, int baseId) {
  std::string lines;
  for (const Property& each : getTreasureProperties(level, baseId)) {
    lines += treasureLine(each) + "\n";
  }
  return lines;
}

PropertyList TreasureUtil::getTreasureAddProperties(int baseID) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseID);
  if (!cfg) return {};
  return withoutZeros({{PlayerAttributeKeys::BASE_ATK_PERCENT, cfg->addAtk},
                       {PlayerAttributeKeys::BASE_HP_PERCENT, cfg->addHp}});
}

std::optional<TreasureUtil::Totals> TreasureUtil::getTreasureTotalProperties(
    const Ref<Treasure>& treasure) {
  if (!treasure) return {};
  AttributeSum sum;
  // Refinement is stored on the treasure itself, so it counts even when the table row is missing.
  for (auto [key, value] : parseProperties(treasure->refineAttrs)) sum[key] += value;
  if (const Ref<TreasureConfig> cfg = rowOf(treasure)) {
    for (const TreasureStat& stat : TreasureStats) sum[stat.key] += stat.at(*cfg, treasure->level);
    for (auto [key, value] : parseProperties(openExtras(*cfg, treasure->level))) sum[key] += value;
  }
  Totals totals;
  // Slot i belongs to TREASUER_ATTRIBUTE_KEYS[i], an order getTreasuresProperty relies on. Sums
  // under keys outside that array are dropped. Keys from BASE_HP_PERCENT upward are taken as
  // percentages, so the numbering of keys matters here.
  std::ranges::transform(TREASUER_ATTRIBUTE_KEYS, totals.begin(), [&](int key) {
    return key >= PlayerAttributeKeys::BASE_HP_PERCENT ? inPercent(sum[key]) : sum[key];
  });
  return totals;
}

bool TreasureUtil::hasFate(int baseId) {
  return hasFateByCfg(row<TreasureConfig>(baseId));
}

bool TreasureUtil::hasFateByCfg(const Ref<TreasureConfig>& cfg) {
  return cfg && !cfg->fate.empty();
}

AttributeSum TreasureUtil::getTreasuresProperty(const Treasures& treasures,
                                                AttributeSum propertyDic) {
  for (const Ref<Treasure>& treasure : treasures) {
    const Totals totals = getTreasureTotalProperties(treasure).value_or(Totals{});
    for (std::size_t i = 0; i < totals.size(); ++i) {
      if (totals[i] != 0) propertyDic[TREASUER_ATTRIBUTE_KEYS[i]] += totals[i];
    }
  }
  return propertyDic;
}

AttributeSum TreasureUtil::getTreasuresChangeProperty(const Treasures& oldTreasures,
                                                      const Treasures& treasures,
                                                      AttributeSum propertyDic) {
  return PropertyChangeUtil::changePropertyDic(
      getTreasuresProperty(oldTreasures), getTreasuresProperty(treasures), std::move(propertyDic));
}

Treasures TreasureUtil::treasuresByIds(const std::vector<double>& ids) {
  return byIds(ids, [](double id) { return TreasureModel::getInstance()->getTreasure(id); });
}

std::map<int, int> TreasureUtil::getRefineProperties(const std::string& refineAttr) {
  std::map<int, int> refined;
  // If a key occurs twice, the later value wins, whereas getTreasureTotalProperties adds both.
  // Zeros are already gone, so a key present in the map has really been refined.
  for (auto [key, value] : getRefinePropertiesList(refineAttr)) refined[key] = value;
  return refined;
}

PropertyList TreasureUtil::getRefinePropertiesList(const std::string& refineAttr) {
  return withoutZeros(parseProperties(refineAttr));
}

std::string TreasureUtil::getRefinePropertiesDesc(const std::string& refineAttr) {
  return attributeLines(getRefinePropertiesList(refineAttr));
}

int TreasureUtil::getRefineTimes(const std::string& refineAttr, int baseId) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseId);
  if (!cfg) return 0;
  std::map<int, int> refined = getRefineProperties(refineAttr);
  const Refining leading = Refining::leading(*cfg);
  // When attack leads but is absent from the string, hp is counted instead. With an attack step of
  // 5 and 20 stored for attack, the answer is 20 / 5 = 4, whatever hp holds.
  const Refining counted = refined.contains(leading.key) ? leading : Refining::ofHp(*cfg);
  return wholeSteps(refined[counted.key], counted.step);
}

int TreasureUtil::getRefineLimit(const Ref<TreasureConfig>& cfg) {
  if (!cfg) return 0;
  const Refining leading = Refining::leading(*cfg);
  return wholeSteps(leading.limit, leading.step);
}

bool TreasureUtil::isRefineLimit(const Ref<Treasure>& vo) {
  const Ref<TreasureConfig> cfg = rowOf(vo);
  if (!cfg) return false;
  const Refining leading = Refining::leading(*cfg);
  // Indexing the map gives 0 for an unrefined key, and the test below keeps that 0 from passing as
  // the limit even when the limit is 0.
  const int refined = getRefineProperties(vo->refineAttrs)[leading.key];
  return leading.step > 0 && refined != 0 && refined >= leading.limit;
}

std::string TreasureUtil::getPrevRefineProperties(const std::string& refineAttr, int baseId) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseId);
  if (!cfg) return "";
  const Refining hp = Refining::ofHp(*cfg), attack = Refining::ofAttack(*cfg);
  PropertyList next;
  // Entries advance by their own step and limit. Those with other keys are left out, and an
  // attribute not yet in the string is not added.
  for (auto [key, value] : getRefinePropertiesList(refineAttr)) {
    if (key == hp.key) next.push_back(hp.after(value));
    if (key == attack.key) next.push_back(attack.after(value));
  }
  // With nothing refined yet, the result is the first step of each attribute; a step of 0 drops
  // out, which leaves a single entry.
  if (next.empty()) next = withoutZeros({{hp.key, hp.step}, {attack.key, attack.step}});
  return refineString(next);
}

int TreasureUtil::getNeedExp(int baseId, int currentLevel) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseId);
  const Ref<ExpConfig> level = row<ExpConfig>(currentLevel);
  if (!cfg || !level) return 0;
  return ExpressionUtil::expression(ExpressionUtil::PARNER_UPGADE, level->treasureExp, cfg->star);
}

int TreasureUtil::getUpgradeLv(int baseId, int currentLevel, int currentExp, int getExp) {
  double pool = double(currentExp) + getExp;
  int gained = 0;
  // The row count bounds the loop, since a level without a row costs 0 and would never empty the
  // pool. A pool of exactly 0 still gains the level: 50 held plus 250 gained against prices 100,
  // 200 and 300 runs 300, 200, 0, -300 and gives 2.
  for (const auto most = std::ssize(rows<ExpConfig>()); gained < most; ++gained) {
    pool -= getNeedExp(baseId, currentLevel + gained);
    if (pool < 0) break;
  }
  return gained;
}

int TreasureUtil::getSupplyExp(int baseId, int currentLevel, int currentExp) {
  const Ref<TreasureConfig> cfg = row<TreasureConfig>(baseId);
  if (!cfg) return 0;
  double exp = double(cfg->baseExp) + currentExp;
  // Levels already passed are added at full price. At level 2 with prices 100 and 200, baseExp 50
  // and currentExp 30, the sum is 380. Adding in double keeps it from overflowing an int on the
  // way.
  for (int level = 0; level < currentLevel; ++level) exp += getNeedExp(baseId, level);
  return toInt32(exp);
}

int TreasureUtil::getTreasureMaxLevel() {
  return playerLevel();
}

}  // namespace game
