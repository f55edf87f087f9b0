/*
 * Loads a small skin and checks how its parts are looked up, replaced and stood in for when
 * missing, and how a close button shuts its window. Two further groups cover pictures fitted into
 * a box and countdowns that write into a text of the same skin. The skin has to be in the library
 * before a Skin is made by name, which the fixture's constructor sees to.
 */
#include "ui/Skin.h"

#include <gmock/gmock.h>

#include "core/time/MaintimeMgr.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "support/Box.h"
#include "support/Errors.h"
#include "support/Pointer.h"
#include "support/ScreenTest.h"
#include "ui/utilities/Countdown.h"

namespace {

using namespace ui;
using namespace runtime;
using core::Managers;
using testing::ElementsAre;

constexpr const char* Panel = R"(<skins><clip name='TriedPanel'>
  <clip name='cost'><text name='totalTF' size='120 30'/></clip>
  <clip name='icon' at='10 40'><picture size='100 100'><box fill='white'/></picture></clip>
  <clip name='closeBtn' at='200 0'><picture size='64 64'><box fill='white'/></picture></clip>
</clip></skins>)";

struct Skins : support::ScreenTest {
  // A failed load is reported with the library's own error, but the test body still runs.
  Skins() { EXPECT_TRUE(SymbolLibrary::program().load(Panel)) << SymbolLibrary::program().error(); }
};

TEST_F(Skins, GiveTheSamePartEachTime) {
  Skin skin(*root, "TriedPanel");
  // A path with a dot and a step through in() lead to the same text, so what one writes the other
  // reads.
  skin.text("cost.totalTF")->setText("12");
  EXPECT_EQ(skin.in("cost").text("totalTF")->text(), "12");
  EXPECT_EQ(skin.button("closeBtn"), skin.button("closeBtn"));
}

TEST_F(Skins, NameWhatIsNotThereAndStandInForIt) {
  support::Errors errors;
  Skin skin("TriedPanel");
  // find may come back empty and reports nothing, which is why this name is missing from the
  // messages below.
  EXPECT_FALSE(skin.find("optional"));
  // A missing part still yields something that can be written to. The message names the way to it,
  // TriedPanel/cost.
  skin.in("cost").text("totlaTF")->setText("1");
  skin.text("icon");
  Skin("NoPanel").root()->stop();
  EXPECT_THAT(errors.messages, ElementsAre("the skin TriedPanel/cost has no part totlaTF",
                                           "the skin TriedPanel has another kind of part as icon",
                                           "there is no skin NoPanel"));
}

TEST_F(Skins, PutAWidgetInThePlaceOfAPart) {
  Skin skin("TriedPanel");
  const auto box = support::box(5, 5);
  skin.replace("icon", box);
  EXPECT_EQ(skin.root()->childAt(1), box.get());
  // The widget takes over the index and the place of the part but keeps its own size, 5 by 5
  // instead of 100 by 100.
  EXPECT_EQ(skin.area("icon"), (Rect{10, 40, 5, 5}));
  EXPECT_EQ(skin.root()->numChildren(), 3);
}

TEST_F(Skins, CloseTheWindowThatTheyStandIn) {
  // The reference keeps the window alive after it closes, so that its stage can be asked for.
  const auto window = Managers::windows().open<core::Window>();
  support::Pointer(*stage, steps).click(*Skin(*window, "TriedPanel").closeButton("closeBtn"));
  EXPECT_FALSE(window->stage());
}

TEST(FittedImgs, LieInTheMiddleOfTheirBoxWithTheirProportions) {
  // Makes updateData callable from the test.
  struct Given : FittedImg {
    Given() : FittedImg(100, 100) {}
    using FittedImg::updateData;
  };
  // 400 by 200 shrinks by 0.25 to 100 by 50 and lies (100 - 50) / 2 = 25 down. 10 by 20 is
  // enlarged by 5 to 50 by 100 and lies 25 across.
  const std::pair<Point, Rect> cases[] = {{{400, 200}, {0, 25, 100, 50}},
                                          {{10, 20}, {25, 0, 50, 100}}};
  for (auto [size, place] : cases) {
    const auto image = make<Given>();
    image->updateData(make<data::ImgData>(make<BitmapData>(int(size.x), int(size.y))));
    EXPECT_EQ(image->bounds(), place);
    // The width is that of the box, even where the picture is just 50 wide.
    EXPECT_EQ(image->width(), 100);
    EXPECT_TRUE(image->img().smoothing());
  }
}

struct Countdowns : Skins {
  Countdowns() { Managers::maintimes().update(Now); }
  static constexpr double Now = 1e12;
  int ended = 0;
};

TEST_F(Countdowns, WriteWhatIsLeftAndEndOnce) {
  const auto text = Skin("TriedPanel").text("cost.totalTF");
  Countdown countdown;
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds. The next start replaces this one, so its 100
  // must never be added.
  countdown.start(Now + 3725000, text, [&] { ended += 100; });
  EXPECT_EQ(text->text(), "01:02:05");
  countdown.start(Now + 2500, text, [&] { ++ended; });
  steps.run(1100);
  // About 1.4 seconds are left, and parts of a second are cut off.
  EXPECT_EQ(text->text(), "00:00:01");
  // Jumps past both ends, so the replaced countdown would show up here too. What is left stops at
  // zero.
  Managers::maintimes().update(Now + 4000000);
  steps.run(1100);
  EXPECT_EQ(text->text(), "00:00:00");
  EXPECT_EQ(ended, 1);
}

TEST_F(Countdowns, EndWithTheirOwner) {
  // The countdown is a temporary that is gone at the end of this statement, long before its 500
  // milliseconds are over.
  Countdown().start(Now + 500, [](double) {}, [&] { ++ended; });
  steps.run(1000);
  EXPECT_EQ(ended, 0);
}

}  // namespace
