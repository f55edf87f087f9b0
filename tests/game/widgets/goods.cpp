/*
 * Drives the goods widgets through a small skinned window: cells, costs, reward strips, stars,
 * counters, buttons and guide marks. The window is opened on demand through the window manager,
 * and helpers such as cellIn or priceIn then put a widget on a named part of its skin. Pictures
 * arrive late, so tests call run() before they look at loaded ones, while play() sends scripted
 * taps. Player attributes set through give() decide how a price looks and whether a feature button
 * accepts a press.
 */
#include <gmock/gmock.h>

#include "game/state/Pages.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/cards/EquipCard.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"
#include "game/widgets/icons/IconItem.h"
#include "game/widgets/icons/RewardItemBox.h"
#include "game/widgets/inputs/CountChooser.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "game/widgets/numbers/RollingNumber.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/GameTest.h"
#include "support/PageSpies.h"
#include "support/Toasts.h"

namespace goods_widgets {

using namespace game;
using testing::ElementsAre;

// The tests rely on these names and places: "place" starts at 40,200, so a tap at 80,240 lands 40
// units inside a cell put there.
struct Desk : Window, IUIModelGuide {
  // Loads the library and returns the clip's name in one step, because the skin member is
  // initialised from the result and the clip has to be known by then.
  static std::string loadedSkin() {
    SymbolLibrary::program().load(R"(<skins><clip name="Test.Desk">
      <panel size="640 960"/>
      <area name="place" at="40 200" size="400 120"/>
      <button name="goBtn" at="40 400" label="go"/>
      <price name="cost" at="40 500"/>
    </clip></skins>)");
    return "Test.Desk";
  }
  // Finds the guide's target by part name, so a parameter meant for this window has to name a part
  // of its skin.
  Ref<Node> guideBtn(const std::string& params) override { return skin.find<Node>(params); }

  Skin skin{*this, loadedSkin()};
};

class GoodsWidgets : public support::GameTest {
 protected:
  const Skin& skin() { return desk()->skin; }
  // Tests call this again and again and rely on getting the same window while it is open. After a
  // close() the next call opens it anew, so a reference taken from skin() must not be kept across
  // that.
  Ref<Desk> desk() { return Managers::windows().open<Desk>(); }
  static Skin skinOf(const Grid& cell) { return Skin(Ref<Node>(cell.childAt(0)).as<Clip>()); }
  // The frame of the "bg" part tells the border apart; frame 8 is the one an empty cell shows.
  static int borderOf(const Grid& cell) { return skinOf(cell).part("bg")->currentFrame(); }
  static bool glows(const Grid& cell) { return skinOf(cell).find<Node>("suitEffect") != nullptr; }
  static void give(int key, double value) {
    UserModel::getIns()->updateAttributeKeyByValue(key, value);
  }
};

TEST_F(GoodsWidgets, OneCellShowsEveryKindInTurn) {
  struct Case {
    int type, id;
    std::string picture;
    int border;
    bool glows = false, isChip = false;
  };
  // One cell serves the whole table, so a mark left over from the entry before fails the next one.
  // For example 7, 804 has both glow and chip mark, and 3, 804 right after it must keep the glow
  // but lose the chip mark.
  const auto cell = cellIn(skin(), "place");
  EXPECT_EQ(borderOf(*cell), 8);
  for (const Case& goods : std::vector<Case>{{1, 401, "card/401/2", 5},
                                             {6, 301, "card/301/2", 4, false, true},
                                             {7, 804, "equip/804/s", 6, true, true},
                                             {3, 804, "equip/804/s", 6, true},
                                             {3, 204, "equip/204/s", 3},
                                             {8, 5112, "treasure/5101/2", 2},
                                             {2, 1, "attribute/1", 2},
                                             {99, 2, "attribute/2", 2},
                                             {9, 401, "muhon/401", 4},
                                             {100, 111, "skill/111", 5},
                                             {50, 1, "", 5},
                                             {3, 999999, "", 8}}) {
    SCOPED_TRACE(std::to_string(goods.type) + " " + std::to_string(goods.id));
    cell->setImgSource(goods.type, goods.id);
    run();
    // The id in the path can differ from the id given: treasure 5112 shows the picture of 5101. An
    // empty picture in the table means that source() is empty too.
    EXPECT_EQ(cell->source(),
              goods.picture.empty() ? "" : "resource/img/" + goods.picture + ".img");
    EXPECT_EQ(cell->picture()->imgData() != nullptr, !goods.picture.empty());
    EXPECT_EQ(borderOf(*cell), goods.border);
    EXPECT_EQ(glows(*cell), goods.glows);
    EXPECT_EQ(cell->child("chipMark") != nullptr, goods.isChip);
    EXPECT_EQ(cell->width(), 91);
  }
  // The suffix goes between the id and the extension, and the last argument turns the border of
  // skill 111 from 5 into 1. Both are checked without a run(), so they must be set at once.
  cell->setImgSource(ItemType::SKILL, 111, "_1", true);
  EXPECT_EQ(cell->source(), "resource/img/skill/111_1.img");
  EXPECT_EQ(borderOf(*cell), 1);
}

TEST_F(GoodsWidgets, ClearingKeepsOnlyTheNewMark) {
  const auto cell = cellIn<icons::RewardItemBox>(skin(), "place");
  // A chip of 804 brings a glow, a chip mark and a picture, which gives clear() something of each
  // kind to remove.
  cell->update(ItemUtil::getVO(ItemType::EQUIP_CHIP, 804));
  cell->isNewGrid(true);
  ASSERT_TRUE(glows(*cell));
  cell->clear();
  // A picture that is still loading gets its chance to arrive here, and it must not turn up in the
  // cleared cell.
  run();
  EXPECT_FALSE(glows(*cell) || cell->child("chipMark") || cell->picture()->imgData());
  EXPECT_EQ(borderOf(*cell), 8);
  EXPECT_TRUE(shows("newMark"));
}

TEST_F(GoodsWidgets, ATapOpensTheWindowOfWhatTheCellShowsThen) {
  support::PageSpies spies;
  spies.watch<pages::itemInfo, pages::equipInfo, pages::treasureInfo>();
  for (const auto& [type, id, opened] : {std::tuple{7, 804, "equipInfo NaN 804"},
                                         {8, 5112, "treasureInfo NaN 5101"},
                                         {0, 999999, "itemInfo NaN 999999"},
                                         {2, 1, ""},
                                         {100, 111, ""}}) {
    // The same place is filled anew before each tap, so a window for earlier goods would show up
    // in the spies. Treasure 5112 opens with 5101, the id its picture has too, and an empty text
    // stands for no window at all.
    goodsIn(skin(), "place", {type, id, 3});
    play("tap 80 240");
    EXPECT_EQ(spies.take(),
              *opened ? std::vector<std::string>{opened} : std::vector<std::string>{});
  }
}

TEST_F(GoodsWidgets, ACostIsRedWhileThePlayerHasLess) {
  const auto htmlOf = [this](auto fill, double amount) {
    fill(skin(), "cost", PlayerAttributeKeys::GOLDEN, amount);
    EXPECT_EQ(textAt("cost/amount"), Value(amount).text());
    return skin().text("cost.amount")->htmlText();
  };
  give(PlayerAttributeKeys::GOLDEN, 100);
  // A gain of 280 with only 100 owned gives the plain markup to compare with. The price must
  // differ from it at 100 and match it at exactly 280, so owning just the amount is enough.
  const std::string plain = htmlOf(gainIn, 280);
  EXPECT_NE(htmlOf(priceIn, 280), plain);
  give(PlayerAttributeKeys::GOLDEN, 280);
  EXPECT_EQ(htmlOf(priceIn, 280), plain);
}

TEST_F(GoodsWidgets, AStripKeepsToItsPlaceAndDropsOldCells) {
  const auto strip = rewardsIn(skin(), "place");
  // Entries read type_id_count and are split by a bar. Six cells of 91 would need 546 units where
  // the place has 400, so they have to be fitted in. Cell names count from 1: cell5 is the fifth
  // entry, with count 9, while childAt(5) is the sixth.
  strip->show("2_1_5|2_2_6|2_4_7|2_5_8|2_6_9|3_999999_1");
  EXPECT_EQ(textAt("cell5/numTF"), "9");
  EXPECT_LE(strip->childAt(5)->x() + strip->childAt(5)->width(), 400);
  strip->show("2_2_40");
  EXPECT_EQ(strip->numChildren(), 1);
  EXPECT_EQ(textAt("cell1/nameTF"), "银币");
  // A single cell is back at its full 91, so the fitting of the longer row must not stick.
  EXPECT_EQ(strip->childAt(0)->width(), 91);
  strip->show("");
  EXPECT_EQ(strip->numChildren(), 0);
}

TEST_F(GoodsWidgets, CountsStandAloneOrOverTheirTotal) {
  const auto cell = cellIn<GridDigital>(skin(), "place");
  cell->setTotal(10);
  cell->setCount(3);
  EXPECT_EQ(textAt("numTF"), "3/10");
}

TEST_F(GoodsWidgets, PicturesTakeTheirSizes) {
  const auto small = make<SmallItemImg>();
  const auto card = make<EquipCard>();
  desk()->addChild(small), desk()->addChild(card);
  small->updateImg(ItemType::CARD, 401);
  card->setSource("resource/img/equip/804/l.img");
  run();
  EXPECT_EQ(small->bounds(), (Rect{0, 0, 30, 30}));
  EXPECT_EQ(card->childAt(0)->width(), 116);
}

TEST_F(GoodsWidgets, ALatePictureDoesNotReplaceTheDefaultFigure) {
  const auto card = heroCardIn(skin(), "place");
  card->update(505);
  // The order matters: the default figure is set while the picture of 505 is still on its way, and
  // run() then lets that picture arrive too late.
  card->setDefaultBmp();
  const Ref<ImgData> shown = card->imgData();
  run();
  EXPECT_TRUE(shown && card->imgData() == shown);
  // The same hero asked for again must load, so the default figure holds off only the earlier
  // request.
  card->update(505);
  run();
  EXPECT_TRUE(card->imgData() && card->imgData() != shown);
}

TEST_F(GoodsWidgets, StarsKeepTheirNumberUntilAnotherIsGiven) {
  // The constructor takes the total first and the reached stars second, while update() takes them
  // the other way round. Reached stars stand on frame 1, the rest on frame 2: 3 stars with 2
  // reached read "112", and update(1) keeps the total of 3 and reads "122".
  const auto stars = make<StarComp>(3, 2);
  const auto frames = [&] {
    std::string all;
    for (const Ref<Node>& star : stars->children())
      all += std::to_string(star.as<Clip>()->currentFrame());
    return all;
  };
  EXPECT_EQ(frames(), "112");
  stars->update(1);
  EXPECT_EQ(frames(), "122");
  stars->update(0, 5);
  EXPECT_EQ(frames(), "22222");
  stars->update(2, 2);
  EXPECT_EQ(frames(), "11");
}

TEST_F(GoodsWidgets, AHeaderBarRollsOnlyWhatChangesLater) {
  const auto bar = Managers::windows().open<SceneInfoComp>();
  const Skin parts(Ref<Node>(bar->childAt(0)).as<Clip>());
  const auto gold = rollingNumberIn(parts, "goldTF");
  // The first value is simply there when the bar opens; only a later change rolls.
  EXPECT_EQ(gold->value(), UserModel::getIns()->getAttributeValue(1));
  EXPECT_FALSE(gold->isRolling());
  give(1, 77);
  give(19, 20);
  run(70);
  EXPECT_TRUE(gold->isRolling());
  // While the digits still roll, value() already gives the goal.
  EXPECT_EQ(gold->value(), 77);
  EXPECT_EQ(parts.part("vipMC")->currentFrame(), 16);
}

TEST_F(GoodsWidgets, AFeatureButtonRefusesBelowItsLevel) {
  constexpr int Furnace = 119, Level = 50;
  int clicks = 0;
  support::Toasts toasts;
  const auto button = skin().button<FunctionButton>("goBtn", [&] { ++clicks; }, Furnace);
  // The button's own callback and this listener on the window share one counter, so an accepted
  // tap counts 2 and a refused one 0.
  desk()->on(ClickEvent::BUTTON_CLICK, [&] { ++clicks; });
  // One level short of what the feature needs: the tap only raises a toast, and asking for tips
  // shows no dot.
  give(Level, constant(Furnace) - 1);
  button->setTipsVis(true);
  play("tap goBtn");
  EXPECT_EQ(clicks, 0);
  EXPECT_EQ(toasts.take().size(), 1u);
  EXPECT_FALSE(button->showTips || button->child("redDot"));

  give(Level, constant(Furnace));
  button->setTipsVis(true);
  // Asking twice must not add a second dot, which the child count of 2 checks below.
  button->setTipsVis(true);
  play("tap goBtn");
  EXPECT_EQ(clicks, 2);
  EXPECT_EQ(button->numChildren(), 2);
  button->setTipsVis(false);
  EXPECT_FALSE(button->child("redDot"));
}

TEST_F(GoodsWidgets, AChosenCountStaysInItsRange) {
  std::vector<int> told;
  const auto chooser =
      skin().widget<CountChooser>("place", [&](int count) { told.push_back(count); });
  chooser->setRange(1, 12);
  // Starting from 1, the taps give 11, then 21 cut to 12, then 11, then 1, then 0 raised to 1.
  // That last tap is reported although the count stays the same.
  play("tap add10Btn \n tap add10Btn \n tap minusBtn \n tap minus10Btn \n tap minusBtn");
  // With a maximum below the minimum the maximum wins, so the next tap reports 0. Setting a range
  // reports nothing by itself: six taps make six entries.
  chooser->setRange(1, 0);
  play("tap addBtn");
  EXPECT_THAT(told, ElementsAre(11, 12, 11, 1, 1, 0));
}

TEST_F(GoodsWidgets, AJumpsMarkLastsUntilThePressOrTheClosing) {
  UIModelGuideMgr& marks = UIModelGuideMgr::instance();
  const auto isMarked = [&] { return skin().find<Node>("jumpMark") != nullptr; };
  marks.setGuideCls(&classOf<Desk>(), "goBtn");
  marks.startGuide(make<Desk>());  // its page is not open: it stays armed
  skin().button("goBtn");
  marks.startGuide(desk());
  EXPECT_TRUE(isMarked());
  play("tap goBtn");
  // The press used the guide up, so starting it again for the same window brings no mark.
  marks.startGuide(desk());
  EXPECT_FALSE(isMarked());

  marks.setGuideCls(&classOf<Desk>(), "goBtn");
  marks.startGuide(desk());
  // Closing ends the guide as the press did: the window opened by the next desk() call stays
  // unmarked.
  desk()->close();
  marks.startGuide(desk());
  EXPECT_FALSE(isMarked());
}

}  // namespace goods_widgets
