/*
 * Tests the rules behind the lineup screens: how many entries are open, which heroes and gear are
 * offered for them, which hero is weakest, and when a hint or an upgrade is due. The fixture puts
 * the main card in the lineup and loads three fates that belong to it. Tests add heroes, gear and
 * constants step by step, and each expectation depends on what the steps before it left behind.
 * Equips and treasures have separate tables, so their ids may overlap.
 */
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/HeroDressTipUtil.h"
#include "game/state/goods/rules/RulesTest.h"

namespace game {
namespace {

struct LineupRules : RulesTest {
  enum : int { Knife = 1, Sword, FateSword, Helmet };
  enum : int { Horse = 1, Hay };

  LineupRules() {
    table("RoleConfig", "id fate expCard", {{1, "1_2_3"}, {12}, {13}, {14}, {15, "", true}});
    table("FateConfig", "id roleId1 roleId2 equipId", {{1, 13}, {2, 13, 14}, {3, 0, 0, 3}});
    table("EquipConfig", "id mainType quality star",
          {{1, 1, 1, 1}, {2, 1, 9, 5}, {3, 1, 2}, {4, 2}});
    table("TreasureConfig", "id mainType quality expTreasure", {{1, 5, 3}, {2, 5, 9, true}});
    main = ownHero(1, 1, 2);
  }
  Ref<Hero> main;
};

TEST_F(LineupRules, OpensEntriesUpToTheFirstClosedGate) {
  constants({{69, 5}, {70, 20}, {71, 1}, {72, 30}, {73, 30}, {74, 0}, {86, 11}, {87, 1}, {88, 50}});
  // One entry is open from the start, and constants 69 to 74 hold the levels for more. At level 5
  // the gate of 20 stays closed and hides the gate of 1 behind it; at 20 both open, which gives 4.
  // The 0 in 74 counts as closed, so even level 99 gets 6.
  for (auto [level, count] : {std::pair{4, 1}, {5, 2}, {19, 2}, {20, 4}, {99, 6}}) {
    EXPECT_EQ(BattleUtil::battleOpenCount(level), count) << level;
  }
  EXPECT_EQ(BattleUtil::getMaxPartner(), 0);
  // Constants set earlier stay in force: with 86 open, 87 counts as well, and 88 still asks for
  // level 50.
  constants({{86, 10}});
  EXPECT_EQ(BattleUtil::getMaxPartner(), 2);

  ownHero(13, 3, 3);
  // Two entries are open and two heroes are placed, yet the tip shows, because the second hero is
  // in entry 3 and entry 2 is empty.
  EXPECT_TRUE(BattleUtil::menuFormationTip());
  ownHero(12, 2, 1);
  EXPECT_FALSE(BattleUtil::menuFormationTip());
  constants({{69, 11}});
  HeroModel::instance()->setListHeros({});
  EXPECT_FALSE(BattleUtil::menuFormationTip());
}

TEST_F(LineupRules, OffersIdleHeroesWithTheirFates) {
  spies.watch<pages::heroPicker>([](const std::vector<HeroCandidate>& candidates) {
    std::string text;
    for (auto [id, fates] : candidates) {
      text +=
          Value(HeroModel::instance()->getHeroById(id)->base).text() + "x" + Value(fates).text();
      text += ";";
    }
    return text;
  });
  ownHero(12, 7);
  // None of these can be offered: bases 1 and 12 are already placed, and 15 is an experience card.
  for (int base : {1, 12, 15}) ownHero(base);
  EXPECT_FALSE(BattleUtil::openSelectHeroView(0));
  EXPECT_EQ(toasts.take(), Texts{"列表为空"});

  for (int base : {13, 14}) ownHero(base);
  EXPECT_TRUE(BattleUtil::openSelectHeroView(0));
  // The number counts the lineup's fates that name the hero, complete or not: 14 gets one from
  // fate 2 although 13 is idle too.
  EXPECT_EQ(spies.take(), Texts{"heroPicker 14x1;13x2;"});
  // With the main hero as the one to be replaced, its fates no longer count.
  EXPECT_EQ(BattleUtil::getSelectHeroList(main->id).back().fateCount, 0);
}

TEST_F(LineupRules, OffersGearThatTheHeroDoesNotWear) {
  const Ref<UserEquip> own = ownEquip(Knife, main);
  ownEquip(Helmet);
  ownTreasure(Hay);
  BattleUtil::openChangeEquipView(main, 1, own);
  EXPECT_EQ(toasts.take(), Texts{"列表为空"});

  table("GainConfig", "type baseID", {{1200, 1200}});
  spies.watch<pages::whereToGet>([](const Ref<GainConfig>& gain, double) { return gain->type; });
  BattleUtil::openChangeEquipView(main, 5, ownTreasure(Horse, main));
  EXPECT_EQ(spies.take(), Texts{"whereToGet 1200"});

  const Ref<UserEquip> others = ownEquip(FateSword, ownHero(12));
  const std::vector<GearCandidate> list = BattleUtil::getChangeEquipList(main, 1);
  ASSERT_EQ(list.size(), 1u);
  // Gear worn by another hero is offered too.
  EXPECT_EQ(list[0].gear.equip, others);
  EXPECT_EQ(list[0].fateCount, 1);
}

TEST_F(LineupRules, KeepsTheEntryOfALineupThatIsShown) {
  spies.watch<pages::lineup>([](const pages::Lineup& lineup) { return lineup.gridType; });
  BattleUtil::openBattleView(0, 1, 3);
  EXPECT_EQ(spies.take(), Texts{"lineup 1"});
  BattleUtil::openBattleView(0, 0, 5);
  // The second call finds the lineup already shown, so its 5 must not replace the chosen 3.
  EXPECT_EQ(BattleModel::instance()->battleSelectIndex, 3);
}

TEST_F(LineupRules, FindsTheFirstOfTheWeakest) {
  main->ranks = main->level = 5;
  const Ref<Hero> later = ownHero(13, 4, 1), earlier = ownHero(12, 3, 6);
  earlier->level = 2;
  ownHero(14, 7)->level = 0;
  // Both have rank 0, and the lower slot wins the tie, not the order of creation. The hero in slot
  // 7 is no candidate, even at level 0.
  EXPECT_EQ(BattleUtil::getMinPhaseBattleHero(), earlier);
  EXPECT_EQ(BattleUtil::getMinStrengthBattleHero(), later);
}

TEST_F(LineupRules, AsksForTheCheapestStepBelowTheCap) {
  table("ExpConfig", "id weaponSilver", {{19, 100}, {20, 1}});
  table("LanguageConfig", "id desc", {{4, "不足"}});
  EXPECT_FALSE(BattleUtil::heroEquipStrengthFull(0));
  EXPECT_TRUE(BattleUtil::heroEquipStrengthFull(404));
  ownEquip(Knife, main, 20);
  EXPECT_TRUE(BattleUtil::heroEquipStrengthFull(main->id));
  EXPECT_TRUE(BattleUtil::heroOnekeyEquipSilver(main->id));

  ownEquip(Sword, main, 19);
  ownEquip(Knife, main, 19);
  EXPECT_FALSE(BattleUtil::heroEquipStrengthFull(main->id));
  set(Keys::SILVER, 100);
  // The worn knife at level 20 is at the cap, so its price of 1 does not count. The cheapest step
  // left starts at level 19, and exactly 100 silver is not enough.
  EXPECT_FALSE(BattleUtil::heroOnekeyEquipSilver(main->id));
  set(Keys::SILVER, 101);
  EXPECT_TRUE(BattleUtil::heroOnekeyEquipSilver(main->id));
}

TEST_F(LineupRules, HintsAtIdleGearOfHigherQuality) {
  // Closes the hints for souls, so that only equips and treasures can cause one.
  constants({{111, 99}});
  const Ref<UserEquip> sword = ownEquip(Sword, ownHero(12, 7));
  ownTreasure(Hay);
  ownEquip(Helmet);  // of quality 0
  // The sword is worn in slot 7, the hay is an experience treasure, and quality 0 does not beat an
  // empty place.
  EXPECT_FALSE(HeroDressTipUtil::betterDress());
  ownEquip(Knife);
  EXPECT_TRUE(HeroDressTipUtil::betterDress());
  ownEquip(FateSword, main);
  EXPECT_FALSE(HeroDressTipUtil::betterDress());
  sword->heroId = 0;
  EXPECT_TRUE(HeroDressTipUtil::betterDress());
  main->fates = {3};
  // The worn sword now serves an active fate, so even quality 9 is no reason to change it.
  EXPECT_FALSE(HeroDressTipUtil::betterDress());
  ownTreasure(Horse);
  EXPECT_TRUE(HeroDressTipUtil::betterDress());
  ownTreasure(Horse, main);
  EXPECT_FALSE(HeroDressTipUtil::betterDress());
}

}  // namespace
}  // namespace game
