/*
 * Shows short messages and checks which view carries each, when it hides and when its callback
 * comes. Three views on the top layer take the messages in turn, an animation on a shared timeline
 * plays for each, and the views leave the layer some time after the last message. Showing a
 * message ends the one before it, as far as its callback goes.
 */
#include <gmock/gmock.h>

#include "core/ActiveStateMgr.h"
#include "core/time/AntTimeline.h"
#include "support/ScreenTest.h"
#include "ui/alert/TipsView.h"
#include "ui/players/EAnt.h"

namespace {

using namespace runtime;
using core::AntTimeline;
using testing::ElementsAre;
using testing::IsEmpty;
using ui::TipsView;

struct ToastViews : support::ScreenTest {
  // The messages need an animation to play, so one of 30 empty frames is registered before the
  // first of them is shown.
  ToastViews() {
    core::ActiveStateMgr::instance().init();
    auto tween = make<data::FAData>(std::vector<data::FAFData>(30), 15);
    auto map = make<data::FADataMap>();
    map->tweens.put(27, tween);
    ui::FADataMgr::instance().setFaDataMap(map);
  }

  /// From the bottom up; "-" for a hidden one.
  std::vector<std::string> toasts() const {
    std::vector<std::string> texts;
    for (const auto& view : core::Managers::layers().getLayer(core::LayerType::POP).children()) {
      // Wraps the clip inside each view as a skin to reach its text by name.
      ui::Skin skin(static_cast<Clip*>(view.as<TipsView>()->childAt(0)));
      texts.push_back(view->visible() ? skin.text("contentText")->text() : "-");
    }
    return texts;
  }
};

TEST_F(ToastViews, ThreeServeAllMessagesUntilFiveSecondsAfterTheLast) {
  for (const char* text : {"a", "b", "c", "d", "e"}) TipsView::showTips(text);
  // d and e take over the views of a and b, and the order on the layer does not change.
  EXPECT_THAT(toasts(), ElementsAre("d", "e", "c"));
  steps.run(4000);
  EXPECT_FALSE(AntTimeline::instance().running());
  TipsView::showTips("f");
  // f goes into the third view, which is next in turn. The first two are hidden since their
  // animation ended.
  EXPECT_THAT(toasts(), ElementsAre("-", "-", "f"));
  // The wait starts anew with f: at 4.9 seconds the views are still there, at 5.1 they are gone.
  steps.run(4900);
  EXPECT_EQ(toasts().size(), 3u);
  steps.run(200);
  EXPECT_THAT(toasts(), IsEmpty());
}

TEST_F(ToastViews, GrowWithTheirLinesAndShrinkAgain) {
  auto placeOfFirst = [] {
    const auto* view = core::Managers::layers().getLayer(core::LayerType::POP).childAt(0);
    return std::pair(view->y(), view->height());
  };
  TipsView::showTips("a\nb\nc\nd");
  const auto [top, height] = placeOfFirst();
  EXPECT_GT(height, 4 * 24);
  // b and c fill the other two views, so d is the one that comes back to the first.
  for (const char* text : {"b", "c", "d"}) TipsView::showTips(text);
  const auto [lowerTop, oneLine] = placeOfFirst();
  EXPECT_LT(oneLine, 3 * 24);
  // The view grows up and down alike, so its middle stays within a pixel.
  EXPECT_NEAR(top + height / 2, lowerTop + oneLine / 2, 1);
}

TEST_F(ToastViews, CallBackOnceAtTheTriggerOrTheNextMessage) {
  std::string calls;
  TipsView::showTips("a", 100, [&] { calls += "a"; });
  // Calls back for a, whose own moment has not come yet.
  TipsView::showTips("b", 100, [&] { calls += "b"; });
  steps.run(300);
  EXPECT_EQ(calls, "a");
  steps.run(400);
  // b was called while time ran, so this next message must not call it again.
  TipsView::showTips("c");
  EXPECT_EQ(calls, "ab");
}

TEST_F(ToastViews, AreNewAfterARestart) {
  for (const char* text : {"a", "b", "c"}) TipsView::showTips(text);
  restart();
  TipsView::showTips("d");
  // None of the three earlier views may come back, as they belonged to the old layers.
  EXPECT_THAT(toasts(), ElementsAre("d"));
}

TEST_F(ToastViews, AnEffectIsOnTheTimelineOnlyWhileItPlays) {
  auto effect = make<ui::EAnt>();
  effect->play();
  EXPECT_TRUE(AntTimeline::instance().contains(effect));
  // Takes the effect off the timeline, which then stops because nothing else is on it.
  effect->destroy();
  EXPECT_FALSE(AntTimeline::instance().running());
}

}  // namespace
