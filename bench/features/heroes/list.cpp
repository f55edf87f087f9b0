/*
 * Times the hero list of a hoarding player: building and drawing it afresh, and drawing single
 * frames while it rolls. Both benchmarks log in and open the heroes page first.
 */
#include <benchmark/benchmark.h>

#include "features/heroes/HeroView.h"
#include "support/walking/Measuring.h"

namespace {

using namespace game;

constexpr double FrameMs = 1000.0 / 30;

void logInWith300Heroes(walking::Walker& walker) {
  walking::logInHoarder(walker);
  walker.play("open heroes \n rest 1s");
}

/// From nothing to the drawn list; its pictures are in the cache.
void openHeroList(benchmark::State& state) {
  walking::Walker walker("bench");
  logInWith300Heroes(walker);
  for (auto _ : state) {
    const auto list = make<features::heroes::HeroView>();
    list->refresh({});
    walker.stage().addChild(list);
    walker.stage().render();
    // Taking the list off the stage, and the render without it, are not timed.
    state.PauseTiming();
    DisplayRemover::removeFromParent(list);
    walker.stage().render();
    state.ResumeTiming();
  }
}
BENCHMARK(openHeroList)->Unit(benchmark::kMillisecond);

// A frame passes between the move and the release, so the drag takes time instead of happening at
// once.
void fling(walking::Walker& walker, double by) {
  walker.stage().pressPointer(320, 480);
  walker.stage().movePointer(320, 480 + by);
  walker.run(FrameMs);
  walker.stage().releasePointer(320, 480 + by);
}

/// One drawn frame of the list while it rolls on after a fast drag.
void flingHeroList(benchmark::State& state) {
  constexpr int FramesOfAFling = 20, FlingsOneWay = 4;
  walking::Walker walker("bench");
  logInWith300Heroes(walker);
  int frame = 0;
  for (auto _ : state) {
    if (frame % FramesOfAFling == 0) {
      state.PauseTiming();
      // Four flings go one way and four go back. Frame 100 belongs to fling 5, and 5 / 4 is 1,
      // which is odd, so it drags by +80.
      const bool onwards = frame / FramesOfAFling / FlingsOneWay % 2 == 0;
      fling(walker, onwards ? -80 : 80);
      state.ResumeTiming();
    }
    ++frame;
    walker.run(FrameMs);
    walker.stage().render();
  }
}
BENCHMARK(flingHeroList)->Unit(benchmark::kMillisecond);

}  // namespace
