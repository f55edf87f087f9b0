/*
 * Works out the experience and the attributes of souls from their config rows, and finds those
 * that may be put into a slot. A soul without a row gives no experience and no attributes, and is
 * not offered. For a change, `openChangeMuhon` takes the list from `getChangeMuhonList`, which
 * reads the hero and the slot from `BattleModel`; both must be set there before the call.
 */
#include "game/state/goods/rules/MuhonUtil.h"

#include "data/types/ResPath.h"
#include "game/state/Pages.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"

namespace game {

using namespace lookups;

namespace {

// The cost of the step from `level` to the next: with `exp` 100 and `addExp` 20, going from 3 to 4
// takes 160.
int soulExpNeed(const MuhonConfig& cfg, int level) {
  return cfg.exp + cfg.addExp * level;
}

/// The attributes that the hero wears, but for that of the slot being changed.
std::vector<int> attributesTaken() {
  const Ref<BattleModel> lineup = BattleModel::instance();
  const double heroId = lineup->battleSelectEquipHeroId;
  auto attributeOf = [](const Ref<Muhon>& soul) { return field(rowOf(soul), &MuhonConfig::attr); };
  std::vector<int> taken;
  for (const Ref<Muhon>& worn : MuhonModel::instance()->getHeroMuhonById(heroId)) {
    taken.push_back(attributeOf(worn));
  }
  // The soul in this slot is about to leave, so its attribute may be chosen again. For an empty
  // slot the attribute is 0, and only zeros are erased.
  std::erase(taken,
             attributeOf(MuhonUtil::getHeroMuhonByPosition(heroId, lineup->battleMuhonPosition)));
  return taken;
}

}  // namespace

Ref<Muhon> MuhonUtil::getHeroMuhonByPosition(double id, int position) {
  return firstWhere(MuhonModel::instance()->getHeroMuhonById(id),
                    [&](auto& soul) { return soul->position == position; });
}

int MuhonUtil::muhonBagMaxCount() {
  return constant(ConstantType::MUHON_BAG_MAX_ID);
}

// The cost of the whole step; experience already gathered is not taken off.
int MuhonUtil::muhonNextLevelExp(const Ref<Muhon>& muhon) {
  const Ref<MuhonConfig> cfg = rowOf(muhon);
  return cfg ? soulExpNeed(*cfg, muhon->level) : 0;
}

int MuhonUtil::muhonProviderExp(const Ref<Muhon>& muhon) {
  const Ref<MuhonConfig> cfg = rowOf(muhon);
  if (!cfg) return 0;
  double exp = cfg->initExp;
  // With `initExp` 50, `exp` 100, `addExp` 20 and level 2 this gives 50 + 100 + 120 = 270.
  for (int level = 0; level < muhon->level; ++level) exp += soulExpNeed(*cfg, level);
  return toInt32(exp);
}

int MuhonUtil::muhonGetExpToLevel(const Ref<Muhon>& muhon, int getExp) {
  const Ref<MuhonConfig> cfg = rowOf(muhon);
  if (!cfg) return field(muhon, &Muhon::level);
  int level = muhon->level;
  // The pool pays for one level after another. With `exp` 100, `addExp` 20, level 1, 30 gathered
  // and a gain of 250, the pool of 280 pays 120 and 140, and the 20 left cannot pay 160, so the
  // result is 3. A pool that comes out at exactly 0 still earns the level. What remains at the
  // highest level is ignored.
  for (double pool = double(muhon->exp) + getExp; level < cfg->maxLevel; ++level) {
    pool -= soulExpNeed(*cfg, level);
    if (pool < 0) break;
  }
  return level;
}

std::string MuhonUtil::muhonImageSourceById(int baseId, const std::string& extension) {
  const Ref<MuhonConfig> cfg = row<MuhonConfig>(baseId);
  return cfg ? muhonImageSourceByIcon(cfg->icon, extension) : "";
}

std::string MuhonUtil::muhonImageSourceByIcon(const std::string& icon,
                                              const std::string& extension) {
  return ResPath::MUHON_RES + icon + "." + extension;
}

AttributeSum MuhonUtil::getMuhonsProperty(const Muhons& muhons, AttributeSum propertyDic) {
  for (const Ref<Muhon>& muhon : muhons) {
    const Ref<MuhonConfig> cfg = rowOf(muhon);
    if (!cfg) continue;
    const int value = cfg->attrValue + cfg->addAttrValue * muhon->level;
    // Adds to what is there, so souls of the same attribute and the caller's starting sums are
    // kept. With a base of 10000, a stored 300 of a percentage attribute counts as 3.
    propertyDic[cfg->attr] +=
        PropertyChangeUtil::isMustPercent(cfg->attr) ? inPercent(value) : value;
  }
  return propertyDic;
}

AttributeSum MuhonUtil::getMuhonsChangeProperty(const Muhons& oldMuhons, const Muhons& muhons,
                                                AttributeSum propertyDic) {
  return PropertyChangeUtil::changePropertyDic(getMuhonsProperty(oldMuhons),
                                               getMuhonsProperty(muhons), std::move(propertyDic));
}

Muhons MuhonUtil::muhonsByIds(const std::vector<double>& ids) {
  return byIds(ids, [](double id) { return MuhonModel::instance()->getMuhonById(id); });
}

Muhons MuhonUtil::getChangeMuhonList(const Ref<Hero>& hero) {
  if (!hero) return {};
  const std::vector<int> taken = attributesTaken();
  return where(MuhonModel::instance()->getMuhons(), [&](const Ref<Muhon>& soul) {
    const Ref<MuhonConfig> cfg = rowOf(soul);
    // Souls worn by other heroes stay in the list; only this hero's own are left out. The taken
    // attributes come from the hero in `BattleModel`, so `hero` must be that same one.
    return cfg && !cfg->expMuhon && soul->heroId != hero->id && !holds(taken, cfg->attr);
  });
}

void MuhonUtil::openChangeMuhon(const Ref<Hero>& hero, int position) {
  // A null hero gives an empty list and so ends in the guide as well. `position` is merely passed
  // on to the page; the filter uses the slot in `BattleModel`, and the two must agree.
  const Muhons candidates = getChangeMuhonList(hero);
  if (!candidates.empty()) {
    return pages::changeSoul.visit({hero, position, candidates}, {.toHistory = false});
  }
  QuickGuideUtil::openLevelQuickGuideView(QuickGuideType::NONE_MUHON, QuickGuideType::NONE_MUHON);
}

}  // namespace game
