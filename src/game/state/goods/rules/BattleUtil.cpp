/*
 * Tells how many lineup places are open, what may fill them and which placed hero is lowest, and
 * opens the windows for changing them. The candidate lists are built afresh from the models, and
 * each candidate carries the number of fate groups that name it. The opening functions show such a
 * list or, when it is empty, lead the player to a guide. Apart from the selected lineup index,
 * nothing is stored here.
 */
#include "game/state/goods/rules/BattleUtil.h"

#include "game/state/Pages.h"
#include "game/state/goods/rules/EquipDressUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/TreasureDressUtil.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"

namespace game {

using namespace lookups;

namespace {

int groupsNaming(const FateGroups& groups, int baseId) {
  // With groups {1, 2} and {2, 3}, base id 2 counts 2 and base id 3 counts 1.
  return std::ranges::count_if(groups, [&](auto& group) { return holds(group, baseId); });
}

template <class Goods>
std::vector<GearCandidate> candidatesFor(const Hero& hero, int itemType,
                                         const std::vector<Ref<Goods>>& fitting) {
  const FateGroups groups = FateUtil::canActivateFateEquipBaseId(hero.base, itemType);
  std::vector<GearCandidate> candidates;
  for (const Ref<Goods>& goods : fitting) {
    // Leaves out what this hero already wears. Pieces worn by other heroes stay in the list.
    if (goods->heroId != hero.id)
      candidates.push_back({goods, groupsNaming(groups, goods->baseId)});
  }
  return candidates;
}

template <class Goods>
std::vector<int> baseIdsOf(const std::vector<Ref<Goods>>& goods) {
  std::vector<int> ids;
  for (const Ref<Goods>& each : goods) ids.push_back(each->baseId);
  return ids;
}

/// In place of an empty list.
void tellWhereToGet(int kind) {
  if (!QuickGuideUtil::openLevelQuickGuideView(kind, kind)) TipsView::showTips("列表为空");
}

Ref<Hero> lowestOfLineup(int Hero::* measure) {
  Ref<Hero> lowest;
  for (int entry = 0; entry < BattleUtil::battleArrangeCount; ++entry) {
    const Ref<Hero> hero = BattleModel::instance()->getBattleHeroByIndex(entry);
    // The strict comparison lets the earlier place win a tie. Empty places are passed over, and an
    // empty lineup gives null.
    if (hero && (!lowest || field(hero, measure) < field(lowest, measure))) lowest = hero;
  }
  return lowest;
}

Equips belowHighestLevel(double heroId) {
  return where(EquipDressUtil::getHeroEquipsByHeroId(heroId),
               [](auto& equip) { return equip->equipLevel < EquipUtil::getEquipMaxLevel(); });
}

}  // namespace

int BattleUtil::battleOpenCount(int level) {
  // One place is open at any level, and each gate passed adds another: three gates make four
  // places.
  return 1 + gatesOpen(level, ConstantType::BATTLE_OPEN_ID, BATTLE_OPEN_COUNT);
}

int BattleUtil::getMaxBattleHero() {
  return battleOpenCount(playerLevel());
}

int BattleUtil::getMaxPartner() {
  // Has no free place, unlike the lineup, so the result is 0 until the first gate opens.
  return gatesOpen(playerLevel(), ConstantType::PARTNER_OPEN, BATTLE_REFINE_OPEN_COUNT);
}

bool BattleUtil::menuFormationTip() {
  std::vector<double> open = BattleModel::instance()->battleSelectHeroIds;
  // Works on a copy. Cuts off places that are not open yet and fills missing ones with id 0, so
  // the size equals the number of open places.
  open.resize(getMaxBattleHero());
  // Fewer heroes than places means a gap: 3 heroes for 4 open places gives true. While just the
  // first place is open there is no tip.
  return open.size() > 1 && heroesByIds(open).size() < open.size();
}

void BattleUtil::openBattleView(int viewType, int gridType, int selectIndex, bool forceRefresh) {
  // A lineup already on screen keeps its selection, and `selectIndex` is then ignored.
  if (!pages::lineup.shown()) BattleModel::instance()->battleSelectIndex = selectIndex;
  pages::lineup.visit({viewType, gridType}, {.forceRefresh = forceRefresh});
}

void BattleUtil::openChangeBattleView() {
  pages::formation.open();
}

bool BattleUtil::openSelectHeroView(double noHeroId) {
  // `noHeroId` goes to the fate search alone; it does not by itself take a hero out of the list.
  const std::vector<HeroCandidate> candidates = getSelectHeroList(noHeroId);
  if (candidates.empty()) {
    tellWhereToGet(QuickGuideType::NONE_CARD);
    return false;
  }
  pages::heroPicker.visit(candidates, {.toHistory = false});
  return true;
}

void BattleUtil::openChangeEquipView(const Ref<Hero>& hero, int type, const Gear& equip) {
  const std::vector<GearCandidate> candidates = getChangeEquipList(hero, type);
  if (!candidates.empty()) {
    // From within the changer, by the window of a piece, for that piece's wearer
    pages::changeEquip.visit({hero, type, candidates, equip},
                             {.toHistory = false, .forceRefresh = true});
  } else if (equip) {
    // With a piece at hand the guide is chosen by kind, treasure or equipment; without one, by the
    // exact slot type. A null hero gives an empty list and ends up here too.
    tellWhereToGet(isTreasureSlot(type) ? QuickGuideType::NONE_TREASURE
                                        : QuickGuideType::NONE_EQUIP);
  } else {
    QuickGuideUtil::openLevelQuickGuideViewByEquipType(type);
  }
}

std::vector<HeroCandidate> BattleUtil::getSelectHeroList(double noHeroId) {
  const std::vector<int> placed = getBattlesHeroBaseIds();
  const FateGroups groups =
      FateUtil::canActivateFateHeroBaseId(BattleModel::instance()->battleHeroIds, noHeroId);
  std::vector<HeroCandidate> candidates;
  for (const Ref<Hero>& hero : heroesByIds(HeroModel::instance()->listHeros())) {
    const Ref<RoleConfig> role = rowOf(hero);
    // Compares base ids and not only the hero's own id, so a second copy of a placed hero is left
    // out as well.
    if (!role || role->expCard || hero->index != 0 || holds(placed, hero->base)) continue;
    candidates.push_back({hero->id, groupsNaming(groups, hero->base)});
  }
  return candidates;
}

std::vector<GearCandidate> BattleUtil::getChangeEquipList(const Ref<Hero>& hero, int type) {
  if (!hero) return {};
  if (!isTreasureSlot(type)) {
    return candidatesFor(*hero, ItemType::EQUIP, where(ownedEquips(), ofMainType(type)));
  }
  Treasures fitting = where(ownedTreasures(), ofMainType(type));
  // Treasures flagged `expTreasure` are not offered for wearing; the equipment branch has no such
  // filter.
  std::erase_if(fitting, [](auto& treasure) { return rowOf(treasure)->expTreasure; });
  return candidatesFor(*hero, ItemType::TREASURE, fitting);
}

std::vector<int> BattleUtil::getBattlesHeroBaseIds() {
  return BattleModel::instance()->getBattleHeroBaseIds();
}

std::vector<int> BattleUtil::getHeroEquipBaseIds(double heroId) {
  return baseIdsOf(EquipDressUtil::getHeroEquipsByHeroId(heroId));
}

std::vector<int> BattleUtil::getHeroTreasureBaseIds(double heroId) {
  return baseIdsOf(TreasureDressUtil::getHeroTreasuresByHeroId(heroId));
}

Ref<Hero> BattleUtil::getMinPhaseBattleHero() {
  return lowestOfLineup(&Hero::ranks);
}

Ref<Hero> BattleUtil::getMinStrengthBattleHero() {
  return lowestOfLineup(&Hero::level);
}

bool BattleUtil::heroEquipStrengthFull(double heroId) {
  // Without the `isNum` test, an id that belongs to no hero would find no equipment and pass for
  // full. A real hero who wears nothing does count as full.
  return EquipUtil::isNum(heroId) && belowHighestLevel(heroId).empty();
}

bool BattleUtil::heroOnekeyEquipSilver(double heroId) {
  const Equips growing = belowHighestLevel(heroId);
  // Must come before the search below, since `std::ranges::min` requires a range that is not
  // empty.
  if (growing.empty()) return true;
  // Testing the cheapest is enough: with costs of 300 and 500, silver that does not cover 300
  // covers neither.
  const Ref<UserEquip> cheapest = std::ranges::min(growing, {}, EquipUtil::getEquipStrengthCost);
  return ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::SILVER,
                                             EquipUtil::getEquipStrengthCost(cheapest));
}

}  // namespace game
