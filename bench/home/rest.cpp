#include <benchmark/benchmark.h>

#include "support/walking/Walker.h"

namespace {

/// One frame of the main screen while nobody touches it: the strip, the scenery and the effects.
/// Thirty of them a second are its share of a core.
void mainScreenAtRest(benchmark::State& state) {
  walking::Walker walker("bench");
  walker.play("login veteran \n rest 5s \n draw");
  for (auto _ : state) {
    walker.run(1000.0 / 30);
    walker.stage().render();
  }
}
BENCHMARK(mainScreenAtRest)->Unit(benchmark::kMillisecond)->Iterations(480);

}  // namespace
