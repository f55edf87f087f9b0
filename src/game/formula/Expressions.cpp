/*
 * Parses expressions by recursive descent and runs them. Each `check` takes tokens from the
 * compiler's `PartList` and builds an element, whose `run` later evaluates the parts and leaves
 * the value in `_result`. Truth operands lead from `BoolExpr` through `AndFactor` and `BoolFactor`
 * down to `NumbExpr`, `Term` and `Factor`, and parentheses lead back up. When a part pauses, `run`
 * returns early; elements with several parts find their place again by `_runAt`.
 */
#include "game/formula/Expressions.h"

#include "game/formula/Calls.h"
#include "game/formula/MainCompiler.h"

namespace game::formula {

Ref<Command> Expr::check(MainCompiler& compiler, const std::string& scope) {
  if (compiler.partList().isNext("[")) return checkArray(compiler, scope);
  // A numeric expression gives nothing when its first term is missing, as in "!a"; then the
  // boolean one gets its turn.
  if (Ref<Command> number = NumbExpr::check(compiler, scope)) return number;
  return BoolExpr::check(compiler, scope);
}

Ref<Command> Expr::checkArray(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto array = make<Expr>(compiler);
  parts.take("[");
  while (!parts.isEmpty() && !parts.isNext("]")) {
    Ref<Command> element = check(compiler, scope);
    // The "]" is only looked at here and ends the loop, so "[1,]" gives one element.
    bool isDone = element && (parts.take(",") || parts.isNext("]"));
    if (!isDone) return array->fail(BadExpression);
    array->_elements.emplace_back(element);
  }
  parts.take("]");
  return array;
}

void Expr::run(bool fromBegin) {
  if (!runParts(_elements, fromBegin)) return;
  // Each run makes a new list: arrays are shared, so a reused one would change results handed out
  // before.
  auto array = make<List>();
  for (const Part& element : _elements) array->push(element->result());
  _result = array;
}

Ref<Command> BoolExpr::check(MainCompiler& compiler, const std::string& scope) {
  return checkJoined(compiler, scope, "||", OrFactor::check);
}

Ref<Command> OrFactor::check(MainCompiler& compiler, const std::string& scope) {
  return BoolExpr::checkJoined(compiler, scope, "&&", AndFactor::check);
}

// Reads one level of the grammar for either joint, with `checkOperand` as the next tighter one: "a
// || b && c" becomes an "||" of a and the "&&" of b and c. A lone operand is returned unwrapped.
Ref<Command> BoolExpr::checkJoined(MainCompiler& compiler, const std::string& scope,
                                   std::string_view joint, Check* checkOperand) {
  // Made before the operand is read, so that it bears the line on which the expression starts.
  auto joined = make<BoolExpr>(compiler);
  joined->_isAny = joint == "||";
  Ref<Command> operand = checkOperand(compiler, scope);
  if (!operand || !compiler.partList().isNext(joint)) return operand;
  joined->_operands.emplace_back(operand);
  while (compiler.partList().take(joint)) {
    operand = checkOperand(compiler, scope);
    if (!operand) return joined->fail(BadExpression);
    joined->_operands.emplace_back(operand);
  }
  return joined;
}

void BoolExpr::run(bool fromBegin) {
  if (!runParts(_operands, fromBegin)) return;
  auto isTrue = [](const Part& operand) { return operand->result().flag(); };
  _result =
      _isAny ? std::ranges::any_of(_operands, isTrue) : std::ranges::all_of(_operands, isTrue);
}

Ref<Command> AndFactor::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  std::size_t start = parts.position();
  auto factor = make<AndFactor>(compiler);
  for (bool isTurned = false;;) {
    // A "!=" before the operand and its own "!" cancel out: "(a) != !b" is kept as a and b,
    // neither of them turned.
    isTurned ^= parts.take("!");
    Ref<Command> operand = BoolFactor::check(compiler, scope);
    if (!operand && factor->_operands.empty()) {
      // Gives back a "!" that was taken, so the caller finds the list as it was.
      parts.goBack(start);
      return nullptr;
    }
    if (!operand) return factor->fail(BadExpression);
    factor->_operands.emplace_back(operand);
    factor->_isTurned.push_back(isTurned);
    // Noted before the mark is taken below; it turns the operand that follows.
    isTurned = parts.isNext("!=");
    if (!parts.take("==") && !parts.take("!=")) break;
  }
  return factor;
}

void AndFactor::run(bool fromBegin) {
  if (!runParts(_operands, fromBegin)) return;
  // Starting from true lets the first operand stand for itself. The rest compare from left to
  // right: true, false, false goes true, false, true.
  bool value = true;
  for (std::size_t i = 0; i < _operands.size(); ++i) {
    value = value == (_operands[i]->result().flag() != _isTurned[i]);
  }
  _result = value;
}

Ref<Command> BoolFactor::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  // At the end of the list nothing is reported here; with tokens left, a missing operand is an
  // error.
  if (parts.isEmpty()) return nullptr;
  auto factor = make<BoolFactor>(compiler);
  if (parts.take("(")) {
    Ref<Command> inner = BoolExpr::check(compiler, scope);
    if (!inner) return factor->fail(BadExpression);
    return parts.take(")") ? inner : factor->fail(NoRightParenthesis);
  }
  Ref<Command> left = NumbExpr::check(compiler, scope);
  if (!left) return factor->fail(BadExpression);
  factor->_operands.emplace_back(left);
  factor->_relation = takeRelation(compiler);
  if (factor->_relation) {
    Ref<Command> right = NumbExpr::check(compiler, scope);
    if (!right) return factor->fail(BadExpression);
    factor->_operands.emplace_back(right);
  }
  return factor;
}

// Takes the comparison mark in front and gives its function. Without one it gives null, and `run`
// uses the truth value of the left side.
BoolFactor::Relation* BoolFactor::takeRelation(MainCompiler& compiler) {
  static constexpr std::pair<std::string_view, Relation*> Relations[] = {
      {"==", [](const Value& a, const Value& b) { return runtime::looselyEqual(a, b); }},
      {"!=", [](const Value& a, const Value& b) { return !runtime::looselyEqual(a, b); }},
      {"<", [](const Value& a, const Value& b) { return compare(a, b) < 0; }},
      {"<=", [](const Value& a, const Value& b) { return compare(a, b) <= 0; }},
      {">", [](const Value& a, const Value& b) { return compare(a, b) > 0; }},
      {">=", [](const Value& a, const Value& b) { return compare(a, b) >= 0; }},
  };
  for (const auto& [mark, relation] : Relations) {
    if (compiler.partList().take(mark)) return relation;
  }
  return nullptr;
}

void BoolFactor::run(bool fromBegin) {
  if (!runParts(_operands, fromBegin)) return;
  const Value& left = _operands[0]->result();
  _result = _relation ? _relation(left, _operands[1]->result()) : left.flag();
}

Ref<Command> NumbExpr::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto expression = make<NumbExpr>(compiler);
  do {
    // The loop's condition only looks at the sign and leaves it to be taken here, so a leading one
    // as in "-a + b" is read the same way.
    bool isPlus = parts.takeSign();
    Ref<Command> term = Term::check(compiler, scope);
    // Without a first term the caller may try something else, but behind a sign a term must
    // follow.
    if (!term) return expression->_terms.empty() ? nullptr : expression->fail(BadExpression);
    expression->_terms.push_back({term, isPlus});
  } while (parts.isNext("+") || parts.isNext("-"));
  return expression;
}

void NumbExpr::run(bool fromBegin) {
  // The sum so far stays in `_result` over a pause, so only a run from the beginning may reset it.
  if (fromBegin) {
    _runAt = 0;
    _result = 0.0;
  }
  for (; _runAt < _terms.size(); ++_runAt) {
    const auto& [part, isPlus] = _terms[_runAt];
    if (!runPart(part, fromBegin)) return;
    if (!addTerm(part->result(), isPlus)) return error(WrongKind);
  }
}

/// False when a value of this kind cannot stand here.
bool NumbExpr::addTerm(const Value& value, bool isPlus) {
  bool isFirst = _runAt == 0;
  switch (value.kind()) {
    case Value::Kind::None:
      // The sum so far is dropped but the terms behind still run; a number added to none gives
      // not-a-number.
      _result = Value();
      return true;
    case Value::Kind::Flag:
      // A lone truth value stays one. In any later place it counts as a number.
      if (isFirst) {
        _result = value;
        return true;
      }
      [[fallthrough]];
    case Value::Kind::Integer:
    case Value::Kind::Real:
      // Subtraction adds the negated number, which leaves the choice between adding and joining to
      // `add`.
      _result = add(_result, isPlus ? value : Value(-value.number()));
      return true;
    case Value::Kind::Text:
      // A first text replaces the 0 that the sum starts from, which would otherwise be joined in
      // front of it.
      if (isPlus) _result = isFirst ? value : add(_result, value);
      return isPlus;
    default:
      // An array can only stand first; a number or text behind it is joined to its text by `add`.
      if (isPlus && isFirst) _result = value;
      return isPlus && isFirst;
  }
}

Ref<Command> Term::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto term = make<Term>(compiler);
  Ref<Command> factor = Factor::check(compiler, scope);
  if (!factor || !(parts.isNext("*") || parts.isNext("/"))) return factor;
  term->_factors.push_back({factor, true});
  while (parts.isNext("*") || parts.isNext("/")) {
    // Takes exactly one mark: "/" is tried only when there was no "*", and makes this false.
    bool isTimes = parts.take("*") || !parts.take("/");
    factor = Factor::check(compiler, scope);
    if (!factor) return term->fail(BadExpression);
    term->_factors.push_back({factor, isTimes});
  }
  return term;
}

void Term::run(bool fromBegin) {
  if (fromBegin) {
    _runAt = 0;
    // Starting from 1 lets the first factor be multiplied in like the others: 6 / 4 * 2 goes 1, 6,
    // 1.5, 3.
    _result = 1.0;
  }
  for (; _runAt < _factors.size(); ++_runAt) {
    const auto& [part, isTimes] = _factors[_runAt];
    if (!runPart(part, fromBegin)) return;
    if (!multiply(part->result(), isTimes)) return error(WrongKind);
  }
}

/// False when a value of this kind cannot stand here.
bool Term::multiply(const Value& value, bool isTimes) {
  if (value.isNumber()) {
    double number = toNumber(_result);
    _result = isTimes ? number * value.number() : number / value.number();
    return true;
  }
  // None replaces the product at any place, other kinds only as the first factor. A first text is
  // converted by the next step, while 2 * "4" is an error.
  bool fits = value.isNone() || _runAt == 0;
  if (fits) _result = value;
  return fits;
}

Iden::Iden(MainCompiler& compiler, std::string key) : _compiler(&compiler), _key(std::move(key)) {
  // The places are looked up once, while parsing, and kept as pointers from the own scope outward.
  // They must stay put in `varList` as long as this name is used.
  for (const std::string& name : lookupNames(_key)) {
    _variables.push_back(&compiler.varList.place(name));
  }
}

Ref<Iden> Iden::check(MainCompiler& compiler, const std::string& scope) {
  auto name = compiler.partList().takeMarked(CheckWord::Name);
  return name ? make<Iden>(compiler, scope + name->heldText()) : nullptr;
}

Value* Iden::variable() const {
  for (Value* variable : _variables) {
    // None counts as unset, so an inner variable without a value lets the outer one show through.
    if (!variable->isNone()) return variable;
  }
  return nullptr;
}

Ref<FuncSent> Iden::getFunction() const {
  for (const std::string& name : lookupNames(_key)) {
    // Looked up at each call, so a function added after this name was parsed is found. The copy
    // has its own run state, which a function that calls itself needs.
    if (Ref<FuncSent> function = _compiler->functionList.getValue(name)) {
      return function->copy().as<FuncSent>();
    }
  }
  return nullptr;
}

Ref<Command> Factor::check(MainCompiler& compiler, const std::string& scope) {
  auto factor = make<Factor>(compiler);
  factor->_isPlus = compiler.partList().takeSign();
  if (!factor->checkOperand(compiler, scope)) return nullptr;
  // A call or parenthesis without a minus needs no factor around it. Literals and variables are no
  // elements themselves, so they keep theirs.
  return factor->_operand && factor->_isPlus ? factor->_operand.element() : factor;
}

bool Factor::checkOperand(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  if (parts.take("(")) {
    _operand = NumbExpr::check(compiler, scope);
    if (!_operand) {
      error(BadExpression);
    } else if (!parts.take(")")) {
      error(NoRightParenthesis);
    }
    return bool(_operand);
  }
  if (auto literal = parts.takeMarked(CheckWord::Literal)) {
    _literal = *literal;
    return true;
  }
  // Tried before a plain name, and must leave the list untouched when it gives nothing, or the
  // name below would be lost.
  _operand = CallSent::check(compiler, scope);
  if (_operand) return true;
  _iden = Iden::check(compiler, scope);
  if (_iden && parts.take("[")) {
    _index = NumbExpr::check(compiler, scope);
    if (!_index || !parts.take("]")) error(BadExpression);
  }
  return bool(_iden);
}

void Factor::run(bool fromBegin) {
  // An error further on leaves this none as the result.
  _result = Value();
  if (_iden) return readVariable(fromBegin);
  if (_operand && !runPart(_operand, fromBegin)) return;
  setSigned(_operand ? _operand->result() : _literal);
}

void Factor::readVariable(bool fromBegin) {
  const Value* variable = _iden->variable();
  bool isElement = _index && variable && variable->kind() == Value::Kind::List;
  // The index runs only for an array. After a pause it must go on whatever the variable holds by
  // now, since nothing else here can have paused.
  if ((isElement || !fromBegin) && !runPart(_index, fromBegin)) return;
  variable = _iden->variable();  // the index may have called a function that changed it
  if (!variable) return error(UndefinedVariable);
  Ref<List> array = _index ? variable->list() : nullptr;
  // For a value that is no array the index is ignored.
  if (!array) return setSigned(*variable);
  if (!_isPlus) return error(WrongKind);
  // An index that is negative or has a fraction leaves the result none.
  if (auto index = arrayIndex(_index->result())) _result = array->at(*index);
}

void Factor::setSigned(const Value& value) {
  // A minus is ignored on none and refused on a text or an array.
  if (_isPlus || value.isNone()) {
    _result = value;
  } else if (value.isNumber()) {
    _result = -value.number();
  } else {
    error(WrongKind);
  }
}

std::optional<std::size_t> arrayIndex(const Value& number) {
  double index = toNumber(number);
  // Not-a-number fails the first comparison and gives nothing, like -1 and 1.5. Infinity passes as
  // whole, so it is cut to `Most` before the cast, which is undefined for a double out of range.
  bool isWhole = index >= 0 && index == std::floor(index);
  constexpr double Most = 1e15;  // fits every size
  return isWhole ? std::optional(static_cast<std::size_t>(std::min(index, Most))) : std::nullopt;
}

}  // namespace game::formula
