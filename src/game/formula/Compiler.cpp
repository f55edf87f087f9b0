/*
 * Evaluates a formula's text. The host's numbers are written into `varList` just before each run,
 * and the parsed expression is kept until the text differs or `_hasNewFunctions` is set.
 */
#include "game/formula/Compiler.h"

#include <stdexcept>

#include "game/formula/Expressions.h"

namespace game::formula {

void Compiler::execute() {
  throw std::logic_error("a formula cannot run statements");
}

void Compiler::addParam(std::initializer_list<Variable> param) {
  _param.clear();
  for (const auto& [name, value] : param) _param.emplace_back(&varList.place(name), value.number());
}

void Compiler::addNumbered(std::initializer_list<double> numbers) {
  while (_numbered.size() < numbers.size()) {
    _numbered.push_back(&varList.place("n" + std::to_string(_numbered.size() + 1)));
  }
  _param.clear();
  // `_param` starts empty, so its size is the index of the next number: the first goes to n1, the
  // second to n2.
  for (double number : numbers) _param.emplace_back(_numbered[_param.size()], number);
}

Value Compiler::result() {
  Ref<Compiler> kept(this);
  clearRun();
  for (const auto& [place, number] : _param) *place = number;
  // Taken out while it runs: a listener may ask for a result too.
  std::unique_ptr<Formula> formula = std::move(_parsed);
  if (std::exchange(_hasNewFunctions, false) || !formula || formula->script != script) {
    formula = std::make_unique<Formula>(Formula{script, parse(Expr::check)});
  }
  if (!formula->expression) return {};
  run(formula->expression, true);
  Value result = formula->expression->result();
  // Not reached when the run throws; the next call then parses the text again.
  _parsed = std::move(formula);
  return result;
}

}  // namespace game::formula
