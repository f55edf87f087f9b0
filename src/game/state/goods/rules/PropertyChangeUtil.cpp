/*
 * Compares values before and after a step and hands the differences to `PropertyChangeMgr` for
 * showing. The methods for single events build their list of changes and pass it to
 * `openPropertyChangeView`, the one way out to the manager. The records must already be in their
 * new state, since the old one is computed from the earlier level or rank that is given.
 */
#include "game/state/goods/rules/PropertyChangeUtil.h"

#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

using namespace lookups;

namespace {

using Changes = PropertyChangeUtil::Changes;

// The key is kept as text because some keys, such as `RANK`, are not numbers.
PropertyChangeData changeOf(int attribute, double value, bool percent = false) {
  return {std::to_string(attribute), value, percent};
}

/// What the hero's base properties have grown by since that level and rank.
Changes growthSince(const Ref<Hero>& hero, int level, int ranks) {
  const Properties before = HeroUtil::cardPropertyValues(hero, level, ranks);
  const Properties now = HeroUtil::cardPropertyValues(hero, hero->level, hero->ranks);
  Changes changes;
  for (std::size_t i = 0; i < now.size(); ++i) {
    // Pairs by place, so `EQUIP_ATTR_KEYS` must have the order of `Properties`. Properties that
    // did not grow are listed too, with 0.
    changes.push_back(
        changeOf(PlayerAttributeKeys::EQUIP_ATTR_KEYS[i], double(now[i]) - before[i]));
  }
  return changes;
}

Changes fateBonuses(const std::vector<int>& fateIds, int sign) {
  AttributeSum sum;
  // Summing first gives one entry for each attribute, even when several fates raise the same one.
  for (int id : fateIds) FateUtil::updateFateProperty(sum, id);
  Changes changes;
  for (auto [key, value] : sum) changes.push_back(changeOf(key, sign * value, true));
  return changes;
}

void showIfChanged(std::string_view key, double change, PropertyChangeUtil::Closed closed) {
  if (change == 0) return;
  PropertyChangeUtil::openPropertyChangeView({{std::string(key), change, false}},
                                             std::move(closed));
}

}  // namespace

bool PropertyChangeUtil::isMustPercent(int attribute) {
  // Compared as text, since the list holds its keys as strings.
  return holds(MUST_PERCENT_KEY, std::to_string(attribute));
}

void PropertyChangeUtil::heroPhaseUp(const Ref<Hero>& hero, Closed closeCallFunc) {
  if (!hero) return;
  // The hero has already risen: at rank 4 the comparison is with rank 3 at the same level.
  openPropertyChangeView(growthSince(hero, hero->level, hero->ranks - 1), std::move(closeCallFunc));
}

void PropertyChangeUtil::heroStrengthUp(const Ref<Hero>& hero, int oldLevel, Closed closeCallFunc) {
  if (!hero || oldLevel >= hero->level) return;
  openPropertyChangeView(growthSince(hero, oldLevel, hero->ranks), std::move(closeCallFunc));
}

void PropertyChangeUtil::muhonStrengthChange(const Ref<Muhon>& info, int oldLevel,
                                             Closed closeCallFunc) {
  const Ref<MuhonConfig> cfg = rowOf(info);
  if (!cfg || oldLevel >= info->level) return;
  // The soul's starting value is the same before and after, so only the growth by level counts: 3
  // levels of 20 give 60. For a percentage attribute with a base of 10000 that is shown as 0.6.
  const int gain = cfg->addAttrValue * (info->level - oldLevel);
  const bool percent = isMustPercent(cfg->attr);
  openPropertyChangeView({changeOf(cfg->attr, percent ? inPercent(gain) : gain, percent)},
                         std::move(closeCallFunc));
}

void PropertyChangeUtil::heroElementsUp(int oldAttack, int attack, Closed closeCallFunc) {
  showIfChanged(JOIN_ATTACK, double(attack) - oldAttack, std::move(closeCallFunc));
}

void PropertyChangeUtil::playerAttackChange(int oldAttack, int attack, Closed closeCallFunc) {
  showIfChanged(std::to_string(PlayerAttributeKeys::FIGHTING_CAPACITY), double(attack) - oldAttack,
                std::move(closeCallFunc));
}

void PropertyChangeUtil::arenaRankChange(int oldRank, int rank, Closed closeCallFunc) {
  // Old minus new, the other way round than above, because a smaller rank is better: from 10 to 7
  // is a gain of 3.
  showIfChanged(RANK, double(oldRank) - rank, std::move(closeCallFunc));
}

void PropertyChangeUtil::destinyActivate(int destinyId, Closed closeCallFunc) {
  Changes changes;
  for (auto [key, value] : DestinyUtil::destinyPropertyById(destinyId)) {
    changes.push_back(changeOf(key, value));
  }
  if (!changes.empty()) openPropertyChangeView(changes, std::move(closeCallFunc));
}

void PropertyChangeUtil::heroFateChange(const std::vector<int>& delFateIds,
                                        const std::vector<int>& addFateIds, Closed closeCallFunc) {
  const bool lost = !delFateIds.empty(), gained = !addFateIds.empty();
  // When a second list follows, the first gets an empty callback, so `closeCallFunc` goes to the
  // last list alone. It is copied rather than moved because the next line may still need it.
  if (lost) openPropertyChangeView(fateBonuses(delFateIds, -1), gained ? Closed() : closeCallFunc);
  if (gained) openPropertyChangeView(fateBonuses(addFateIds, 1), closeCallFunc);
}

Changes PropertyChangeUtil::dictionayToVOArray(const AttributeSum& dic) {
  Changes changes;
  // The percentage mark is left off here, whatever the key.
  for (auto [key, value] : dic) changes.push_back(changeOf(key, value));
  return changes;
}

AttributeSum PropertyChangeUtil::changePropertyDic(const AttributeSum& oldDic,
                                                   const AttributeSum& dic,
                                                   AttributeSum propertyDic) {
  // From 30 of 101 to 50 of 101 and 5 of 102 the result is 20 and 5. A key found only in `oldDic`
  // comes out negative, and one that did not change stays in the map with what `propertyDic` held,
  // or 0.
  for (auto [key, value] : dic) propertyDic[key] += value;
  for (auto [key, value] : oldDic) propertyDic[key] -= value;
  return propertyDic;
}

void PropertyChangeUtil::openPropertyChangeView(Changes data, Closed closeCallFunc) {
  PropertyChangeMgr::instance().showPropertyChange(std::move(data), std::move(closeCallFunc));
}

}  // namespace game
