/*
 * Checks the lists, grids, scrollers and canvases that show many entries with few drawn rows. The
 * noting rows and cells write down what they draw or which tap they get, and told() hands out
 * these notes and empties them, so a test sees what was drawn since its last look. Several tests
 * call told() just to drop earlier notes. Positions are worked out from cells of 100 by 50 in a
 * window 300 wide and 200 high, plus the gaps given to each list. Some lists take a new source
 * only after a delay, which steps.run() lets pass.
 */
#include "WidgetTest.h"
#include "game/widgets/lists/VRollBgList.h"
#include "support/Box.h"

namespace {

using namespace game;
using testing::ElementsAre;

std::vector<int> visibleOf(const DataList& list) {
  std::vector<int> visible;
  // Stops at the first index without a render, so it relies on renderAt() giving null past the
  // end.
  for (int i = 0; list.renderAt(i); ++i) {
    if (list.renderAt(i)->visible()) visible.push_back(i);
  }
  return visible;
}

using Rows = WidgetTest;

TEST_F(Rows, AreBuiltOnlyInViewAndShowTheSelectionWhenTheyCome) {
  const auto list = listIn<NotingRow<>>(window(), "list", 10);
  list->updateData(upTo(100));
  // Selecting does not scroll: the notes still hold only the first four rows.
  list->setSelectedIndex(50);
  EXPECT_EQ(told(), "0 1 2 3");
  // Row 50 already has its place, 50 times 60 (a height of 50 plus the gap of 10), but no children
  // until accessItem() brings it into view. The selection made before that has to show once it is
  // built.
  const auto far = list->getItem(50).as<NotingRow<>>();
  EXPECT_EQ(far->numChildren(), 0);
  EXPECT_EQ(far->y(), 3000);
  list->accessItem(50);
  EXPECT_EQ(told(), "50 51 52 53");
  EXPECT_TRUE(far->isMarked);
}

TEST_F(Rows, CarryPlainStructsToTheirScreenWhichMayClose) {
  struct Offer {
    int price = 0;
  };
  struct OfferRow : ListRow<Offer> {
    OfferRow() : ListRow("Test.Row") {}
    void build() override { skin().button("go", {this, &OfferRow::buy}); }
    void show(const Offer&) override {}
    void buy() {
      note(std::to_string(row().price));
      // The row destroys the screen it sits on from inside its own click handler, so the list must
      // survive losing its view in the middle of an event.
      owner<View>()->destroy();
    }
  };
  const auto list = listIn<OfferRow>(window(), "list");
  list->updateData(listOf<Offer>({{1}, {2}}));
  // The second update reaches rows that are already built. A click at y 80 falls on the second
  // one, and a single "40" shows that the button reads the new struct and was not hooked up twice.
  list->updateData(listOf<Offer>({{30}, {40}}));
  finger.click({250, 80});
  EXPECT_EQ(told(), "40");
  EXPECT_EQ(view->numChildren(), 0);
}

TEST_F(Rows, FlattenToTheSameSizeAndKeepTheirTouchablePartsAlive) {
  struct Flat : RenderBase {
    void init() override {
      ground->setPosition(5, 7);
      addChild(ground);
      addChild(button);
      // "loose" is listed as touchable but was not added as a child; flattening must not bring it
      // in, hence the count of 2 below.
      setMouseEventArray({button, loose});
    }
    using RenderBase::redraw;
    Ref<Node> ground = support::box(80, 40), button = support::box(10, 10),
              loose = support::box(1, 1);
  };
  const auto render = make<Flat>();
  // The second round sets data on a render that is already flattened, so its parts have to come
  // back before it is flattened again.
  for (int round = 0; round < 2; ++round) {
    render->setData(1);
    const Rect live = render->bounds();
    render->redraw();
    EXPECT_EQ(render->bounds(), live);
    ASSERT_EQ(render->numChildren(), 2);
    EXPECT_EQ(dynamic_cast<Picture&>(*render->childAt(0)).bitmapData()->pixel(79, 39), 0xFFFFFFFF);
    // The button stays the same live node above the picture; a button drawn into the picture could
    // not be touched.
    EXPECT_EQ(render->childAt(1), render->button.get());
  }
}

TEST_F(Rows, InSlotsGetTheEntryOfTheirIndex) {
  struct Slot : NotingCell<> {
    void showNothing() override { note("-"); }
  };
  const Skin skin(*view, "Test.Controls");
  const auto slots = slotsIn<Slot>(skin, {"tab0", "tab1", "tab2"});
  told();
  slots->setDataProvider(list(7, 8));
  EXPECT_EQ(told(), "7 8 -");
  // Passing 0 does not store 0: the slot draws its present entry 8 again. Any stored 0 would have
  // been noted as such.
  slots->refreshDataOnIndex(1, 0);
  slots->refreshDataOnIndex(2, 9);
  EXPECT_EQ(told(), "8 9");
  // Slots behind the removed one move up, so tab2 now has index 1 and draws entry 8.
  slots->removeRender(slots->getRenderByIndex(1));
  EXPECT_EQ(told(), "8");
  slots->clear();
  slots->setDataProvider(list(1));
  EXPECT_EQ(told(), "");
}

TEST_F(Rows, OverABackgroundStopAtTheirEndsWhenAsked) {
  const Ref<Node> ground = support::box(300, 5000);
  const auto list = scrollerIn<VRollBgList>(window(), "list", classOf<NotingRow<>>(), 0, 5, ground);
  list->updateData(upTo(6));
  // By default a position past the end is accepted. With boundaryMoveAble off it is cut to 6 rows
  // of 50 less the window of 200, which is 100; the 5000 of the background do not count.
  list->setPosition(500);
  EXPECT_EQ(list->position(), 500);
  list->boundaryMoveAble = false;
  list->setPosition(400);
  EXPECT_EQ(list->position(), 100);
  view->destroy();
  EXPECT_EQ(ground->parent(), nullptr);
}

struct DataLists : WidgetTest {
  const Ref<DataList> line = make<DataList>(classOf<NotingCell<RenderBase>>());
};

TEST_F(DataLists, ReuseTheirRendersAtWholePositions) {
  // The height is brought to a whole 10 before it is multiplied, so the fourth render sits at 30
  // and not at 31.5.
  line->setRenderHeight(10.5);
  line->setDataProvider(upTo(8));
  line->setSelected(7);
  const Ref<RenderBase> fourth = line->renderAt(3);
  told();
  line->setDataProvider(upTo(5));
  EXPECT_EQ(told(), "0 1 2 3 4");
  EXPECT_EQ(line->numChildren(), 5);
  EXPECT_EQ(line->renderAt(3), fourth);
  EXPECT_EQ(fourth->y(), 30);
  // Index 7 has no entry among the new five, so nothing is selected.
  EXPECT_EQ(line->selected(), -1);
  line->setDataProvider(nullptr);
  EXPECT_EQ(line->numChildren(), 0);
}

TEST_F(DataLists, DrawEachRenderOfAWindowOnce) {
  line->setRequireCount(10);
  // Setting the data draws nothing yet in this setup; the notes begin with the window 2 to 4 asked
  // for next.
  line->setDataProvider(upTo(10));
  line->showRenderIndex(2, 4);
  EXPECT_EQ(told(), "2 3 4");
  line->renderIndexForward();
  EXPECT_THAT(visibleOf(*line), ElementsAre(3, 4, 5));
  line->renderIndexBack();
  EXPECT_THAT(visibleOf(*line), ElementsAre(2, 3, 4));
  // Both ends are cut to the entries there are. The notes list 5 from the step forward, then only
  // the renders not shown before; those drawn already are not drawn again.
  line->showRenderIndex(-3, 100);
  EXPECT_EQ(told(), "5 0 1 6 7 8 9");
  EXPECT_EQ(line->endIndex(), 10);
}

TEST_F(DataLists, DrawOneNewRenderAFrameWhenAsked) {
  line->setRequireCount(1);
  line->setDataProvider(upTo(10));
  line->showRenderIndex(0, 3);
  told();
  line->frameRefresh = true;
  line->setRenderInitCallFunc([] { note("done"); });
  // Entries 0 to 3 are drawn already, so only 4 and 5 are left, one in each frame. The callback
  // comes a frame after the last of them, and just once.
  line->showRenderIndex(0, 5);
  for (const char* expected : {"4", "5", "done", ""}) {
    frames(1);
    EXPECT_EQ(told(), expected);
  }
}

TEST_F(DataLists, KeepTheSelectedEntryAsOthersComeAndGo) {
  const Ref<List> entries = upTo(8);
  line->setDataProvider(entries);
  // The selection follows the entry, not the index: entry 5 goes to index 4 when one before it is
  // removed and back to 5 when 40 is put in at index 4. Adding 60 behind it changes nothing.
  line->setSelected(5);
  line->removeRenderByIndex(2);
  EXPECT_EQ(line->selected(), 4);
  line->addRenderByIndex(4, 40, true);
  line->addRenderByIndex(6, 60, true);
  // Index 10 lies beyond the nine entries, so 99 does not get in.
  line->addRenderByIndex(10, 99);
  EXPECT_EQ(line->selected(), 5);
  // The changes are made in the caller's own list, not only in the renders.
  EXPECT_THAT(entries->items, ElementsAre(0, 1, 3, 4, 40, 5, 60, 6, 7));
  EXPECT_EQ(line->childAt(6)->y(), 300);
  line->removeRenderByIndex(5);
  EXPECT_EQ(line->selected(), -1);
}

TEST_F(DataLists, AsGridsCountRows) {
  const auto grid = make<GridDataList>(classOf<NotingCell<RenderBase>>(), 2, 5, 10);
  grid->setDataProvider(upTo(5));
  std::vector<Point> places;
  for (const auto& cell : grid->renderVector()) places.push_back({cell->x(), cell->y()});
  EXPECT_EQ(places, (std::vector<Point>{{0, 0}, {110, 0}, {0, 55}, {110, 55}, {0, 110}}));
  // For a grid the indexes are rows: row 1 of two columns holds the cells 2 and 3.
  grid->showRenderIndex(1, 1);
  EXPECT_THAT(visibleOf(*grid), ElementsAre(2, 3));
}

struct MoveScrollers : WidgetTest {
  MoveScrollers() {
    strip->setDataProvider(upTo(6));
    scroller = scrollerOver<HMoveScroller>(window(), "list", strip);
  }
  const Ref<DataList> strip =
      make<DataList>(classOf<NotingCell<RenderBase>>(), 0, Direction::HORIZONTAL);
  Ref<HMoveScroller> scroller;
};

TEST_F(MoveScrollers, BringAChildIntoView) {
  const struct {
    int child;
    std::string_view where;
    double position;
  } cases[] = {{2, "visible", 0}, {4, "visible", 200}, {3, "visible", 200}, {1, "visible", 100},
               {5, "left", 300},  {3, "right", 100},   {9, "left", 100}};
  for (const auto& [child, where, position] : cases) {
    scroller->showViewportChildIndex(child, false, where);
    EXPECT_EQ(scroller->position(), position) << child << where;
  }
  view->destroy();
  EXPECT_EQ(strip->numChildren(), 0);
}

TEST_F(MoveScrollers, GlideEvenlyAndUntouchably) {
  // The limit of 35 cuts the way short, so steps of 10 must end with one of 5 and not run past it.
  scroller->setRightLimitX(35);
  scroller->showViewportChildIndex(5, true);
  for (double position : {10, 20, 30, 35}) {
    EXPECT_FALSE(scroller->isStabilize());
    frames(1);
    EXPECT_EQ(scroller->position(), position);
  }
  EXPECT_TRUE(scroller->isStabilize());
}

TEST_F(MoveScrollers, ApplyLimitsAndTheLastWishAgainWhenTheContentGrows) {
  scroller->boundaryMoveAble = false;
  scroller->setLeftLimitX(400);
  // Six cells of 100 leave 300 to scroll, so the limit reads 300, yet the 400 asked for is
  // remembered. With ten cells there are 700, and both the wished position 450 and the limit 400
  // come into force.
  EXPECT_EQ(scroller->leftLimitX(), 300);
  scroller->setPosition(450);
  EXPECT_EQ(scroller->position(), 300);
  strip->setDataProvider(upTo(10));
  scroller->checkBoundary();
  EXPECT_EQ(scroller->position(), 450);
  scroller->setPosition(50);
  EXPECT_EQ(scroller->position(), 400);
}

struct RollingLists : WidgetTest {
  void fill(int count) {
    // A source is drawn only after a delay, so the helper lets it pass before the test goes on.
    list->setSource(upTo(count));
    steps.run(100);
  }
  const Ref<VRollItemDataList> list =
      scrollerIn<VRollItemDataList>(window(), "list", 4, classOf<NotingRow<RenderBase>>(), 2);
};

TEST_F(RollingLists, ShowOnlyTheLastOfQuickSourcesAroundTheWindow) {
  list->setSource(runtime::list(77));
  steps.run(10);
  list->setSource(upTo(100));
  // The height follows the new source at once, 50 plus a gap of 2 for each row and no gap after
  // the last; only the drawing waits.
  EXPECT_EQ(list->totalHeight(), 100 * 52 - 2);
  steps.run(30);
  EXPECT_EQ(told(), "");
  steps.run(70);
  EXPECT_EQ(told(), "0 1 2 3 4 5");
  list->setPosition(520);
  // Position 520 is the top of row 10. Beside the rows in the window, one above and two below are
  // kept ready.
  EXPECT_THAT(visibleOf(list->dataList()), ElementsAre(9, 10, 11, 12, 13, 14, 15));
  told();
  list->setPosition(0);
  EXPECT_EQ(told(), "");
}

TEST_F(RollingLists, KeepAPositionThatIsAskedForDuringTheDelayOrStillFits) {
  list->setSource(upTo(100));
  // Asked for before the delay is over, the position must hold when the rows come, so rows at the
  // top are not drawn first.
  list->showIndex(20, false, ShowPosition::TOP);
  steps.run(100);
  EXPECT_EQ(told(), "19 20 21 22 23 24 25");
  fill(50);
  EXPECT_EQ(list->position(), 1040);
  fill(10);
  // Ten rows are 10 * 52 - 2 = 518 high, so 1040 no longer fits and the list moves to its new end.
  EXPECT_EQ(list->position(), 518 - 200);
  EXPECT_THAT(visibleOf(list->dataList()), ElementsAre(5, 6, 7, 8, 9));
}

TEST_F(RollingLists, FillTheWindowAsEntriesComeAndGo) {
  fill(7);
  told();
  list->removeDataListRenderByIndex(1);
  // Row 6 lay outside the drawn six and moves in when one before it goes.
  EXPECT_EQ(told(), "6");
  list->addDataListRenderByIndex(0, 70);
  list->updateDataListDataByIndex(1, 71);
  // Index 7 is past the seven entries and is ignored.
  list->updateDataListDataByIndex(7, 72);
  EXPECT_EQ(told(), "70 71");
  EXPECT_THAT(list->source()->items, ElementsAre(70, 71, 2, 3, 4, 5, 6));
  EXPECT_THAT(visibleOf(list->dataList()), ElementsAre(0, 1, 2, 3, 4, 5));
  for (int left = 7; left > 0; --left) list->removeDataListRenderByIndex(0);
  // An empty list must have height 0, not the -2 that the gap formula would give.
  EXPECT_EQ(list->totalHeight(), 0);
}

TEST_F(RollingLists, NeverTakeADragForATapNorLoseATapAfterAMove) {
  fill(100);
  finger.press({50, 130});
  finger.drag(0, -54, 2);  // the last step shows other rows, and the finger is still on its own
  told();
  finger.release();
  EXPECT_THAT(told(), testing::Not(testing::HasSubstr("tap")));
  frames(40);
  list->setPosition(0);
  // The content is now 10 further up, so y 20 in the window is 30 in the list and still belongs to
  // row 0.
  list->setPosition(10);
  told();
  finger.click({50, 20});
  EXPECT_EQ(told(), "tap0");
}

TEST_F(RollingLists, ShowNothingAfterTheirEnd) {
  list->setSource(upTo(5));
  // The source is still waiting when the view goes, so the delayed drawing must not happen.
  view->destroy();
  steps.run(100);
  EXPECT_EQ(told(), "");
}

TEST_F(RollingLists, AsGridsReachTheirLastRow) {
  const auto grid = make<RollItemGridDataList>(2, classOf<NotingCell<RenderBase>>(), 2);
  grid->visionResize(200, 100);
  grid->setSource(upTo(21));
  grid->toBottom();
  steps.run(100);
  // 21 entries in two columns make 11 rows of 50, so the end is 550 - 100 = 450. One row above the
  // window is drawn as well, which is why the notes start at 16.
  EXPECT_EQ(grid->position(), 450);
  EXPECT_EQ(told(), "16 17 18 19 20");
}

struct Canvases : WidgetTest {
  const Ref<VOptExpandRoller> canvas =
      canvasIn<NotingCell<VOptRenderBase>>(window(), "list", make<VOptLayout>(2, 4, 50));
};

TEST_F(Canvases, FillRowsAsTheyComeIntoView) {
  canvas->setDataProvider(upTo(8));
  EXPECT_EQ(told(), "0 1 2 3");
  // Item 7 is in column 1 and row 3: 100 + 4 across and three times 50 + 50 down.
  EXPECT_EQ(Point(canvas->getItem(7)->x(), canvas->getItem(7)->y()), Point(104, 300));
  canvas->updateData(1, 11);
  // Item 6 is out of view, so its new value is noted only when its row comes in.
  canvas->updateData(6, 66);
  EXPECT_EQ(told(), "11");
  canvas->setPosition(150);
  EXPECT_FALSE(canvas->getItem(0)->isFill());
  canvas->setPosition(0);
  // At 150 the first two rows were emptied, the second because it ends just where the view begins,
  // so both are drawn anew on the way back, with 11 kept.
  EXPECT_EQ(told(), "4 5 66 7 0 11 2 3");
}

TEST_F(Canvases, GrowAndCloseUp) {
  canvas->setDataProvider(upTo(3));
  told();
  canvas->expandData({3, 4});
  // Entry 4 opens a third row at y 200, just below the view, so only 3 is drawn. Three rows and
  // two gaps of 50 make the height of 250.
  EXPECT_EQ(told(), "3");
  EXPECT_EQ(canvas->canvas()->height(), 250);
  // The result names just the entries that were found, without 9. Entry 4 then moves up into the
  // second row and is drawn for the first time.
  EXPECT_THAT(canvas->removeData({0, 9, 2}), ElementsAre(0, 2));
  EXPECT_EQ(told(), "4");
  for (int i = 0; i < 3; ++i) EXPECT_EQ(canvas->getItem(i)->data(), canvas->dataProvider()->at(i));
  canvas->setDataProvider(nullptr);
  EXPECT_EQ(canvas->canvas()->height(), 0);
}

}  // namespace
