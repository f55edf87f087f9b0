#pragma once

#include "game/formula/Expressions.h"
#include "game/formula/IFunction.h"

namespace game::formula {

/// name(argument, …): a call, as a statement or within an expression. Built-in functions come
/// first; a name that nobody defined does nothing and gives no value.
class CallSent final : public Element<CallSent> {
 public:
  using Element::Element;
  CallSent(const CallSent& other);
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  void run(bool fromBegin) override;
  void runFunction(bool fromBegin);

  Ref<Iden> _iden;
  std::vector<Part> _params;
  Ref<IFunction> _sf;  ///< the built-in function of that name
  Part _fn;            ///< the copy of the user function that serves this call
};

/// A parameter of a user function, perhaps with a default.
class Param final : public Element<Param> {
 public:
  using Element::Element;
  static Ref<Param> check(MainCompiler& compiler, const std::string& scope);

  /// The caller's expression for it, or nothing.
  void setInput(const Part* input) { _input = input; }

 private:
  void run(bool fromBegin) override;

  Ref<Iden> _iden;
  Part _expr;
  const Part* _input = nullptr;
};

/// function name(parameter, …) { … }
///
/// All calls of a function share its variables, also those that run within each other.
class FuncSent final : public Element<FuncSent> {
 public:
  using Element::Element;
  static Ref<FuncSent> check(MainCompiler& compiler, const std::string& scope);

  /// With its scope.
  const std::string& name() const { return _iden->result(); }
  /// The argument expressions of the call.
  void setInput(std::span<const Part> input) { _input = input; }

 private:
  bool checkParameters(MainCompiler& compiler, const std::string& scope);
  void run(bool fromBegin) override;

  Ref<Iden> _iden;
  std::vector<Part> _steps;  ///< the parameters, then the body if there is one
  std::size_t _parameters = 0;
  std::span<const Part> _input;
};

/// return, return value: ends the function, or the program.
class Return final : public Element<Return> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope);

 private:
  void run(bool fromBegin) override;

  Part _expr;
};

}  // namespace game::formula
