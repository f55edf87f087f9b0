/*
 * Runs the animations of a display object one timer step at a time and compares the value after
 * each step with a list. An animation changes its object every 32 milliseconds, lands exactly on
 * its target and then calls back; if there is nothing to do, it calls back within the very call
 * that starts it. One animation of a kind runs per object, and a new one first finishes the old.
 * The fixture counts the callbacks in a shared number, which stepsTaken waits for and sets back to
 * zero.
 */
#include <gmock/gmock.h>

#include "core/time/SimpleTimer.h"
#include "core/views/FadeinOutMgr.h"
#include "support/Box.h"
#include "support/ScreenTest.h"
#include "ui/Register.h"
#include "ui/tween/AnimationMgr.h"

namespace {

using namespace runtime;
using core::Managers;
using testing::DoubleNear;
using testing::ElementsAre;
using testing::ElementsAreArray;
using testing::Pointwise;
using ui::AnimationType;

struct Tweens : support::ScreenTest {
  Tweens() {
    panel->addChild(support::box(200, 100));
    root->addChild(panel);
  }

  /// Lets the interval timer see one frame.
  void step(double ms = 32) {
    steps.clock->time += ms;
    Managers::timers().step(core::TestKeys::lib(), steps.clock->time);
  }
  /// What `look` gives after each step, until the tween calls back.
  template <class Look>
  std::vector<std::invoke_result_t<Look>> stepsTaken(Look look) {
    std::vector<std::invoke_result_t<Look>> seen;
    while (!ended && seen.size() < 100) step(), seen.push_back(look());
    ended = 0;
    return seen;
  }

  ui::AnimationMgr& tweens = Managers::animations();
  Ref<Container> panel = make<Container>();
  int ended = 0;
  const Callback<const Value&> end{[this] { ++ended; }};
};

// Adding up steps such as 0.1 is not exact, so values on the way are compared loosely and the ends
// exactly.
const auto IsNear = DoubleNear(1e-9);

TEST_F(Tweens, FadeInEqualStepsAndEndExactly) {
  auto alpha = [&] { return panel->alpha(); };
  tweens.fadeout(panel, end, {}, 4);
  // Four steps of a quarter reach 0, and a fifth one calls back.
  EXPECT_THAT(stepsTaken(alpha), Pointwise(IsNear, {0.75, 0.5, 0.25, 0.0, 0.0}));
  EXPECT_EQ(panel->alpha(), 0);
  tweens.fadein(panel, end, {}, 2, 0.5);
  EXPECT_THAT(stepsTaken(alpha), Pointwise(IsNear, {0.25, 0.5, 0.5}));
  tweens.fadein(panel, end, {}, 10, 0.5);  // there already
  EXPECT_EQ(ended, 1);
}

TEST_F(Tweens, MoveAlongTheirSteps) {
  struct Case {
    bool byCount;
    double way, speed;
    int type;
    std::vector<double> places;
  };
  // For move the fourth value is a way per step: 10 at 4 becomes two steps of 5 and one for the
  // callback. For moveByCount it is the number of steps: 10 in 4 makes 2.5 each, or 1, 2, 3 and 4
  // with type 2. An empty list means that the panel was at its target before the first step.
  const Case cases[] = {
      {false, 10, 4, 1, {5, 10, 10}},
      {false, -10, 4, 2, {-3, -5, -7, -8, -10}},
      {false, 10, 4, 3, {1, 2, 4, 6, 10}},
      {false, 2, 5, 1, {2}},
      {false, 2, 0.5, 7, {1, 2, 2}},
      {false, 1, 4, 2, {}},
      {true, 10, 4, 1, {2.5, 5, 7.5, 10, 10}},
      {true, 10, 4, 2, {1, 3, 6, 10}},
      {true, 100, 8, 3, {10, 20, 31, 42, 52, 60, 66, 100}},
      {true, 0, 2, 1, {0, 0, 0}},
      {true, 9, 0, 1, {9}},
      {true, 9, 0, 2, {}},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(testing::PrintToString(c.places));
    // The y is 7 at both ends and must not change on the way.
    panel->setPosition(0, 7);
    if (c.byCount) {
      tweens.moveByCount(panel, {c.way, 7}, end, {}, c.speed, c.type);
    } else {
      tweens.move(panel, {c.way, 7}, end, {}, c.speed, c.type);
    }
    EXPECT_THAT(stepsTaken([&] { return panel->x(); }), ElementsAreArray(c.places));
    EXPECT_EQ(panel->x(), c.way);
    EXPECT_EQ(panel->y(), 7);
  }
}

TEST_F(Tweens, ScaleToASizeAroundTheMiddle) {
  panel->setPosition(50, 50);
  // The width grows by 5 a step from 200 to 220, and the height by half as much. The middle at
  // 150, 100 stays in place.
  tweens.scale(panel, 220, 110, end, {}, 5, true);
  auto width = [&] {
    EXPECT_NEAR(panel->x() + panel->width() / 2, 150, 1e-9);
    EXPECT_NEAR(panel->y() + panel->height() / 2, 100, 1e-9);
    return panel->width();
  };
  EXPECT_THAT(stepsTaken(width), Pointwise(IsNear, {205.0, 210.0, 215.0, 220.0, 220.0}));
  EXPECT_NEAR(panel->height(), 110, 1e-9);

  panel->setScale(1);
  // A way of 0.9 at 0.04 a step is 22.5 steps, and 23 are taken; the last lands exactly on 0.1.
  tweens.scaleBySize(panel, 0.1, end, {}, 0.04);
  EXPECT_EQ(stepsTaken([&] { return panel->scaleX(); }).size(), 23u);
  EXPECT_EQ(panel->scaleY(), 0.1);
  tweens.scaleBySize(panel, 0.1, end);
  EXPECT_EQ(ended, 1);
}

TEST_F(Tweens, ShakeAndComeBack) {
  auto place = [&] { return std::pair(panel->x(), panel->y()); };
  using Places = std::vector<std::pair<double, double>>;
  // One round of 3 pixels: up and down, then left and right with type 1, just one of the pairs
  // with 2 and 3, and nothing but the callback with 0.
  const std::pair<int, Places> cases[] = {
      {1, {{0, -3}, {0, 3}, {-3, 0}, {3, 0}, {0, 0}, {0, 0}, {0, 0}}},
      {2, {{-3, 0}, {3, 0}, {0, 0}, {0, 0}, {0, 0}}},
      {3, {{0, -3}, {0, 3}, {0, 0}, {0, 0}, {0, 0}}},
      {0, {{0, 0}}}};
  for (auto& [type, places] : cases) {
    tweens.shake(panel, end, {}, 1, 3, type);
    EXPECT_EQ(stepsTaken(place), places);
  }
  tweens.shake(panel, end, {}, 3, 5, 2);
  step();
  // Stopping it halfway must put the panel back where the shake began.
  tweens.stopAnimation(AnimationType::SHAKE, panel);
  EXPECT_EQ(place(), std::pair(0.0, 0.0));
}

TEST_F(Tweens, LoomInOneCountOfSteps) {
  // NAN as the alpha means that it is left alone, so it is still 1 after the step.
  tweens.looming(panel, {40, 0}, 0.5, NAN, end, {}, 2);
  step();
  // Halfway the scale is 0.75. The width has lost 50, so x is 20 - 25 = -5; the height has lost
  // 25, and the 12.5 above show as -13.
  EXPECT_EQ(panel->getBounds(root.get()), (Rect{-5, -13, 150, 75}));  // 20, less half of what went
  EXPECT_EQ(panel->alpha(), 1);
  tweens.stopAnimation(AnimationType::LOOMING, panel);
  EXPECT_EQ(panel->x(), -5);
  EXPECT_EQ(panel->scaleX(), 0.5);

  panel->setPosition(10, 10);
  tweens.looming(panel, {10, 10}, 1, 0, {}, {}, 4, false);
  // Four steps of change and one more to end.
  for (int i = 0; i < 5; ++i) step();
  EXPECT_EQ(panel->getBounds(root.get()), (Rect{10, 10, 200, 100}));
  EXPECT_EQ(panel->alpha(), 0);
}

TEST_F(Tweens, BlurAndLeaveNoFilters) {
  auto blur = [&] { return panel->filters().empty() ? -1 : panel->filters()[0].blurX; };
  panel->setFilters({Filter::glow(0xFF0000), Filter::blur(1, 1, 3)});
  // The glow and the panel's own blur go at once, and a single blur of the starting strength takes
  // their place.
  tweens.blur(panel, 10, 10, 0, 10, end);
  EXPECT_EQ(panel->filters(), std::vector{Filter::blur(10, 10, 3)});
  // Strength falls by 2 a step. The last step removes the filter, which the helper gives as -1.
  EXPECT_THAT(stepsTaken(blur), ElementsAre(8, 6, 4, 2, -1));
  tweens.blur(panel, 0, 0, 5, 5, end);
  EXPECT_THAT(stepsTaken(blur), ElementsAre(2, 4, -1));
}

TEST_F(Tweens, BrightenTowardsWhiteAndBlack) {
  panel->setAlpha(0.5);
  // Bright colours have an offset, dark ones only a multiplier
  auto brightness = [&] {
    const ColorTransform& color = panel->colorTransform();
    // Each step writes a whole colour transform, so this makes sure that the alpha of 0.5 is
    // carried along.
    EXPECT_EQ(color.alphaMultiplier, 0.5);
    return color.redOffset > 0 ? color.redOffset / 255 : color.greenMultiplier - 1;
  };
  tweens.bright(panel, 0, 0.5, end, {}, 0.1);
  EXPECT_THAT(stepsTaken(brightness), Pointwise(IsNear, {0.1, 0.2, 0.3, 0.4, 0.5, 0.5}));
  tweens.bright(panel, 0.2, -0.5, end, {}, 0.1);
  EXPECT_THAT(stepsTaken(brightness), Pointwise(IsNear, {0.1, 0.0, -0.5}));
  tweens.bright(panel, -0.5, 0.5, end);
  EXPECT_EQ(ended, 1);
  EXPECT_EQ(brightness(), 0.5);
}

TEST_F(Tweens, BlinkAtTheirOwnPaceOneChangeACall) {
  const std::vector own{Filter::blur(2, 2)};
  panel->setFilters(own);
  tweens.glint(panel, 500, end, {}, 3);
  std::vector<bool> glowing;
  while (!ended) step(500), glowing.push_back(panel->filters() != own);
  // The panel's own filters come back in every dark phase and after the end.
  EXPECT_THAT(glowing, ElementsAre(true, false, true, false));

  auto text = make<TextField>();
  text->setTextColor(0x123456);
  tweens.tfGlint(text);
  step(1600);
  EXPECT_EQ(text->textColor(), 0xFFFF00u);
  // Still blinking after all these steps, so it is the stop that restores the colour.
  for (int i = 0; i < 50; ++i) step(500);
  tweens.stopAnimation(AnimationType::TF_GLINT, text);
  EXPECT_EQ(text->textColor(), 0x123456u);
}

TEST_F(Tweens, CountNumbers) {
  auto text = make<TextField>();
  // The first step takes a quarter of the way, 100 to 75, and the following ones about a quarter
  // of what is left, so the count slows down. A way of 1 is done within the call.
  const std::tuple<int, int, std::vector<std::string>> cases[] = {
      {100, 0, {"75", "56", "42", "31", "23", "17", "13", "10", "7", "5", "4", "3", "2", "0"}},
      {0, 50, {"13", "23", "30", "35", "39", "42", "44", "46", "47", "48", "49", "50"}},
      {10, 7, {"9", "8", "7"}},
      {1, 0, {}}};
  for (auto& [from, to, shown] : cases) {
    tweens.tfNumber(text, from, to, end);
    EXPECT_EQ(stepsTaken([&] { return text->text(); }), shown);
    EXPECT_EQ(text->text(), std::to_string(to));
  }
  // The way of 4,000,000,000 does not fit into an int. A thousandth of it is 4,000,000, which
  // leaves 1,996,000,000.
  tweens.tfNumber(text, 2000000000, -2000000000, {}, {}, 1000);
  step();
  EXPECT_EQ(text->text(), "1996000000");
}

TEST_F(Tweens, ReplaceOnlyTheirOwnKind) {
  std::vector<Value> heard;
  Callback<const Value&> hear = [&](const Value& data) { heard.push_back(data); };
  tweens.fadeout(panel, hear, 0);
  tweens.move(panel, {100, 0}, hear, "move");
  step();
  // Finishes the first fade, which jumps to 0 and calls back with its own data. The move is of
  // another kind and runs on.
  tweens.fadeout(panel, hear, "second");  // which the end of the first leaves nothing to do
  EXPECT_THAT(heard, ElementsAre(Value(0), Value("second")));
  // Counts as the same kind as move, so the earlier move goes to x 100 and calls back before this
  // one starts.
  tweens.moveByCount(panel, {0, 50}, hear);
  EXPECT_EQ(heard.back(), Value("move"));
  EXPECT_EQ(panel->x(), 100);
  // With false it goes to its target without calling back, and the next stop finds nothing to do.
  tweens.stopAnimation(AnimationType::MOVE, panel, false);
  tweens.stopAnimation(AnimationType::MOVE, panel);
  EXPECT_EQ(panel->y(), 50);
  EXPECT_EQ(heard.size(), 3u);
  tweens.fadeout(nullptr, hear);
}

TEST_F(Tweens, StayOnePerKindWhenTheReplacedOneStartsAnother) {
  Callback<const Value&> back = [&] { tweens.move(panel, {0, 0}); };
  tweens.move(panel, {100, 0}, back);
  // Replacing the first move calls back, and that call starts a move to 0 in the middle of this
  // one's start. This one still has to win, with no other left running beside it.
  tweens.move(panel, {300, 0}, end, {}, 20);
  stepsTaken([] { return 0; });
  EXPECT_EQ(panel->x(), 300);
  step();
  EXPECT_EQ(panel->x(), 300);
}

TEST_F(Tweens, KeepTheirPaceWhenFramesAreLate) {
  tweens.moveByCount(panel, {100, 0}, end, {}, 10);
  // 70 milliseconds hold two steps of 32 and leave 6 over, and 6 + 26 = 32 makes the third.
  step(70);
  EXPECT_EQ(panel->x(), 20);
  step(26);  // with the 6 left over
  EXPECT_EQ(panel->x(), 30);
  // Far more time than the remaining steps need, and still there is one callback.
  step(5000);
  EXPECT_EQ(ended, 1);
}

TEST_F(Tweens, EndWithoutACallWhenTheDisplayOrTheGameGoes) {
  auto window = make<Container>();
  root->addChild(window);
  window->addChild(panel);
  tweens.fadeout(panel, end);
  step();
  // Takes the panel off the stage along with its window. The fade jumps to its end, but the
  // callback must not come.
  window->removeFromParent();
  EXPECT_EQ(panel->alpha(), 0);
  tweens.fadein(panel, {}, {}, 10);
  tweens.move(panel, {9, 9}, end);
  step();
  // Brings both animations to their targets, again without a callback.
  tweens.cleanup();
  EXPECT_EQ(panel->alpha(), 1);
  EXPECT_EQ(panel->x(), 9);
  EXPECT_EQ(ended, 0);
}

TEST_F(Tweens, DriveTheSharedPulse) {
  // Has to come first, so that the shared pulse has the animations to run on.
  ui::registerUi();
  core::FadeinOutMgr::instance().register_(panel);
  for (int i = 0; i < 20; ++i) step();
  EXPECT_NEAR(panel->alpha(), 0.5, 1e-9);
  // A fade takes 40 steps, so 20 gave 0.5. The 21 finish it and call back, and 10 steps of the way
  // up make 10 / 40 = 0.25.
  for (int i = 0; i < 21 + 10; ++i) step();
  EXPECT_NEAR(panel->alpha(), 0.25, 1e-9);
}

}  // namespace
