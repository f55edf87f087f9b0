/*
 * Tests the power check: which of its items are open, what each measures, and whether it already
 * ran today. An item can be measured only once its list has arrived; until then the result is
 * NOT_LOADED, and a request goes out if the caller asks for one. ofAllItems runs a measure over
 * ids 0 to 19, so the position in an expected list is the item's id.
 */
#include "data/types/HabitType.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/goods/rules/RulesTest.h"
#include "game/state/player/HabitMgr.h"

namespace game {
namespace {

struct PowerCheckRules : RulesTest {
  using Rules = DetectCapacityUtil;

  static Ints ofAllItems(int (*measure)(int)) {
    Ints values;
    for (int id = 0; id <= 19; ++id) values.push_back(measure(id));
    return values;
  }
};

TEST_F(PowerCheckRules, ListsTheOpenItems) {
  constants({{500, 10}, {501, 11}});
  table("DetectCapacityDescConfig", "id openLevel", {{12, 500}, {3, 501}, {2, 500}});
  // openLevel is the key of a constant, not a level. Key 501 asks for 11, so item 3 is left out,
  // and the rest are sorted by id.
  EXPECT_EQ(Rules::needDetectId(), (Ints{2, 12}));
}

TEST_F(PowerCheckRules, AsksForTheListsThatAreMissing) {
  const Ints values = ofAllItems([](int id) { return Rules::getDetectResultById(id); });
  EXPECT_EQ(std::ranges::count(values, Rules::NOT_LOADED), 17);
  EXPECT_EQ(sent(), Texts{});
  // The third argument, true below 4, makes the request one that waits. Three of these ids need no
  // list and send nothing, and a list that two items share is asked for twice.
  for (int id : {0, 1, 2, 3, 6, 7, 11, 12, 15, 16, 19})
    Rules::getDetectResultById(id, true, id < 4);
  EXPECT_EQ(sent(), (Texts{"801 waits", "601 waits", "601", "410", "410", "507", "507", "2107"}));

  table("RoleConfig", "id", {{1}});
  ownHero(1, 1, 1);
  EXPECT_EQ(Rules::getDetectResultById(3), 0);
  EXPECT_EQ(Rules::getDetectResultById(4), Rules::NOT_LOADED);
}

TEST_F(PowerCheckRules, MeasuresEachItem) {
  table("RoleConfig", "id", {{1}, {12}});
  table("EquipConfig", "id quality addHarmLimit", {{1, 8, 10}});
  table("TreasureConfig", "id quality refineAddHp", {{1, 13, 10}});
  table("MuhonConfig", "id quality", {{1, 17}});
  for (int list : {601, 410, 507, 2107}) CmdReqMgr::instance().setCmdReq(list);
  DestinyModel::instance()->curDestinyId = 21;
  ownHero(1, 1, 1)->ranks = 23;
  const Ref<Hero> hero = ownHero(12, 2, 2);
  hero->level = 24;
  hero->ranks = 25;
  hero->wuXing = {make<WuXingInfo>()};
  hero->wuXing[0]->level = 26;
  ownEquip(1, hero)->ranks = 11;
  ownEquip(1, hero)->refineAttrs = "115_100";
  ownEquip(1, hero, 9);
  ownTreasure(1, hero, 14)->refineAttrs = "101_150";
  for (int i = 0; i < 4; ++i) ownSoul(1, hero, 5);
  // These are worn by nobody and must not change any result.
  ownEquip(1), ownTreasure(1), ownSoul(1);

  // Refinement is counted in steps: 100 / 10 gives item 10 its 10, and 150 / 10 gives item 15 its
  // 15. Qualities add up, 3 × 8 for equips and 4 × 17 for souls.
  EXPECT_EQ(ofAllItems([](int id) { return Rules::getDetectResultById(id); }),
            (Ints{0, 21, 0, 23, 24, 25, 26, 3, 24, 9, 10, 11, 1, 13, 14, 15, 4, 68, 20, 0}));
  ownTreasure(1, hero), ownTreasure(1, hero), ownTreasure(1, hero), ownTreasure(1, hero);
  // The scale is the number of things an item sums over: 2 heroes, 3 equips, 5 treasures, 4 souls.
  // Items that are counts themselves keep 1.
  EXPECT_EQ(ofAllItems(Rules::getBestResultScale),
            (Ints{1, 1, 1, 1, 2, 2, 2, 1, 3, 3, 3, 3, 1, 5, 5, 5, 1, 4, 4, 1}));
}

TEST_F(PowerCheckRules, KnowsWhetherTheLastCheckWasToday) {
  constexpr double Now = 1394000000000, Day = 86400000;
  Managers::maintimes().update(Now);
  EXPECT_FALSE(Rules::isCheckToday());
  // 365 days earlier is the same day of the same month, so the year has to be compared as well.
  for (auto [ago, today] : {std::pair{1000.0, true}, {Day, false}, {365 * Day, false}}) {
    HabitMgr::instance().setHabitById(HabitType::DETECT_LAST_TIME, Now - ago);
    EXPECT_EQ(Rules::isCheckToday(), today) << ago;
  }
}

}  // namespace
}  // namespace game
