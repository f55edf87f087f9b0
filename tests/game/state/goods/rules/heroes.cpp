/*
 * Tests the rules for hero cards: levels and experience, names to show, attribute totals, feeding,
 * bag room and ranking up. The fixture loads a small role table, an experience table and
 * constants, and a test adds the tables of the one source it measures, so that a total differs
 * from Plain by that source alone. Totals come from adding flat values to the card's own, raising
 * the sum by the added percentages and cutting the result to a whole number. The bag tests also
 * answer an alert and check which request or page follows.
 */
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/rules/HeroBattleUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/RulesTest.h"
#include "support/Alert.h"

namespace game {
namespace {

struct HeroRules : RulesTest {
  HeroRules() {
    table("RoleConfig", "id name starLevel potential vitality strength wakan expCard talent",
          {{1, "侠客", 5, 10, 1000, 40, 20},
           {2, "侠女", 5, 10, 1001, 40, 20},
           {11, "樵夫", 1, 10, 1000, 40, 20},
           {12, "道士", 3, 10, 999, 40, 20},
           {13, "剑仙", 4, 10, 1000, 40, 20, false, "1_2_3_4"},
           {14, "仙果", 5, 0, 0, 0, 0, true}});
    table("ExpConfig", "id cardExp", {{0, 0}, {1, 100}, {2, 200}, {3, 300}, {4, 0}});
    constants({{27, 60}, {28, 50}, {256, 1}, {257, 2}});
  }

  static Properties totals(const Ref<Hero>& hero) {
    return *HeroUtil::cardTotalPropertyValuesByHero(hero);
  }
  static constexpr Properties Plain{1000, 62, 41, 20};  // of level 1
};

TEST_F(HeroRules, PreviewsTheLevelOfAGain) {
  const Ref<Hero> hero = card(11);
  hero->exp = 30;
  // The card starts with 30 of the 100 that level 1 needs. A gain of 70 fills it exactly and does
  // not yet raise the level; 71 does. Levels 1 and 2 take 300 together, so 270 still gives 2 and
  // 271 gives 3. Level 4 is the table's end, whatever the gain.
  for (auto [gain, level] :
       {std::pair{70, 1}, {71, 2}, {100, 2}, {270, 2}, {271, 3}, {300, 3}, {600, 4}, {99999, 4}}) {
    EXPECT_EQ(HeroUtil::cardExpGetToLevel(hero, gain), level) << gain;
  }
  hero->base = 12;
  hero->level = 3;
  // The needs of the levels already passed are multiplied by the card's 3 stars, and the
  // experience in hand is added as it is.
  EXPECT_EQ(HeroUtil::cardCurLevelExp(hero), 30 + 3 * 100 + 3 * 200);
}

TEST_F(HeroRules, IsFullAtTheTablesEndOrTheHighestLevel) {
  // Level 4 has a need of 0 in the table, which marks the end even though the cap, constant 27, is
  // 60.
  for (auto [level, full] : {std::pair{0, false}, {3, false}, {4, true}}) {
    EXPECT_EQ(HeroUtil::cardFullLevel(card(11, level)), full) << level;
  }
  constants({{27, 3}});
  EXPECT_TRUE(HeroUtil::cardFullLevel(card(11, 3)));
  EXPECT_FALSE(HeroUtil::cardFullLevel(nullptr));
}

TEST_F(HeroRules, CopiesRowsWithTheNamesToShow) {
  table("MonsterConfig", "id name baseId", {{900, "心魔", 2}});
  table("DestinyConfig", "id skillID skillName", {{1, 77, "天崩"}});
  const Ref<Hero> main = ownHero(1, 1, 1);
  UserModel::getIns()->playerName = "<b>阿飞";
  UserModel::getIns()->sex = Sex::MALE;
  DestinyModel::instance()->curSkillId = 77;

  const Ref<RoleConfig> copy = HeroUtil::getRoleConfigById(main->id);
  // The main card shows the player's name, escaped because it goes into markup, in the colour of
  // its 5 stars.
  EXPECT_EQ(copy->name, coloured("&lt;b&gt;阿飞", 5));
  EXPECT_EQ(std::pair(copy->angerId, copy->angerName), std::pair(77, std::string("天崩")));
  // The row in the table must keep its own name, since other cards of the same base read it too.
  EXPECT_EQ(cfg<RoleConfig>(1)->name, "侠客");
  // A second card of base 1 that is not the main card gets no skill from destiny.
  EXPECT_EQ(HeroUtil::getRoleConfig(ownHero(1))->angerId, 0);

  EXPECT_EQ(HeroUtil::getRoleConfigByTypeBaseId(12, 0, "小鱼")->name, coloured("道士", 3));
  // A monster has no stars of its own here; the colour comes from role 2, which its baseId names.
  EXPECT_EQ(HeroUtil::getRoleConfigByTypeBaseId(900, 1)->name, coloured("心魔", 5));
  EXPECT_EQ(HeroUtil::getRoleConfigByTypeBaseId(900, 1, "小鱼")->name, coloured("小鱼", 5));
  EXPECT_FALSE(HeroUtil::getRoleConfigByTypeBaseId(900, 2));
  EXPECT_FALSE(HeroUtil::getRoleConfigByTypeBaseId(901, 1));
}

TEST_F(HeroRules, GivesBasePropertiesAndTheServersTotals) {
  table("MonsterConfig", "id baseId hpRatio attackRatio", {{900, 2, 150, 0}});
  EXPECT_EQ(HeroUtil::cardPropertyValues(card(11), 3, 2), (Properties{1220, 86, 43, 20}));
  // 150 counts in hundredths, so role 2's 1001 becomes 1501.5 and is cut to 1501. An attack ratio
  // of 0 means no scaling, not zero attack.
  EXPECT_EQ(HeroUtil::cardPropertyValues(card(900), 1, 0, 1), (Properties{1501, 62, 41, 20}));

  const Ref<Hero> hero = card(11);
  hero->attrs = {makeAttribute(100, 500), makeAttribute(101, 7), makeAttribute(104, 9)};
  // The health total is read from type 100; the 7 under type 101 is not added to it.
  EXPECT_EQ(HeroUtil::cardTotalPropertyByHero(hero), (Properties{500, 0, 0, 9}));
  EXPECT_EQ(HeroUtil::cardTotalPropertyByHero(nullptr), Properties{});
}

TEST_F(HeroRules, RaisesTotalsByFatesAndCutsThem) {
  table("FateConfig", "id hpRatio", {{1, 500}, {2, 500}, {3, 15}, {4, 1500}, {5, 1900}});
  const Ref<Hero> hero = ownHero(11);
  EXPECT_EQ(totals(hero), Plain);
  hero->fates = {1, 404};
  EXPECT_EQ(totals(hero)[0], 1050);
  hero->fates = {1, 2};
  // Ratios are added before they are applied: 5% and 5% give 1100, where compounding would give
  // 1102.
  EXPECT_EQ(totals(hero)[0], 1100);
  hero->fates = {4, 5};  // as fractions they come to a hair less than 0.34
  EXPECT_EQ(totals(hero)[0], 1339);
  hero->base = 12;
  hero->fates = {3};
  // 999 × 1.0015 is 1000.49, cut to 1000. Cutting the ratio to whole per cent first would leave
  // 999.
  EXPECT_EQ(totals(hero)[0], 1000);
}

TEST_F(HeroRules, CountsTalentsUpToTheFirstThatIsClosed) {
  // Talent 3 opens at rank 3 and talent 4 at rank 2, so at rank 2 the count stops at talent 3 and
  // the open talent 4 behind it gives nothing.
  table("PhaseConfig", "id type talentOrder phase",
        {{1, 4, 1, 1}, {2, 4, 2, 1}, {3, 4, 3, 3}, {4, 4, 4, 2}});
  table("GeniusConfig", "id type effectId", {{1, 2, "3"}, {2, 1, "1_2"}, {3, 1, ""}, {4, 1, "3"}});
  table("GeniusEffectConfig", "id effectType value1 value2 value3 value4",
        {{1, 1, 126, 1000, 10, 0}, {2, 1, 101, 0, 500, 1}, {3, 1, 122, 0, 7, 0}});
  const Ref<Hero> hero = ownHero(13);
  EXPECT_EQ(totals(hero), Plain);
  hero->ranks = 2;
  // Only talent 2 adds here. Its effect 1 gives a flat 10 and then 10% to both defences: (41 + 10)
  // × 1.1 is cut to 56, and (20 + 10) × 1.1 is 33. Effect 2, with value4 set to 1, leaves health
  // alone, and so does talent 1, which is of type 2.
  EXPECT_EQ(totals(hero), (Properties{1200, 82, 56, 33}));
  EXPECT_EQ(HeroUtil::cardTotalPropertyPercentByHero(hero), (PropertyRatios{0, 0, 0.1, 0.1}));
  hero->ranks = 3;
  // Rank 3 opens talents 3 and 4 together, and effect 3 of talent 4 adds its flat 7.
  EXPECT_EQ(totals(hero)[0], 1307);
}

TEST_F(HeroRules, GivesDestinyToTheMainCardAlone) {
  table("DestinyConfig", "id addHp addStrength", {{1, 100, 9}, {2, 50}, {3, 999}});
  const Ref<Hero> main = ownHero(1, 1, 1);
  EXPECT_EQ(totals(main), Plain);
  DestinyModel::instance()->curDestinyId = 2;
  // Rows up to the current destiny are summed, 100 + 50, and row 3 beyond it is not.
  EXPECT_EQ(totals(main), (Properties{1150, 62, 41, 20}));
  EXPECT_EQ(totals(ownHero(11, 2, 2)), Plain);
}

TEST_F(HeroRules, WalksASetsTiersDownToTheFirstGap) {
  table("EquipConfig", "id suitId baseAtk", {{1, 7, 10}, {2, 8, 0}});
  table("SuitConfig", "id suitId amount hp",
        {{1, 7, 2, 20}, {2, 7, 4, 400}, {3, 8, 2, 2}, {4, 8, 3, 30}});
  const Ref<Hero> gapped = ownHero(11), whole = ownHero(11);
  // The walk starts at the number of pieces worn and goes down while a tier exists for each
  // number. With three pieces suit 7 has no tier 3, so even its tier 2 is lost, while suit 8 gives
  // 30 + 2. With four, suit 7 gives 400 and stops at the gap, and suit 8 has no tier to start
  // from.
  for (auto [first, second] : {std::pair{0, 0}, {20, 2}, {0, 32}, {400, 0}}) {
    ownEquip(1, gapped);
    ownEquip(2, whole);
    EXPECT_EQ(totals(gapped)[0], 1000 + first);
    EXPECT_EQ(totals(whole)[0], 1000 + second);
  }
  EXPECT_EQ(totals(gapped)[1], 62 + 40);
}

TEST_F(HeroRules, AddsTreasuresAndSoulsWithoutTheSoulsLevels) {
  table("TreasureConfig", "id baseHp baseHpPercent", {{1, 100, 500}});
  table("MuhonConfig", "id attr attrValue addAttrValue",
        {{1, 122, 300, 50}, {2, 102, 8, 50}, {3, 108, 900, 50}});
  const Ref<Hero> hero = ownHero(11);
  ownTreasure(1, hero);
  ownTreasure(1);
  for (int soul : {1, 2, 3}) ownSoul(soul, hero, 10);
  // Health is (1000 + 100) × 1.08, with 5% from the treasure and 3% from soul 1. At level 10 the
  // souls still count their first values only, and the treasure nobody wears adds nothing.
  EXPECT_EQ(totals(hero), (Properties{1188, 70, 41, 20}));
  EXPECT_DOUBLE_EQ(HeroUtil::cardTotalPropertyPercentByHero(hero)->front(), 0.08);
  EXPECT_FALSE(HeroUtil::cardTotalPropertyValuesByHero(nullptr));
}

TEST_F(HeroRules, FeedsExperienceCardsAndIdleCardsOfFewStars) {
  ownHero(13);
  // Cards that hold a slot are not food, whether in the lineup or beyond it.
  for (int index : {2, 7}) EXPECT_FALSE(HeroUtil::strengthRoleSelect(ownHero(12, index)));
  EXPECT_FALSE(HeroUtil::hasSwallowHero());
  EXPECT_TRUE(HeroUtil::strengthRoleSelect(ownHero(12)));
  // An experience card is food in spite of its slot and its 5 stars.
  EXPECT_TRUE(HeroUtil::strengthRoleSelect(ownHero(14, 3)));
  EXPECT_TRUE(HeroUtil::hasSwallowHero());
}

TEST_F(HeroRules, SellsRoomAtARisingPrice) {
  table("LanguageConfig", "id desc", {{1000, "#1格#2金"}});
  spies.watch<pages::goldShortage>();
  support::Alert alert(*stage, steps);
  set(Keys::GOLDEN, 49);
  auto offer = [&](int size, int answer) {
    set(Keys::HERO_BAG_SIZE, size);
    HeroUtil::extendRole();
    const std::string message = alert.message();
    alert.answer(answer);
    return message;
  };
  EXPECT_EQ(offer(40, AFlagType::CANCLE), "5格25金");
  EXPECT_EQ(sent(), Texts{});
  EXPECT_EQ(offer(54, AFlagType::SURE), "5格25金");
  EXPECT_EQ(sent(), Texts{"205 3 waits"});
  EXPECT_EQ(unbox<int>(connector->lastClientData), 3);
  // From size 55 five places cost 50. With 49 gold in hand, agreeing opens the shortage page
  // instead of sending the request.
  EXPECT_EQ(offer(55, AFlagType::SURE), "5格50金");
  EXPECT_THAT(sent(), testing::Not(testing::Contains("205 3 waits")));
  EXPECT_EQ(spies.take(), Texts{"goldShortage"});
}

TEST_F(HeroRules, OffersToTidyAFullBag) {
  table("LanguageConfig", "id desc", {{1001, "满了"}});
  spies.watch<pages::heroes>();
  support::Alert alert(*stage, steps);
  set(Keys::HERO_BAG_SIZE, 2);
  ownHero(11);
  EXPECT_FALSE(HeroUtil::isRoleBagFull());
  ownHero(11);
  EXPECT_TRUE(HeroUtil::isRoleBagFull(false));
  EXPECT_EQ(alert.message(), "");
  EXPECT_TRUE(HeroUtil::isRoleBagFull());
  alert.answer(AFlagType::TIDY);
  EXPECT_EQ(spies.take(), Texts{"heroes 0"});
}

TEST_F(HeroRules, KnowsWhenTheMainCardCanRankUp) {
  table("PhaseConfig", "id type phase levelLimit cost selfNum",
        {{1, 5, 1}, {2, 0, 1, 5, "2_6_10|0_1", 1}, {3, 4, 1}});
  EXPECT_FALSE(HeroUtil::heroMainRolePhase(1));
  const Ref<Hero> main = ownHero(1, 1, 1);
  // The main card takes the row of type 0, not the one of its 5 stars; other cards go by their
  // stars.
  EXPECT_EQ(HeroUtil::getPhaseConfig(main)->id, 2);
  EXPECT_EQ(HeroUtil::getPhaseConfig(card(13))->id, 3);
  EXPECT_FALSE(HeroUtil::getPhaseConfig(card(13, 1, 1)));

  const Ref<Hero> spare = ownHero(1);
  struct Case {
    int target, level, silver, spirit, spareSlot;
    bool can;
  };
  // The first case meets every condition exactly. Each later one spoils a single field, so a
  // failure points at the check that broke. The spare card must be of the same base and hold no
  // slot.
  for (Case each : {Case{1, 5, 500, 10, 0, true},
                    {0, 5, 500, 10, 0, false},
                    {1, 4, 500, 10, 0, false},
                    {1, 5, 499, 10, 0, false},
                    {1, 5, 500, 9, 0, false},
                    {1, 5, 500, 10, 7, false}}) {
    main->level = each.level;
    spare->index = each.spareSlot;
    set(Keys::SILVER, each.silver);
    set(Keys::LING_QI, each.spirit);
    EXPECT_EQ(HeroUtil::heroMainRolePhase(each.target), each.can) << testing::PrintToString(each);
  }
}

TEST_F(HeroRules, SumsTheGridWithoutTheMainCard) {
  ownHero(1, 1, 2)->level = 50;
  ownHero(11, 2, 1)->level = 30;
  ownHero(12, 3, 6)->level = 40;
  ownHero(13, 7)->level = 9;
  // 30 + 40: the main card's 50 is left out, and so is the card in slot 7, which has no place on
  // the grid.
  EXPECT_EQ(HeroBattleUtil::getBattleHerosStrength(), 70);
}

}  // namespace
}  // namespace game
