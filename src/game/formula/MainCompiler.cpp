/*
 * Turns a text into tokens, lets the statement elements parse themselves from these, and runs the
 * element that results. execute() first clears what the last run left, including the error flag,
 * because scan() stops and parse() gives nothing while that flag is set. A program that pauses
 * stays in _program, where goonExecute() finds it and continues it. Errors of scanning, parsing
 * and running all end in error().
 */
#include "game/formula/MainCompiler.h"

#include <stdexcept>

#include "game/formula/Calls.h"
#include "game/formula/Statements.h"
#include "game/formula/SystemFunctions.h"

namespace game::formula {

MainCompiler::MainCompiler(std::string script) : script(std::move(script)) {
  for (const Ref<IFunction>& fn : systemFunctions(*this)) addSystemFunction(fn);
}

MainCompiler::~MainCompiler() = default;

void MainCompiler::execute() {
  if (script.empty()) return;
  // Keeps this object alive until the method ends, even if a listener called on the way lets go of
  // it.
  Ref<MainCompiler> kept(this);
  clearRun();
  _program = parse(Sentences::check);
  if (_program) run(_program, true);
}

void MainCompiler::goonExecute() {
  Ref<MainCompiler> kept(this);
  if (isDelay()) run(_program, false);
}

bool MainCompiler::isDelay() const {
  return _program && _program->state() == Command::DELAY;
}

void MainCompiler::addSystemFunction(const Ref<IFunction>& fn) {
  systemFunction.put(fn->name(), fn);
  _hasNewFunctions = true;
}

void MainCompiler::destroy() {
  clearRun();
  systemFunction.eachValue([](const Ref<IFunction>& fn) { fn->destroy(); });
  systemFunction.clear();
  _partList = PartList();
  _program = nullptr;
}

void MainCompiler::error(std::uint32_t lineNum, ErrorCode code) {
  // Later errors are mostly consequences of the first, so they are dropped. Emptying the tokens
  // below makes parsing end, as nothing is next any more.
  if (std::exchange(_hasError, true)) return;
  _partList.clear();
  if (!hasListener(CompilerEvent::ERROR)) return;
  dispatch(make<CompilerEvent>(CompilerEvent::ERROR, ErrorInfo::message(lineNum, code)));
}

void MainCompiler::clearRun() {
  varList.clear();
  functionList.clear();
  _hasError = false;
}

Ref<Command> MainCompiler::parse(Check* check) {
  scan();
  Ref<Command> element = check(*this, "");
  return _hasError ? nullptr : element;
}

void MainCompiler::scan() {
  constexpr int MostBrackets = 100;
  _partList = PartList();
  std::uint32_t line = 1;
  int brackets = 0;
  for (std::size_t at = 0; at < script.size() && !_hasError;) {
    CheckWord step(script, at);
    if (step.word == "(" || step.word == "[" || step.word == "{") ++brackets;
    if (step.word == ")" || step.word == "]" || step.word == "}") --brackets;
    // Nested blocks are parsed by recursion, so the 101st open bracket is an error before any
    // parsing starts.
    if (step.isBroken || brackets > MostBrackets) {
      error(line, BadExpression);
    } else if (!step.value.isNone()) {
      _partList.add(step.word, step.value, line);
    } else if (!step.word.empty()) {
      _partList.add(step.word, line);
    }
    // Counted after the token is added, so that one reaching over several lines keeps the line it
    // starts on.
    line += std::ranges::count_if(std::string_view(script).substr(at, step.length),
                                  [](char c) { return c == '\r' || c == '\n'; });
    at += step.length;
  }
}

void MainCompiler::run(const Ref<Command>& program, bool fromBegin) {
  Ref<Command> kept = program;  // a listener may start another run
  try {
    kept->execute(fromBegin);
  } catch (const std::length_error&) {
    error(kept->lineNum, BadExpression);
  }
}

MainCompiler::Depth::Depth(MainCompiler& compiler) : _calls(compiler._calls) {
  constexpr int MostCalls = 100;
  // The 101st nested call throws before it is counted. No destructor runs for it then, so the
  // count stays right, and run() turns the exception into an error.
  if (_calls >= MostCalls) throw std::length_error("too many calls within each other");
  ++_calls;
}

}  // namespace game::formula
