/*
 * Checks the rules that match the elements of heroes with the formation cards they stand on. A
 * card has a front and a back element, and a hero's job is compared with the side at his position.
 * The tests write cards and levels, place heroes, and read the damage, the names or the message
 * sent.
 */
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/RulesTest.h"

namespace game {
namespace {

struct ElementRules : RulesTest {
  ElementRules() {
    table("RoleConfig", "id job", {{1, 1}, {12, 2}, {13, 3}});
    table("ZhenFaCardConfig", "id front back", {{12, 1, 2}, {21, 2, 1}, {23, 2, 3}});
    // Level 2 stands before level 1, so taking the last row for the highest level would fail.
    table("WuXingLevelConfig", "id addFinalDamage", {{0, 1}, {2, 20}, {1, 300}});
    table("LanguageConfig", "id desc", {{1020, "金"}, {1021, "木"}, {1024, "火"}, {1025, "无"}});
  }

  static Ref<Hero> trained(Ref<Hero> hero, int level) {
    // The empty entry in front makes sure that the level is read from the last one.
    hero->wuXing = {nullptr, make<WuXingInfo>()};
    hero->wuXing.back()->level = level;
    return hero;
  }
  const Ref<HeroModel> heroes = HeroModel::instance();
};

TEST_F(ElementRules, FollowsTablesThatAreFilledAnew) {
  EXPECT_EQ(ElementsUtil::maxElementsLevel(), 2);
  // The list is ordered by the back element, with 0 where no card exists: 2/1 is card 21, 2/2 is
  // missing, 2/3 is card 23.
  EXPECT_EQ(ElementsUtil::getElementsIdsByType(2), (Ints{21, 0, 23}));
  table("WuXingLevelConfig", "id", {{3}});
  table("ZhenFaCardConfig", "id front back", {{22, 2, 2}});
  EXPECT_EQ(ElementsUtil::maxElementsLevel(), 3);
  EXPECT_EQ(ElementsUtil::getElementsIdsByType(2), (Ints{21, 22, 23}));
  LocalDataMgr::deleteAllCfgs<WuXingLevelConfig>();
  EXPECT_EQ(ElementsUtil::maxElementsLevel(), -1);
}

TEST_F(ElementRules, NamesElements) {
  for (auto [type, name] : {std::pair{1, "金"}, {5, "火"}, {6, "无"}, {-1, "无"}}) {
    EXPECT_EQ(ElementsUtil::getElementNameByType(type), name);
  }
}

TEST_F(ElementRules, AddsTheDamageOfHeroesWhoMatchTheirCard) {
  EXPECT_EQ(ElementsUtil::joinAttackPropertyName(), "无");
  heroes->setElementsIds({12, 21, 23});
  trained(ownHero(12, 2, 2), 2);
  trained(ownHero(13, 3, 1), 1);  // of another element
  trained(ownHero(12, 4, 3), 9);  // beyond the table
  trained(ownHero(13, 5, 6), 1);
  ownHero(1, 1, 5);
  // Positions 1 to 3 meet the fronts of the three cards and 4 to 6 their backs. Position 2 at
  // level 2 gives 20, position 6 at level 1 gives 300, and the untrained hero at 5 counts as level
  // 0 and gives 1.
  EXPECT_EQ(ElementsUtil::joinAttackDamage(), 20 + 300 + 1);
  EXPECT_EQ(ElementsUtil::joinAttackPropertyName(), "金");
  EXPECT_EQ(ElementsUtil::getDefaultOpenType(2), 2);
  heroes->setElementsIds({12, 0, 0});
  EXPECT_EQ(ElementsUtil::joinAttackProperty(), -1);
  EXPECT_EQ(ElementsUtil::getDefaultOpenType(2), 1);
}

TEST_F(ElementRules, PlacesAnOpenedCardOnlyWhereBothMatch) {
  heroes->setElementsIds({12, 0, 0});
  // Index 1 is the second card, so the heroes at positions 2 and 5 have to match its front and
  // back.
  heroes->elementsChangeIndex = 1;
  auto open = [&](int card) {
    heroes->selectedElementsIndex = card;
    ElementsUtil::setElementsSelected(card);
    return sent();
  };
  ownHero(12, 2, 2);
  EXPECT_EQ(open(23), Texts{});
  ownHero(13, 3, 5);
  EXPECT_EQ(open(21), Texts{});
  EXPECT_EQ(open(23), Texts{"652 12,23,0 waits"});
  heroes->setElementsIds({12, 23, 0});
  EXPECT_EQ(open(23), Texts{});
}

}  // namespace
}  // namespace game
