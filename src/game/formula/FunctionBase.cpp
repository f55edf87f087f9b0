/*
 * Runs a call's arguments in order and computes the value once the last is done; after a pause the
 * loop goes on at the argument that paused.
 */
#include "game/formula/FunctionBase.h"

namespace game::formula {

Value FunctionBase::call(std::span<const Part> param) {
  _param = param;
  _runAt = 0;
  return runArguments(true);
}

Value FunctionBase::runArguments(bool fromBegin) {
  for (; _runAt < _param.size(); ++_runAt) {
    const Part& argument = _param[_runAt];
    // Only the argument that paused is continued with false; those after it start from their
    // beginning.
    argument->execute(std::exchange(fromBegin, true));
    _state = argument->state();
    if (_state == Command::DELAY) return {};
  }
  _state = Command::NORMAL;
  return _compute ? _compute(Arguments(_param)) : Value();
}

}  // namespace game::formula
