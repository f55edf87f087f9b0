#include "game/formula/Compiler.h"

#include <stdexcept>

#include "game/formula/Expressions.h"

namespace game::formula {

void Compiler::execute() {
  throw std::logic_error("a formula cannot run statements");
}

void Compiler::addParam(std::initializer_list<Variable> param) {
  _param.clear();
  for (const auto& [name, value] : param) _param.emplace_back(name, value.number());
}

Value Compiler::result() {
  Ref<Compiler> kept(this);
  clearRun();
  for (const auto& [name, number] : _param) varList.put(name, number);
  // Taken out while it runs: a listener may ask for a result too.
  Formula formula = std::exchange(_parsed, {});
  if (std::exchange(_hasNewFunctions, false) || formula.script != script) {
    formula = {script, parse(Expr::check)};
  }
  if (!formula.expression) return {};
  run(formula.expression, true);
  Value result = formula.expression->result();
  _parsed = std::move(formula);
  return result;
}

}  // namespace game::formula
