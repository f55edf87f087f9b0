/*
 * Stores callbacks by key and runs them on demand, singly or in the order of a list.
 */
#include "core/time/CallFunctionMgr.h"

#include "runtime/objects/Report.h"

namespace core {

void CallFunctionMgr::setCall(const Value& key, Callback<> call) {
  _calls.put(key, std::move(call));
}

void CallFunctionMgr::call(const Value& key, bool isDestory) {
  // A copy, so the call may replace or clear its own entry while it runs.
  Callback<> call = _calls.getValue(key);
  runtime::guard(call);
  if (isDestory) _calls.remove(key);
}

void CallFunctionMgr::callList(const std::vector<Value>& keys, bool isDestory) {
  for (const Value& key : keys) call(key, isDestory);
}

void CallFunctionMgr::cleanup() {
  _calls.clear();
}

}  // namespace core
