/*
 * Drives the windows in which heroes gain levels, elements and ranks, and checks both the screen
 * and the model against the server's own player. Feeding, spirit and ranking up each send a
 * request, play an effect and then redraw, so many tests step in between: they leave early, switch
 * tabs or let goods arrive. The chosen food is shared state behind the strengthening pages and
 * outlives a window that is closed from outside. Other tests ask the growth rules directly, often
 * on a clone or with a changed table row.
 */
#include "features/heroes/Growth.h"

#include "HeroesTest.h"
#include "features/heroes/Food.h"
#include "features/heroes/HeroStrengthView.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "server/Totals.h"

namespace features::heroes {
namespace {

class HeroGrowth : public HeroesTest {
 protected:
  /// The hero's window and the player's purse, against what the server has.
  void expectTheServersValues(double heroId) {
    // The expected numbers come from the server's copy of the hero, and the window is opened anew
    // so that it shows what the client's model holds now.
    const Ref<Hero> told = player().hero(heroId);
    pages::heroInfo.open({HeroModel::instance()->getHeroById(heroId)});
    run();
    EXPECT_EQ(textAt("PartnerInfoView/propertyMC/levelTxt"), std::to_string(told->level));
    EXPECT_EQ(textAt("PartnerInfoView/hpTxt"), std::to_string(server::Totals::of(*told).hp));
    EXPECT_EQ(textAt("PartnerInfoView/attackTxt"),
              std::to_string(server::Totals::of(*told).attack));
    for (int key : {Keys::SILVER, Keys::LING_QI, Keys::FIGHTING_CAPACITY})
      EXPECT_EQ(playerHas(key), player().value(key)) << key;
    EXPECT_EQ(HeroModel::instance()->listHeros().size(), player().heroList.size());
    // Closing leaves the screen free, as callers go on to open the next window.
    play("tap PartnerInfoView/closeBtn");
  }
};

TEST_F(HeroGrowth, EveryWayEndsWithTheServersValuesEvenWhenTheEffectIsCutShort) {
  const double id = fighter()->id;
  const int level = fighter()->level, ranks = fighter()->ranks;
  // The first pass lets each effect finish. The second leaves after 100 ms, in the middle of it,
  // and must end with the same agreement.
  for (const std::string pause : {"rest 5s", "rest 100"}) {
    raise(fighter(), "strengthBtn");
    play("tap autoAddBtn \n tap StrengthRoleView/strengthBtn \n" + pause +
         "\n tap HeroStrengthView/tab_1");
    play("tap StrengthWakanView/strengthBtn \n" + pause + "\n tap HeroStrengthView/backBtn");
    expectTheServersValues(id);
    raise(fighter(), "elementsBtn");
    play("tap upBtn \n" + pause + "\n tap HeroElementsView/backBtn");
    expectTheServersValues(id);
  }
  raise(fighter(), "phaseBtn");
  play("tap HeroPhaseView/phaseBtn \n tap HeroPhaseView/backBtn \n rest 3s");
  expectTheServersValues(id);
  // Both passes together bring two levels. The rank rises once, since that step stands outside the
  // loop.
  EXPECT_EQ(fighter()->level, level + 2);
  EXPECT_EQ(fighter()->ranks, ranks + 1);
  EXPECT_EQ(fighter()->wuXing.at(0)->level, 2);
  EXPECT_TRUE(toasts.take().empty());
}

TEST_F(HeroGrowth, ChipsMakeAHeroWhoIsNewUntilTheListIsLeft) {
  play("open heroes \n tap tab_1 \n tap combineBtn \n tap GetItemView/okBtn \n tap tab_0");
  // Stops the test here if the list is empty, because front() needs an element.
  ASSERT_EQ(HeroModel::instance()->heroNewList.size(), 1u);
  expectTheServersValues(HeroModel::instance()->heroNewList.front());
  play("tap tab_1");
  EXPECT_TRUE(HeroModel::instance()->heroNewList.empty());

  play("open destiny \n tap DestinyView/backBtn \n wait WuhunView");
}

TEST_F(HeroGrowth, AKeptChoiceNeverHoldsTheHeroItself) {
  raise(fighter(), "strengthBtn");
  play("tap autoAddBtn \n tap goodMC_0 \n tap sureBtn");
  // Closing the window this way keeps the chosen food, while the back button further down clears
  // it.
  Managers::windows().close(classOf<HeroStrengthView>());
  Ids chosen = Food::chosen();
  ASSERT_EQ(chosen.size(), Food::MAX_COUNT);

  const Ref<Hero> card = HeroModel::instance()->getHeroById(chosen.front());
  // Taken before the window opens again, because opening drops the card from the choice and so
  // changes the total.
  const int rest = Food::total() - Food::valueOf(card);
  // The fighter stands in a slot and may not be eaten. Opening must therefore drop two ids: this
  // one and the card that is now being fed.
  HeroModel::instance()->strengthRoleSelectArr.push_back(fighter()->id);
  raise(card, "strengthBtn");
  chosen.erase(chosen.begin());
  EXPECT_EQ(Food::chosen(), chosen);
  EXPECT_EQ(textAt("StrengthRoleView/silverTxt"), std::to_string(rest));
  play("tap HeroStrengthView/backBtn");
  EXPECT_TRUE(Food::chosen().empty());
}

TEST_F(HeroGrowth, TicksChangeTheChoiceAtOnce) {
  raise(fighter(), "strengthBtn");
  play("tap goodMC_3");
  // Five fit. The sixth tick is refused with one message, the veil lies over the rest, and taking
  // one back leaves 4.
  for (int cell = 1; cell <= 6; ++cell) play("tap SelectPartnerRender:" + std::to_string(cell));
  EXPECT_EQ(toasts.take(), std::vector{textOf(1002)});
  EXPECT_TRUE(shows("veil"));
  play("tap SelectPartnerRender:1");
  EXPECT_FALSE(shows("veil"));
  EXPECT_EQ(textAt("StrengthRoleSelectView/countTxt"), "4");
  play("tap StrengthRoleSelectView/backBtn");
  EXPECT_EQ(textAt("StrengthRoleView/expTxt"), std::to_string(Food::total()));
}

TEST_F(HeroGrowth, ALateAnswerGoesToTheTabThatAsked) {
  raise(fighter(), "strengthBtn");
  play("tap autoAddBtn \n tap HeroStrengthView/tab_1");
  // Stands in for an answer that arrives after the player has moved to the other tab. The food
  // must be cleared while that tab stays in front.
  HeroModel::instance()->updateStrengthRoleResp();
  run(4000);
  EXPECT_TRUE(Food::chosen().empty());
  EXPECT_TRUE(shows("StrengthWakanView/fiveBtn"));
}

TEST_F(HeroGrowth, TheSpiritsDotGoesWhenFeedingHasLeftNothingToRise) {
  raise(fighter(), "strengthBtn");
  const auto hasDot = [&] {
    return dynamic_cast<FunctionButton&>(*sight().find("HeroStrengthView/tab_1").front()).showTips;
  };
  EXPECT_TRUE(hasDot());
  // A hero may not pass the main card's level, so at the same level there is nothing left to rise.
  fighter()->level = mainCard()->level;
  HeroModel::instance()->updateStrengthRoleResp();
  run(4000);
  EXPECT_FALSE(hasDot());
}

TEST_F(HeroGrowth, SpiritAndSilverAreCheckedAgainstTheSameCost) {
  const int cost = Growth::expToRise(fighter(), 5), level = fighter()->level;
  raise(fighter(), "strengthBtn");
  play("tap HeroStrengthView/tab_1");
  // One of the two is a single point short each time, and either must lead to the window that
  // tells where to get more.
  for (const auto& [spirit, silver] : {std::pair{cost - 1, cost}, {cost, cost - 1}}) {
    setOnClient(Keys::LING_QI, spirit);
    setOnClient(Keys::SILVER, silver);
    play("tap fiveBtn \n wait QuickGuideWin");
    pages::whereToGet.close();
  }
  // Read from the server, since the client's number was overwritten above.
  const int before = player().value(Keys::LING_QI);
  // The last pass left the spirit at exactly the cost, so only the silver is still missing its
  // final point.
  setOnClient(Keys::SILVER, cost);
  play("tap fiveBtn");
  EXPECT_EQ(fighter()->level, level + 5);
  EXPECT_EQ(player().value(Keys::LING_QI), before - cost);
}

TEST_F(HeroGrowth, TheFirstObstacleIsTold) {
  // A clone, so the levels and ranks tried here do not touch the player's own fighter.
  const Ref<Hero> hero = HeroUtil::heroClone(fighter());
  EXPECT_FALSE(Growth::levelObstacle(hero));
  hero->level = mainCard()->level;
  EXPECT_EQ(Growth::levelObstacle(hero), textOf(1005));
  hero->ranks = mainCard()->ranks;
  EXPECT_EQ(Growth::phaseObstacle(hero), textOf(1015));
  EXPECT_FALSE(Growth::phaseObstacle(mainCard()));
  // This level is also above the main card's, but the absolute maximum is told first.
  hero->level = constant(ConstantType::PLAYER_MAX_LEVEL);
  EXPECT_EQ(Growth::levelObstacle(hero), textOf(1004));
  // The rank still equals the main card's, yet the level that is too low comes before it.
  hero->level = 1;
  EXPECT_EQ(Growth::phaseObstacle(hero),
            textOf(1014, HeroUtil::getPhaseConfig(hero)->levelLimit, 4));
  // No table row exists for this rank, so the message is that of the top and the silver is 0.
  hero->ranks = 99;
  EXPECT_EQ(Growth::phaseObstacle(hero), textOf(1013));
  EXPECT_EQ(Growth::phaseSilver(hero), 0);
  EXPECT_EQ(Growth::levelExp(hero, 5000), 0);
}

TEST_F(HeroGrowth, AHeroIsNotItsOwnTwin) {
  const Ref<Hero> alone = heroWhere([](const Hero& hero, const RoleConfig& role) {
    return hero.index == 0 && role.starLevel == 5 &&
           HeroModel::instance()->getHeroCountByBaseId(hero.base) == 1;
  });
  alone->level = 60;
  // Changes the shared table row to ask for one more copy. The player owns just this card, which
  // must not count for itself, hence 0/1.
  HeroUtil::getPhaseConfig(alone)->selfNum = 1;
  pages::heroRankUp.open(alone);
  play("wait \"0/1\" \n tap phaseBtn");
  EXPECT_EQ(toasts.take(), std::vector{textOf(4, HeroUtil::getRoleConfig(alone)->name)});
}

TEST_F(HeroGrowth, TheRankPageCountsWhatComesMeanwhileButNotWhileAHeroRises) {
  raise(fighter(), "phaseBtn");
  // Goods that come before the tap show at once: 500 + 5 = 505. Those that come during the effect
  // are held back, and at its end the page shows 505 + 5 - 40 = 470.
  play(R"(wait "500/40"
          server give 0_2019_5
          wait "505/40"
          tap HeroPhaseView/phaseBtn
          rest 200
          server give 0_2019_5
          rest 200
          wait "505/40"
          rest 5s
          wait "470/")");
}

TEST_F(HeroGrowth, ARankWithoutGoodsIsDrawnAtOnce) {
  const Ref<PhaseConfig> next = HeroUtil::getPhaseConfig(fighter());
  // With no goods and no copies to pay, the fighter goes from rank 2 to 3 and the page must show
  // it without a wait.
  next->cost.clear();
  next->selfNum = 0;
  pages::heroRankUp.open(fighter());
  play("tap phaseBtn");
  EXPECT_TRUE(textAt("infoMC_0/nameTxt").ends_with("+3"));
}

TEST_F(HeroGrowth, ShowsAHeroWhoHasReachedEveryTop) {
  const Ref<Hero> hero = fighter();
  hero->level = constant(ConstantType::PLAYER_MAX_LEVEL);
  // Climbs until no row for a further rank is found, so the test follows the table however long it
  // is.
  hero->ranks = 0;
  while (HeroUtil::getPhaseConfig(hero)) ++hero->ranks;
  hero->wuXing = {make<WuXingInfo>()};
  hero->wuXing[0]->level = 999;

  pages::heroRankUp.open(hero);
  play("picture rank \n tap phaseBtn \n tap HeroPhaseView/backBtn");
  raise(hero, "elementsBtn");
  play("picture element \n tap upBtn \n tap HeroElementsView/backBtn");
  raise(hero, "strengthBtn");
  play("tap HeroStrengthView/tab_1 \n picture spirit \n tap fiveBtn");
  // With no next level to fill, the bar stays full with the cost of the last one.
  const std::string last = std::to_string(Growth::levelExp(hero, hero->level - 1));
  EXPECT_EQ(textAt("StrengthWakanView/progressTxt"), last + "/" + last);
  EXPECT_EQ(toasts.take(), (std::vector{textOf(1013), textOf(1009), textOf(1004)}));
}

}  // namespace
}  // namespace features::heroes
