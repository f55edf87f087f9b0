#pragma once

#include <ranges>

#include "data/types/ConstantType.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"

/// What the rules of this folder look up again and again. Only their .cpp files include it.
namespace game::lookups {

template <class Row>
Ref<Row> row(int id) {
  return LocalDataMgr::getCfg<Row>(id);
}
inline Ref<RoleConfig> rowOf(const Ref<Hero>& hero) {
  return hero ? row<RoleConfig>(hero->base) : nullptr;
}
inline Ref<EquipConfig> rowOf(const Ref<UserEquip>& equip) {
  return equip ? row<EquipConfig>(equip->baseId) : nullptr;
}
inline Ref<TreasureConfig> rowOf(const Ref<Treasure>& treasure) {
  return treasure ? row<TreasureConfig>(treasure->baseId) : nullptr;
}
inline Ref<MuhonConfig> rowOf(const Ref<Muhon>& muhon) {
  return muhon ? row<MuhonConfig>(muhon->baseId) : nullptr;
}

/// A number of a row that may be missing; then 0.
template <class Row>
int field(const Ref<Row>& row, int Row::* field) {
  return row ? (*row).*field : 0;
}

/// A whole table, for searches by other columns than the id. It is listed once for each filling.
template <class Row>
const std::vector<Ref<Row>>& rows() {
  static Weak<Table> listed;
  static std::vector<Ref<Row>> all;
  const Ref<Table> table = LocalDataMgr::table(classOf<Row>());
  if (!table || table.get() != listed.get()) {
    all = LocalDataMgr::getAllCfgsByName<Row>();
    listed = table;
  }
  return all;
}

template <class Records, class Test>
auto where(Records&& records, Test test) {
  std::vector<std::ranges::range_value_t<Records>> found;
  std::ranges::copy_if(records, std::back_inserter(found), test);
  return found;
}

/// Nothing when none passes.
template <class Records, class Test>
std::ranges::range_value_t<Records> firstWhere(Records&& records, Test test) {
  auto found = std::ranges::find_if(records, test);
  return found == std::ranges::end(records) ? nullptr : *found;
}

template <class Records, class Amount>
int sumOf(const Records& records, Amount amount) {
  int sum = 0;
  for (const auto& record : records) sum += amount(record);
  return sum;
}

/// The records that `find` has for these ids.
template <class IdList, class Find>
auto byIds(const IdList& ids, Find find) {
  std::vector<std::remove_cvref_t<decltype(find(0.0))>> found;
  for (double id : ids) {
    if (auto record = find(id)) found.push_back(std::move(record));
  }
  return found;
}

template <class IdList>
Heroes heroesByIds(const IdList& ids) {
  return byIds(ids, [model = HeroModel::instance()](double id) { return model->getHeroById(id); });
}

/// Views of the models' own maps.
inline auto ownedEquips() {
  return std::views::values(EquipModel::getInstance()->equipHash()._content);
}
inline auto ownedTreasures() {
  return std::views::values(TreasureModel::getInstance()->treasureHash()._content);
}

/// Tests for equipment and treasures alike.
inline auto wornBy(double heroId) {
  return [heroId](const auto& goods) { return goods->heroId == heroId; };
}
inline auto ofMainType(int mainType) {
  return [mainType](const auto& goods) {
    const auto cfg = rowOf(goods);
    return cfg && cfg->mainType == mainType;
  };
}

/// How many of the gates that follow each other from `firstId` on are open, up to the first closed.
int gatesOpen(int level, int firstId, int count);

/// The whole steps in an amount; none where there is no step.
inline int wholeSteps(int amount, int step) {
  return step > 0 ? amount / step : 0;
}

}  // namespace game::lookups
