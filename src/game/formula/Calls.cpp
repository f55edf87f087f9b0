/*
 * Parses and runs calls, function definitions and return. Each check reads from the compiler's
 * part list and gives null if the text is something else, or a failure if it starts right and goes
 * wrong. At run time CallSent hands its unevaluated arguments to the function, whose Param steps
 * evaluate them into its variables before the body runs. With fromBegin false, a run continues
 * where it was interrupted, so unfinished work stays in the members.
 */
#include "game/formula/Calls.h"

#include "game/formula/MainCompiler.h"
#include "game/formula/Statements.h"

namespace game::formula {

// _fn is left out, so a copy starts with no call in progress; the built-in function is copied
// because it has a state of its own.
CallSent::CallSent(const CallSent& other)
    : Element(other),
      _iden(other._iden),
      _params(other._params),
      _sf(other._sf ? other._sf->copy() : nullptr) {}

Ref<Command> CallSent::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  // A name counts as a call only with "(" right behind it; otherwise nothing is taken and another
  // rule can read the name.
  if (!parts.isNextMarked(CheckWord::Name) || !parts.isNext("(", 1)) return nullptr;
  auto call = make<CallSent>(compiler);
  call->_iden = Iden::check(compiler, scope);
  parts.take("(");
  while (!parts.take(")")) {
    Ref<Command> argument = Expr::check(compiler, scope);
    if (!argument) return call->fail(BadExpression);
    call->_params.emplace_back(argument);
    // A comma may also stand before the closing bracket, as in f(1,).
    bool isDone = parts.take(",") || parts.isNext(")") || parts.isEmpty();
    if (!isDone) return call->fail(IncompleteStatement);
  }
  parts.take(";");
  auto builtIn = compiler.systemFunction.getValue(lookupNames(call->_iden->result()).back());
  if (builtIn) call->_sf = builtIn->copy();
  return call;
}

void CallSent::run(bool fromBegin) {
  if (!_sf) return runFunction(fromBegin);
  _result = fromBegin ? _sf->call(_params) : _sf->callFromDelay();
  _state = _sf->state();
}

void CallSent::runFunction(bool fromBegin) {
  _result = Value();
  if (fromBegin) {
    Ref<FuncSent> function = _iden->getFunction();
    if (function) function->setInput(_params);
    // Assigned even when no function was found, which drops one left over from an interrupted
    // call.
    _fn = function;
  }
  if (!_fn) return;
  MainCompiler::Depth depth(*_compiler);
  if (!runPart(_fn, fromBegin)) return;
  _result = _fn->result();
  // Released only once finished; until then a resumed run needs the same function.
  _fn = nullptr;
}

Ref<Param> Param::check(MainCompiler& compiler, const std::string& scope) {
  auto param = make<Param>(compiler);
  param->_iden = Iden::check(compiler, scope);
  if (!param->_iden) return nullptr;
  if (compiler.partList().take("=")) {
    param->_expr = Expr::check(compiler, scope);
    if (!param->_expr) return param->fail(BadExpression);
  }
  return param;
}

void Param::run(bool fromBegin) {
  // The caller's expression goes before the default. For f(a, b = 2), the call f(1) gives 1 and 2,
  // while f() fails at a.
  const Part& source = _input ? *_input : _expr;
  if (!source) return error(WrongArgumentCount);
  if (runPart(source, fromBegin)) _iden->ownVariable() = source->result();
}

Ref<FuncSent> FuncSent::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto function = make<FuncSent>(compiler);
  if (!parts.take(KeyWord::FUNCTION)) return nullptr;
  function->_iden = Iden::check(compiler, scope);
  if (!function->_iden) return function->fail(BadIdentifier);
  std::string bodyScope = function->name() + "::" + scope;
  if (!parts.take("(") || !function->checkParameters(compiler, bodyScope)) {
    return function->fail(IncompleteStatement);
  }
  // Counted before the body joins _steps; run later tells from this number whether there is a
  // body.
  function->_parameters = function->_steps.size();
  if (!parts.isNext("{")) return function;
  if (Part body = Sentences::checkBlock(compiler, function->lineNum, bodyScope)) {
    function->_steps.push_back(body);
  }
  return function;
}

bool FuncSent::checkParameters(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  while (!parts.take(")")) {
    Ref<Param> param = Param::check(compiler, scope);
    if (!param) return false;
    _steps.emplace_back(param);
    // The comma between parameters is optional.
    parts.take(",");
  }
  return true;
}

void FuncSent::run(bool fromBegin) {
  _result = Value();
  // Only surplus arguments are refused here; a missing one is left to its Param, which may have a
  // default.
  if (_input.size() > _parameters) return error(WrongArgumentCount);
  for (std::size_t i = 0; fromBegin && i < _input.size(); ++i) {
    // These are pointers into the calling CallSent's _params, which must stay unchanged until the
    // run ends.
    _steps[i].element().as<Param>()->setInput(&_input[i]);
  }
  if (!runParts(_steps, fromBegin)) return;
  if (_steps.size() > _parameters) _result = _steps.back()->result();
}

Ref<Command> Return::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto sentence = make<Return>(compiler);
  if (!parts.take(KeyWord::RETURN)) return nullptr;
  if (!parts.isEmpty() && !parts.isNext(";") && !parts.isNext("}")) {
    sentence->_expr = Expr::check(compiler, scope);
    if (!sentence->_expr) return sentence->fail(BadExpression);
  }
  parts.take(";");
  return sentence;
}

void Return::run(bool fromBegin) {
  if (_expr && !runPart(_expr, fromBegin)) return;
  if (_expr) _result = _expr->result();
  // Set only after the value is complete, so an interrupted expression is resumed before the
  // return takes effect.
  _state = RETURN;
}

}  // namespace game::formula
