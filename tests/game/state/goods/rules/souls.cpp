/*
 * Tests the rules for souls: the experience they need and give, the attributes they add, which may
 * go into a slot, and when a better one is hinted at. Souls of one attribute exclude each other on
 * a hero, and food souls are never offered. The slot being filled is not an argument but is read
 * from BattleModel, so candidatesFor sets it before asking for the list.
 */
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/RulesTest.h"

namespace game {
namespace {

struct SoulRules : RulesTest {
  enum : int { Attack = 1, Crit, Hp, Food, GreatAttack };

  SoulRules() {
    table("RoleConfig", "id", {{11}});
    table("MuhonConfig",
          "id attr attrValue addAttrValue potential expMuhon exp addExp initExp maxLevel",
          {{1, 102, 100, 10, 3, false, 100, 20, 50, 5},
           {2, 108, 200, 20, 3},
           {3, 101, 1, 1, 3},
           {4, 0, 0, 0, 9, true},
           {5, 102, 1, 1, 4}});
    hero = ownHero(11, 1, 1);
  }

  Muhons candidatesFor(int slot) {
    BattleModel::instance()->battleSelectEquipHeroId = hero->id;
    BattleModel::instance()->battleMuhonPosition = slot;
    return MuhonUtil::getChangeMuhonList(hero);
  }
  Ref<Hero> hero;
};

TEST_F(SoulRules, CountsExperience) {
  const Ref<Muhon> soul = ownSoul(Attack, nullptr, 3);
  soul->exp = 40;
  EXPECT_EQ(MuhonUtil::muhonNextLevelExp(soul), 160);
  // 50 to begin with, plus 100, 120 and 140 for the levels passed. The 40 in hand is not given on.
  EXPECT_EQ(MuhonUtil::muhonProviderExp(soul), 410);
  // Here reaching the need exactly is enough: 40 + 120 makes 160, and 40 + 300 also covers the 180
  // of level 4. The maximum of 5 stops the rest.
  for (auto [gain, level] : {std::pair{119, 3}, {120, 4}, {299, 4}, {300, 5}, {9999, 5}}) {
    EXPECT_EQ(MuhonUtil::muhonGetExpToLevel(soul, gain), level) << gain;
  }
  EXPECT_EQ(MuhonUtil::muhonGetExpToLevel(nullptr, 300), 0);
}

TEST_F(SoulRules, SumsRatesInPerCent) {
  const Muhons souls{ownSoul(Attack, nullptr, 4), ownSoul(Crit, nullptr, 5), ownSoul(Attack)};
  // The attack souls give 100 + 4 × 10 and 100. Attribute 108 is a rate, so 200 + 5 × 20 becomes 3
  // per cent.
  EXPECT_EQ(MuhonUtil::getMuhonsProperty(souls), (AttributeSum{{102, 240}, {108, 3}}));
}

TEST_F(SoulRules, NeverOffersASecondSoulOfAnAttribute) {
  ownSoul(Attack, hero, 0, 2);
  ownSoul(Hp, hero, 0, 5);
  for (int other : {Hp, Food}) ownSoul(other);
  const Ref<Muhon> attack = ownSoul(GreatAttack), crit = ownSoul(Crit, ownHero(11), 0, 1);
  // The soul in slot 2 is the one to be replaced, so its attribute is free again, while the one in
  // slot 5 still shuts out the idle Hp soul.
  EXPECT_THAT(candidatesFor(2), testing::UnorderedElementsAre(attack, crit));
  EXPECT_EQ(candidatesFor(1), Muhons{crit});
}

TEST_F(SoulRules, OpensTheChangerOrTellsWhereToGetSouls) {
  table("GainConfig", "type baseID", {{1300, 1300}});
  spies.watch<pages::whereToGet>([](const Ref<GainConfig>& gain, double) { return gain->type; });
  spies.watch<pages::changeSoul>([](const pages::ChangeSoul& change) { return change.position; });
  MuhonUtil::openChangeMuhon(hero, 3);
  ownSoul(Crit);
  MuhonUtil::openChangeMuhon(hero, 3);
  EXPECT_EQ(spies.take(), (Texts{"whereToGet 1300", "changeSoul 3"}));
}

TEST_F(SoulRules, HintsAtIdleSoulsThatFillASlotOrAreBetter) {
  constants({{111, 1}, {112, 11}, {113, 11}});
  const Ref<Muhon> worn = ownSoul(Attack, hero, 0, 1);
  for (int idle : {Attack, Crit, Food}) ownSoul(idle);
  const Ref<Muhon> great = ownSoul(GreatAttack, ownHero(11), 0, 1);
  // Just the first slot is open, and no idle soul has more potential than the 3 of the worn one.
  // The great soul is worn elsewhere.
  EXPECT_FALSE(HeroDressTipUtil::betterDress());

  constants({{112, 10}});
  EXPECT_TRUE(HeroDressTipUtil::betterDress());
  EXPECT_FALSE(HeroDressTipUtil::betterMuhonDress(hero, worn));
  great->heroId = 0;
  EXPECT_TRUE(HeroDressTipUtil::betterMuhonDress(hero, worn));

  constants({{111, 11}});
  // A closed first gate ends all hints, although slot 2 is open and a better soul lies idle.
  EXPECT_FALSE(HeroDressTipUtil::betterDress());
}

}  // namespace
}  // namespace game
