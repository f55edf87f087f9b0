/*
 * Checks the clock that follows the server's time and runs countdowns and deadlines on it. Tests
 * set it with update(), move the process time through frameAfter(), and read the ids of ended
 * records from ended and the remaining milliseconds from seconds.
 */
#include <gmock/gmock.h>

#include "core/time/MaintimeMgr.h"
#include "support/ManagedTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::IsEmpty;

// Far from the process time of 5000, so a result shows at once which of the two clocks it came
// from.
constexpr double Server = 1394000000000;

struct ServerClock : support::ManagedTest {
  ServerClock() { steps.clock->time = 5000; }

  void frameAfter(double ms) {
    steps.clock->time += ms;
    clock->step(TestKeys::lib(), steps.clock->time);
  }
  /// Notes the end of a record by its id.
  MaintimeMgr::Over over() {
    return [this](std::uint32_t id) { ended.push_back(id); };
  }
  MaintimeMgr::EverySecond everySecond() {
    return [this](double remaining) { seconds.push_back(remaining); };
  }

  Ref<MaintimeMgr> clock = make<MaintimeMgr>();  // one that no server has set yet
  std::vector<std::uint32_t> ended;
  std::vector<double> seconds;
};

TEST_F(ServerClock, ShowsTheProcessTimeUntilTheServerTellsItsOwn) {
  EXPECT_EQ(clock->time(), 5000);
  // Until the first update() records stand still: 3000 ms pass and a countdown of 100 neither
  // ticks nor ends.
  clock->setCountdown(100, over(), everySecond());
  frameAfter(3000);
  EXPECT_THAT(ended, IsEmpty());
  EXPECT_THAT(seconds, IsEmpty());

  clock->update(Server);
  steps.clock->time += 500;
  EXPECT_EQ(clock->time(), Server + 500);
  frameAfter(20);
  EXPECT_EQ(clock->time(), Server + 520);
}

TEST_F(ServerClock, TellsADeadlineItsSecondsAndItsEnd) {
  clock->update(Server);
  std::uint32_t id = clock->setDeadline(Server + 2500, over(), everySecond());
  for (int i = 0; i < 30; ++i) frameAfter(100);
  // Told 1000 and 2000 ms after the start, when 1500 and 500 of the 2500 are left. The record is
  // gone once it has ended, so removing it fails.
  EXPECT_THAT(seconds, ElementsAre(1500, 500));
  EXPECT_THAT(ended, ElementsAre(id));
  EXPECT_FALSE(clock->removeTime(id));
}

TEST_F(ServerClock, ShortensCountdownsWhenTheServerIsAheadOnly) {
  clock->update(Server);
  std::uint32_t id = clock->setCountdown(5000, over());
  frameAfter(1000);
  clock->update(Server + 1000 + 3000);  // 1000 left
  // Falling back does not give the lost time back: the countdown still ends 1000 ms later.
  clock->update(Server);
  frameAfter(999);
  EXPECT_THAT(ended, IsEmpty());
  frameAfter(1);
  EXPECT_THAT(ended, ElementsAre(id));
}

TEST_F(ServerClock, EndsADeadlineThatAnUpdateJumpsOver) {
  clock->update(Server);
  std::vector<std::string> args;
  clock->setDeadline(
      Server + 60000, [&](std::uint32_t, const Value& given) { args.push_back(given.text()); }, {},
      runtime::list("energy", 5));
  // The update itself ends the deadline, with no frame in between.
  clock->update(Server + 60000);
  EXPECT_THAT(args, ElementsAre("energy,5"));
}

TEST_F(ServerClock, PassesOverRecordsThatAHandlerRemoved) {
  clock->update(Server);
  std::uint32_t first = 0, second = 0;
  // Both records fall due in the same step. While its handler runs a record can still be removed,
  // and the other one is then skipped, leaving one call.
  auto removeBoth = [&](std::uint32_t id) {
    ended.push_back(id);
    EXPECT_TRUE(clock->removeTime(first));
    EXPECT_TRUE(clock->removeTime(second));
  };
  first = clock->setCountdown(10, removeBoth);
  second = clock->setCountdown(10, removeBoth);
  frameAfter(10);
  EXPECT_EQ(ended.size(), 1u);
}

TEST_F(ServerClock, KeepsTimeAndNumberingThroughARestart) {
  clock->update(Server);
  std::uint32_t before = clock->setCountdown(10, over());
  clock->cleanup();
  EXPECT_FALSE(clock->removeTime(before));
  // Numbers go on rising after a cleanup, so an old id cannot hit a new record.
  EXPECT_GT(clock->setCountdown(10, over()), before);
  EXPECT_EQ(clock->time(), Server);
}

}  // namespace
