/*
 * Checks what happens when the program goes to the background and returns, and how nodes share one
 * fading pulse. The first fixture replaces the sound output and the links with recorders, then
 * drives the state manager through stage events, so that the order of its calls can be read from a
 * log. The second replaces the tween links and holds a single fade open until the test finishes
 * it. Both work on singletons, so what a test changes there must be undone or restarted.
 */
#include <gmock/gmock.h>

#include "core/ActiveStateMgr.h"
#include "core/Mobile.h"
#include "core/sound/SoundManager.h"
#include "core/views/FadeinOutMgr.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Sound.h"
#include "runtime/display/Shape.h"
#include "support/ManagedTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

struct Lifecycle : support::ManagedTest {
  Lifecycle() {
    // Assigning through the reference swaps the device that the whole program uses. The previous
    // one is already saved, since members are initialised before this body runs.
    output = make<runtime::SoundOutput>();
    Mobile::initRoot(stage, stage);
    links().setSilentState = [this](bool silent) { log.push_back(silent ? "silent" : "heard"); };
    links().fighting = [this] { return fighting; };
    links().runFightTimeline = [this](bool run) { log.push_back(run ? "fight" : "no fight"); };
    links().reportActivity = [this](bool active) { log.push_back(active ? "start" : "end"); };
    ActiveStateMgr::instance().init();
  }
  ~Lifecycle() override {
    // The muted flag and the root live in shared state and would otherwise reach the next test.
    SoundManager::instance().setMuted(false);
    Mobile::initRoot(nullptr, nullptr);
    output = _outputBefore;
  }

  Ref<runtime::SoundOutput>& output = runtime::device<runtime::SoundOutput>();
  Ref<runtime::Stage> stage = make<runtime::Stage>(640, 960);
  bool fighting = false;
  std::vector<std::string> log;

 private:
  // Must stay below output, from which it is initialised.
  Ref<runtime::SoundOutput> _outputBefore = output;
};

// Repeated events count once: two deactivations and two activations log one "end" and one "start".
// The volume goes to 0 and returns to 1.
TEST_F(Lifecycle, RestsInTheBackground) {
  stage->dispatch(make<runtime::Event>(runtime::Event::Deactivate));
  stage->dispatch(make<runtime::Event>(runtime::Event::Deactivate));
  EXPECT_EQ(ActiveStateMgr::instance().activeState(), ActiveStateType::DEACTIVATE);
  EXPECT_EQ(output->volume(), 0);
  stage->dispatch(make<runtime::Event>(runtime::Event::Activate));
  stage->dispatch(make<runtime::Event>(runtime::Event::Activate));
  EXPECT_EQ(output->volume(), 1);
  EXPECT_THAT(log, ElementsAre("end", "start"));
}

/// A desktop's program runs on behind other windows.
TEST_F(Lifecycle, IsSilentOnlyWhereTheSystemStopsTheProgram) {
  // The mobile flag alone does not silence the program; the stage must also support touch. Then
  // silence comes before the reported end, and sound returns before the reported start.
  Mobile::initConfig(false, true);
  stage->setActive(false);
  stage->setActive(true);
  EXPECT_THAT(log, ElementsAre("end", "start"));
  log.clear();
  stage->setTouchSupported(true);
  stage->setActive(false);
  stage->setActive(true);
  EXPECT_THAT(log, ElementsAre("silent", "end", "heard", "start"));
  Mobile::initConfig(false, false);
}

TEST_F(Lifecycle, HoldsAFightThatIsReplayed) {
  fighting = true;
  stage->setActive(false);
  stage->setActive(true);
  // The fight is halted before the end is reported and resumed before the start is.
  EXPECT_THAT(log, ElementsAre("no fight", "end", "fight", "start"));
}

TEST_F(Lifecycle, LeavesTheVolumeToAPlayerWhoMuted) {
  SoundManager::instance().setMuted(true);
  // The volume is 0 before the program rests, so a return that always set it to 1 would be
  // noticed.
  output->setVolume(0);
  stage->setActive(false);
  stage->setActive(true);
  EXPECT_EQ(output->volume(), 0);
}

TEST_F(Lifecycle, HearsNothingBetweenRestartAndStart) {
  // After this the stage events change neither the state nor the log, although the links still
  // record.
  Managers::dispose();
  stage->setActive(false);
  stage->setActive(true);
  EXPECT_EQ(ActiveStateMgr::instance().activeState(), ActiveStateType::DEACTIVATE);
  EXPECT_THAT(log, IsEmpty());
}

/// Stands in for the tween service: it keeps the fade that runs until the test moves it.
struct Fades : support::ManagedTest {
  Fades() {
    links().fadeout = [this](Ref<runtime::Node> node, Callback<> done, int) {
      begin(node, done, 0);
    };
    links().fadein = [this](Ref<runtime::Node> node, Callback<> done, int) {
      begin(node, done, 1);
    };
    // Stopping completes the running fade at once, so its callback still runs.
    links().stopFades = [this](Ref<runtime::Node>) { finish(); };
  }
  void begin(Ref<runtime::Node> node, Callback<> done, double to) {
    pulse = node;
    _done = done;
    _to = to;
  }
  void finish() {
    if (!fading()) return;
    pulse->setAlpha(_to);
    // The callback is taken out before it is called because it may begin the next fade, which
    // stores a new one. Clearing the field afterwards would lose that fade.
    std::exchange(_done, {})();
  }
  bool fading() const { return bool(_done); }

  FadeinOutMgr& fades = FadeinOutMgr::instance();
  Ref<runtime::Shape> plus = make<runtime::Shape>(), arrow = make<runtime::Shape>();
  Ref<runtime::Node> pulse;

 private:
  Callback<> _done;
  double _to = 0;
};

// Only the pulse is faded, and its alpha is passed on to every registered node. A node that is
// removed keeps the last value it was given, here 0.25, while the other follows the pulse to 0 and
// back to 1.
TEST_F(Fades, ShareOnePulse) {
  fades.register_(nullptr);
  EXPECT_FALSE(fading());
  fades.register_(plus);
  pulse->setAlpha(0.5);
  fades.register_(arrow);
  pulse->setAlpha(0.25);
  EXPECT_EQ(plus->alpha(), 0.25);
  EXPECT_EQ(arrow->alpha(), 0.25);
  fades.remove(plus);
  finish();  // out; the way back in follows
  EXPECT_EQ(arrow->alpha(), 0);
  finish();
  EXPECT_EQ(arrow->alpha(), 1);
  EXPECT_EQ(plus->alpha(), 0.25);
}

TEST_F(Fades, EndWithTheFadeInWhichTheLastNodeLeft) {
  fades.register_(plus);
  fades.remove(plus);
  // Removing the last node does not break off the fade. Its completion finds nobody left and
  // starts no other. A later registration begins a new pulse at full alpha, which lifts the node
  // from 0.5 to 1.
  EXPECT_TRUE(fading());
  finish();
  EXPECT_FALSE(fading());
  plus->setAlpha(0.5);
  fades.register_(plus);
  EXPECT_TRUE(fading());
  EXPECT_EQ(plus->alpha(), 1);
}

TEST_F(Fades, BeginAgainAfterARestartThatSilencedTheTweens) {
  // Without this link a restart cannot complete the running fade, so its callback never arrives.
  links().stopFades = nullptr;
  fades.register_(plus);
  Managers::dispose();
  // Emptied so that only a newly begun fade can set it again.
  pulse = nullptr;
  fades.register_(arrow);
  EXPECT_TRUE(pulse);
  pulse->setAlpha(0.5);
  EXPECT_EQ(plus->alpha(), 1);
  EXPECT_EQ(arrow->alpha(), 0.5);
}

}  // namespace
