#include <benchmark/benchmark.h>

#include "game/state/rules/OpenPageUtil.h"
#include "support/walking/Samples.h"
#include "support/walking/Walker.h"

namespace {
using namespace game;

constexpr double FrameMs = 1000.0 / 30;

void goHome(walking::Walker& walker) {
  Managers::windows().closeAllWindow();
  OpenPageUtil::openMainScene();
  walker.play("rest 1s \n draw");
}

/// All the work from the tap to the first drawn frame, with the files cached.
void openPage(benchmark::State& state, const PageBase* page) {
  constexpr int MostFrames = 60;
  walking::Walker walker("bench");
  try {
    walker.play(std::string("login veteran \n open ") + page->name() + "\n rest 1s \n draw");
    for (auto _ : state) {
      state.PauseTiming();
      goHome(walker);
      state.ResumeTiming();
      walking::Samples::open(page->name());
      for (int frame = 0; frame < MostFrames && !page->shown(); ++frame) walker.run(FrameMs);
      walker.play("draw");
    }
  } catch (const walking::Failure&) {
    state.SkipWithError("it cannot be opened by itself");
  }
}

}  // namespace

/// Pages are known only once all files' variables stand.
int main(int argc, char** argv) {
  for (const PageBase* page : PageBase::all()) {
    benchmark::RegisterBenchmark((std::string("openPage/") + page->name()).c_str(), openPage, page)
        ->Iterations(5)
        ->Unit(benchmark::kMillisecond);
  }
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
