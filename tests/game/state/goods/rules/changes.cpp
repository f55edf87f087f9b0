/*
 * Checks the lists of property changes that float by after a hero, soul, rank or fate has changed,
 * by calling a rule and reading the lists with floated().
 */
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/goods/rules/RulesTest.h"

namespace game {
namespace {

struct ChangeLists : RulesTest {
  using Rules = PropertyChangeUtil;
};

TEST_F(ChangeLists, ShowWhatGrowthAdded) {
  table("RoleConfig", "id potential", {{11, 10}});
  table("MuhonConfig", "id attr addAttrValue", {{1, 108, 25}, {2, 102, 25}});
  Rules::heroPhaseUp(card(11, 5, 2));
  Rules::heroStrengthUp(card(11, 5, 2), 5);
  // From level 2 to 5 at potential 10, formula 4 adds 3 * 10 = 30 and formula 5 adds 3 * 2 = 6.
  // The call before, from 5 to 5, shows no list.
  Rules::heroStrengthUp(card(11, 5, 2), 2);
  Rules::muhonStrengthChange(ownSoul(1, nullptr, 5), 3);
  Rules::muhonStrengthChange(ownSoul(2, nullptr, 5), 3);
  EXPECT_EQ(floated(), (Texts{"101:100 102:10", "101:30 102:6 103:3", "108:0.5%", "102:50"}));
}

TEST_F(ChangeLists, ShowSingleFiguresThatChanged) {
  table("DestinyConfig", "id addAtk addWakan", {{1, 12, 3}});
  Rules::arenaRankChange(10, 15);
  Rules::heroElementsUp(7, 7);
  Rules::heroElementsUp(7, 9);
  set(Keys::FIGHTING_CAPACITY, 500);
  set(Keys::FIGHTING_CAPACITY, 620);
  Rules::destinyActivate(1);
  EXPECT_EQ(floated(), (Texts{"f001:-5", "f002:2", "80:120", "102:12"}));
}

TEST_F(ChangeLists, CallBackOnceAfterTheLastListOfFates) {
  table("FateConfig", "id hpRatio", {{1, 500}, {2, 200}});
  for (const auto& [lost, gained] : {std::pair{Ints{1}, Ints{}}, {{}, {2}}, {{1}, {2}}}) {
    int calls = 0;
    Rules::heroFateChange(lost, gained, [&] {
      // The last list has already been taken and closed when the callback runs, so nothing new may
      // be on show.
      EXPECT_EQ(spies.take(), Texts{});
      ++calls;
    });
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(floated().back(), gained.empty() ? "101:-5%" : "101:2%");
    EXPECT_EQ(calls, 1);
  }
}

}  // namespace
}  // namespace game
