/*
 * Checks when the loop calls timers, frame listeners and polled objects, with Steps moving the
 * time forward in chosen strides.
 */
#include <gmock/gmock.h>

#include "runtime/display/Container.h"
#include "support/Steps.h"

namespace {

using namespace runtime;
using testing::ElementsAre;

struct Socket : Counted {
  void poll() { ++polls; }
  // Static, so that the count can still be read when the object is gone.
  static inline int polls = 0;
};

struct Turns : testing::Test {
  Callback<> note(const char* text) {
    return [this, text] { log.push_back(text); };
  }
  support::Steps steps;
  std::vector<std::string> log;
};

TEST_F(Turns, CallTimersOnceWhenTheyAreDueTheEarliestFirst) {
  Loop& loop = Loop::instance();
  int cancelled = 0;
  loop.after(200, note("last"));
  // One stride from 99 to 299 makes the timers at 100, 150 and 200 due together. The first cancels
  // the second, which must then not run although it is due, and the timer set with 0 waits for
  // another turn.
  loop.after(100, [&] {
    log.push_back("first");
    loop.cancel(cancelled);
    loop.after(0, note("next turn"));
  });
  cancelled = loop.after(150, note("cancelled"));
  steps.run(99);
  EXPECT_TRUE(log.empty());
  steps.run(200, 200);  // both are due in one turn
  EXPECT_THAT(log, ElementsAre("first", "last"));
  steps.run(10);
  EXPECT_THAT(log, ElementsAre("first", "last", "next turn"));
}

TEST_F(Turns, KeepTheRhythmOfFrames) {
  auto node = make<Container>();
  int frames = 0;
  node->on(Event::Frame, [&](Event&) { ++frames; });
  steps.frame();
  frames = 0;
  // Strides of 7 do not meet the frame times exactly, yet the lateness must not add up: a little
  // over a second gives 30 frames.
  steps.run(1010, 7);
  EXPECT_EQ(frames, 30);
  steps.run(5000, 5000);  // a long stop is not caught up
  EXPECT_EQ(frames, 31);
}

TEST_F(Turns, PollAsLongAsTheObjectLives) {
  auto socket = make<Socket>();
  Loop::instance().add({socket, &Socket::poll});
  // Adding the same callback twice has no further effect, so one turn polls once.
  Loop::instance().add({socket, &Socket::poll});
  Loop::instance().turn();
  socket = nullptr;
  Loop::instance().turn();
  EXPECT_EQ(Socket::polls, 1);
}

}  // namespace
