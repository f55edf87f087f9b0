#pragma once

#include "core/Managers.h"
#include "core/utilities/HashMap.h"

namespace core {

/// Calls kept under a key until something that they wait for has happened.
class CallFunctionMgr : public runtime::Counted, public IManager {
 public:
  static CallFunctionMgr& instance() { return Managers::getInstance<CallFunctionMgr>(); }

  /// Replaces the call that the key had. Arguments are given with the callback.
  void setCall(const Value& key, Callback<> call);
  /// Runs the key's call, if there is one, and forgets it unless `isDestory` is false.
  void call(const Value& key, bool isDestory = true);
  void callList(const std::vector<Value>& keys, bool isDestory = true);

  void cleanup() override;

 private:
  HashMap<runtime::MapKey, Callback<>> _calls;
};

}  // namespace core
