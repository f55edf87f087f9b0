/*
 * Measures what one frame costs while sixty timers are running, with a period as long as the frame
 * and with a far longer one.
 */
#include <benchmark/benchmark.h>

#include "core/time/EnterFrameMgr.h"
#include "core/time/SimpleTimer.h"
#include "runtime/devices/Device.h"
#include "runtime/display/Frames.h"

namespace core {
namespace {

struct Ticker : runtime::Counted {
  void tick(int periods) { count += periods; }
  int count = 0;
};

/// One frame of 33 ms with 60 timers that run, of the given period.
void frameWithTimers(benchmark::State& state) {
  auto clock = make<runtime::SteppedClock>();
  runtime::device<runtime::Clock>() = clock;
  Managers::enterframes().init();
  std::vector<Ref<Ticker>> tickers;
  for (int i = 0; i < 60; ++i) {
    tickers.push_back(make<Ticker>());
    Managers::timers().add({tickers.back(), &Ticker::tick}, double(state.range(0)));
  }
  for (auto _ : state) {
    // The clock is moved by hand, so a frame lasts 33 ms however fast the loop runs. A period of
    // 10000 spans about 303 frames.
    clock->time += 33;
    runtime::Frames::instance().fire();
  }
  Managers::dispose();
}
BENCHMARK(frameWithTimers)->Arg(33)->Arg(10000);

}  // namespace
}  // namespace core
