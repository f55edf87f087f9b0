/*
 * Holds the player's souls and the state of the soul pages. _muhons maps ids to souls, _muhonList
 * keeps the same ids in display order, and _huntIds keeps them in order of arrival. Changes go
 * through updateMuhon and removeMuhonByIds, which keep the three in step, and the list queries
 * walk _muhonList, so their results come out sorted. Views learn of some changes through
 * updateData, while others open a page directly.
 */
#include "game/state/goods/souls/MuhonModel.h"

#include "data/types/ConstantType.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

namespace {

/// A soul that its table lacks has a row of zeros.
Ref<MuhonConfig> soulRow(const Muhon& muhon) {
  const Ref<MuhonConfig> row = LocalDataMgr::getCfg<MuhonConfig>(muhon.baseId);
  return row ? row : make<MuhonConfig>();
}

/// The greater goes first.
auto soulPrecedence(const Ref<Muhon>& muhon) {
  if (!muhon) return std::tuple(false, 0, 0, 0, 0);
  const Ref<MuhonConfig> row = soulRow(*muhon);
  // Earlier fields outweigh later ones: at equal potential, an unworn soul of quality 4 and level
  // 1 goes before one of quality 3 and level 80. A null soul gets the lowest values and sinks to
  // the end.
  return std::tuple(isWorn(*muhon), row->potential, row->quality, muhon->level, row->id);
}

}  // namespace

template <class Test>
MuhonModel::Muhons MuhonModel::muhonsWhere(Test test) const {
  Muhons found;
  for (double id : _muhonList) {
    // The soul is dereferenced unchecked, so an id may stay in _muhonList only as long as _muhons
    // holds it.
    if (Ref<Muhon> muhon = getMuhonById(id); test(*muhon)) found.push_back(std::move(muhon));
  }
  return found;
}

Ref<MuhonModel> MuhonModel::instance() {
  return Managers::models().getInstance<MuhonModel>();
}

void MuhonModel::setMuhonList(const Muhons& muhons) {
  _muhons.clear();
  _muhonList.clear();
  _huntIds.clear();
  updateMuhon(muhons);
}

void MuhonModel::updateMuhon(const Muhons& muhons) {
  if (muhons.empty()) return;
  for (const Ref<Muhon>& muhon : muhons) {
    // This relies on put answering true for an id already held: the soul is replaced in the map,
    // but its id is not listed a second time.
    if (!muhon || _muhons.put(muhon->id, muhon)) continue;
    _muhonList.push_back(muhon->id);
    _huntIds.push_back(muhon->id);
  }
  // Sorting is needed even when no id was added, because a new level or wearer moves a soul.
  // _huntIds is left unsorted.
  sortGreaterFirst(_muhonList, [&](double id) { return soulPrecedence(getMuhonById(id)); });
}

void MuhonModel::removeMuhonByIds(const Ids& delArr) {
  // The map goes first, since isGone asks it which ids to drop from the two lists.
  for (double id : delArr) _muhons.remove(id);
  auto isGone = [&](double id) { return !_muhons.containsKey(id); };
  std::erase_if(_muhonList, isGone);
  std::erase_if(_huntIds, isGone);
}

int MuhonModel::sortMuhon(double aId, double bId) const {
  return greaterFirst(soulPrecedence(getMuhonById(aId)), soulPrecedence(getMuhonById(bId)));
}

int MuhonModel::getCountByBaseId(int baseId, bool dress) const {
  return sumOver(_muhons, [&](const Muhon& muhon) {
    // The condition adds 1 for a match; with dress true, worn souls count as well.
    return muhon.baseId == baseId && (dress || !isWorn(muhon));
  });
}

MuhonModel::Muhons MuhonModel::getMuhons() const {
  return muhonsWhere([](const Muhon&) { return true; });
}

MuhonModel::Muhons MuhonModel::getHeroMuhonById(double heroId) const {
  return muhonsWhere([&](const Muhon& muhon) { return muhon.heroId == heroId; });
}

MuhonModel::Muhons MuhonModel::getMuhonByAttr(int attr) const {
  return muhonsWhere([&](const Muhon& muhon) { return soulRow(muhon)->attr == attr; });
}

MuhonModel::Muhons MuhonModel::getMuhonCanDressByHero(const Ref<Hero>& hero,
                                                      const Ref<Muhon>& curMuhon) const {
  if (!hero) return {};
  std::vector<int> taken;
  for (const Ref<Muhon>& worn : getHeroMuhonById(hero->id)) taken.push_back(soulRow(*worn)->attr);
  // The soul about to be replaced frees its attribute. With 1, 2 and 3 taken and a current soul of
  // attribute 2, souls of 1 and 3 stay barred and those of 2 are offered. Souls on other heroes
  // are not filtered out.
  if (curMuhon) std::erase(taken, soulRow(*curMuhon)->attr);
  return muhonsWhere([&](const Muhon& muhon) {
    const Ref<MuhonConfig> row = soulRow(muhon);
    return !row->expMuhon && !holds(taken, row->attr);
  });
}

MuhonModel::Muhons MuhonModel::getBattleHeroMuhons() const {
  return muhonsWhere(isWorn<Muhon>);
}

int MuhonModel::getBattleHeroMuhonsTotalLevel() const {
  return sumOver(_muhons, [](const Muhon& muhon) { return isWorn(muhon) ? muhon.level : 0; });
}

int MuhonModel::getBattleHeroMuhonsTotalQuality() const {
  return sumOver(_muhons,
                 [](const Muhon& muhon) { return isWorn(muhon) ? soulRow(muhon)->quality : 0; });
}

void MuhonModel::setMuhonChipCount(int count) {
  _chipCount = count;
  updateData({UpdateType::UPDATE_MUHON_CHIP_COUNT});
}

void MuhonModel::updateHuntView() {
  updateData({UpdateType::UPDATE_MUHON_HUNT_INFO});
  // Views are told of any hunt, but the result page opens just for a hunt of ten that caught
  // something.
  if (muhonHuntType == HuntType::TENCATCH && !muhonHuntResult.empty())
    pages::soulTenResult.open(muhonHuntResult);
}

void MuhonModel::updateStrengthView(const Ref<Muhon>& info) {
  strengthMuhon = info;
  pages::soulStrength.visit(info);
}

void MuhonModel::updateStrengthSelectedStar(std::vector<int> arr) {
  strengthSelectedStars = std::move(arr);
  updateData({UpdateType::UPDATE_MUHON_STRENGTH_SELETCED});
}

void MuhonModel::showMuhonView(int type) {
  if (OpenLevelUtil::isOpened(ConstantType::MUHON_GRID_OPEN_LEVEL, true)) pages::souls.visit(type);
}

void MuhonModel::destroy() {
  // An empty list clears the map and both id lists, and updateMuhon then returns before sorting.
  setMuhonList({});
  muhonStarCount.clear();
  muhonHuntResult.clear();
  strengthMuhon = nullptr;
  strengthSelectedIds.clear();
  strengthSelectedStars.clear();
}

}  // namespace game
