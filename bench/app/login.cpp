#include <benchmark/benchmark.h>

#include "support/walking/Walker.h"

namespace {

/// All the work from a restart to the first scene, drawn; the stand-in server's is part of it.
void restartIntoTheGame(benchmark::State& state) {
  walking::Walker walker("bench");
  walker.play("login veteran");
  for (auto _ : state) walker.play("login veteran \n draw");
}
BENCHMARK(restartIntoTheGame)->Unit(benchmark::kMillisecond);

}  // namespace
