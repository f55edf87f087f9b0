#pragma once

#include <initializer_list>

#include "game/formula/MainCompiler.h"

namespace game::formula {

/// A variable that the host gives to a formula: {"n1", 12}.
struct Variable {
  std::string name;
  Value value;
};

/// Evaluates a text as one expression. What stands behind the expression is not read. The text is
/// parsed once, however often it is evaluated.
class Compiler final : public MainCompiler {
 public:
  using MainCompiler::MainCompiler;

  /// A formula is no program: always throws.
  [[noreturn]] void execute() override;
  /// Replaces the variables. Their values are converted to numbers.
  void addParam(std::initializer_list<Variable> param);
  /// The same for the variables n1, n2 and so on, whose places it keeps.
  void addNumbered(std::initializer_list<double> numbers);
  /// No value when the text does not parse. An error while running leaves what was reached.
  Value result();

 private:
  struct Formula {
    std::string script;
    Ref<Command> expression;
  };

  std::vector<std::pair<Value*, double>> _param;  // places in `varList`
  std::vector<Value*> _numbered;
  std::unique_ptr<Formula> _parsed;
};

}  // namespace game::formula
