/*
 * Checks how a Timeline steps its animations at a fixed frame rate, and when the shared
 * AntTimeline runs. Each Ant adds its letter to drawn, so the text shows which were stepped, in
 * what order and how often. Time moves only through frameAfter(), which sets the test clock
 * forward and then steps the timers.
 */
#include <gmock/gmock.h>

#include "core/ActiveStateMgr.h"
#include "core/Mobile.h"
#include "core/time/AntTimeline.h"
#include "support/ManagedTest.h"

namespace {

using namespace core;

/// Writes its name at every frame.
struct Ant : runtime::Counted, IAnt {
  Ant(std::string name, std::string& log) : name(std::move(name)), log(log) {}
  void frameHandler() override {
    log += name;
    if (onFrame) onFrame();
  }
  std::string name;
  std::string& log;
  std::function<void()> onFrame;
};

struct Timelines : support::ManagedTest {
  Timelines() {
    auto stage = make<runtime::Stage>(640, 960);
    Mobile::initRoot(stage, stage);
  }
  ~Timelines() override { Mobile::initRoot(nullptr, nullptr); }

  void frameAfter(double ms) {
    steps.clock->time += ms;
    Managers::timers().step(TestKeys::lib(), steps.clock->time);
  }

  // Declared before the ants, which keep a reference to it.
  std::string drawn;
  Ref<Ant> a = make<Ant>("a", drawn), b = make<Ant>("b", drawn);
};

TEST_F(Timelines, StepAllAnimationsFrameByFrameThroughALateTick) {
  auto timeline = make<Timeline>();
  for (const auto& ant : {a, b, a}) timeline->add(ant);
  // The second a is ignored, so each frame draws "ab" once.
  EXPECT_EQ(timeline->numAnimate(), 2);
  timeline->start();
  frameAfter(32);
  EXPECT_EQ(drawn, "");
  frameAfter(34);  // two periods of 33 ms
  EXPECT_EQ(drawn, "abab");
  // At 50 frames a second a period lasts 20 ms.
  timeline->setFps(50);
  frameAfter(20);
  EXPECT_EQ(drawn, "ababab");
  timeline->destroy();
  frameAfter(100);
  EXPECT_EQ(drawn, "ababab");
}

TEST_F(Timelines, LetAnimationsLeaveAndComeBackWhileTheyAreStepped) {
  auto timeline = make<Timeline>();
  // Leaving and returning within its own frame does not get a drawn twice in it.
  a->onFrame = [&] {
    timeline->remove(a);
    timeline->add(a);  // plays again, from the next frame on
  };
  b->onFrame = [&] { timeline->remove(b); };
  for (const auto& ant : {b, a}) timeline->add(ant);
  timeline->start();
  frameAfter(33);
  EXPECT_EQ(drawn, "ba");
  frameAfter(33);
  EXPECT_EQ(drawn, "baa");
  // Drops the test's reference in the middle of a tick of two periods; both are still drawn.
  a->onFrame = [&] { timeline = nullptr; };
  frameAfter(66);
  EXPECT_EQ(drawn, "baaaa");  // the late tick still ends
}

TEST_F(Timelines, OfTheInterfaceRunsWithAnimationsInTheForegroundOnly) {
  AntTimeline& shared = AntTimeline::instance();
  ActiveStateMgr::instance().init();
  shared.add(a);
  shared.add(b);
  shared.remove(a);
  EXPECT_TRUE(shared.running());
  shared.remove(b);
  EXPECT_FALSE(shared.running());

  Mobile::stage()->setActive(false);
  shared.add(a);
  EXPECT_FALSE(shared.running());
  Mobile::stage()->setActive(true);
  EXPECT_TRUE(shared.running());

  // The shared timeline outlives the test, so it has to be emptied here.
  Managers::dispose();
  EXPECT_EQ(shared.numAnimate(), 0);
  EXPECT_FALSE(shared.running());
}

}  // namespace
