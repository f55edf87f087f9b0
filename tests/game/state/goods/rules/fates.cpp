/*
 * Tests how fates become active, how changes of them are told to the player, and how they turn
 * into bonuses and coloured texts. A role row lists fate ids, and a fate row names the heroes,
 * equip or treasure it needs; the fixture's constructor loads both before a test body runs. The
 * tests then build heroes and gear, call FateUtil, and compare the fates written on the heroes,
 * the returned groups or the texts shown.
 */
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/RulesTest.h"

namespace game {
namespace {

struct FateRules : RulesTest {
  FateRules() {
    table("RoleConfig", "id name starLevel fate",
          {{11, "甲", 3, "5_7_9_12_12_13"}, {12, "乙", 4, "7"}, {13, "丙", 2, "0"}});
    table("FateConfig", "id name roleId1 roleId3 equipId treasureId hpRatio attackRatio",
          {{5, "孤", 99, 0, 0, 0, 550},
           {7, "义", 12, 13, 0, 0, 0, 200},
           {9, "亲", 11, 12, 0, 0, 300},
           {12, "剑", 0, 0, 3001},
           {13, "骑", 0, 0, 3002, 4001}});
    table("EquipConfig", "id name", {{3001, "青锋"}, {3002, "金鞍"}});
    table("TreasureConfig", "id name", {{4001, "白马"}});
    table("LanguageConfig", "id desc", {{4017, "失去#1"}, {4018, "激活#1"}});
  }
};

TEST_F(FateRules, WorksOutALineupsFates) {
  const Ref<Hero> first = ownHero(11, 3, 6), second = ownHero(12, 1, 1), third = ownHero(13, 2, 2);
  third->fates = {1};
  FateUtil::updateHeroFate({first, second, third, nullptr});
  // Fate 5 needs hero 99, who is absent. Fate 7 needs 12 and 13, and fate 9 needs 11 and 12, so
  // both hold.
  EXPECT_EQ(first->fates, (Ints{7, 9}));
  EXPECT_EQ(second->fates, Ints{7});
  EXPECT_EQ(third->fates, Ints{});

  third->position = 0;
  const Equips equips{ownEquip(3001, second), ownEquip(3002, first)};
  // Without a position hero 13 no longer counts, which ends fate 7. Equip 3001 is on another hero,
  // so fate 12 stays off, and fate 13 also wants treasure 4001.
  EXPECT_EQ(FateUtil::heroFate({first, second, third}, equips)[first->id], Ints{9});
  EXPECT_EQ(FateUtil::heroFate({first}, equips, {ownTreasure(4001, first)})[first->id], Ints{13});
}

TEST_F(FateRules, GivesARobotsMonstersTheFatesOfTheirLooks) {
  table("MonsterConfig", "id baseId", {{900, 11}, {901, 12}});
  const Ref<Hero> monster = ownHero(900, 1, 1);
  FateUtil::updateHeroFate({monster, ownHero(901, 2, 2)});
  EXPECT_EQ(monster->fates, Ints{9});
}

TEST_F(FateRules, TellsLossesFirstAndThenGains) {
  const double first = ownHero(11)->id, second = ownHero(12)->id;
  FateUtil::showRefineChangeTip({{first, {5, 7}, {7, 5}}, {NAN, {5}, {}}});
  EXPECT_EQ(toasts.take(), Texts{});
  EXPECT_EQ(floated(), Texts{});

  FateUtil::showRefineChangeTip({{first, {5, 5, 7}, {5, 9, 404}}, {second, {7}, {}}});
  const std::string a = coloured("甲", 3), b = coloured("乙", 4);
  // Losses go by copies: 5, 5 against a single 5 loses one. Heroes who lose the same fate share a
  // line, and 404, having no row, is left out.
  EXPECT_EQ(toasts.take(), Texts{a + "失去孤\n" + a + "、" + b + "失去义\n" + a + "激活亲"});
  // Two heroes lose fate 7, yet its 200 counts once, as 2%.
  EXPECT_EQ(floated(), (Texts{"101:-5% 102:-2%", "101:3%"}));
}

TEST_F(FateRules, CutsEachRatioToWholePerCent) {
  AttributeSum sum;
  for (int fate : {5, 5, 404}) FateUtil::updateFateProperty(sum, fate);
  // 550 is cut from 5.5 to 5 before it is added, so two of them make 10 and not 11.
  EXPECT_EQ(sum, (AttributeSum{{101, 10}, {102, 0}, {103, 0}, {104, 0}}));
}

TEST_F(FateRules, ColoursWhatIsPresentOnce) {
  // The highlight is colour 3 although hero 12 has 4 stars, and the second 乙 stays plain.
  EXPECT_EQ(FateUtil::replaceDescByBaseIds(cfg<FateConfig>(7), "乙丙乙", {11, 12}),
            coloured("乙", 3) + "丙乙");
  EXPECT_EQ(FateUtil::replaceDescByBaseIds(cfg<FateConfig>(13), "金鞍白马", {}, {3001}, {4001}),
            "金鞍" + coloured("白马", 3));
}

TEST_F(FateRules, GroupsWhatFatesName) {
  EXPECT_EQ(FateUtil::canActivateFateEquipBaseId(11, ItemType::EQUIP),
            (FateGroups{{3001}, {3002}}));
  EXPECT_EQ(FateUtil::canActivateFateEquipBaseId(11, ItemType::TREASURE), FateGroups{{4001}});
  const Ids grid{ownHero(12)->id, 0, ownHero(11)->id};
  // The 0 is an empty place. Fate 7 is listed by both heroes but gives one group, and groups keep
  // the order in which they are first met.
  EXPECT_EQ(FateUtil::canActivateFateHeroBaseId(grid, 0), (FateGroups{{12, 13}, {99}, {11, 12}}));
  EXPECT_EQ(FateUtil::canActivateFateHeroBaseId(grid, grid[2]), (FateGroups{{12, 13}}));
}

TEST_F(FateRules, KnowsTheActiveOnes) {
  EXPECT_EQ(FateUtil::partnerFateActiveCount(), 0);
  const Ref<Hero> hero = ownHero(11, 6, 4);
  hero->fates = {9, 13};
  ownHero(12, 7)->fates = {7};
  EXPECT_EQ(FateUtil::battleFateActiveCount(), 2);
  EXPECT_EQ(FateUtil::partnerFateActiveCount(), 1);
  EXPECT_FALSE(FateUtil::isFateEquip(hero, 3001));
  EXPECT_TRUE(FateUtil::isFateEquip(hero, 3002));
  EXPECT_TRUE(FateUtil::isFateTreasure(hero, 4001));
}

}  // namespace
}  // namespace game
