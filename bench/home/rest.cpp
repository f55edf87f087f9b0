#include <benchmark/benchmark.h>

#include "support/walking/Measuring.h"

namespace {

/// One frame while nobody touches the screen. Thirty of them a second are its share of a core.
void atRest(benchmark::State& state, const std::string& steps) {
  walking::Walker walker("bench");
  walking::logInHoarder(walker);
  walker.play(steps + "\n rest 5s \n draw");
  for (auto _ : state) {
    walker.run(1000.0 / 30);
    walker.stage().render();
  }
}
BENCHMARK_CAPTURE(atRest, main screen, "")->Unit(benchmark::kMicrosecond)->Iterations(480);
BENCHMARK_CAPTURE(atRest, still window, "open bag \n open itemInfo")
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(480);

}  // namespace
