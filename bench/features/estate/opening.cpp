/*
 * Times the opening of four estate pages, each from its visit until it is shown and drawn, with
 * one shared function that takes the page as an argument.
 */
#include <benchmark/benchmark.h>

#include "game/state/Pages.h"
#include "support/walking/Walker.h"

namespace {
using namespace game;

/// From the visit to the drawn scene.
void openEstateScene(benchmark::State& state, const auto& page) {
  walking::Walker walker("bench");
  walker.play("login veteran");
  for (auto _ : state) {
    page.visit();
    while (!page.shown()) walker.run(33);
    walker.play("draw");
    // The way back to the main scene is not timed; it lets the next round start from there again.
    state.PauseTiming();
    walker.play("settle \n open mainScene \n draw");
    state.ResumeTiming();
  }
}
BENCHMARK_CAPTURE(openEstateScene, tree, pages::estate)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(openEstateScene, cards, pages::estateCards)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(openEstateScene, maze, pages::maze)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(openEstateScene, town, pages::servantTown)->Unit(benchmark::kMillisecond);

}  // namespace
