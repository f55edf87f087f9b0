/*
 * Checks repeating timers, calls posted for the next frame and calls kept under a key, with time
 * moved by hand. A call pairs an object with a method, and that pair is what identifies a timer or
 * a waiting post. Handlers write into the Listener's list, so a test sees which calls ran, how
 * often and in what order. In a full frame posted calls run before timers.
 */
#include <gmock/gmock.h>

#include "core/time/CallFunctionMgr.h"
#include "core/time/SimpleTimer.h"
#include "support/Errors.h"
#include "support/ManagedTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

/// Notes what it is called with.
struct Listener : runtime::Counted {
  void tick(int periods, const Value& args) {
    heard.push_back(args.text() + std::to_string(periods));
  }
  void count() { heard.push_back("called"); }
  void say(const std::string& text) { heard.push_back(text); }
  void fail() { throw std::runtime_error("broken handler"); }
  std::vector<std::string> heard;
};

struct Timers : support::ManagedTest {
  /// One frame, `ms` after the last.
  void frameAfter(double ms) {
    // Steps only the timers at the new time; posted calls are not run, as they are by
    // steps.frame().
    steps.clock->time += ms;
    Managers::timers().step(TestKeys::lib(), steps.clock->time);
  }

  SimpleTimer& timers = Managers::timers();
  Ref<Listener> listener = make<Listener>();
  // Built from listener, so it must be declared after it.
  const SimpleTimer::Call tick{listener, &Listener::tick};
};

TEST_F(Timers, CatchUpInOneCallAndKeepTheirPhase) {
  timers.add(tick, 100, 0, "n");
  frameAfter(99);
  EXPECT_THAT(listener->heard, IsEmpty());
  // At 250 ms two periods are due and come as one call, "n2". The next is due at 300, not at 350,
  // because the lateness does not shift the schedule.
  frameAfter(151);  // 250 ms
  frameAfter(49);
  EXPECT_THAT(listener->heard, ElementsAre("n2"));
  frameAfter(1);  // 300 ms
  EXPECT_THAT(listener->heard, ElementsAre("n2", "n1"));
}

TEST_F(Timers, EndAfterTheirNumberOfCallsWhateverTheseReported) {
  timers.add({listener, &Listener::count}, 10, 3);
  // The 50 ms frame covers five periods but counts as one call of the three, so calls come at 10,
  // 60 and 70 ms and the fourth frame finds no timer.
  for (double ms : {10, 50, 10, 10}) frameAfter(ms);
  EXPECT_EQ(listener->heard.size(), 3u);
  EXPECT_FALSE(timers.contains({listener, &Listener::count}));
}

TEST_F(Timers, AreOneForEachMethodOfAnObject) {
  timers.add(tick, 100, 2);
  frameAfter(100);
  timers.add({listener, &Listener::tick}, 100, 2);  // starts anew: two more calls
  frameAfter(99);
  // The new delay counts from here, 99 ms after the restart: nothing after 49 more, a call at 50
  // and the last one at 100. With the call before the restart that makes three.
  timers.changeDelay(tick, 50);  // from now on
  for (double ms : {49, 1, 50, 50}) frameAfter(ms);
  EXPECT_EQ(listener->heard.size(), 3u);

  timers.add(tick, 100);
  timers.remove({listener, &Listener::tick});
  // Changing the delay of a removed timer must not bring it back.
  timers.changeDelay(tick, 1);
  EXPECT_FALSE(timers.contains(tick));
}

TEST_F(Timers, MayChangeTheTableWhileTheyRun) {
  Ref<Listener> second = make<Listener>();
  const SimpleTimer::Call others{second, &Listener::tick};
  // Whichever runs first removes the other.
  SimpleTimer::Call first([&](int) {
    timers.remove(others);
    listener->count();
  });
  // Adds itself again while it runs; the new entry must wait for a later frame, or the count below
  // would exceed two.
  SimpleTimer::Call again([&](int) {
    timers.add(again, 10);
    listener->count();
  });
  timers.add(first, 10);
  timers.add(others, 10);
  timers.add(again, 10);
  frameAfter(10);
  EXPECT_EQ(listener->heard.size(), 2u);
  EXPECT_THAT(second->heard, IsEmpty());
  // The whole table is emptied from inside a running handler. The step must not go on to entries
  // that are gone, nor put any back.
  timers.add([&] { Managers::dispose(); }, 10);
  frameAfter(10);
  EXPECT_FALSE(timers.contains(first));
  EXPECT_FALSE(timers.contains(again));
}

struct Frames : Timers {
  EnterFrameMgr& frames = Managers::enterframes();
};

TEST_F(Frames, RunPostedCallsOnceInTheirOrder) {
  frames.callLater({listener, &Listener::say, "first"});
  // Dropped, although its argument differs, since only object and method are compared. The false
  // further down switches this check off, so "third" gets through.
  frames.callLater({listener, &Listener::say, "second"});  // the same function waits already
  frames.callLater({listener, &Listener::count});
  frames.callLater({listener, &Listener::say, "third"}, false);
  EXPECT_THAT(listener->heard, IsEmpty());
  steps.frame();
  steps.frame();
  EXPECT_THAT(listener->heard, ElementsAre("first", "called", "third"));
}

TEST_F(Frames, RunWhatPostedCallsPostBeforeTimersAndClock) {
  timers.add({listener, &Listener::say, "timer"}, 1);
  // A call posted by a posted call still runs in the same frame, after those already waiting and
  // ahead of the timer.
  frames.callLater([&] { frames.callLater({listener, &Listener::count}); });
  frames.callLater({listener, &Listener::say, "posted before"});
  steps.frame();
  EXPECT_THAT(listener->heard, ElementsAre("posted before", "called", "timer"));
}

TEST_F(Frames, GoOnAfterAHandlerFailed) {
  support::Errors errors;
  frames.callLater({listener, &Listener::fail});
  frames.callLater({listener, &Listener::say, "call"});
  // One failure among the posted calls and one among the timers: each is reported, and the handler
  // behind it still runs.
  timers.add({listener, &Listener::fail}, 1);
  timers.add({listener, &Listener::say, "timer"}, 1);
  steps.frame();
  EXPECT_THAT(listener->heard, ElementsAre("call", "timer"));
  EXPECT_THAT(errors.messages, ElementsAre("broken handler", "broken handler"));
}

TEST_F(Frames, AreEmptyButAliveAfterARestart) {
  frames.callLater({listener, &Listener::say, "before"});
  timers.add({listener, &Listener::say, "before"}, 1);
  Managers::dispose();
  // The reference taken before the restart must stay valid; only the waiting calls are lost.
  frames.callLater({listener, &Listener::say, "after"});
  steps.frame();
  EXPECT_THAT(listener->heard, ElementsAre("after"));
}

TEST_F(Timers, KeptCallsRunByTheirKey) {
  CallFunctionMgr& calls = CallFunctionMgr::instance();
  calls.setCall("chips", {listener, &Listener::say, "replaced"});
  calls.setCall("chips", {listener, &Listener::say, "chips"});
  calls.setCall("gold", {listener, &Listener::say, "gold"});
  // With false the call stays stored, so the list below can run it again. callList runs in the
  // order of its keys, skips unknown ones and removes what it ran, which leaves the second list
  // nothing to do.
  calls.call("chips", false);
  calls.callList({"gold", "unknown", "chips"});
  calls.callList({"gold", "chips"});
  EXPECT_THAT(listener->heard, ElementsAre("chips", "gold", "chips"));
}

}  // namespace
