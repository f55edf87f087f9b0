/*
 * Parses statements out of the interpreter's token list and runs them in a way that lets a program
 * pause in the middle. A statement's check() gives null without using up tokens when another kind
 * of statement comes next, so the kinds can be tried in turn. run(true) starts from the beginning,
 * while run(false) goes on where the last run paused, which lists, ifs and loops remember in
 * _runAt. Pauses, returns and jumps travel upwards as states: a list stops at the first state that
 * is not NORMAL, an if hands on the state of its branch, and a loop uses up break and continue.
 */
#include "game/formula/Statements.h"

#include <limits>

#include "game/formula/Calls.h"
#include "game/formula/MainCompiler.h"

namespace game::formula {
namespace {

/// The statement of whichever kind comes next.
Ref<Command> checkStatement(MainCompiler& compiler, const std::string& scope) {
  // EvalSent has to come before CallSent, as both can start with a name. It gives the tokens back
  // when no "=" follows, and the call can then take them.
  for (auto check : {VarSent::check, EvalSent::check, IfSent::check, ForSent::check,
                     CallSent::check, Return::check, Break::check, Continue::check}) {
    if (Ref<Command> statement = check(compiler, scope)) return statement;
  }
  return nullptr;
}

}  // namespace

Ref<Command> Sentences::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto list = make<Sentences>(compiler);
  while (!parts.isEmpty() && !parts.isNext("}")) {
    // Noted before the checks, since they may move the position or empty the tokens.
    std::uint32_t line = parts.line();
    if (Ref<FuncSent> function = FuncSent::check(compiler, scope)) {
      compiler.functionList.put(function->name(), function);
    } else if (Ref<Command> statement = checkStatement(compiler, scope)) {
      list->_sentList.emplace_back(statement);
    } else {
      // This also ends the loop, because an error empties the token list.
      compiler.error(line, NoStatement);
    }
  }
  // A text of nothing but function definitions gives null as well; those are already in the table
  // by now.
  return list->_sentList.empty() ? nullptr : list;
}

Part Sentences::checkBlock(MainCompiler& compiler, std::uint32_t line, const std::string& scope) {
  // Parsing simply continues after a missing brace: the error has emptied the tokens, so nothing
  // more is found, and the second error below is not told.
  if (!compiler.partList().take("{")) compiler.error(line, IncompleteStatement);
  Part block = check(compiler, scope);
  if (!compiler.partList().take("}")) compiler.error(line, NoRightBrace);
  return block;
}

void Sentences::run(bool fromBegin) {
  if (fromBegin) _runAt = 0;
  _result = Value();
  for (; _runAt < _sentList.size(); ++_runAt) {
    const Part& sentence = _sentList[_runAt];
    // Only the sentence that paused is continued with false; the ones after it are started anew.
    sentence->execute(std::exchange(fromBegin, true));
    _state = sentence->state();
    if (_state == RETURN) _result = sentence->result();
    // After a pause _runAt still points at this sentence, so the next run(false) continues it. For
    // the other states the holder of the list decides what happens.
    if (_state != NORMAL) return;
  }
}

Ref<Command> VarSent::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto sentence = make<VarSent>(compiler);
  if (!parts.take(KeyWord::VAR)) return nullptr;
  sentence->_iden = Iden::check(compiler, scope);
  if (!sentence->_iden) return sentence->fail(BadIdentifier);
  if (parts.take("=")) {
    sentence->_value = Expr::check(compiler, scope);
    if (!sentence->_value) return sentence->fail(BadExpression);
  }
  parts.take(";");
  return sentence;
}

void VarSent::run(bool fromBegin) {
  if (_value && !runPart(_value, fromBegin)) return;
  // A variable declared without a value gets not-a-number, because one that holds no value counts
  // as not existing.
  _iden->ownVariable() =
      _value ? _value->result() : Value(std::numeric_limits<double>::quiet_NaN());
}

Ref<Command> EvalSent::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  std::size_t start = parts.position();
  auto sentence = make<EvalSent>(compiler);
  sentence->_iden = Iden::check(compiler, scope);
  if (!sentence->_iden) return nullptr;
  if (parts.take("[")) {
    Ref<Command> index = NumbExpr::check(compiler, scope);
    if (!index || !parts.take("]")) return sentence->fail(BadExpression);
    sentence->_parts.emplace_back(index);
  }
  if (!parts.take("=")) {
    parts.goBack(start);  // a call, perhaps
    return nullptr;
  }
  Ref<Command> value = Expr::check(compiler, scope);
  if (!value) return sentence->fail(BadExpression);
  sentence->_parts.emplace_back(value);
  parts.take(";");
  return sentence;
}

void EvalSent::run(bool fromBegin) {
  if (!runParts(_parts, fromBegin)) return;
  Value* variable = _iden->variable();
  if (!variable) return;
  const Value& value = _parts.back()->result();
  // Two parts mean that an index was written; the value is the last part in both cases.
  Ref<List> array = _parts.size() > 1 ? variable->list() : nullptr;
  if (!array) {
    *variable = value;
  } else if (auto index = arrayIndex(_parts.front()->result())) {
    // The size is checked before the list grows. Writing to index 4 of a list of 2 makes it 5
    // long, and the places 2 and 3 hold no value.
    checkSize(*index + 1);
    if (*index >= array->size()) array->items.resize(*index + 1);
    array->items[*index] = value;
  }
}

Ref<Command> IfSent::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto sentence = make<IfSent>(compiler);
  if (!parts.take(KeyWord::IF)) return nullptr;
  if (!parts.take("(")) return sentence->fail(NoRightParenthesis);
  sentence->_bool = BoolExpr::check(compiler, scope);
  if (!sentence->_bool) return sentence->fail(BadExpression);
  if (!parts.take(")")) return sentence->fail(NoRightParenthesis);
  sentence->_sents = Sentences::checkBlock(compiler, sentence->lineNum, scope);
  if (parts.take(KeyWord::ELSE)) {
    sentence->_elseSents = Sentences::checkBlock(compiler, sentence->lineNum, scope);
  }
  return sentence;
}

void IfSent::run(bool fromBegin) {
  if (fromBegin) _runAt = 0;
  if (_runAt == 0 && !runPart(_bool, fromBegin)) return;
  // From here on the condition is done. If the branch pauses, going on skips the condition and
  // picks the same branch by its kept result.
  _runAt = 1;
  const Part& branch = _bool->result().flag() ? _sents : _elseSents;
  if (!branch) return;
  branch->execute(fromBegin);
  // Handing the state on lets a break, continue or return inside the branch reach the enclosing
  // list and loop, and a pause reach the top.
  _state = branch->state();
  _result = branch->result();
}

Ref<Command> ForSent::check(MainCompiler& compiler, const std::string& scope) {
  PartList& parts = compiler.partList();
  auto sentence = make<ForSent>(compiler);
  auto& phases = sentence->_phases;
  if (!parts.take(KeyWord::FOR)) return nullptr;
  if (!parts.take("(")) return sentence->fail(IncompleteStatement);
  phases[Init] = VarSent::check(compiler, scope);
  if (!phases[Init]) phases[Init] = EvalSent::check(compiler, scope);
  parts.take(";");
  if (!parts.isNext(";") && !parts.isNext(")")) phases[Lim] = BoolExpr::check(compiler, scope);
  parts.take(";");
  phases[Over] = EvalSent::check(compiler, scope);
  if (!parts.take(")")) return sentence->fail(NoRightParenthesis);
  phases[Sent] = Sentences::checkBlock(compiler, sentence->lineNum, scope);
  return sentence;
}

void ForSent::run(bool fromBegin) {
  if (fromBegin) _runAt = Init;
  // The phases run as Init, Lim, Sent, Over and then Lim again, so Init runs once. For i = 0; i <
  // 2; i = i + 1 the body runs twice, and the third look at Lim ends the loop.
  for (;; _runAt = _runAt == Over ? Lim : _runAt + 1) {
    const Part& phase = _phases[_runAt];
    if (!phase) continue;
    if (!runPart(phase, fromBegin)) return;
    if (_runAt == Lim && !phase->result().flag()) return;
    // NORMAL and CONTINUE both lead to the step. A break ends only this loop, as its state is not
    // handed on; a return is passed up together with its value.
    if (_runAt != Sent || phase->state() == NORMAL || phase->state() == CONTINUE) continue;
    if (phase->state() == RETURN) {
      _state = RETURN;
      _result = phase->result();
    }
    return;
  }
}

template <Command::State Kind>
Ref<Command> Jump<Kind>::check(MainCompiler& compiler, const std::string&) {
  PartList& parts = compiler.partList();
  auto sentence = make<Jump>(compiler);
  if (!parts.take(Kind == Command::BREAK ? KeyWord::BREAK : KeyWord::CONTINUE)) return nullptr;
  parts.take(";");
  return sentence;
}
// check() is defined in this source file, so both kinds must be instantiated here for other files
// to link against them.
template class Jump<Command::BREAK>;
template class Jump<Command::CONTINUE>;

}  // namespace game::formula
