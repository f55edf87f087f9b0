/*
 * Shows alerts on a test stage, works them with a pointer and checks what is on the screen and
 * which answers arrive. The answer handlers push the flag of the button into `answers`, so its
 * order is the order of the clicks. The alert manager and the layers are reached through
 * `Managers`, and `steps` moves time on for the countdown.
 */
#include <gmock/gmock.h>

#include "core/time/MaintimeMgr.h"
#include "net/Links.h"
#include "support/Alert.h"
#include "support/ScreenTest.h"
#include "ui/Register.h"

namespace {

using namespace ui;
using namespace runtime;
using core::LayerType;
using core::Managers;
using support::find;
using testing::ElementsAre;
using testing::IsEmpty;

// ScreenTest has to stay the first base: it sets up the stage and the steps that the Alert base is
// built from.
struct Alerts : support::ScreenTest, support::Alert {
  Alerts() : Alert(*stage, steps) {}

  AlertHandler answer() {
    return [this](int flag) { answers.push_back(flag); };
  }
  Container& layer() const { return Managers::layers().getLayer(LayerType::POP); }

  AlertMgr& alerts = Managers::alerts();
  std::vector<int> answers;
  support::Pointer pointer{*stage, steps};
};

TEST_F(Alerts, AnswerOnceTheyAreClosed) {
  // It starts as true so that the test also fails if the handler never runs.
  bool wasOpen = true;
  alerts.show("确定吗？", {},
              [&](int flag) {
                wasOpen = view() != nullptr || layer().numChildren() > 0;
                answers.push_back(flag);
                // The handler opens the next alert itself. This works only if the old one has been
                // removed before the handler is called.
                alerts.show("next", {AFlagType::TIDY}, answer());
              },
              {.modalAble = true});
  EXPECT_EQ(layer().numChildren(), 2);
  pointer.press(*button(AFlagType::SURE));
  // The press leaves the button and returns before the release, which still counts as an answer.
  pointer.moveTo({5, 5});
  pointer.moveTo(*button(AFlagType::SURE));
  pointer.release();
  EXPECT_FALSE(wasOpen);
  EXPECT_EQ(message(), "next");
  pointer.click(*button(AFlagType::TIDY));
  EXPECT_THAT(answers, ElementsAre(3, 5));
  EXPECT_EQ(view(), nullptr);
}

TEST_F(Alerts, LetNoTouchThroughTheirPanel) {
  const auto below = make<Container>();
  below->addChild(make<Picture>(make<BitmapData>(640, 960)));
  int taps = 0;
  below->on(PointerEvent::Click, [&] { ++taps; });
  Managers::layers().getLayer(LayerType::WINDOW).addChild(below);
  alerts.show("确定吗？");
  const Rect sure = button(AFlagType::SURE)->getBounds(nullptr);
  // The buttons are 60 apart, so 30 beyond the first is the middle of the gap: the panel is hit
  // and no button.
  pointer.click({sure.right() + 30, sure.y + 10});
  EXPECT_EQ(taps, 0);
  pointer.click({5, 5});
  EXPECT_EQ(taps, 1) << "beside it the screen goes on";
  // The handler refers to the local `taps`, so its container must leave the layer before the test
  // ends.
  below->removeFromParent();
}

TEST_F(Alerts, ArePlacedAroundTheirMessage) {
  alerts.show("短");
  // Every `show` builds a new view, so the panel is looked up again at each call.
  auto panel = [&] { return find<AlertBG>(*view())->getBounds(view().get()); };
  EXPECT_EQ(panel().width, 460);
  Rect sure = button(3)->getBounds(view().get()), cancel = button(4)->getBounds(view().get());
  EXPECT_EQ(cancel.x - sure.right(), 60);
  EXPECT_EQ(sure.bottom(), panel().height - 40);
  // The left margin equals the right one when both edges add up to the panel's width; 1 allows for
  // rounding.
  EXPECT_NEAR(sure.x + cancel.right(), 460, 1);
  EXPECT_EQ(view()->x(), std::floor((640 - view()->width()) / 2));

  double height = panel().height;
  std::string sentence = "一二三四五六七八九十";
  alerts.show(sentence + sentence + sentence, {6, 9, 7}, {}, {.title = "other", .close = true});
  EXPECT_EQ(panel().width, 580);
  EXPECT_GT(panel().height, height + 24);
  // Flag 9 stands between them and adds a gap but no width, so button 7 starts two gaps of 60
  // after the width of button 6.
  EXPECT_EQ(button(7)->x(), button(6)->width() + 2 * 60);
  Rect close = find<AlertCloseBtn>(*view())->getBounds(view().get());
  EXPECT_EQ(close.right(), 580 + 45);
  EXPECT_EQ(close.y, 13);

  alerts.show("短", {}, {}, {.recodeId = "key"});
  EXPECT_EQ(find<AlertCloseBtn>(*view()), nullptr);
  EXPECT_EQ(panel().height, height + 20 + find<AlertRecoder>(*view())->height());
}

TEST_F(Alerts, ReplaceEachOtherUnlessPlural) {
  alerts.show("one", {}, answer(), {.modalAble = true});
  alerts.show("two", {AFlagType::RETRY}, answer());
  EXPECT_EQ(layer().numChildren(), 1);  // the backdrop has gone
  EXPECT_EQ(message(), "two");
  pointer.click(*button(AFlagType::RETRY));
  // The replaced alert is not answered: only the 7 of the second one arrives.
  EXPECT_THAT(answers, ElementsAre(7));

  alerts.show("stays", {}, answer(), {.modalAble = true, .plural = true, .close = true});
  // While a plural alert is open a new one is refused, with a printed line and no answer. Once it
  // is closed, which answers 0, the next is accepted.
  alerts.show("dropped", {}, answer());
  EXPECT_EQ(message(), "stays");
  EXPECT_THAT(printed(), ElementsAre("==》Alert已存在，不能被替换！"));
  pointer.click(*find<AlertCloseBtn>(*view()));
  alerts.show("accepted");
  EXPECT_EQ(message(), "accepted");
  EXPECT_THAT(answers, ElementsAre(7, 0));
}

TEST_F(Alerts, CoverWhatIsBelowWhenModal) {
  int touched = 0;
  // Only a touch that hits nothing else has the stage as its target, so the backdrop keeps the
  // count at 0.
  stage->on(PointerEvent::Down, [&](Event& event) { touched += event.target() == stage.get(); });
  alerts.show("a", {}, {}, {.modalAble = true});
  pointer.click({5, 5});
  EXPECT_EQ(touched, 0);
  EXPECT_EQ(layer().childAt(0)->getBounds(nullptr), (Rect{0, 0, 640, 960}));
  alerts.close();
  pointer.click({5, 5});
  EXPECT_EQ(touched, 1);
}

TEST_F(Alerts, AreShownForTheNetwork) {
  // `registerUi` replaces the global links. They are put back right after the call so that later
  // tests find the old ones.
  net::Links before = net::links();
  registerUi();
  net::links().alert("offline", [&] { answers.push_back(-1); });
  net::links() = before;
  EXPECT_EQ(find<AlertBtns>(*view())->numChildren(), 1);
  EXPECT_EQ(layer().numChildren(), 2);
  pointer.click(*button(AFlagType::SURE));
  EXPECT_THAT(answers, ElementsAre(-1));
}

TEST_F(Alerts, CloseWhenTheirTimeIsUp) {
  Managers::maintimes().update(1e12);
  auto shown = [&] { return find<TextField>(*find<AlertCD>(*view()))->text(); };
  // 65 seconds are 00:01:05, and after 1100 ms one whole second has gone.
  alerts.show("wait", {}, answer(), {.time = 65});
  EXPECT_EQ(shown(), "00:01:05");
  steps.run(1100);
  EXPECT_EQ(shown(), "00:01:04");
  alerts.show("later", {}, answer());
  EXPECT_EQ(find<AlertCD>(*view()), nullptr);
  // More than the 65 seconds of the first alert pass. A countdown that outlived its alert would
  // close this one.
  steps.run(70000);  // the countdown ended with its alert
  EXPECT_EQ(message(), "later");
  alerts.show("short", {}, answer(), {.time = 3});
  steps.run(3100);
  EXPECT_EQ(view(), nullptr);
  // Running out of time closes an alert without calling its handler.
  EXPECT_THAT(answers, IsEmpty());
}

TEST_F(Alerts, RememberAnswersUntilARestart) {
  alerts.show("ask", {}, answer(), {.recodeId = "key"});
  // With the box ticked, the answer 4 is stored under the key. The second ask is answered with it
  // at once and never shown, so the open alert stays.
  pointer.click(*find<ECheckBox>(*view()));
  pointer.click(*button(AFlagType::CANCLE));
  alerts.show("open");
  alerts.show("ask", {}, answer(), {.recodeId = "key"});
  EXPECT_THAT(answers, ElementsAre(4, 4));
  EXPECT_EQ(message(), "open");

  restart();
  // After the restart nothing is shown or answered until the view's class and layer are set again.
  // The stored answer is gone too, so the question appears once more.
  alerts.show("too early", {}, answer(), {.recodeId = "key"});
  EXPECT_EQ(answers.size(), 2u);
  alerts.setAltert(core::classOf<AlertUI>(), LayerType::POP);
  alerts.show("ask", {}, answer(), {.recodeId = "key"});
  EXPECT_EQ(message(), "ask");
}

}  // namespace
