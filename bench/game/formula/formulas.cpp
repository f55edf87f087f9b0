/*
 * Times one growth formula in three ways: computed by a compiler that is kept, called by its
 * number through ExpressionUtil, and computed after its script has changed.
 */
#include <benchmark/benchmark.h>

#include "core/Console.h"
#include "game/formula/ExpressionUtil.h"
#include "support/Tables.h"
#include "support/TestKeys.h"

namespace {

using namespace game::formula;

const std::string Growth = "n1 * (1 + n2 / 100) + n3";

void evaluateFormula(benchmark::State& state) {
  auto formula = make<Compiler>(Growth);
  // A new n1 each round changes the result: n1 = 1 gives 1 * (1 + 15 / 100) + 3 = 4.15.
  for (double n = 0; auto _ : state) {
    formula->addParam({{"n1", ++n}, {"n2", 15}, {"n3", 3}});
    benchmark::DoNotOptimize(formula->result());
  }
}
BENCHMARK(evaluateFormula);

void numberedFormulaAsTheGameCallsIt(benchmark::State& state) {
  struct Silent : core::ICustomConsole {
    void print(const std::vector<Value>&) override {}
  };
  core::Console::console(core::TestKeys::data(), std::make_shared<Silent>());
  support::Tables tables;
  // The id is the number that the loop below asks for.
  tables.add("FormulaConfig", {{"id", 4}, {"expression", Growth}});
  tables.fill();
  for (int n = 0; auto _ : state)
    benchmark::DoNotOptimize(ExpressionUtil::expression(4, ++n, 15, 3));
}
BENCHMARK(numberedFormulaAsTheGameCallsIt);

void parseFormula(benchmark::State& state) {
  auto formula = make<Compiler>(Growth);
  for (auto _ : state) {
    // Adds or drops a trailing space in turn, so the script differs from the last round's while
    // its meaning stays the same.
    formula->script = formula->script.size() == Growth.size() ? Growth + " " : Growth;
    benchmark::DoNotOptimize(formula->result());
  }
}
BENCHMARK(parseFormula);

}  // namespace
