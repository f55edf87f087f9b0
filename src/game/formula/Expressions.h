#pragma once

#include <optional>

#include "game/formula/Command.h"

namespace game::formula {

class FuncSent;

// The grammar of expressions, from the loosest to the tightest binding. Where an element would only
// hand on the result of a single part, `check` gives that part in its place.

/// A whole expression: an array literal, else a numeric expression, else a boolean one. A numeric
/// expression ends before a comparison: of "a > b" it takes a, and the rest is left over.
class Expr final : public Element<Expr> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  static Ref<Command> checkArray(MainCompiler& compiler, const std::string& scope);
  void run(bool fromBegin) override;

  std::vector<Part> _elements;
};

/// Truth operands with "||" between them. All of them run, whatever the first ones give.
class BoolExpr final : public Element<BoolExpr> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  friend struct OrFactor;
  using Check = Ref<Command>(MainCompiler&, const std::string&);
  static Ref<Command> checkJoined(MainCompiler& compiler, const std::string& scope,
                                  std::string_view joint, Check* checkOperand);
  void run(bool fromBegin) override;

  std::vector<Part> _operands;
  bool _isAny = true;  ///< else it takes all of them
};

/// The same with "&&".
struct OrFactor {
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");
};

/// Truth operands, "!" before some of them, with "==" and "!=" between them.
class AndFactor final : public Element<AndFactor> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  void run(bool fromBegin) override;

  std::vector<Part> _operands;
  std::vector<bool> _isTurned;  ///< a != b is a == !b
};

/// A boolean expression in parentheses, or a numeric one, perhaps compared with a second.
class BoolFactor final : public Element<BoolFactor> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  using Relation = bool(const Value&, const Value&);
  static Relation* takeRelation(MainCompiler& compiler);
  void run(bool fromBegin) override;

  std::vector<Part> _operands;
  Relation* _relation = nullptr;
};

/// Terms with "+" and "-" between them; "+" also joins texts.
class NumbExpr final : public Element<NumbExpr> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  struct Summand {
    Part part;
    bool isPlus;
  };
  void run(bool fromBegin) override;
  bool addTerm(const Value& value, bool isPlus);

  std::vector<Summand> _terms;
};

/// Factors with "*" and "/" between them.
class Term final : public Element<Term> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  struct Operand {
    Part part;
    bool isTimes;
  };
  void run(bool fromBegin) override;
  bool multiply(const Value& value, bool isTimes);

  std::vector<Operand> _factors;
};

/// A name where it stands in the text. Its key is the scope in which it was read and the name; a
/// variable or function of that name in an outer scope is found too.
class Iden final : public runtime::Counted {
 public:
  Iden(MainCompiler& compiler, std::string key);
  static Ref<Iden> check(MainCompiler& compiler, const std::string& scope = "");

  const std::string& result() const { return _key; }
  /// The variable that has a value, or nothing.
  Value* variable() const;
  /// The variable of the name's own scope.
  Value& ownVariable() const { return *_variables.front(); }
  /// A copy of the user function, or nothing.
  Ref<FuncSent> getFunction() const;

 private:
  MainCompiler* _compiler;
  std::string _key;
  std::vector<Value*> _variables;  ///< from the own scope outward
};

/// One operand with its sign: a literal, a variable, an array's element, a call, or a numeric
/// expression in parentheses.
class Factor final : public Element<Factor> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");

 private:
  bool checkOperand(MainCompiler& compiler, const std::string& scope);
  void run(bool fromBegin) override;
  void readVariable(bool fromBegin);
  void setSigned(const Value& value);

  bool _isPlus = true;
  Value _literal;
  Part _operand;  ///< a call, or what stands in parentheses
  Ref<Iden> _iden;
  Part _index;
};

/// The position that a number names in an array, if it is a whole one.
std::optional<std::size_t> arrayIndex(const Value& number);

}  // namespace game::formula
