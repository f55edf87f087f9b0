/*
 * Checks typed pages, which tie a name to a window or scene class, and the end of destroyed views.
 * A page must be bound to a class before it can open; its argument then goes to the window's
 * constructor or, packed in a Value, to the scene's refresh. The last test counts timer ticks to
 * see that destroying a view also silences the views inside it.
 */
#include <gmock/gmock.h>

#include "core/time/SimpleTimer.h"
#include "core/views/Page.h"
#include "support/Errors.h"
#include "support/ScreenTest.h"

namespace {

using namespace core;
using runtime::Container;
using testing::ElementsAre;

struct Order {
  int count;
};
struct CountWin : Window {
  explicit CountWin(int count) : count(count) {}
  const int count;
};
struct OrderScene : Scene {
  void refresh(const Value& sceneData) override { order = ScenePage<Order>::dataOf(sceneData); }
  std::optional<Order> order;
};

// These objects outlive the single tests and so do their bindings, which is why the unbound page
// must never be bound.
Page<int> countPage{"count"}, unboundPage{"unbound"};
ScenePage<Order> orderPage{"order"};

using Pages = support::ScreenTest;

TEST_F(Pages, OpenOneWindowWithWhatTheyAreGiven) {
  countPage.bind<CountWin>();
  countPage.open(3);
  // The window is already open, so the second argument is ignored and the count stays 3.
  countPage.open(4);
  EXPECT_EQ(countPage.view().as<CountWin>()->count, 3);
  countPage.close();
  EXPECT_FALSE(countPage.shown());
}

TEST_F(Pages, HandASceneItsData) {
  orderPage.bind<OrderScene>();
  orderPage.visit(Order{7});
  steps.frame();
  ASSERT_TRUE(orderPage.shown());
  EXPECT_EQ(orderPage.view().as<OrderScene>()->order.value().count, 7);
}

TEST_F(Pages, AreReportedWhileNobodyBoundThem) {
  const support::Missing missing;
  EXPECT_FALSE(unboundPage.shown());
  EXPECT_FALSE(unboundPage.open(1));
  // Two calls were made, yet one report is expected.
  EXPECT_THAT(missing.things, ElementsAre("page unbound"));
}

using DestroyedViews = support::ScreenTest;

TEST_F(DestroyedViews, FallSilentWithAllThatStandsInThem) {
  struct Ticking : View {
    Ticking() { Managers::timers().add({this, &Ticking::tick}, 100); }
    void tick() { ++ticks; }
    int ticks = 0;
  };
  // The inner view sits in a plain container, so destruction has to pass through nodes that are
  // not views. After 150 each has ticked once; the next 500 would bring more. A second destroy is
  // harmless.
  const auto outer = make<Ticking>(), inner = make<Ticking>();
  const auto between = make<Container>();
  outer->addChild(between);
  between->addChild(inner);
  steps.run(150);
  outer->destroy();
  outer->destroy();
  steps.run(500);
  EXPECT_EQ(std::pair(outer->ticks, inner->ticks), std::pair(1, 1));
  EXPECT_EQ(outer->numChildren(), 0);
}

}  // namespace
