#include <benchmark/benchmark.h>
#include <chrono>

#include "support/walking/Measuring.h"
#include "support/walking/Samples.h"

namespace {
using namespace game;
using walking::Samples;
using Watch = std::chrono::steady_clock;

constexpr double FrameMs = 1000.0 / 30;

void goHome(walking::Walker& walker) {
  Samples::closeAll();
  walker.play("rest 1s \n draw");
}

void visit(walking::Walker& walker, const PageBase& page) {
  walker.play(std::string("open ") + page.name() + "\n rest 1s \n draw");
  goHome(walker);
}

/// All the work from the tap to the first drawn frame.
double millisecondsToOpen(walking::Walker& walker, const PageBase& page) {
  constexpr int MostFrames = 60;
  const Watch::time_point start = Watch::now();
  Samples::open(page.name());
  for (int frame = 0; frame < MostFrames && !page.shown(); ++frame) walker.run(FrameMs);
  walker.stage().render();
  const std::chrono::duration<double, std::milli> taken = Watch::now() - start;
  goHome(walker);
  return taken.count();
}

/// The middle one of five openings.
double usualTimeToOpen(walking::Walker& walker, const PageBase& page) {
  visit(walker, page);
  std::array<double, 5> times;
  for (double& time : times) time = millisecondsToOpen(walker, page);
  std::ranges::sort(times);
  return times[times.size() / 2];
}

std::string rounded(double number) {
  return Value(std::round(number * 10) / 10).text();
}

/// Tells the median of all pages, and names the slowest. In play a scene's pictures are let go when
/// it is left, and decoded again on another thread.
void openEveryPage(benchmark::State& state, bool keepFiles) {
  constexpr std::size_t Named = 5;
  walking::Walker walker("bench");
  walking::logInHoarder(walker);
  if (keepFiles) core::links().collectMemory = [](const Paths*) {};
  std::vector<std::pair<double, std::string>> times;
  for (auto _ : state) {
    for (const PageBase* page : Samples::pagesOfAPlayer()) {
      times.emplace_back(usualTimeToOpen(walker, *page), page->name());
    }
    std::ranges::sort(times, std::greater());
    state.SetIterationTime(times[times.size() / 2].first / 1000);
  }
  std::string slowest = "slowest:";
  for (const auto& [time, name] : std::span(times).first(Named)) {
    slowest += " " + name + " " + rounded(time);
  }
  state.SetLabel(slowest);
}

/// Tells what the heap gained after the first rounds; the stand-in server lives in it too.
void roundsThroughAllPages(benchmark::State& state) {
  constexpr int WarmUp = 3;
  walking::Walker walker("bench");
  walking::logInHoarder(walker);
  double warm = 0;
  for (int rounds = 0; auto _ : state) {
    for (const PageBase* page : Samples::pagesOfAPlayer()) visit(walker, *page);
    if (++rounds == WarmUp) warm = walking::heapKilobytes();
  }
  state.SetLabel("heap grown by " + rounded(walking::heapKilobytes() - warm) + " kB; resident " +
                 rounded(walking::residentKilobytes() / 1024) + " MB");
}

void timeByHand(benchmark::internal::Benchmark* bench) {
  bench->Unit(benchmark::kMillisecond)->Iterations(1)->UseManualTime();
}

BENCHMARK(roundsThroughAllPages)->Unit(benchmark::kMillisecond)->Iterations(20);
BENCHMARK_CAPTURE(openEveryPage, files cached, true)->Apply(timeByHand);
BENCHMARK_CAPTURE(openEveryPage, files decoded anew, false)->Apply(timeByHand);

}  // namespace
