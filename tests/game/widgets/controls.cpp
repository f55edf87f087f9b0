/*
 * Checks the small controls: tabs, progress bars, input fields, radio buttons and stretched
 * backgrounds. Most tests wrap parts of the Test.Controls skin, act by finger or by call, and read
 * the result from the nodes or from the log. Growth and pulsing advance with frames, so those
 * tests step frames before they compare. Several tests destroy the view at the end to see that
 * pages are cleaned up and that no callback or animation outlives the screen.
 */
#include "WidgetTest.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/bars/Progressor.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/decor/VStretchSimpleImg.h"
#include "game/widgets/inputs/InputText.h"
#include "game/widgets/inputs/InputTextWithTips.h"
#include "game/widgets/inputs/RadioButton.h"
#include "game/widgets/inputs/TabBar.h"
#include "support/Box.h"
#include "support/GameTest.h"

namespace {

using namespace game;
using testing::ElementsAre;

struct Controls : WidgetTest {
  void tap(const char* part) { finger.click(*skin.part<Node>(part)); }
  // A bar may stand at a fraction of a pixel, so the width is rounded before it is compared.
  int barWidth() const { return static_cast<int>(std::lround(skin.area("bar").width)); }
  /// The widths that the bar takes until it stands.
  std::vector<int> barWidths() {
    // The first entry is the width before a frame has passed; after that only changes are added. A
    // value that is drawn at once therefore gives a single entry, and growth gives its steps.
    std::vector<int> widths{barWidth()};
    for (int i = 0; i < 60; ++i) {
      steps.frame();
      if (barWidth() != widths.back()) widths.push_back(barWidth());
    }
    return widths;
  }

  const Skin skin{*view, "Test.Controls"};
};

// A tab page that notes its name when it is updated, which makes a repeated update visible in the
// log.
struct NotingPage : BaseTabView {
  NotingPage(const Skin& skin, const char* name) : BaseTabView(skin.root()) {
    inner->setName(name);
    inner->addChild(support::box(1, 1));
    holder->addChild(inner);
    _displayList = {holder};
  }
  void update(const Value&) override { WidgetTest::note(inner->name()); }

  const Ref<Container> holder = make<Container>();
  const Ref<View> inner = make<View>();
};

TEST_F(Controls, TabsShowOnePageUpdateItOnceAndEndWithTheScreen) {
  const auto tabs =
      tabsIn(skin, {"tab0", "tab1", "tab2"}, [](int index) { note(std::to_string(index)); });
  const auto items = make<NotingPage>(skin, "items"), coupons = make<NotingPage>(skin, "coupons");
  tabs->addPage(items);
  tabs->addPage(coupons);
  tabs->button(2)->setEnabled(false);
  tabs->select(0);
  for (const char* tab : {"tab1", "tab2", "tab0", "tab0"}) tap(tab);
  // Items and coupons are each updated on their first showing only. The disabled tab2 tells
  // nothing, and a tap on the tab already chosen still tells its index, hence the second 0 at the
  // end.
  EXPECT_EQ(told(), "items 0 coupons 1 0 0");
  EXPECT_EQ(skin.root()->indexOf(items->holder.get()), 2);
  EXPECT_EQ(coupons->holder->parent(), nullptr);

  finger.press(*tabs->button(1));
  // The finger is lifted far below the tab, so the press must not count as a choice.
  finger.drag(0, 200);
  finger.release();
  EXPECT_EQ(tabs->selectIndex(), 0);
  view->destroy();
  // The coupons page was off the stage when the view went, yet it has to be destroyed with it.
  EXPECT_EQ(coupons->inner->numChildren(), 0);
}

TEST_F(Controls, ATabMayCloseItsScreen) {
  // The choice destroys the view while the tab is still handling the tap, so nothing after the
  // callback may rely on the screen.
  tabsIn(skin, {"tab0", "tab1"}, {view, &View::destroy});
  tap("tab1");
  EXPECT_EQ(view->numChildren(), 0);
}

TEST_F(Controls, BarsGrowByStepsFallAtOnceAndWrapWithANewLevel) {
  const auto bar = barIn(skin, "bar", "share");
  const struct {
    int current, total;
    std::vector<int> widths;
    const char* label;
  } cases[] = {
      {30, 100, {30}, "30/100"},
      {42, 0, {30, 35, 40, 42}, "42/100"},
      {20, 100, {20}, "20/100"},
      {80, 80, {20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100}, "80/80"},
      {150, 80, {100}, "150/80"},
      {72, 80, {90}, "72/80"},
      {20, 200, {90, 95, 100, 0, 5, 10}, "20/200"}};
  for (const auto& [current, total, widths, label] : cases) {
    bar->setCurrent(current, total);
    EXPECT_EQ(barWidths(), widths) << label;
    EXPECT_EQ(skin.text("share")->text(), label);
  }
}

TEST_F(Controls, ABarThatIsDrawnAtOnceStopsGrowing) {
  barIn(skin, "bar")->setCurrent(50, 100);
  barIn(skin, "bar")->setCurrent(150, 200);
  frames(3);
  // A drop is drawn at once and must also cancel the growth still under way, or the bar would
  // leave 10 again.
  barIn(skin, "bar")->setCurrent(20, 200);
  EXPECT_THAT(barWidths(), ElementsAre(10));
  barIn(skin, "bar")->setCurrent(30, 200);
  EXPECT_THAT(barWidths(), ElementsAre(10, 15));
  // This is a rise, which setCurrent would show in steps; jumpTo goes straight to 90.
  barIn(skin, "bar")->jumpTo(900, 1000);
  EXPECT_THAT(barWidths(), ElementsAre(90));
}

TEST_F(Controls, AGainCallsBackOnceAlsoWithoutATotal) {
  const auto bar = barIn<MovieProcessBar>(skin, "bar", "share");
  // A gain of 60 on 100 of 400 starts at 25 and ends at 160 of 400, which is 40. The label shows
  // the old value until the growth is over.
  bar->setValue(60, 100, 400, [] { note("grown"); });
  EXPECT_EQ(skin.text("share")->text(), "100/400");
  EXPECT_THAT(barWidths(), ElementsAre(25, 35, 40));
  EXPECT_EQ(skin.text("share")->text(), "160/400");
  // Without a total there is nothing to grow, but the callback still comes, and it may set a new
  // value on the same bar: 30 of 600 gives 5.
  bar->setValue(5, 0, 0, [&] { note("level"), bar->setValue(0, 30, 600); });
  EXPECT_THAT(barWidths(), ElementsAre(40, 5));
  EXPECT_EQ(skin.text("share")->text(), "30/600");
  bar->setValue(60, 30, 600, [] { note("late"); });
  view->destroy();
  frames(10);
  EXPECT_EQ(told(), "grown level");
}

TEST_F(Controls, APreviewPulsesInStepWithOtherMarksWhileThereIsAnAddition) {
  const Ref<Node> preview = skin.part("bars")->childAt(0), mark = skin.part<Node>("tab0");
  barIn<Progressor>(skin, "bars")->setAdd(40, 30, 100);
  EXPECT_EQ(skin.part("bars")->childAt(1)->width(), 40);
  // The preview covers the value and the addition together, 40 + 30, and lies behind the bar that
  // shows the 40.
  EXPECT_EQ(preview->width(), 70);
  frames(5);
  // This pulse starts five frames later and still has the same alpha, so both must follow a common
  // phase.
  pulseIn(skin, "tab0");
  frames(5);
  const double alpha = preview->alpha();
  EXPECT_LT(alpha, 1);
  EXPECT_EQ(mark->alpha(), alpha);
  barIn<Progressor>(skin, "bars")->setAdd(40);
  EXPECT_EQ(preview->width(), 0);
  view->destroy();
  frames(5);
  EXPECT_EQ(preview->alpha(), alpha);
  EXPECT_EQ(mark->alpha(), alpha);
}

TEST_F(Controls, AHintGoesWithATapAndComesBackToAnEmptyField) {
  const auto input = inputIn(skin, "name");
  tap("name");
  EXPECT_EQ(input->text(), "");
  tap("tab0");
  EXPECT_TRUE(input->isInDefaultDesc());
  input->setMaxChars(3);
  stage->setFocus(skin.part<TextField>("name").get());
  // The hint goes with the focus, which is set here by a call and not by the finger.
  EXPECT_EQ(input->text(), "") << "the finger has left the field before it was lifted";
  stage->enterText("abcd");
  tap("tab0");
  tap("name");
  // Typed text is no hint and survives a second tap; the fourth letter was cut by the limit of 3.
  EXPECT_EQ(input->text(), "abc");
}

TEST_F(Controls, ATipShowsJustWhileItsFieldIsEmpty) {
  const auto input = inputWithTipIn(skin, "say", "speak");
  // The tip is the node directly beneath the field in drawing order.
  const Node& tip = *skin.root()->childAt(skin.root()->indexOf(input->tf()) - 1);
  EXPECT_EQ(input->tipText(), "speak");
  EXPECT_NEAR(tip.y() + tip.height() / 2, input->tf()->y() + input->tf()->height() / 2, 1);
  tap("say");
  EXPECT_TRUE(tip.visible());
  stage->enterText("a");
  EXPECT_FALSE(tip.visible());
  input->setText("");
  EXPECT_TRUE(tip.visible());
}

TEST_F(Controls, RadioButtonsKeepOneChoice) {
  const auto group = radiosIn(skin, {{"radio0", "a"}, {"radio1", "b"}});
  tap("radio1");
  EXPECT_EQ(group->selectedIndex(), 1);
  EXPECT_EQ(skin.part("radio0.btn")->currentFrame(), 1);
  // Frame 2 marks the chosen button and frame 1 the other.
  EXPECT_EQ(skin.part("radio1.btn")->currentFrame(), 2);
  group->setSelected(-1);
  EXPECT_EQ(group->selectedIndex(), -1);
}

using StretchedBackgrounds = support::GameTest;

TEST_F(StretchedBackgrounds, AddTilesUpToTheLastHeightAsked) {
  const auto ground = make<VStretchSimpleImg>("resource/img/ui/bg/8.img");
  // The height is asked for before run(), and the tile is counted afterwards.
  ground->setHeight(10);
  run();
  ASSERT_EQ(ground->numChildren(), 1);
  const double tile = ground->childAt(0)->height();
  // One pixel more than two tiles takes a third. Asking for less afterwards lowers the height
  // reported but keeps the three tiles.
  ground->setHeight(2 * tile + 1);
  ground->setHeight(tile);
  EXPECT_EQ(ground->height(), tile);
  ASSERT_EQ(ground->numChildren(), 3);
  EXPECT_EQ(ground->childAt(2)->y(), 2 * tile);
  ground->destroy();
}

TEST_F(StretchedBackgrounds, AskForAMissingPictureOnce) {
  const auto ground = make<VStretchSimpleImg>("resource/img/none.img", 100);
  run();
  EXPECT_EQ(walker().takeReports().size(), 1);
  ground->setHeight(200);
  run();
  // Without a picture there is no tile to measure, so the height stays 0 although 100 and then 200
  // were asked for.
  EXPECT_EQ(ground->height(), 0);
}

}  // namespace
