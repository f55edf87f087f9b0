/*
 * Runs the parts of an element in order and reports its errors under its line. `_runAt` keeps the
 * part reached, so going on after a pause skips the finished ones.
 */
#include "game/formula/Command.h"

#include "game/formula/MainCompiler.h"

namespace game::formula {

Command::Command(MainCompiler& compiler)
    : lineNum(compiler.partList().line()), _compiler(&compiler) {}

bool Command::runParts(std::span<const Part> parts, bool fromBegin) {
  if (fromBegin) _runAt = 0;
  for (; _runAt < parts.size(); ++_runAt) {
    if (!runPart(parts[_runAt], fromBegin)) return false;
  }
  return true;
}

void Command::error(ErrorCode code) const {
  _compiler->error(lineNum, code);
}

std::nullptr_t Command::fail(ErrorCode code) const {
  error(code);
  return nullptr;
}

}  // namespace game::formula
