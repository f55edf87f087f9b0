/*
 * Drives scrollers with a simulated finger and single frames, and checks where their content comes
 * to stand. A move of 6 pixels along the axis starts a roll, the release turns the finger's last
 * step into a glide, and the frames after it wear the glide down or pull the content back into
 * range. The fixture runs 2000 pixels of content through a window of 400, so positions 0 to 1600
 * are in range. The last tests build their own canvas roller, scroll container and progress bars.
 */
#include <gmock/gmock.h>

#include "runtime/symbols/SymbolLibrary.h"
#include "support/Box.h"
#include "support/Pointer.h"
#include "support/ScreenTest.h"
#include "ui/buttons/Button.h"
#include "ui/pictures/ProgressBar.h"
#include "ui/scroll/OptRoller.h"
#include "ui/scroll/ScrollContainer.h"

namespace {

using namespace ui;
using core::make;
using core::Ref;
using runtime::Container;
using runtime::Rect;
using support::box;

/// A window of 200 × 400 on a content of 200 × 2000 (or turned), with a button at its beginning.
template <class Scroller>
struct Scrolling : support::ScreenTest {
  Scrolling() {
    bool upright = std::is_same_v<Scroller, VScroller>;
    // The box gives the content its length. It is child 0, which some tests remove to leave just
    // the button.
    content->addChild(upright ? box(200, 2000) : box(2000, 200));
    button->setSkinByMovie(runtime::SymbolLibrary::program().create<runtime::Clip>("Btn3"), false);
    button->on(ClickEvent::BUTTON_CLICK, [this] { ++clicks; });
    content->addChild(button);
    scroller->setContent(content);
    upright ? scroller->setSize(200, 400) : scroller->setSize(400, 200);
    root->addChild(scroller);
  }
  /// Frame after frame until nothing moves any more.
  void rest() {
    // The count is fixed and nothing checks for stillness, so a movement that needs more than 100
    // frames would still be running afterwards.
    for (int frame = 0; frame < 100; ++frame) steps.frame();
  }
  // The single move makes the whole way the last step of the finger, and the glide is reckoned
  // from that step.
  void fling(double step) {
    finger.press({100, 300});
    finger.moveTo({100, 300 - step});
    finger.release();
  }

  Ref<Container> content = make<Container>();
  Ref<Button> button = make<Button>();
  Ref<Scroller> scroller = make<Scroller>();
  support::Pointer finger{*stage, steps};
  int clicks = 0;
};
using Scrollers = Scrolling<VScroller>;
using SidewaysScrollers = Scrolling<HScroller>;

TEST_F(Scrollers, FollowAFingerThatHasGoneFarEnough) {
  finger.press({50, 30});
  // 5.9 down and then 5 up from the press at 30 both stay short of the 6 that start a roll, and
  // the 40 sideways do not count.
  finger.moveTo({90, 35.9});
  finger.moveTo({50, 25});
  EXPECT_EQ(scroller->position(), 0);
  EXPECT_TRUE(scroller->interactState());
  // 24 is 6 away from the press, so the roll begins, but it is measured from the place before: 25
  // - 24 = 1, and later 25 - 4 = 21.
  finger.moveTo({50, 24});  // the way until here does not count
  EXPECT_EQ(scroller->position(), 1);
  finger.moveTo({50, 4});
  EXPECT_EQ(scroller->position(), 21);
  EXPECT_FALSE(scroller->interactState());
  finger.release();
  rest();
  EXPECT_TRUE(scroller->interactState());
  EXPECT_EQ(clicks, 0);
}

TEST_F(SidewaysScrollers, DoTheSameAlongTheOtherAxis) {
  finger.press({300, 150});
  finger.moveTo({300, 50});
  EXPECT_EQ(scroller->position(), 0);
  finger.moveTo({280, 50});
  EXPECT_EQ(scroller->position(), 20);
  finger.release();
  // The release itself makes the first step of the glide, three times the last step of the finger:
  // 20 + 3 * 20 = 80.
  EXPECT_EQ(scroller->position(), 80);
  EXPECT_EQ(scroller->orientation(), "horizontal");
}

TEST_F(Scrollers, GlideFromTheLastStepOfTheFinger) {
  finger.press({100, 350});
  finger.moveTo({100, 250});
  // This step of 20 sets the glide, not the 100 before it: 3 * 20 = 60 at the release, then 0.8 of
  // that, 48, in the next frame.
  finger.moveTo({100, 230});
  steps.run(300);  // resting does not slow it down
  double from = scroller->position();
  finger.release();
  EXPECT_EQ(scroller->position(), from + 60);
  steps.frame();
  EXPECT_EQ(scroller->position(), from + 60 + 48);

  finger.press({100, 300});  // catches it, and touches nothing in it
  double caught = scroller->position();
  finger.release();
  rest();
  EXPECT_EQ(scroller->position(), caught);
  EXPECT_TRUE(scroller->interactState());

  scroller->setPosition(0);
  // Three times 80 would be 240, but the first step of a glide is capped at 150.
  fling(80);
  EXPECT_EQ(scroller->position(), 80 + 150);
}

TEST_F(Scrollers, SpringBackFromBeyondAnEdge) {
  finger.press({100, 100});
  finger.moveTo({100, 200});
  EXPECT_EQ(scroller->position(), -100);
  // Beyond the edge the content follows at half the pace: 20 more of the finger give 10.
  finger.moveTo({100, 220});
  EXPECT_EQ(scroller->position(), -110);
  finger.release();
  rest();
  EXPECT_EQ(scroller->position(), 0);

  // The end is at 1600, yet a position set beyond it is kept until a touch. The release of the
  // click then takes back half of the 100 too many, and the frames do the rest.
  scroller->setPosition(1700);  // is let go there
  steps.frame();
  EXPECT_EQ(scroller->position(), 1700);
  finger.click({100, 300});
  EXPECT_EQ(scroller->position(), 1650);
  rest();
  EXPECT_EQ(scroller->position(), 1600);
}

TEST_F(Scrollers, LetShortPressesThroughToTheirContent) {
  finger.click(*button);
  EXPECT_EQ(clicks, 1);
  finger.press(*button);
  // A way of 5 still counts as a click; 6 starts a roll, and the button hears nothing.
  finger.drag(0, -5, 1);
  finger.release();
  EXPECT_EQ(clicks, 2);
  finger.press(*button);
  finger.drag(0, -6, 1);
  finger.release();
  EXPECT_EQ(clicks, 2);
  finger.click(*button);  // while it glides
  EXPECT_EQ(clicks, 2);
  finger.click(*button);
  EXPECT_EQ(clicks, 3);
}

TEST_F(Scrollers, StayWithinContentThatShrinks) {
  scroller->setPosition(1500);
  // With this set, taking a child out moves the position back without a call of contentUpdate.
  scroller->setIsResizeOnChildsChange(true);
  content->removeChildAt(0);
  EXPECT_EQ(scroller->position(), 0);
  content->addChild(box(200, 1000));
  // 1000 of content in a window of 400 ends at 600, so 900 lies beyond. The new height brings it
  // to the new end, 1000 - 500 = 500.
  scroller->setPosition(900);
  scroller->setSize(200, 500);
  EXPECT_EQ(scroller->position(), 500);
}

TEST_F(Scrollers, FadeOutWhereMoreFollows) {
  // A fade that does not exist counts as hidden, so the checks do not depend on when it is made.
  const auto fades = [this] {
    const runtime::Node* fade = scroller->child("fade");
    return fade && fade->visible();
  };
  EXPECT_TRUE(fades());
  // Measured in the root, the fade keeps to the lower edge of the window while the content rolls.
  EXPECT_EQ(scroller->child("fade")->getBounds(root.get()).bottom(), 400);
  scroller->setPosition(700);
  EXPECT_TRUE(fades());
  EXPECT_EQ(scroller->child("fade")->getBounds(root.get()).bottom(), 400);
  scroller->setPosition(1600);
  EXPECT_FALSE(fades());
  scroller->setPosition(0);
  content->removeChildAt(0);
  scroller->contentUpdate();  // only the button is left
  EXPECT_FALSE(fades());
}

TEST_F(Scrollers, StopWhereTheyAreWhenTurnedOff) {
  finger.press({100, 300});
  finger.moveTo({100, 200});
  // Turning it off in the middle of a roll lets go of the finger: the next move, the release and a
  // whole new fling leave the position at 100.
  scroller->setRollTriggleAble(false);
  finger.moveTo({100, 100});
  finger.release();
  fling(100);
  EXPECT_EQ(scroller->position(), 100);
  scroller->setPosition(0);
  finger.click(*button);
  EXPECT_EQ(clicks, 1);
  scroller->setRollTriggleAble(true);
  fling(100);
  EXPECT_GT(scroller->position(), 200);
}

TEST_F(Scrollers, GiveTheirContentBackAsItCame) {
  fling(100);
  // A roll makes the content untouchable, which has to be undone when the content is handed back.
  EXPECT_FALSE(content->touchable());
  scroller->setContent(make<Container>());
  EXPECT_TRUE(content->touchable() && content->touchChildren());
  EXPECT_EQ(content->parent(), nullptr);
  scroller->destroy();
  // A second destroy, and the touch further down, must find nothing left to act on.
  scroller->destroy();
  EXPECT_EQ(scroller->numChildren(), 0);
  fling(100);
}

TEST_F(Scrollers, KeepTheirOrientation) {
  scroller->setOrientation("horizontal");
  EXPECT_EQ(scroller->orientation(), "vertical");
  EXPECT_THAT(printed(), testing::ElementsAre("外部不能动态更改竖向滚动组件方向"));
}

TEST_F(Scrollers, OverACanvasHideWhatLiesOutside) {
  auto roller = make<VOptRoller>();
  for (int i = 0; i < 4; ++i) {
    roller->canvas()->addChild(box(100, 300));
    roller->canvas()->childAt(i)->setY(i * 300);
  }
  auto shown = [&] {
    std::string marks;
    for (auto& child : roller->canvas()->children()) marks += child->visible() ? '+' : '-';
    return marks;
  };
  // Without a size there is no outside yet, so the four boxes stay visible.
  roller->setPosition(900);
  EXPECT_EQ(shown(), "++++");
  roller->setPosition(0);
  roller->setSize(100, 600);
  // The window covers 0 to 600. A box that begins exactly at 600 is already outside.
  EXPECT_EQ(shown(), "++--");
  roller->setPosition(5000);
  // Brings 5000 back to the end, 4 * 300 - 600 = 600, where the box that ends at 600 is hidden.
  roller->contentUpdate();
  EXPECT_EQ(roller->position(), 600);
  EXPECT_EQ(shown(), "--++");
  // Keeps the canvas alive past destroy, so that its children can still be counted.
  Ref<VOptCanvas> canvas = roller->canvas();
  roller->destroy();
  EXPECT_EQ(canvas->numChildren(), 0);
}

// The size is the one given by setSize, not that of the child of 100.
TEST(ScrollContainers, ShowNothingBeforeTheyHaveASize) {
  auto container = make<ScrollContainer>();
  container->addChild(box(100, 100));
  EXPECT_EQ(container->width(), 0);
  container->setSize(60, 40);
  EXPECT_EQ(container->height(), 40);
}

// The type is a plain int so that a value without a name, such as 9, can be tried. The rectangle
// is in the bar's own coordinates, without the 10 pixels that centre it in its frame.
struct BarCase {
  int arrowType;
  double rate;
  Rect shown;
};

TEST(ProgressBars, ShowAPartOfTheBar) {
  // Sideways a rate of 0.25 shows 200 * 0.25 = 50, while the two upright types show 60 of 80,
  // three quarters. Rates are held between 0 and 1, NAN shows nothing, and an unknown type shows
  // the whole bar.
  const BarCase cases[] = {{ArrowType::LEFT_RIGHT, 0.25, {0, 0, 50, 80}},
                           {ArrowType::LEFT_RIGHT, 1.5, {0, 0, 200, 80}},
                           {ArrowType::LEFT_RIGHT, -0.2, {0, 0, 0, 80}},
                           {ArrowType::LEFT_RIGHT, NAN, {0, 0, 0, 80}},
                           {ArrowType::RIGHT_LEFT, 0.25, {150, 0, 50, 80}},
                           {ArrowType::TOP_BOTTOM, 0.25, {0, 0, 200, 60}},
                           {ArrowType::BOTTOM_TOP, 0.25, {0, 20, 200, 60}},
                           {9, 0.25, {0, 0, 200, 80}}};
  for (const BarCase& c : cases) {
    auto bar = make<ProgressBar>(box(220, 100), box(200, 80), c.arrowType);
    EXPECT_EQ(bar->currentRect(), (Rect{0, 0, 200, 80}));
    EXPECT_EQ(bar->childAt(1)->getBounds(bar.get()), (Rect{10, 10, 200, 80}));
    bar->setProgress(c.rate);
    EXPECT_EQ(bar->currentRect(), c.shown) << c.arrowType << " at " << c.rate;
    bar->destroy();
    // A rate that arrives after destroy has to be borne.
    bar->setProgress(0.5);
  }
}

}  // namespace
