/*
 * Collects the functions that a new interpreter starts with: three objects made here, and one
 * FunctionBase for each entry of the number, conversion, text and array tables. Delay and Pi
 * implement IFunction themselves because they do not run their arguments. The position rule that
 * text and array functions need is here too.
 */
#include "game/formula/SystemFunctions.h"

#include <numbers>

#include "game/formula/MainCompiler.h"

namespace game::formula {
namespace {

/// Pauses the program. It goes on with no value.
class Delay final : public IFunction {
 public:
  Value call(std::span<const Part>) override {
    // The state, not the value, tells the caller of the pause; it stays DELAY until
    // callFromDelay() is called.
    _state = Command::DELAY;
    return {};
  }
  Value callFromDelay() override {
    _state = Command::NORMAL;
    return {};
  }
  // A copy has a state of its own, so one place in the text can be paused without the others.
  Ref<IFunction> copy() const override { return make<Delay>(); }
  std::string name() const override { return "delay"; }
  Command::State state() const override { return _state; }

 private:
  Command::State _state = Command::NORMAL;
};

/// Does not even look at its arguments.
class Pi final : public IFunction {
 public:
  Value call(std::span<const Part>) override { return std::numbers::pi; }
  Value callFromDelay() override { return {}; }
  Ref<IFunction> copy() const override { return make<Pi>(); }
  std::string name() const override { return "Math.pi"; }
  Command::State state() const override { return Command::NORMAL; }
};

/// Tells the interpreter's listeners the texts of its arguments.
Ref<IFunction> trace(MainCompiler& compiler) {
  // The interpreter's own table holds this function, so a counted reference to the interpreter
  // would keep it alive in a circle.
  return make<FunctionBase>("trace", [&compiler](const Arguments& a) -> Value {
    std::string line;
    for (std::size_t i = 0; i < a.size(); ++i) line += (i ? "\t" : "") + a.text(i);
    compiler.dispatch(make<CompilerEvent>(CompilerEvent::PRINT, line));
    return {};
  });
}

}  // namespace

std::vector<Ref<IFunction>> systemFunctions(MainCompiler& compiler) {
  std::vector<Ref<IFunction>> all = {trace(compiler), make<Delay>(), make<Pi>()};
  for (auto table : {numberFunctions(), conversionFunctions(), textFunctions(), arrayFunctions()}) {
    for (const SystemFunction& fn : table) all.push_back(make<FunctionBase>(fn.name, fn.compute));
  }
  return all;
}

std::size_t positionIn(std::size_t size, double position) {
  // Not-a-number would pass through the clamp, and converting it to an integer is undefined.
  if (std::isnan(position)) return 0;
  double end = static_cast<double>(size);
  position = std::trunc(position);
  if (position < 0) position += end;
  // With a size of 5, -2 gives 3, -7 gives 0 and 9 gives 5. The end itself is a possible result,
  // so callers must not read an element there unchecked.
  return static_cast<std::size_t>(std::clamp(position, 0.0, end));
}

}  // namespace game::formula
