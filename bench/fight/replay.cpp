/*
 * Plays fights of six against six through FightMgr, to time single frames and to watch the heap
 * over many fights. Both benchmarks log in, start fights with startSixAgainstSix() and wait for
 * the skip button before they go on. The first starts a new fight whenever the last one is over,
 * and the second plays each to its end and leaves the scene.
 */
#include <benchmark/benchmark.h>
#include <chrono>

#include "fight/replay/FightMgr.h"
#include "server/fights/Fight.h"
#include "support/walking/Measuring.h"

namespace {

using namespace fight;

constexpr double FastestFrame = 20;  // ms

void startSixAgainstSix(std::uint32_t seed) {
  const auto mand = make<FightMand>(
      server::fightOut(server::troopOfRoles({1, 405, 308, 302, 404, 501}, 60),
                       server::troopOfRoles({2, 403, 303, 407, 402, 505}, 60), {.seed = seed}),
      FightMand::Result());
  // Set before play(), so that the fight starts at its highest speed.
  mand->quick = mand->maxQuick;
  FightMgr::instance().play(mand);
}

/// One frame at the highest speed, logic and drawing. Compare with "battle frame by bare Cairo".
void replayedFrame(benchmark::State& state) {
  using Clock = std::chrono::steady_clock;
  walking::Walker walker("bench");
  walker.play("login veteran");
  std::vector<double> times;
  for (std::uint32_t seed = 0; auto _ : state) {
    if (!FightMgr::instance().fighting()) {
      startSixAgainstSix(++seed);
      walker.play("wait skipBtn \n draw");
    }
    // The watch starts after a new fight is set up, so the setup is not part of a frame's time.
    const Clock::time_point start = Clock::now();
    walker.run(FastestFrame);
    walker.stage().render();
    times.push_back(std::chrono::duration<double>(Clock::now() - start).count());
    state.SetIterationTime(times.back());
  }
  std::ranges::sort(times);
  // With 6000 sorted times this takes index 5940. The times are in seconds, hence the factor for
  // microseconds.
  state.counters["p99_us"] = times[times.size() * 99 / 100] * 1e6;
}
BENCHMARK(replayedFrame)
    ->Name("battle frame of a replay")
    ->Unit(benchmark::kMicrosecond)
    ->UseManualTime()
    ->Iterations(6000);

/// Tells when the heap keeps growing.
void hundredFights(benchmark::State& state) {
  constexpr std::uint32_t Fights = 100, WarmUp = 20;
  constexpr double LongestFight = 600000, MostGrowth = 256;  // ms, kilobytes
  walking::Walker walker("bench");
  walker.play("login veteran");
  double warm = 0;
  for (std::uint32_t fought = 0; auto _ : state) {
    // The seeds repeat after 20 fights, so fights 21 to 100 replay those of the warm-up and bring
    // no new ones that could make the heap grow.
    startSixAgainstSix(fought % WarmUp);
    walker.play("wait skipBtn \n draw");
    walker.runUntil([] { return !FightMgr::instance().fighting(); }, LongestFight);
    SceneMgr::instance().back();
    walker.play("rest 2s \n draw");
    if (++fought == WarmUp) warm = walking::heapKilobytes();
    // Set in the hundredth round, so the number of iterations below must not be less than Fights.
    if (fought == Fights) state.counters["grown_kB"] = walking::heapKilobytes() - warm;
  }
  state.counters["heap_kB"] = warm;
  if (state.counters["grown_kB"] > MostGrowth) state.SetLabel("THE HEAP GROWS");
}
BENCHMARK(hundredFights)->Name("a fight of 100")->Unit(benchmark::kMillisecond)->Iterations(100);

}  // namespace
