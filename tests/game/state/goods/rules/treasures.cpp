/*
 * Tests the rules for treasures: what attributes they give, how refinement and levels grow, how
 * the bag is ordered and which treasures serve as food. Percentages are kept in the tables as
 * whole numbers and divided by a base from the constants when they are read. Refinement travels as
 * text, pairs of attribute and value joined by "|", and the same text is parsed to count steps, to
 * find the next state and to add to the totals. The bag tests use a second fixture with a table of
 * five treasures.
 */
#include "game/state/goods/rules/RulesTest.h"
#include "game/state/goods/rules/TreasureUtil.h"

namespace game {
namespace {

struct TreasureRules : RulesTest {
  using Rules = TreasureUtil;

  static double attackPercent(const Ref<Treasure>& treasure) {
    return Rules::getTreasureTotalProperties(treasure)->at(5);
  }
};

TEST_F(TreasureRules, ShowsPercentagesByThePercentBase) {
  table("LanguageConfig", "id desc", {{40, "暴击率"}, {41, "抗暴"}});
  table("TreasureConfig", "id baseAtkPercent addAtk baseHp crit defendCrit",
        {{1, 500, 10, 80, 125, 7}, {2, 800}});
  // The share grows with the level: 500 + 5 × 10 = 550, shown as 5.50%. The last value is a plain
  // number and gets no percent sign.
  EXPECT_EQ(Rules::getBaseProperties(5, 1), "生命:+80\n攻击:+5.50%\n暴击率:+1.25%\n抗暴:+7\n");
  EXPECT_EQ(Rules::getTreasuresProperty({ownTreasure(1, nullptr, 5), nullptr}),
            (AttributeSum{{101, 80}, {123, 5.5}}));
  // The change is new minus old, so 80 health is lost and attack goes from 5% to 8%.
  EXPECT_EQ(Rules::getTreasuresChangeProperty({ownTreasure(1)}, {ownTreasure(2)}),
            (AttributeSum{{101, -80}, {123, 3}}));
  LocalDataMgr::deleteAllCfgs<KeyConfig>();
  // Without the constants the percent base falls back to 1.
  EXPECT_EQ(Rules::getBaseProperties(0, 2), "攻击:+800.00%\n");
}

TEST_F(TreasureRules, OpensExtrasByLevelAndAddsTheRefinement) {
  table("TreasureConfig", "id add1 add2", {{1, "123_300", "123_50"}});
  // add1 opens at level 5 and add2 at level 10, where 300 + 50 make 3.5%.
  for (auto [level, percent] : {std::pair{4, 0.0}, {5, 3}, {9, 3}, {10, 3.5}}) {
    EXPECT_EQ(attackPercent(ownTreasure(1, nullptr, level)), percent) << level;
  }
  const Ref<Treasure> unknown = ownTreasure(404, nullptr, 10);
  unknown->refineAttrs = "102_40|108_9|125_200|101";
  // Refinement counts even for a treasure without a row. Type 108 has no place in the totals, and
  // the "101" without a value is passed over.
  EXPECT_EQ(Rules::getTreasureTotalProperties(unknown), (Rules::Totals{0, 40, 0, 0, 0, 0, 0, 2}));
}

TEST_F(TreasureRules, RefinesInStepsUpToTheLimit) {
  table("TreasureConfig", "id refineAddHp refineHpLimit refineAddAtk refineAtkLimit",
        {{1, 0, 0, 20, 100}, {2, 50, 150, 0, 0}, {3, 50, 100, 20, 60}, {4}});
  struct Case {
    int base;
    std::string refined, next;
    int times, limit;
    bool atLimit;
  };
  for (const Case& each : {Case{1, "", "102_20", 0, 5, false},
                           {1, "102_60", "102_80", 3, 5, false},
                           {1, "102_90", "102_90", 4, 5, false},
                           {1, "102_100", "102_100", 5, 5, true},
                           {2, "101_150", "101_150", 3, 3, true},
                           {3, "101_0", "101_50|102_20", 0, 3, false},
                           {3, "102_20|101_100", "102_40|101_100", 1, 3, false},
                           {4, "102_20", "102_20", 0, 0, false},
                           {404, "102_20", "", 0, 0, false}}) {
    SCOPED_TRACE(std::to_string(each.base) + " " + each.refined);
    const Ref<Treasure> treasure = ownTreasure(each.base);
    treasure->refineAttrs = each.refined;
    EXPECT_EQ(Rules::getPrevRefineProperties(each.refined, each.base), each.next);
    EXPECT_EQ(Rules::getRefineTimes(each.refined, each.base), each.times);
    EXPECT_EQ(Rules::getRefineLimit(cfg<TreasureConfig>(each.base)), each.limit);
    EXPECT_EQ(Rules::isRefineLimit(treasure), each.atLimit);
  }
}

TEST_F(TreasureRules, CountsLevelsAndFood) {
  table("TreasureConfig", "id star baseExp", {{1, 2, 100}});
  table("ExpConfig", "id treasureExp", {{0, 25}, {1, 50}, {2, 100}, {3, 200}});
  // A level's need is the table's value times 2 stars. With 30 in hand, 70 more fill the 100 of
  // level 1, 270 also the 200 of level 2, and 670 also the 400 of level 3.
  for (auto [gain, levels] : {std::pair{69, 0}, {70, 1}, {269, 1}, {270, 2}, {670, 4}}) {
    EXPECT_EQ(Rules::getUpgradeLv(1, 1, 30, gain), levels) << gain;  // the last runs past the table
  }
  EXPECT_EQ(Rules::getSupplyExp(1, 0, 30), 130);
  // 100 of its own and 30 in hand, plus the levels passed times 2 stars: (25 + 50) × 2 = 150.
  EXPECT_EQ(Rules::getSupplyExp(1, 2, 30), 280);
}

struct TreasureBagRules : TreasureRules {
  enum : int { Pony = 1, Steed, Mirror, Hay, Mule };

  TreasureBagRules() {
    table("RoleConfig", "id", {{11}});
    table("TreasureConfig", "id mainType quality star expTreasure",
          {{1, 5, 3, 3}, {2, 5, 8, 4}, {3, 6, 3, 3}, {4, 5, 9, 5, true}, {5, 5, 2, 2}});
  }
};

TEST_F(TreasureBagRules, OrdersTheBag) {
  const Ref<Treasure> older = ownTreasure(Pony);
  const Treasures order{ownTreasure(Mule, ownHero(11)),
                        ownTreasure(Steed),
                        ownTreasure(Pony, nullptr, 1),
                        ownTreasure(Pony),
                        older,
                        ownTreasure(Mirror, nullptr, 9)};
  // Worn ones come first, then higher quality. Among equal Ponies the higher level leads, and
  // after that the newer one. Mirror's level 9 does not lift it above Ponies of the same quality.
  EXPECT_EQ(sorted(Treasures(order.rbegin(), order.rend()), Rules::sortTreasure), order);
  EXPECT_EQ(Rules::getTreasureByIndex(4), older);
  EXPECT_FALSE(Rules::getTreasureByIndex(5));
  EXPECT_FALSE(Rules::getTreasureByIndex(-1));
}

TEST_F(TreasureBagRules, OffersTheCheapestFoodFirst) {
  const double fed = ownTreasure(Mule)->id;
  for (int other : {Steed, Mirror}) ownTreasure(other);
  ownTreasure(Pony, ownHero(11));
  const Ref<Treasure> pony = ownTreasure(Pony), mule = ownTreasure(Mule), hay = ownTreasure(Hay);
  // The experience treasure leads in spite of its quality of 9. The treasure being fed, the worn
  // Pony, the Mirror of another type and the Steed are left out.
  EXPECT_EQ(Rules::getStrengthTreasureByBaseId(Mule, 0, fed), (Treasures{hay, mule, pony}));
  EXPECT_EQ(Rules::getStrengthTreasureByType(5, 2, fed), (Treasures{hay, mule}));
}

TEST_F(TreasureBagRules, GrowsByLevelAndStars) {
  constants({{83, 10}, {85, 10}, {54, 3}});
  // Constant 54 asks for 3 stars to refine, which Mule lacks. Hay, as an experience treasure, can
  // do neither.
  for (auto [base, strengthen, refine] :
       {std::tuple{Pony, true, true}, {Mule, true, false}, {Hay, false, false}}) {
    EXPECT_EQ(Rules::canStrengthByConfig(cfg<TreasureConfig>(int{base})), strengthen) << base;
    EXPECT_EQ(Rules::canRefineByConfig(cfg<TreasureConfig>(int{base})), refine) << base;
  }
  constants({{83, 11}, {85, 11}});
  EXPECT_FALSE(Rules::canStrengthByConfig(cfg<TreasureConfig>(1)));
  EXPECT_FALSE(Rules::canRefineByConfig(cfg<TreasureConfig>(1)));
}

TEST_F(TreasureBagRules, CountsTheChipsThatAreMissing) {
  table("TreasureChipConfig", "id treasureId icon",
        {{105, 1, "c"}, {101, 1, "a"}, {103, 1, "b"}, {200, 404, "a"}});
  Ints missing{Rules::getDisChipCount(Pony)}, ids;
  for (const Ref<TreasureChipConfig>& chip : Rules::getTreasureChipList(Pony)) {
    TreasureModel::getInstance()->addTreasureChip(chips<TreasureChip>(chip->id, 2));
    missing.push_back(Rules::getDisChipCount(Pony));
    ids.push_back(chip->id);
  }
  EXPECT_EQ(ids, (Ints{101, 103, 105}));
  // With no chip at all the answer is -1 rather than 3. After that it counts the kinds still
  // lacking, so owning two of one chip helps no more than one.
  EXPECT_EQ(missing, (Ints{-1, 2, 1, 0}));
  EXPECT_EQ(Rules::getChipPath(103), "resource/img/treasure/1/b.img");
  // Chip 200 belongs to a treasure without a row, so there is no folder to name.
  EXPECT_EQ(Rules::getChipPath(200), "");
}

}  // namespace
}  // namespace game
