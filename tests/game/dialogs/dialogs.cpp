/*
 * Opens the game's smaller windows and checks what they show and where they lead: floating
 * property changes, received goods, the hero reveal, the level-up, the gold and energy shortages
 * and the guide to where goods are found. Most tests drive the client with scripts of taps and
 * waits and read the texts on show. Others open a page directly and follow its callback or view.
 * Tests that need a player without goods or progress build on NewcomerDialogs, which loads the
 * beginner account.
 */
#include "game/dialogs/GetItemView.h"
#include "game/dialogs/LevelUpSysWin.h"
#include "game/dialogs/PropertyChangeRender.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/state/shop/ShopUtil.h"
#include "game/state/shop/VipUtil.h"
#include "support/GameTest.h"
#include "support/PageSpies.h"

namespace game {
namespace {

class Dialogs : public support::GameTest {
 protected:
  using GameTest::GameTest;
  using Keys = PlayerAttributeKeys;

  void setAttribute(int key, double value) {
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
    run();
  }
};

class NewcomerDialogs : public Dialogs {
 protected:
  NewcomerDialogs() : Dialogs("beginner") {}
};

TEST(FloaterDigits, AreTheShortestOfFiveDecimals) {
  // The sign is dropped and the value rounded to five decimals: 12.000001 becomes 12 and
  // 56.99999999999999 becomes 57. The fraction is kept as text, since the 0 in front of the 5 of
  // 0.05 would be lost in a number.
  const std::tuple<double, const char*, const char*> cases[] = {
      {-50, "50", ""},   {100, "100", ""},      {2.5, "2", "5"},
      {0.05, "0", "05"}, {12.000001, "12", ""}, {56.99999999999999, "57", ""}};
  for (const auto& [value, whole, fraction] : cases) {
    const auto digits = PropertyChangeRender::digitsOf(value);
    EXPECT_EQ(digits.whole, whole) << value;
    EXPECT_EQ(digits.fraction, fraction) << value;
  }
}

TEST_F(Dialogs, FloatersFollowEachOtherAndLetTouchesThrough) {
  int ended = 0;
  pages::rules.open("");
  for (const double value : {120, -3})
    PropertyChangeMgr::instance().showPropertyChange({{"102", value}}, [&] { ++ended; });
  // The button belongs to the page under the floater, which must let the tap through.
  play("tap DeclareDetailView/closeBtn");
  EXPECT_EQ(ended, 0);
  // The floaters take turns. After 1.5 seconds the first has ended and the second is on show;
  // after 3 seconds both are over.
  run(1500);
  EXPECT_EQ(ended, 1);
  EXPECT_TRUE(pages::propertyChange.shown());
  run(1500);
  EXPECT_EQ(ended, 2);
  EXPECT_FALSE(pages::propertyChange.shown());
}

TEST_F(Dialogs, NothingFloatsDuringAFightThatItWouldGiveAway) {
  player().attributes[PlayerAttributeKeys::PLAYER_EXP] = 23990;
  play("login veteran \n patience 1m \n open plainStage \n tap atk \n wait skipBtn");
  // The outcome is settled before the replay has been watched, so a gain floating now would tell
  // it early.
  EXPECT_FALSE(pages::propertyChange.shown());
  play("tap skipBtn \n wait LevelBattleWin \n rest 100");
  EXPECT_TRUE(pages::propertyChange.shown());
}

TEST_F(Dialogs, NoMoreThanFourFloatersWaitForTheEndOfAFight) {
  PropertyChangeMgr& floaters = PropertyChangeMgr::instance();
  int ended = 0;
  const auto queue = [&](std::size_t count) {
    for (std::size_t i = 0; i < count; ++i)
      floaters.showPropertyChange({{"102", 1}}, [&] { ++ended; });
  };
  // One goes on show and MAX_COUNT wait behind it. hold() puts the shown one back among them, and
  // three more come. With a MAX_COUNT of 4 that makes eight requests, of which four end; the
  // callbacks of the others do not run.
  queue(1 + PropertyChangeMgr::MAX_COUNT);
  floaters.hold();  // the one on show waits again, too
  queue(3);
  floaters.release();
  run(20000);
  EXPECT_EQ(ended, PropertyChangeMgr::MAX_COUNT);
}

TEST_F(Dialogs, ReceivedGoodsNameAStacksChangeByTheBag) {
  // The first change finds its name through the stack in the bag that has its id. The second has
  // no id that leads to a stack, so its name stays empty while its count still shows. The third
  // entry is no goods change at all and must do no harm.
  const auto change = make<GoodsChangeVO>(), ofLostStack = make<GoodsChangeVO>();
  change->id = ItemModel::instance()->getItemByBaseId(4002)->itemID;
  change->num = 3;
  ofLostStack->num = 77;
  // Records whether the page is still on show when its callback runs: the callback comes before
  // the closing.
  bool calledWhileOpen = false;
  pages::goodsReceived.open({change, ofLostStack, make<Counted>()},
                            [&] { calledWhileOpen = pages::goodsReceived.shown(); });
  run();
  EXPECT_EQ(textAt("ItemRewardComponent:1/nameTF"), "仙露");
  EXPECT_EQ(textAt("ItemRewardComponent:1/countTF"), "3");
  EXPECT_EQ(textAt("ItemRewardComponent:2/nameTF"), "");
  EXPECT_EQ(textAt("ItemRewardComponent:2/countTF"), "77");
  play("tap GetItemPage/okBtn");
  EXPECT_TRUE(calledWhileOpen);
  EXPECT_FALSE(pages::goodsReceived.shown());
}

TEST_F(Dialogs, ARevealedHeroCanBeTappedOnlyAfterTheEntrance) {
  support::PageSpies spies;
  // Logs the hero's base id with the page's name, which gives the text "heroInfo 402" below.
  spies.watch<pages::heroInfo>([](const pages::HeroInfo& info) { return info.hero->base; });
  const auto view = pages::heroReveal.open({ItemType::CARD, 402}).as<GetItemView>();
  // The entrance starts some frames after the opening. The limit of 100 frames makes the test fail
  // instead of hanging if it never starts.
  for (int frame = 0; frame < 100 && !view->playing(); ++frame) run(33);
  run(300);
  play("tap 320 560");
  // The tap fell into the entrance and opened nothing. The same tap works once the ok button is
  // there.
  EXPECT_TRUE(spies.take().empty());
  play("wait GetItemView/okBtn \n tap 320 560");
  EXPECT_FALSE(view->playing());
  EXPECT_EQ(spies.take(), std::vector<std::string>{"heroInfo 402"});
}

TEST_F(Dialogs, ARevealWhoseFilesFailActsAsOnePressOfClose) {
  // Gives the hero a picture number that cannot be loaded. The reveal must then close by itself
  // and run its callback exactly once, or whoever waits for it would be stuck.
  LocalDataMgr::getCfg<RoleConfig>(402)->img = 987654;
  play("allow 987654");
  int presses = 0;
  pages::heroReveal.open({ItemType::CARD, 402, [&] { ++presses; }});
  run(3000);
  EXPECT_EQ(presses, 1);
  EXPECT_FALSE(pages::heroReveal.shown());
}

TEST_F(Dialogs, ALevelUpLeavesOutGiftsThatBeginLater) {
  // Moves the start of the energy gift to level 99, beyond the player's level, so that its row is
  // left out.
  LocalDataMgr::getCfg<KeyConfig>(int{ConstantType::ENERGY_LV})->val = 99;
  UserModel::getIns()->levelUp = true;
  bool closed = false;
  Managers::windows().open<LevelUpWin>([&] { closed = true; });
  // Opening the window uses up the flag.
  EXPECT_FALSE(UserModel::getIns()->levelUp);
  play("wait LevelUpWin/endurance");
  EXPECT_FALSE(shows("LevelUpWin/comp1"));
  // The second row moves up into the place of the first instead of leaving a gap.
  EXPECT_EQ(sight().find("LevelUpWin/comp2").front()->y(), Skin("User.LvUpWin").area("comp1").y);
  play("tap LevelUpWin/ok");
  EXPECT_TRUE(closed);
}

TEST_F(Dialogs, TheGuideFindsTheRowOfAnOpenedFeature) {
  play("open levelUpWithFeatures \n wait LevelUpComp");
  const Ref<LevelUpSysWin> window = Managers::windows().open<LevelUpSysWin>();
  const int last = LevelOpenMgr::instance().getOpenByLevel(8).back().id;
  // Both the component name and the id must fit a row; otherwise there is no node.
  EXPECT_FALSE(window->switchFun("LevelUpComp", "1"));
  EXPECT_FALSE(window->switchFun("V1", std::to_string(last)));
  const Ref<Node> go = window->switchFun("LevelUpComp", std::to_string(last));
  run();
  ASSERT_TRUE(go);
  // The highest id opened at level 8 stands in the last row, so the node returned must be the last
  // go button on show.
  EXPECT_EQ(go.get(), &*sight().find("LevelUpSysWin/go").back());
}

TEST_F(Dialogs, TheGoldWindowOffersNoLevelBeyondTheHighest) {
  // One below, at and above the highest level. At the highest or beyond, the notice replaces the
  // line about the next level.
  for (const int beyond : {-1, 0, 1}) {
    setAttribute(Keys::VIP_LEVEL, VipUtil::getMaxVip() + beyond);
    play("open goldShortage \n wait ErrorGoldView");
    EXPECT_EQ(shows("已是最高vip等级"), beyond >= 0) << beyond;
    EXPECT_EQ(shows("ErrorGoldView/txt3"), beyond < 0) << beyond;
    play("tap ErrorGoldView/close");
  }
}

TEST_F(Dialogs, TheGoldWindowPromisesThePackOfTheRechargePage) {
  play("open goldShortage");
  const std::string first = textAt("ErrorGoldView/pack/nameTF");
  // The wait fails unless the recharge page shows a pack of the very name that the gold window
  // gave.
  play("tap charge \n wait ChargeMainView/pack/" + first);
}

TEST_F(Dialogs, TheEnergyWindowFollowsPurchasesUpToTheLimit) {
  const auto row = LocalDataMgr::getCfg<MallConfig>(4002, "baseId");
  const int owned = ItemModel::instance()->getItemCountByBaseId(4002);
  play("open energyShortage \n tap ErrorEnergyView/buyBtn \n tap GetItemPage/okBtn");
  EXPECT_EQ(textAt("ErrorEnergyView/numTxt"), std::to_string(owned + 1));
  EXPECT_EQ(textAt("goldTxt"), std::to_string(ShopUtil::getItemsPriceByMallCfg(row, 1)));

  // Sets the purchases already made to the limit. The next tap then brings up just the message,
  // and the number owned stays as it was.
  ShopModel::instance()->updateItem({mallItem(row->id, ShopUtil::getLimit(row))});
  play("tap ErrorEnergyView/buyBtn \n wait " + textOf(9500));
  EXPECT_EQ(ItemModel::instance()->getItemCountByBaseId(4002), owned + 1);
}

TEST_F(NewcomerDialogs, TheEnergyWindowLeadsOnWhenItemAndGoldAreLacking) {
  setAttribute(Keys::GOLDEN, 0);
  // Without the item, the use button leads to the guide. Without gold, the buy button leads to the
  // gold window, and the energy window closes.
  play("open energyShortage \n tap ErrorEnergyView/useBtn \n tap QuickGuideWin/close");
  play("tap ErrorEnergyView/buyBtn \n wait ErrorGoldView \n gone ErrorEnergyView");
}

TEST_F(NewcomerDialogs, WhereToGetTellsWhatStandsInTheWay) {
  const auto first = make<DungeonInfo>();
  first->baseID = DungeonModel::FIRST_DUNGEON;
  DungeonModel::ins()->updateDungeonInfo({first});
  DungeonModel::ins()->updatePointInfo(first->baseID, {});
  const auto entry = make<GainConfig>();
  entry->baseID = 2001;
  // Each of the three stages gets its own answer: 1 is open and has no condition, 2 waits for a
  // chapter to be cleared, and 36 waits for the level that chapter 4 asks for.
  entry->dungeonID = "1_2_36";
  entry->eliteID = "1";
  pages::whereToGet.open(entry, 0);
  play("wait 普通副本");
  const auto chapter = [](int id) { return LocalDataMgr::getCfg<DungeonConfig>(id); };
  EXPECT_EQ(textAt("QuickGuideLevelComp:1/condition"), "");
  EXPECT_EQ(textAt("QuickGuideLevelComp:2/condition"), chapter(2)->name + "未通关");
  EXPECT_EQ(textAt("QuickGuideLevelComp:3/condition"),
            std::to_string(chapter(4)->openLevel) + "级开放");
  EXPECT_EQ(textAt("QuickGuideLevelEliteComp/condition"), chapter(2)->name + "副本未通关");

  support::PageSpies spies;
  spies.watch<pages::plainStage>();
  // The row with a condition cannot be pressed, so the spy sees one page opened, by the open row.
  play("disabled QuickGuideLevelComp:2/ok \n tap QuickGuideLevelComp:1/ok");
  EXPECT_EQ(spies.take(), std::vector<std::string>{"plainStage 1"});
}

TEST_F(Dialogs, WhereToGetComesBackOnceAfterAFightWhereItWas) {
  QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, 2001, 150);
  play("wait 普通副本");
  // Closing for a fight remembers the goods and the list position, 150. The first reopening uses
  // that up, so the second returns false.
  QuickGuideUtil::closeLevelQuickGuideWinForBattle();
  EXPECT_FALSE(pages::whereToGet.shown());

  EXPECT_TRUE(QuickGuideUtil::reopenLevelQuickGuideWin());
  run();
  const auto window = pages::whereToGet.view().as<IQuickGuideWin>();
  ASSERT_TRUE(window);
  EXPECT_EQ(window->config()->baseID, 2001);
  EXPECT_EQ(window->listPosition(), 150);
  EXPECT_FALSE(QuickGuideUtil::reopenLevelQuickGuideWin());
}

TEST_F(NewcomerDialogs, WhereToGetNamesAndCountsEveryKindOfGoods) {
  struct Case {
    int type, baseID;
    std::string name, num;
    int starLevel;
  };
  // Chips of a hero show the number needed as well, as in 0/40. The entry's own name is used just
  // for the kind that stands for no single item, and an id without a config gives empty texts and
  // no stars.
  const Case cases[] = {
      {ItemType::CARD_CHIP, 307, "袁公碎片", "已拥有0/40", 4},
      {ItemType::CARD, 307, "袁公", "已拥有0", 4},
      {ItemType::TREASURE_CHIP, 5311, "踏雪乌骓碎片", "已拥有0", 4},
      {ItemType::PROPERTY, 9, "声望", "已拥有0", 2},
      {QuickGuideType::NONE_MOUNT, QuickGuideType::NONE_MOUNT, "类别", "", 5},
      {ItemType::EQUIP_CHIP, 987654, "", "", 0},
  };
  for (const Case& wanted : cases) {
    GainConfig entry;
    entry.type = wanted.type;
    entry.baseID = wanted.baseID;
    entry.name = "类别";
    const QuickGuideData head = QuickGuideUtil::handlerLevelQuickGuideData(entry);
    const auto field = make<TextField>();
    // The name comes as markup; the text field leaves the bare text to compare.
    field->setHtmlText(head.name);
    EXPECT_EQ(field->text(), wanted.name);
    EXPECT_EQ(head.num, wanted.num) << wanted.name;
    EXPECT_EQ(head.starLevel, wanted.starLevel) << wanted.name;
  }
}

}  // namespace
}  // namespace game
