/*
 * Checks three things that move under or after a finger: lists that turn by whole pages, cards
 * dragged between slots, and a carousel on a bent path. The tests start a gesture or a move, stop
 * at chosen moments, and compare positions with the words noted from events. Many of them
 * interrupt a movement, by a tap, by a call or by closing the view, to see that it ends in a
 * defined place and tells its end once or not at all. DragManager is one shared instance for all
 * the drag tests.
 */
#include "WidgetTest.h"
#include "game/widgets/gestures/BendMoveComp.h"
#include "game/widgets/gestures/DragManager.h"
#include "support/Box.h"

namespace {

using namespace game;

struct PagedLists : WidgetTest {
  struct Sheet : Noting<ListRenderBase> {
    Sheet() : Noting("Test.Page") {}
    // Filling a page would put its number in the log, so this keeps the log to events and taps.
    void show(const int&) override {}
  };

  PagedLists() {
    pages->updateData(upTo(4));
    pages->on(HSingleMoveEvent::START_MOVE, [] { note("start"); });
    pages->on(HSingleMoveEvent::END_MOVE, [] { note("end"); });
  }
  std::string settled() {
    frames(30);
    EXPECT_TRUE(pages->isStabilize());
    return told();
  }

  const Ref<HLimitSingleList> pages = pagesIn<Sheet, HLimitSingleList>(
      window(), "list", [](int index) { note("page" + std::to_string(index)); });
};

TEST_F(PagedLists, TurnOnePageASwipeAndNeverClick) {
  // Pages are 300 wide, so page 2 stands at 600. However long the swipe, it turns one page, and at
  // either end the list tells the page it stays on. Only the long drag of -140 brings start and
  // end, and 4 pixels are still a tap.
  const struct {
    double way;
    const char* events;
    double position;
  } swipes[] = {{40, "page0", 0},    {-40, "page1", 300}, {-140, "start end page2", 600},
                {-40, "page3", 900}, {-40, "page3", 900}, {40, "page2", 600},
                {4, "tap2", 600}};
  for (const auto& [way, events, position] : swipes) {
    swipe(way);
    EXPECT_EQ(settled(), events);
    EXPECT_EQ(pages->position(), position);
  }
}

TEST_F(PagedLists, GoByTheFingersLastStepHoweverSmall) {
  pages->accessItem(2);
  finger.press({250, 100});
  finger.drag(-200, 0);
  // The finger has gone 200 to the left, but this one step of 0.2 to the right decides, so the
  // list goes back from page 2 to page 1.
  finger.drag(0.2, 0, 1);
  finger.release();
  EXPECT_EQ(settled(), "start end page1");
  EXPECT_EQ(pages->position(), 300);
}

TEST_F(PagedLists, GoOnAfterATapInMidGlide) {
  swipe(-40);
  // The tap neither stops the glide nor counts as a click on the page; page1 is told once.
  finger.click({150, 100});
  EXPECT_EQ(settled(), "page1");
  EXPECT_EQ(pages->position(), 300);
}

TEST_F(PagedLists, IgnoreShortSwipesAndEndAtALimit) {
  pages->minMoveDistance = 30;
  swipe(-20);
  EXPECT_EQ(settled(), "page0");
  pages->rightMoveAble = false;
  // The limit cuts the way short: the list stands at 45 instead of 300, but page1 is told all the
  // same.
  pages->setRightLimitX(45);
  swipe(-100);
  EXPECT_EQ(settled(), "page1");
  EXPECT_EQ(pages->position(), 45);
}

TEST_F(PagedLists, SayNothingWhenEmptyOrClosedInMidSwipe) {
  pages->updateData(nullptr);
  swipe(-40);
  EXPECT_EQ(settled(), "");
  pages->updateData(upTo(3));
  finger.press({150, 100});
  finger.drag(-40, 0);
  // The finger is still down when the list goes, so the release must find nothing to finish.
  view->destroy();
  finger.release();
  frames(30);
  EXPECT_EQ(told(), "");
}

/// Slots of 100 × 100 at every 200: "a" and "b" hold a card at (10, 10), "c" is empty, "d" takes
/// none.
struct Drags : WidgetTest {
  Drags() {
    for (const char* name : {"a", "b"}) addSlot(name, support::box(80, 80), "card");
    addSlot("c", nullptr, "card");
    addSlot("d", nullptr, "coin");
    card = clients[0]->dragDisplay();
  }

  void addSlot(const char* name, const Ref<Node>& display, const char* takes) {
    const auto slot = make<Container>();
    slot->addChild(support::box(100, 100));
    slot->addChild(display);
    // The client is added further down, so the size is still the number of earlier slots: a stands
    // at 0, b at 200, c at 400 and d at 600.
    slot->setY(200.0 * clients.size());
    if (display) display->setPosition(10, 10);
    skin.root()->addChild(slot);
    // The reference is used only within this call, since the next emplace_back may move the
    // vector's elements.
    const auto& client = clients.emplace_back(
        make<DragClient>(slot, display, "card", std::vector<std::string>{takes}, name));
    manager.addToDrag(client);
    manager.addToDrop(client);
    keepWith(skin, client);
    for (const char* type : {DragEvent::DRAG_START, DragEvent::DRAG_END, DragEvent::DROP_PREPAED,
                             DragEvent::DROP_GIVEUP}) {
      slot->on(type, [](Event& event) {
        const auto to = dynamic_cast<DragEvent&>(event).dragTo.as<DragClient>();
        note(event.type + (to ? ":" + to->data.text() : ""));
      });
    }
  }
  void carryTo(double y) {
    finger.press({50, 50});
    // About one step for 25 pixels, so that the finger can't jump over a slot 100 high and the
    // slots on the way get their events.
    finger.drag(0, y - 50, static_cast<int>(y / 25));
  }
  bool isHome() const {
    return card->parent() == home.get() && card->x() == 10 && card->y() == 10 && card->touchable();
  }

  DragManager& manager = DragManager::instance();
  const Skin skin = window();
  std::vector<Ref<DragClient>> clients;
  Ref<Node> card;
  Ref<Node> home;
  void SetUp() override { home = clients[0]->reactionDisplay(); }
};

TEST_F(Drags, FlyToWhoTakesThemOrHomeAndThenTell) {
  const struct {
    double to, lands;
    const char *during, *atEnd;
  } cases[] = {
      {150, 10, "drag_start", "drag_end"},
      {290, 210, "drag_start drop_prepared:b", "drag_end:b"},
      {490, 410, "drag_start drop_prepared:b drop_giveup:b drop_prepared:c", "drag_end:c"},
      {650, 10,
       "drag_start drop_prepared:b drop_giveup:b drop_prepared:c drop_giveup:c drop_prepared:d",
       "drag_end"}};
  for (const auto& [to, lands, during, atEnd] : cases) {
    carryTo(to);
    EXPECT_EQ(card->parent(), root.get());
    // The card was held at 50 while it stood at 10, so it stays 40 above the finger.
    EXPECT_NEAR(card->y(), to - 40, 1e-6);
    EXPECT_EQ(told(), during);
    finger.release();
    double last = NAN;
    // Keeps the last place seen in flight, since the card is put back into its slot at the end
    // even when another slot took it.
    for (int i = 0; i < 20 && !isHome(); ++i, frames(1)) last = card->y();
    EXPECT_NEAR(last, lands, 1);
    EXPECT_TRUE(isHome());
    EXPECT_EQ(told(), atEnd);
  }
}

TEST_F(Drags, DoNotBeginOnAnEmptySlotOrDuringAFlight) {
  finger.click({50, 450});
  EXPECT_EQ(told(), "");
  carryTo(550);
  finger.release();
  told();
  // A press on b while the first card is still flying must not start a second drag, so one
  // drag_end is all that follows.
  finger.click({50, 250});
  frames(20);
  EXPECT_EQ(told(), "drag_end");
}

TEST_F(Drags, LandAtOnceForAScreenThatConfirms) {
  carryTo(290);
  finger.release();
  told();
  // Ends the flight at once and tells it; the frames afterwards must not tell it again.
  manager.finishNow();
  EXPECT_EQ(told(), "drag_end:b");
  frames(20);
  EXPECT_EQ(told(), "");
  EXPECT_TRUE(isHome());

  // Exchanges both the display and the data: c was empty, so a is left with no card and with the
  // data of c.
  DragClient::replaceDragDisplay(*clients[0], *clients[2]);
  EXPECT_EQ(card->parent(), clients[2]->reactionDisplay().get());
  EXPECT_EQ(clients[0]->dragDisplay(), nullptr);
  EXPECT_EQ(clients[0]->data, Value("c"));
}

TEST_F(Drags, EndWithoutAWordWhenTheirScreenCloses) {
  carryTo(290);
  finger.release();
  told();
  view->destroy();
  frames(20);
  EXPECT_EQ(told(), "");
  EXPECT_TRUE(isHome());
}

TEST_F(Drags, EndWithARestartWhileHeld) {
  carryTo(290);
  told();
  // The finger is still down at this point. Neither its release nor a later press on the card may
  // bring a word, and the card is already back in its slot.
  manager.cleanup();
  finger.release();
  finger.click({50, 50});
  frames(20);
  EXPECT_EQ(told(), "");
  EXPECT_TRUE(isHome());
}

struct Carousels : WidgetTest {
  Carousels() { view->addChild(carousel); }
  Node& item(int index) const { return *carousel->itemVector()[index]; }
  std::string stacking() const {
    std::string names;
    for (const Ref<Node>& child : carousel->children()) names += child->name();
    return names;
  }

  const Ref<BendMoveComp> carousel =
      make<BendMoveComp>(5, [](int) { return support::box(100, 100); }, 50, 640, 100, 0.1);
};

TEST_F(Carousels, StandOnABentPath) {
  carousel->gotoItemIndex(4);
  carousel->correctPointByIndex(0, 5, -20);
  const Point tops[] = {
      {63.71, -16.77}, {76.13, 9.68}, {110.97, 22.58}, {180.65, 48.39}, {320, 100}};
  // The current item has full size and each place away from it takes 0.1 off, so item 0, four
  // places away, has 0.6. The x compared is the middle of the item.
  for (int i = 0; i < 5; ++i) {
    EXPECT_NEAR(item(i).scaleX(), 0.6 + 0.1 * i, 1e-9);
    EXPECT_NEAR(item(i).x() + std::floor(item(i).width() / 2), tops[i].x, 0.01);
    EXPECT_NEAR(item(i).y(), tops[i].y, 0.01);
  }
  carousel->gotoItemIndex(0);
  // The path is mirrored about the middle of 640, corrected point included. Half of the item's
  // width at scale 0.6 is 30.
  EXPECT_NEAR(item(4).x() + 30, 640 - 63.71, 0.01);
  carousel->gotoItemIndex(2);
  // Children run from back to front, so the current item, the third, comes last and covers its
  // neighbours.
  EXPECT_EQ(stacking(), "12543");
}

TEST_F(Carousels, TurnPlaceByPlace) {
  carousel->moveToItemIndex(1);
  steps.run(8 * 32);
  EXPECT_TRUE(carousel->isMoving());
  // Asked for while the first turn is still under way: the current place stays 1 for now, and the
  // carousel goes on to 4 afterwards.
  carousel->moveToItemIndex(4);
  EXPECT_EQ(carousel->getCurIndex(), 1);
  steps.run(1000);
  EXPECT_FALSE(carousel->isMoving());
  EXPECT_EQ(carousel->curItem().get(), &item(4));
  EXPECT_EQ(item(4).y(), 100);
  EXPECT_NEAR(item(0).scaleX(), 0.6, 1e-9);
}

TEST_F(Carousels, StopWhereTheyAreAndJumpWhenTheyLeaveTheStage) {
  carousel->moveToItemIndex(1);
  steps.run(140);
  const Matrix between = item(1).matrix();
  carousel->stopMoveEffect();
  steps.run(500);
  EXPECT_EQ(item(1).matrix(), between);
  // A turn that was stopped halfway has not changed the current place.
  EXPECT_EQ(carousel->getCurIndex(), 0);

  carousel->moveToItemIndex(3);
  // Off the stage the turn can't play on, so the items go straight to where it would have ended.
  carousel->removeFromParent();
  EXPECT_FALSE(carousel->isMoving());
  EXPECT_EQ(item(3).y(), 100);
}

}  // namespace
