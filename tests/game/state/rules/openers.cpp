/*
 * Checks the helpers that open a page and those that turn a goal into the short text that a page
 * takes. Spies record the openings, so the first tests can compare arguments and see that a shut
 * gate opens nothing. The others build and read texts such as 1_6|305 and resolve a text to a
 * battle slot. Heroes, items and the player's level live in shared models that are set before a
 * helper is called.
 */
#include <gmock/gmock.h>

#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "support/PageSpies.h"
#include "support/ScreenTest.h"
#include "support/Tables.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Openers : support::ScreenTest {
  Openers() {
    for (auto [id, level] : {std::pair{65, 5}, {275, 5}, {276, 6}})
      tables.add("KeyConfig", {{"id", id}, {"val", level}});
    tables.fill();
  }
  static void reach(int level) {
    UserModel::getIns()->updateAttributeKeyByValue(PlayerAttributeKeys::PLAYER_LEVEL, level);
  }
  static Ref<Hero> placed(int index, int ranks, int level) {
    auto hero = make<Hero>();
    hero->id = hero->base = 10 + index;
    hero->position = hero->index = index;
    hero->ranks = ranks;
    hero->level = level;
    return hero;
  }

  support::Tables tables;
  support::PageSpies spies;
};

TEST_F(Openers, TakeTheRedDotOnlyBehindAnOpenGate) {
  spies.watch<pages::bag>();
  ItemModel::instance()->itemTip = true;
  // The gate is still shut, so the dot must stay; the single bag entry below comes from the second
  // call.
  OpenPageUtil::enterBag();
  EXPECT_TRUE(ItemModel::instance()->itemTip);
  reach(5);
  OpenPageUtil::enterBag(pages::BagTab::COUPON);
  EXPECT_FALSE(ItemModel::instance()->itemTip);
  EXPECT_THAT(spies.take(), ElementsAre("bag 1"));
}

TEST_F(Openers, ShowGoodsThatAreNotOwnedOnARecordOfTheirOwn) {
  spies.watch<pages::heroInfo>([](const pages::HeroInfo& info) {
    return Value(list(info.hero->id, info.hero->base, info.type)).text();
  });
  spies.watch<pages::soulInfo>([](const Ref<Muhon>& soul, int mode) {
    return Value(list(soul->id, soul->baseId, mode)).text();
  });
  HeroModel::instance()->setListHeros({placed(2, 0, 1)});
  // Hero 12 is owned, so its own base 12 is shown and the 99 passed in is ignored. NAN finds no
  // owned hero, which gives a record with id 0 and base 99.
  OpenPageUtil::openHeroInfoView(12, 99, ItemType::CARD);
  pages::heroInfo.close();
  OpenPageUtil::openHeroInfoView(NAN, 99, ItemType::CARD_CHIP);
  OpenPageUtil::openMuhonInfoView(NAN, 7);
  EXPECT_THAT(spies.take(), ElementsAre("heroInfo 12,12,1", "heroInfo 0,99,2", "soulInfo 0,7,2"));
}

TEST_F(Openers, TellWhatIsSought) {
  // Kinds joined by _ come first, then | and the id: kind 6 with 305 gives 1_6|305. The 49 becomes
  // 1 under kind 2 but stays under kind 0.
  for (auto [kind, id, params] : {std::tuple{0, 4002, "0|4002"},
                                  {2, 49, "2|1"},
                                  {0, 49, "0|49"},
                                  {6, 305, "1_6|305"},
                                  {3, 8, "3_7|8"},
                                  {8, 9, "4_8|9"},
                                  {100, 1, ""}}) {
    auto row = make<GainConfig>();
    row->type = kind;
    row->baseID = id;
    EXPECT_EQ(UIModelParamUtil::getParamsFromData(row), params);
  }
  // Level 5 meets the rows 65 and 275 but not 276, which asks for 6; of the three pages, 1302
  // loses its params.
  reach(5);
  for (auto [uiId, params] : {std::pair{1301, "x"}, {1302, ""}, {703, "x"}})
    EXPECT_EQ(UIModelParamUtil::getParamsFromData(UIModelGuideData::createData(uiId, "x")), params);
  EXPECT_EQ(UIModelParamUtil::getParamsFromData("3"), "");

  EXPECT_TRUE(UIModelIDUtil::getUiParamsArr("1_6|305").matches(6, 305));
  EXPECT_FALSE(UIModelIDUtil::getUiParamsArr("1_6|305").matches(3, 305));
  EXPECT_TRUE(UIModelIDUtil::getUiParamsArr("x").matches(0, 0));
  EXPECT_THAT(UIModelIDUtil::getUiParamsArr("").kinds, IsEmpty());
}

TEST_F(Openers, FindTheSlotThatATextMeans) {
  EXPECT_EQ(UIModelParamUtil::getBattleSelectIndex("7"), 0);
  HeroModel::instance()->setListHeros({placed(1, 3, 30), placed(2, 1, 30), placed(3, 1, 9)});
  // Small numbers are places counted from 1, and trailing letters are dropped: 6x gives 5. The 7
  // fits the fewest ranks, with the tie between places 2 and 3 going to the first, and the 8 fits
  // the lowest level, 9 at place 3.
  for (auto [text, slot] :
       {std::pair{"3", 2}, {"6x", 5}, {"7", 1}, {"8", 2}, {"0", 0}, {"9", 0}, {"-2", 0}, {"", 0}})
    EXPECT_EQ(UIModelParamUtil::getBattleSelectIndex(text), slot) << text;
}

}  // namespace
}  // namespace game
