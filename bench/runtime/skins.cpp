/*
 * Measures how long skins take to come out of markup: one more from a library that is already
 * loaded, and the first from a library loaded anew in each pass. Both use the same screen, so the
 * difference shows what loading and first use cost.
 */
#include <benchmark/benchmark.h>

#include "runtime/symbols/SymbolLibrary.h"

namespace runtime {
namespace {

/// A library of as many screens, each with 40 parts: buttons, texts, cells and pictures.
std::string screens(int count) {
  // The inner loop turns nine times and gives 36 parts; panel, title, well and close button make
  // them 40.
  return "<skins><each n='1.." + std::to_string(count) + R"('>
    <clip name="Screen{n}">
      <panel size="600 800"/><title at="120 14" label="背包{n}"/><well at="24 88" size="552 600"/>
      <each i="1..9">
        <cell name="cell{i}" at="{i*40} 100"/>
        <text name="name{i}" at="{i*40} 200" size="90" font="18" align="center"/>
        <text name="count{i}" at="{i*40} 230" size="90" font="18" color="dim"/>
        <button name="go{i}" at="40 {i*64}" tone="jade" label="强化"/>
      </each>
      <close name="closeBtn" at="540 8"/>
    </clip></each></skins>)";
}

void createSkin(benchmark::State& state) {
  auto library = make<SymbolLibrary>();
  library->loadPacked(SymbolLibrary::packed(screens(1)));
  // Creating one ahead of the loop reports a missing skin and keeps work that only the first
  // creation does out of the timing.
  if (!library->createNode("Screen1")) state.SkipWithError("no skin");
  for (auto _ : state) benchmark::DoNotOptimize(library->createNode("Screen1"));
}
BENCHMARK(createSkin)->Name("skins: create one of 40 parts")->Unit(benchmark::kMicrosecond);

void createFirst(benchmark::State& state) {
  std::string packed = SymbolLibrary::packed(screens(1));
  for (auto _ : state) {
    auto library = make<SymbolLibrary>();
    library->loadPacked(packed);
    benchmark::DoNotOptimize(library->createNode("Screen1"));
  }
}
BENCHMARK(createFirst)
    ->Name("skins: load the library and create the first")
    ->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace runtime
