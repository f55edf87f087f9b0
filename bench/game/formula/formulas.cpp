#include <benchmark/benchmark.h>

#include "game/formula/Compiler.h"

namespace {

using namespace game::formula;

const std::string Growth = "n1 * (1 + n2 / 100) + n3";

void evaluateFormula(benchmark::State& state) {
  auto formula = make<Compiler>(Growth);
  for (double n = 0; auto _ : state) {
    formula->addParam({{"n1", ++n}, {"n2", 15}, {"n3", 3}});
    benchmark::DoNotOptimize(formula->result());
  }
}
BENCHMARK(evaluateFormula);

void parseFormula(benchmark::State& state) {
  auto formula = make<Compiler>(Growth);
  for (auto _ : state) {
    formula->script = formula->script.size() == Growth.size() ? Growth + " " : Growth;
    benchmark::DoNotOptimize(formula->result());
  }
}
BENCHMARK(parseFormula);

}  // namespace
