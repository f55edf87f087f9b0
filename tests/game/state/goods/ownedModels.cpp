/*
 * Checks the client's models and reward helpers without a server: records are built by hand,
 * stored directly, and the resulting order, counts, topics, toasts and pages are compared. The
 * tests start from the goods that OwnedTest sets up, so expected lists also hold ids that are not
 * created here. What was shown, changed or told is read back through helpers such as shown(),
 * changes() and topics(). Many expected gains are differences from the starting goods, so changing
 * those shifts the numbers here.
 */
#include "game/state/goods/OwnedTest.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace game {

namespace {

using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

using OwnedGoods = OwnedTest;

TEST_F(OwnedGoods, HeroesSortByPlaceInTheLineupAndThenByWorth) {
  const Ref<HeroModel> heroes = HeroModel::instance();
  const Ref<Hero> learned = card(7, 10);
  learned->exp = 5;
  heroes->updateHeroInfos(
      {card(5, 10, 0, 7), card(6, 10, 0, 0, 9), learned, card(8, 12), card(9, 999), card(10, 10)});
  EXPECT_THAT(heroes->listHeros(), ElementsAre(1, 2, 5, 8, 4, 6, 7, 3, 10));
  // The comparison takes ids. Heroes 3 and 10 tie, so 3 stays ahead of 10 in the list above, while
  // hero 1 comes before hero 8.
  EXPECT_EQ(heroes->sortHero(3, 10), 0);
  EXPECT_LT(heroes->sortHero(1, 8), 0);
  // Hero 9, of base 999, is left out of the sorted list yet can still be found by id.
  EXPECT_TRUE(heroes->getHeroById(9));
  EXPECT_EQ(heroes->heroCountByBaseId(10, false, {3}), 3);
  EXPECT_EQ(BattleModel::instance()->getBattlePartnerCount(), 1);

  // Storing a known id again replaces its record, and the lineup follows: hero 2 now fills the
  // fifth of the six slots. Removing the hero frees that slot too.
  heroes->updateHeroInfos(card(2, 10, 5, 2));
  EXPECT_THAT(BattleModel::instance()->battleHeroIds, ElementsAre(1, 0, 0, 0, 2, 0));
  heroes->removeHero({2});
  EXPECT_EQ(BattleModel::instance()->getBattleHeroCount(), 1);
}

TEST_F(OwnedGoods, PlacesOutsideTheGridAreIgnored) {
  // Neither hero gets one of the six slots, but base 10 of hero 2 still appears among the lineup's
  // base ids, while base 1 of hero 1 does not.
  HeroModel::instance()->setListHeros({card(1, 1, 9, -3), card(2, 10, 2, 7)});
  EXPECT_THAT(BattleModel::instance()->battleHeroIds, ElementsAre(0, 0, 0, 0, 0, 0));
  EXPECT_THAT(BattleModel::instance()->getBattleHeroBaseIds(), ElementsAre(10));
}

TEST_F(OwnedGoods, HeroChipsThatMakeACardComeFirstAndLightTheDot) {
  const Ref<HeroModel> heroes = HeroModel::instance();
  heroes->updateHeroChips({stack<HeroChip>(82, 11, 9), stack<HeroChip>(83, 12, 1)});
  // Stack 81 can be combined and therefore leads. As it could be before the update too, nothing
  // changes for the dot and no topic is told.
  EXPECT_THAT(heroes->listHeroClips(), ElementsAre(81, 83, 82));
  EXPECT_THAT(topics(), IsEmpty());

  // Takes away the last stack that can be combined, so the dot's topics are told. Raising stack 82
  // from 9 to 10 completes it, and they are told again.
  heroes->removeHeroChip(Ids{81});
  EXPECT_THAT(heroes->listCombineClips(), IsEmpty());
  EXPECT_THAT(topics(), ElementsAre("TIP_HERO_POP", "TIP_POP_MENU"));
  heroes->updateHeroChips({stack<HeroChip>(82, 11, 10)});
  EXPECT_THAT(heroes->listHeroClips(), ElementsAre(82, 83, 81));
  EXPECT_THAT(topics(), ElementsAre("TIP_HERO_POP", "TIP_POP_MENU"));
}

TEST_F(OwnedGoods, SoulsSortStablyAndOfferOneOfEachAttribute) {
  const Ref<MuhonModel> souls = MuhonModel::instance();
  souls->updateMuhon(
      {gear<Muhon>(63, 303), gear<Muhon>(64, 302), gear<Muhon>(65, 302), gear<Muhon>(66, 300, 1)});
  EXPECT_THAT(souls->muhonList(), ElementsAre(61, 66, 64, 65, 62, 63));
  EXPECT_THAT(souls->huntMuhonIdsArr(), ElementsAre(62, 61, 63, 64, 65, 66));
  // Souls 64 and 65 share a base and tie, so they keep the order in which they were added.
  EXPECT_EQ(souls->sortMuhon(64, 65), 0);

  // Collects the ids offered to hero 2 for a slot that holds the given soul; 0 means that none is
  // there.
  const auto offered = [&](double inSlot) {
    Ids ids;
    for (const auto& soul : souls->getMuhonCanDressByHero(HeroModel::instance()->getHeroById(2),
                                                          souls->getMuhonById(inSlot)))
      ids.push_back(soul->id);
    return ids;
  };
  EXPECT_THAT(offered(0), ElementsAre(64, 65));
  // With 61 named as the soul to be replaced, 61, 66 and 62 join the offer that an empty slot does
  // not make. Soul 63 is in neither.
  EXPECT_THAT(offered(61), ElementsAre(61, 66, 64, 65, 62));
}

TEST_F(OwnedGoods, GearOfAHeroWhoIsGoneTakesRoomInTheBag) {
  // Sets both bag sizes to 2. No goods are added afterwards: once hero 2 is gone, what that hero
  // wore counts as idle and fills the bags.
  UserModel::getIns()->updateAttributesKey({makeAttribute(52, 2), makeAttribute(53, 2)});
  EXPECT_FALSE(EquipModel::getInstance()->isFull(false));
  EXPECT_FALSE(TreasureModel::getInstance()->isFull(false));
  HeroModel::instance()->removeHero({2});
  EXPECT_TRUE(EquipModel::getInstance()->isFull(false));
  EXPECT_TRUE(TreasureModel::getInstance()->isFull(false));
}

TEST_F(OwnedGoods, StrengtheningAllTellsWhyNothingRose) {
  const auto toldFor = [&](double heroId) {
    // The empty list means that nothing rose, so the text has to come from the state of the hero
    // and the player. For hero 3 a new value of attribute 50 is enough to change it.
    BattleModel::instance()->updateOneKeyStrength({}, HeroModel::instance()->getHeroById(heroId));
    return toasts.take();
  };
  EXPECT_THAT(toldFor(2), ElementsAre("4 silver"));
  EXPECT_THAT(toldFor(3), ElementsAre("4015"));
  UserModel::getIns()->updateAttributeKeyByValue(50, 90, false);
  EXPECT_THAT(toldFor(3), ElementsAre("4016"));
}

TEST_F(OwnedGoods, EveryKindIsLookedUpInItsTable) {
  // One row for each lookup. The owned number includes worn goods and the spare number does not:
  // of two swords one is spare, and the only bell is worn. Rows with empty texts have no entry to
  // be found.
  struct Case {
    int type, baseId;
    const char *name, *source;
    int owned, spare;
  };
  for (const Case& each : std::vector<Case>{
           {0, 400, "pill", "resource/img/item/i.img", 5, 5},
           {1, 10, "monk", "resource/img/card/10/2.img", 2, 1},
           {2, 2, "silver", "resource/img/attribute/12.img", 1000, 1000},
           {3, 100, "sword", "resource/img/equip/e/s.img", 2, 1},
           {4, 200, "bell", "resource/img/treasure/t/s.img", 1, 0},
           {6, 10, "monk chip14", "resource/img/card/10/2.img", 12, 12},
           {7, 100, "sword chip16", "resource/img/equip/e/s.img", 10, 10},
           {8, 211, "shard", "resource/img/treasure/200/c.img", 2, 2},
           {9, 300, "fox", "resource/img/muhon/m.img", 1, 0},
           {99, 1, "star", "resource/img/attribute/11.img", 0, 0},
           {5, 1, "", "", 0, 0},
           {6, 999, "", "", 0, 0},
           {8, 213, "", "", 0, 0},
       }) {
    SCOPED_TRACE(each.type);
    const GoodsFacts goods = AllItemUtil::facts(each.type, each.baseId);
    EXPECT_EQ(goods.name, each.name);
    EXPECT_EQ(goods.source, each.source);
    EXPECT_EQ(AllItemUtil::getItemCount(each.type, each.baseId, false), each.spare);
    const Ref<RewardData> data = RewardsUtil::getRewardDataByTypeAndID(each.baseId, each.type);
    // A missing result counts as -1. It is expected where the table has no entry, as for type 6
    // with base 999; type 5 still gives a result, with 0 owned.
    EXPECT_EQ(data ? data->has : -1, goods.cfg || each.type == 5 ? each.owned : -1);
    // Without a record for the goods this part is skipped.
    if (const Ref<Counted> record = ItemUtil::getVO(each.type, each.baseId)) {
      const RecordInfo info = *ItemUtil::getItemInfoByVo(record);
      EXPECT_EQ(std::tie(info.type, info.baseID, info.name),
                std::tie(each.type, each.baseId, goods.name));
    }
  }
  EXPECT_EQ(AllItemUtil::getItemSmallImgSource(2, 2), "resource/img/attribute/12s.img");
  EXPECT_EQ(AllItemUtil::getItemDesc(2, 2, 30), "30silver");
  // As an item, the shard shows the picture of its whole treasure, not the c.img that facts gives
  // above.
  EXPECT_EQ(ItemUtil::getItemInfo("8_211_5")->source, "resource/img/treasure/t/s.img");
  EXPECT_THAT(*ItemUtil::getItemInfo("99_1_5"), FieldsAre("", 99, nullptr, "5", "", 0xFFFFFFu));
}

TEST(GoodsTexts, SkipNoEntry) {
  using Entries = std::vector<RewardVO>;
  // A fourth number in an entry is ignored.
  EXPECT_EQ(RewardsUtil::handlerRewards("1_3_1|6_3_10_7"), (Entries{{1, 3, 1}, {6, 3, 10}}));
  // Each part between the bars gives an entry, even an empty one, so positions match the text. A
  // missing count or an unreadable number becomes 0, and 3.9 is cut to 3.
  EXPECT_EQ(RewardsUtil::handlerRewards("0_4002||x_2_3.9"), (Entries{{0, 4002, 0}, {}, {0, 2, 3}}));
  EXPECT_EQ(RewardsUtil::handlerRewards(""), Entries(1));
  // Two hours and 30 minutes are 9000000 milliseconds, added to the start of 1000. Without the
  // minutes the result is 0.
  EXPECT_EQ(ItemUtil::getCouponDuration("2_30", 1000), 9001000);
  EXPECT_EQ(ItemUtil::getCouponDuration("2", 1000), 0);
}

// Records carry new totals, so a stack's gain is the largest total minus what is held: attribute 1
// rises from 100 to 180 although 150 comes later, and stack 81 goes from 12 to 15, a gain of 3.
// Gear has no total, so swords 23 and 24 count as 2.
TEST_F(OwnedGoods, BundlesMergeIntoTheGainsThatAreNotZero) {
  std::vector<std::tuple<int, double, double>> gains;
  for (const auto& data : RewardsUtil::getChangesRewardVO(
           {bundle({makeAttribute(1, 180), makeAttribute(2, 2000), gear<UserEquip>(23, 100),
                    stack<UserItem>(71, 400, 3), stack<HeroChip>(81, 10, 13)}),
            bundle({makeAttribute(1, 150), gear<UserEquip>(24, 100), stack<EquipChip>(32, 100, 14),
                    stack<HeroChip>(81, 10, 15)})})) {
    gains.emplace_back(data->type, data->changeNum, data->num);
  }
  EXPECT_THAT(gains, ElementsAre(FieldsAre(2, 80, 180), FieldsAre(7, 4, 14), FieldsAre(3, 2, 1),
                                 FieldsAre(6, 3, 0)));
}

TEST_F(OwnedGoods, GainsAreMeasuredBeforeTheyAreStored) {
  // Silver falls from 1000 to 900: the loss is stored but opens no page.
  GetItemPageUtil::saveRewardsAndShow(bundle({makeAttribute(3, 70), makeAttribute(2, 900)}));
  EXPECT_THAT(shown(), IsEmpty());
  EXPECT_THAT(changes(), ElementsAre("silver: 900"));

  const auto all = bundle({gear<Muhon>(63, 302), makeAttribute(1, 130), stack<UserItem>(71, 400, 6),
                           stack<UserItem>(72, 401, 3), stack<TreasureChip>(52, 211, 2),
                           gear<Treasure>(43, 200), stack<HeroChip>(81, 10, 15), card(5, 10),
                           stack<EquipChip>(31, 100, 9), gear<UserEquip>(23, 100)});
  // With false the gains are shown but not stored, which the empty changes confirm. Item 71 goes
  // from 5 to 6 and shows 1; the shards stay at 2 and are listed with 0.
  GetItemPageUtil::saveRewardsAndShow(all, false);
  EXPECT_THAT(shown(), ElementsAre("goodsReceived 3_100_1 7_100_5 1_10_1 6_10_3 4_200_1 8_211_0 "
                                   "0_400_1 0_401_3 2_1_30 9_302_1"));
  EXPECT_THAT(changes(), IsEmpty());
  // Stores the same bundle. Had this come before the page, the differences would have been
  // measured against the new totals.
  RewardsUtil::updateRewardsVoToModels(all);
  EXPECT_EQ(changes().size(), 9u);

  pages::goodsReceived.close();
  GetItemPageUtil::showAttributeAndSave({{2, 700}, {3, 90}});
  pages::goodsReceived.close();
  // The gain is measured by base id, not by record: 6 of base 400 are held in stack 71, so a new
  // stack with 10 shows 4.
  GetItemPageUtil::showUserItemAndSave({stack<UserItem>(73, 400, 10)});
  EXPECT_THAT(shown(), ElementsAre("goodsReceived 2_2_-200", "goodsReceived 0_400_4"));
  EXPECT_THAT(changes(), ElementsAre("item 73: 10", "silver: 700"));
}

TEST_F(OwnedGoods, EveryBundleIsTold) {
  // Discards what the set-up told, so the topics below come from storing. The item topic belongs
  // to the first bundle and would be missing if only the last were told.
  topics();
  RewardsUtil::storeGains({bundle({stack<UserItem>(71, 400, 6)}), bundle({makeAttribute(2, 900)})});
  EXPECT_THAT(topics(), testing::IsSupersetOf({"ITEM_LIST", "PLAYER_ATTRIBUTES"}));
}

struct Reveals : OwnedTest {
  // Takes the place of the reveal window. It notes the base ids in the order shown, and the test
  // sets isPlaying to act as a running animation.
  struct Stage : Window, IRevealView {
    explicit Stage(const pages::Reveal& reveal) : next(reveal.closeCall), heroes{reveal.itemId} {}
    bool playing() const override { return isPlaying; }
    void updateItem(int, int itemId) override { heroes.push_back(itemId); }

    Callback<> next;
    std::vector<int> heroes;
    bool isPlaying = false;
  };
  // Keeps the goods and the callback it is opened with, so the test can count the former and
  // confirm by hand.
  struct GoodsWindow : Window {
    GoodsWindow(const GoodsList& goods, const Callback<>& confirm)
        : goods(goods), confirm(confirm) {}
    GoodsList goods;
    Callback<> confirm;
  };

  Reveals() { spies.watch<pages::heroReveal>(); }  // so that it is as before in the end
  void SetUp() override {
    // The base set-up comes first, then the two pages are bound to the windows above.
    OwnedTest::SetUp();
    pages::heroReveal.bind<Stage>();
    pages::goodsReceived.bind<GoodsWindow>();
  }
};

TEST_F(Reveals, LoseNoHeroNoListAndNoCallback) {
  GetItemMgr& sequence = GetItemMgr::instance();
  std::string confirmed;
  sequence.handleRewards(bundle({card(5, 11), card(6, 10), card(7, 12)}), true,
                         [&] { confirmed += "first "; });
  const Ref<Stage> stage = pages::heroReveal.view().as<Stage>();
  stage->isPlaying = true;
  // While the animation plays, asking for the next hero must do nothing: the stage still shows
  // just the first one, of base 12.
  stage->next();
  sequence.handleRewards(bundle({card(8, 12)}), true, [&] { confirmed += "second"; });
  EXPECT_THAT(stage->heroes, ElementsAre(12));

  stage->isPlaying = false;
  // The hero of base 12 from the second bundle goes ahead of the waiting base 11. Base 10 gets no
  // reveal of its own but is among the four goods of the final list.
  stage->next();
  stage->next();
  EXPECT_THAT(stage->heroes, ElementsAre(12, 12, 11));
  EXPECT_FALSE(pages::goodsReceived.shown());

  // With no hero left, this call closes the reveal and opens one list for both bundles. Confirming
  // it runs both callbacks in the order in which they were handed over.
  stage->next();
  EXPECT_FALSE(pages::heroReveal.shown());
  const Ref<GoodsWindow> list = pages::goodsReceived.view().as<GoodsWindow>();
  ASSERT_TRUE(list);
  EXPECT_EQ(list->goods.size(), 4u);
  list->confirm();
  EXPECT_EQ(confirmed, "first second");
}

TEST_F(OwnedGoods, FloatersWaitTheirTurnAndShowWhatTheyHavePicturesFor) {
  PropertyChangeMgr& queue = PropertyChangeMgr::instance();
  std::string closed;
  // Nothing here can be shown: 100 has no picture and the change of 102 is 0. The callback
  // therefore runs at once, and its own request becomes the first floater, where 122 appears as
  // 101 and 126 is dropped.
  queue.showPropertyChange({{"100", 5}, {"102", 0}}, [&] {
    queue.showPropertyChange({{"122", 5}, {"108", 2}, {"80", -3}, {"126", 1}});
    closed += "empty ";
  });
  // These five arrive while the first floater is up. Values 2 to 5 follow it in order; value 1 is
  // not shown and its callback does not run, hence 2345 at the end.
  for (int value = 1; value <= 5; ++value) {
    queue.showPropertyChange({{"102", double(value)}},
                             [&, value] { closed += std::to_string(value); });
  }
  EXPECT_THAT(shown(),
              ElementsAre("propertyChange 101=5% 108=2% 80=-3", "propertyChange 102=2",
                          "propertyChange 102=3", "propertyChange 102=4", "propertyChange 102=5"));
  EXPECT_EQ(closed, "empty 2345");
}

}  // namespace

}  // namespace game
