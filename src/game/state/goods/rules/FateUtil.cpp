/*
 * Works out which fates are active and prepares what is shown about them. cardFates gives the
 * fates a card could have, and heroFate tests these against a lineup and its gear. updateHeroFate
 * stores the result in each hero's fates, which the counts, isFateEquip and isFateTreasure read,
 * so those are only as current as that list. The remaining methods compare fates, colour
 * descriptions, add up ratios or list the base ids that fates name.
 */
#include "game/state/goods/rules/FateUtil.h"

#include "core/utilities/Split.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"

namespace game {

using namespace lookups;

namespace {

using FateRows = std::vector<Ref<FateConfig>>;

// A 0 marks an unused place. A fate without partners gives an empty list, which heroFate takes as
// fulfilled and canActivateFateHeroBaseId leaves out.
std::vector<int> partnersOf(const FateConfig& fate) {
  return where(fate.roleIds(), [](int id) { return id != 0; });
}

/// Appends the card's fates that are not there yet.
void gatherFates(FateRows& fates, int heroBaseId) {
  for (int id : FateUtil::cardFates(heroBaseId)) {
    const Ref<FateConfig> fate = row<FateConfig>(id);
    if (fate && !holds(fates, fate)) fates.push_back(fate);
  }
}

/// Also true where the fate asks for no such gear.
template <class Goods>
bool wearsWhatIsAsked(const Hero& hero, int baseId, const std::vector<Ref<Goods>>& goods) {
  // The piece must be on this very hero; the same base id worn by another does not count.
  return baseId <= 0 || std::ranges::any_of(goods, [&](const Ref<Goods>& each) {
           return each && each->heroId == hero.id && each->baseId == baseId;
         });
}

// `gear` picks the column to compare, equipId or treasureId. The fate must both belong to the card
// and be among the hero's active ones, so gear named by a fate that still lacks a partner does not
// count.
bool servesActiveFate(const Ref<Hero>& hero, int FateConfig::* gear, int baseId) {
  return hero && std::ranges::any_of(FateUtil::cardFates(hero->base), [&](int id) {
           const Ref<FateConfig> fate = row<FateConfig>(id);
           return fate && (*fate).*gear == baseId && holds(hero->fates, id);
         });
}

// Counts per hero, so a fate that is active on two heroes counts twice.
template <class IdList>
int activeFateCount(const IdList& heroIds) {
  return sumOf(heroesByIds(heroIds), [](auto& hero) { return std::ssize(hero->fates); });
}

/// The fates that were lost, or those that were gained, each with its heroes.
class ChangedFates {
 public:
  /// What the hero has in `fates` and not in `others`, taken pair by pair.
  void note(double heroId, std::vector<int> fates, const std::vector<int>& others) {
    // Each id in `others` strikes out one equal id only: {5, 5, 7} against {5} leaves {5, 7}.
    for (int id : others) {
      if (auto pair = std::ranges::find(fates, id); pair != fates.end()) fates.erase(pair);
    }
    for (int id : fates) {
      // Ids without a row are dropped here, which is why tell can use the row unchecked. The row
      // is tested first so that such an id makes no entry in the map.
      if (row<FateConfig>(id) && !holds(_heroes[id], heroId)) _heroes[id].push_back(heroId);
    }
  }

  /// A line for each fate: its heroes, then the text with its name.
  void tell(std::string& lines, int textId) const {
    for (const auto& [id, heroIds] : _heroes) {
      // The caller passes the same string for lost and gained fates, so the break also parts the
      // two groups.
      if (!lines.empty()) lines += "\n";
      lines += names(heroIds) + textOf(textId, row<FateConfig>(id)->name);
    }
  }

  std::vector<int> ids() const { return _heroes.keys(); }

 private:
  static std::string names(const std::vector<double>& heroIds) {
    std::string names;
    for (const Ref<RoleConfig>& role : byIds(heroIds, HeroUtil::getRoleConfigById)) {
      names += (names.empty() ? "" : "、") + role->name;
    }
    return names;
  }

  OrderedMap<int, std::vector<double>> _heroes;
};

template <class Row>
void colourName(std::string& desc, int baseId, const std::vector<int>& present) {
  const Ref<Row> named = baseId > 0 && holds(present, baseId) ? row<Row>(baseId) : nullptr;
  // Only the first occurrence of the name is coloured, and a description without it stays as it
  // is.
  const std::size_t at = named ? desc.find(named->name) : std::string::npos;
  if (at == std::string::npos) return;
  desc.replace(at, named->name.size(), colored(named->name, ColorType::GREEN));
}

}  // namespace

// An unknown card has no fates. The ids are not checked against the fate table, so callers must
// expect a missing row.
std::vector<int> FateUtil::cardFates(int heroBaseId) {
  const Ref<RoleConfig> role = row<RoleConfig>(heroBaseId);
  std::vector<int> ids = role ? splitIntegers(role->fate) : std::vector<int>{};
  std::erase(ids, 0);
  return ids;
}

// Only heroes at positions 1 to battleArrangeCount take part, and of two at the same position the
// later one in the array stands. Partners are compared by card, not by hero id, so any hero with
// the right card fulfils the bond.
std::map<double, std::vector<int>> FateUtil::heroFate(const Heroes& heroArr, const Equips& equipArr,
                                                      const Treasures& treasureArr) {
  std::map<int, Ref<Hero>> lineup;  // by position
  for (const Ref<Hero>& hero : heroArr) {
    if (hero && hero->position >= 1 && hero->position <= BattleUtil::battleArrangeCount) {
      lineup[hero->position] = hero;
    }
  }
  // A robot's heroes are monsters, who have the fates of the card that they look like.
  auto cardOf = [](const Hero& hero) {
    const auto monster = row<MonsterConfig>(hero.base);
    return monster ? monster->baseId : hero.base;
  };
  auto stands = [&](int base) {
    return std::ranges::any_of(lineup, [&](auto& place) { return cardOf(*place.second) == base; });
  };
  auto isActive = [&](const Hero& hero, const Ref<FateConfig>& fate) {
    return fate && std::ranges::all_of(partnersOf(*fate), stands) &&
           wearsWhatIsAsked(hero, fate->equipId, equipArr) &&
           wearsWhatIsAsked(hero, fate->treasureId, treasureArr);
  };

  std::map<double, std::vector<int>> active;
  for (const auto& place : lineup) {
    const Hero& hero = *place.second;
    const std::vector<int> fates = cardFates(cardOf(hero));
    // Such heroes get no entry but still stand as partners for the others. A hero whose fates are
    // all inactive does get one, with an empty list.
    if (!EquipUtil::isNum(hero.id) || fates.empty()) continue;
    active[hero.id] = where(fates, [&](int id) { return isActive(hero, row<FateConfig>(id)); });
  }
  return active;
}

void FateUtil::updateHeroFate(const Heroes& heroArr, const Equips& equipArr,
                              const Treasures& treasureArr) {
  auto active = heroFate(heroArr, equipArr, treasureArr);
  for (const Ref<Hero>& hero : heroArr) {
    // Indexing the map gives an empty list to a hero without an entry, so anyone outside the
    // lineup loses the fates stored before. An id that fails isNum is not used as a key.
    if (hero) hero->fates = EquipUtil::isNum(hero->id) ? active[hero->id] : std::vector<int>{};
  }
}

// Notes every change in both directions: from {1, 2} to {2, 3}, fate 1 is lost and fate 3 gained.
// Lost fates are told first. Without a line to show, neither the tip nor the property change
// follows.
void FateUtil::showRefineChangeTip(const std::vector<FateChange>& refineArr) {
  constexpr int LostText = 4017, GainedText = 4018;
  ChangedFates lost, gained;
  for (const FateChange& change : refineArr) {
    if (!EquipUtil::isNum(change.heroId)) continue;
    lost.note(change.heroId, change.before, change.after);
    gained.note(change.heroId, change.after, change.before);
  }
  std::string lines;
  lost.tell(lines, LostText);
  gained.tell(lines, GainedText);
  if (lines.empty()) return;
  TipsView::showTips(lines);
  PropertyChangeUtil::heroFateChange(lost.ids(), gained.ids());
}

// Works on its own copy of the text, which comes back unchanged without a fate. An id must be
// named by the fate and also be in the matching list to be coloured.
std::string FateUtil::replaceDescByBaseIds(const Ref<FateConfig>& cfg, std::string desc,
                                           const std::vector<int>& heroBaseIds,
                                           const std::vector<int>& equipBaseIds,
                                           const std::vector<int>& treasureBaseIds) {
  if (!cfg) return desc;
  for (int partner : partnersOf(*cfg)) colourName<RoleConfig>(desc, partner, heroBaseIds);
  colourName<EquipConfig>(desc, cfg->equipId, equipBaseIds);
  colourName<TreasureConfig>(desc, cfg->treasureId, treasureBaseIds);
  return desc;
}

void FateUtil::updateFateProperty(AttributeSum& dic, int fateId) {
  const Ref<FateConfig> fate = row<FateConfig>(fateId);
  if (!fate) return;
  // The fraction is dropped after each addition and not once at the end: from 0, two steps of 2.5
  // give 2 and then 4, not 5.
  auto add = [&](int key, int ratio) { dic[key] = std::trunc(dic[key] + inPercent(ratio)); };
  add(PlayerAttributeKeys::HP, fate->hpRatio);
  add(PlayerAttributeKeys::ATTACK, fate->attackRatio);
  add(PlayerAttributeKeys::PHYSICAL_DEFENSE, fate->physicalDefenseRatio);
  add(PlayerAttributeKeys::SPELL_DEFENSE, fate->spellDefenseRatio);
}

int FateUtil::battleFateActiveCount() {
  return activeFateCount(BattleModel::instance()->battleHeroIds);
}

int FateUtil::partnerFateActiveCount() {
  const std::vector<double>& entries = BattleModel::instance()->battleSelectHeroIds;
  // The lineup takes the first battleArrangeCount entries and the partners those after it; were
  // that number 6, eight entries would leave two. The minimum keeps the offset within a shorter
  // list, as subspan requires, and then no partners are left.
  const auto lineup = std::min<std::size_t>(entries.size(), BattleUtil::battleArrangeCount);
  return activeFateCount(std::span(entries).subspan(lineup));
}

// Each group holds a single id here, as a fate names at most one piece of either kind. Any other
// type gives no groups.
FateGroups FateUtil::canActivateFateEquipBaseId(int heroBaseId, int type) {
  FateRows fates;
  gatherFates(fates, heroBaseId);
  FateGroups groups;
  for (const Ref<FateConfig>& fate : fates) {
    if (type == ItemType::EQUIP && fate->equipId > 0) groups.push_back({fate->equipId});
    if (type == ItemType::TREASURE && fate->treasureId > 0) groups.push_back({fate->treasureId});
  }
  return groups;
}

FateGroups FateUtil::canActivateFateHeroBaseId(const std::vector<double>& battleHero,
                                               double noHeroId) {
  FateRows fates;
  for (const Ref<Hero>& hero : heroesByIds(battleHero)) {
    // Leaving a hero out removes only what that card alone brings in; a fate that another of the
    // heroes shares stays. gatherFates keeps a shared fate from being listed twice.
    if (hero->id != noHeroId) gatherFates(fates, hero->base);
  }
  FateGroups groups;
  for (const Ref<FateConfig>& fate : fates) {
    if (auto partners = partnersOf(*fate); !partners.empty()) groups.push_back(partners);
  }
  return groups;
}

bool FateUtil::isFateEquip(const Ref<Hero>& hero, int equipBaseId) {
  return servesActiveFate(hero, &FateConfig::equipId, equipBaseId);
}

bool FateUtil::isFateTreasure(const Ref<Hero>& hero, int treasureBaseId) {
  return servesActiveFate(hero, &FateConfig::treasureId, treasureBaseId);
}

}  // namespace game
