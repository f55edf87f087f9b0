/*
 * Checks which heroes, equipment and treasures the furnace offers for smelting and for rebirth,
 * how it picks and pages them, and what a rebirth costs. Each case puts one more piece into the
 * shared models and then looks for its id in both lists, so pieces of earlier cases can stay there
 * without disturbing it.
 */
#include "game/state/furnace/BoilerUtil.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;

struct FurnaceMaterials : support::StateTest {
  // The values are bits that useOfLast adds up: in the smelting list 1, in the rebirth list 2, in
  // both 3.
  enum Use { Neither, Smelting, Rebirth, Both };
  // The values are the row ids of the tables below. Unknown, 6, has no row in any of them, and
  // equipment knows Good alone.
  enum Base { Good = 1, Middling, Poor, Food, Worthless, Unknown };

  FurnaceMaterials() {
    constants({{46, 3}, {48, 4}, {53, 3}, {55, 4}});
    rows("RoleConfig", {"id", "starLevel", "exp", "expCard", "potential"},
         {{1, 4, 9, false, 14}, {2, 3, 9, false, 12}, {3, 2, 9}, {4, 4, 9, true}, {5, 4, 0}});
    rows("EquipConfig", {"id", "star"}, {{1, 1}});
    rows("TreasureConfig", {"id", "star", "expTreasure"}, {{1, 4}, {2, 3}, {3, 2}, {4, 4, true}});
  }

  Ref<Hero> ownHero(int base, int level) {
    auto hero = make<Hero>();
    hero->id = ++lastId;
    hero->base = base;
    hero->level = level;
    // The cases go on changing the hero after this call, so the model has to hold this very object
    // for them to count.
    HeroModel::instance()->updateHeroInfos(hero, false);
    return hero;
  }
  template <class T>
  Ref<T> piece(int base, double wearer, const char* refined) {
    auto made = make<T>();
    made->id = ++lastId;
    made->baseId = base;
    made->heroId = wearer;
    made->refineAttrs = refined;
    return made;
  }
  static std::vector<double> idsOf(const BoilerList& entries) {
    std::vector<double> ids;
    for (const auto& entry : entries) ids.push_back(entry->id);
    return ids;
  }
  // Looks for the newest id only, so it must be asked before another piece is made.
  int useOfLast(int kind) const {
    auto listed = [&](int type) {
      return std::ranges::count(idsOf(BoilerUtil::getListByType(type, kind)), lastId) > 0;
    };
    return (listed(BoilerType::REFINE) ? Smelting : 0) +
           (listed(BoilerType::REBIRTH) ? Rebirth : 0);
  }

  double lastId = 0;
};

TEST_F(FurnaceMaterials, Heroes) {
  // An untouched good card can only be smelted. A level makes it fit for both, while a rank or an
  // element leaves rebirth alone, and a card in a slot is offered for neither. Worthless differs
  // from Good by its exp of 0, which rules out smelting.
  const struct {
    int base, level, ranks, index, element, use;
  } cases[] = {
      {Good, 1, 0, 0, 0, Smelting},   {Good, 5, 0, 0, 0, Both},    {Good, 1, 1, 0, 0, Rebirth},
      {Good, 1, 0, 0, 1, Rebirth},    {Good, 5, 0, 7, 0, Neither}, {Middling, 5, 0, 0, 0, Smelting},
      {Poor, 5, 0, 0, 0, Neither},    {Food, 5, 0, 0, 0, Neither}, {Worthless, 5, 0, 0, 0, Rebirth},
      {Unknown, 5, 0, 0, 0, Neither},
  };
  for (const auto& each : cases) {
    const Ref<Hero> hero = ownHero(each.base, each.level);
    hero->ranks = each.ranks;
    hero->index = each.index;
    hero->wuXing = {make<WuXingInfo>()};
    hero->wuXing[0]->level = each.element;
    EXPECT_EQ(useOfLast(RebirthAndRefineType::CARD), each.use) << lastId;
  }
}

TEST_F(FurnaceMaterials, Equipment) {
  // Levels still allow smelting, but refining, a rank or mere progress towards one leaves only
  // rebirth. Worn equipment is in neither list.
  const struct {
    int base, wearer;
    const char* refined;
    int level, ranks, progress, use;
  } cases[] = {
      {Good, 0, "", 0, 0, 0, Smelting},     {Good, 0, "", 9, 0, 0, Both},
      {Good, 0, "114_5", 0, 0, 0, Rebirth}, {Good, 0, "", 0, 1, 0, Rebirth},
      {Good, 0, "", 0, 0, 5, Rebirth},      {Good, 7, "", 9, 0, 0, Neither},
      {Unknown, 0, "", 9, 0, 0, Neither},
  };
  for (const auto& each : cases) {
    const auto equip = piece<UserEquip>(each.base, each.wearer, each.refined);
    equip->equipLevel = each.level;
    equip->ranks = each.ranks;
    equip->successRate = each.progress;
    EquipModel::getInstance()->updateUserEquip(equip);
    EXPECT_EQ(useOfLast(RebirthAndRefineType::EQUIP), each.use) << lastId;
  }
}

TEST_F(FurnaceMaterials, Treasures) {
  // Middling treasure stays out of rebirth even with a level, and Poor, Food and worn ones stay
  // out of both.
  const std::tuple<int, int, const char*, int, int> cases[] = {
      {Good, 0, "", 0, Smelting}, {Good, 0, "", 1, Both},         {Good, 0, "101_5", 0, Rebirth},
      {Good, 7, "", 1, Neither},  {Middling, 0, "", 1, Smelting}, {Poor, 0, "", 1, Neither},
      {Food, 0, "", 1, Neither},  {Unknown, 0, "", 1, Neither}};
  for (auto [base, wearer, refined, level, use] : cases) {
    const auto treasure = piece<Treasure>(base, wearer, refined);
    treasure->level = level;
    TreasureModel::getInstance()->updateTreasure(treasure);
    EXPECT_EQ(useOfLast(RebirthAndRefineType::TREASURE), use) << lastId;
  }
}

TEST_F(FurnaceMaterials, FillsBySixesTheWeakestFirst) {
  // Good cards get the odd ids and Middling ones the even, in rising level.
  for (int level : {1, 2, 3, 4}) {
    ownHero(Good, level);
    ownHero(Middling, level);
  }
  // The plain list goes by level first, with the lesser card ahead at equal level. The paged one
  // puts the lesser cards first, each kind by level, so eight cards make a page of six and one of
  // two.
  EXPECT_THAT(idsOf(BoilerUtil::getListByType(1, 1)), ElementsAre(2, 1, 4, 3, 6, 5, 8, 7));
  EXPECT_THAT(idsOf(BoilerUtil::getSortListByType(1, 0)), ElementsAre(2, 4, 6, 8, 1, 3));
  EXPECT_THAT(idsOf(BoilerUtil::getSortListByType(1, 1)), ElementsAre(5, 7));
  for (int page : {-1, 2}) EXPECT_THAT(BoilerUtil::getSortListByType(1, page), IsEmpty());
}

TEST_F(FurnaceMaterials, ARebirthsCostKeepsItsFraction) {
  rows("FormulaConfig", {"id", "expression"}, {{11, "n1 * 3 + n2 * 0.5"}});
  // The rank brings the level 1 card into the rebirth list; without it the list would be empty and
  // at(0) would throw.
  ownHero(Good, 1)->ranks = 1;
  // 12.5 is what the formula gives for n1 = 4 and n2 = 1.
  EXPECT_EQ(BoilerUtil::calCost(*BoilerUtil::getListByType(2, 1).at(0), 1), 12.5);
}

}  // namespace
