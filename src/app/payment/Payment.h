#pragma once

#include <set>

#include "app/channel/IBusines.h"
#include "app/payment/PayTask.h"
#include "core/utilities/HashMap.h"

namespace app {

/// Buys through the channel, and asks the game server afterwards whether the money has arrived.
class Payment : public runtime::Counted {
 public:
  explicit Payment(core::Ref<IBusines> business) : _business(std::move(business)) {}

  void launch(double money, const core::Ref<core::Dictionary>& goodsInfo);

  // What the channel reports does not tell which bill it is about.
  void sdkPaySuccess();
  void sdkPayFail();

  /// The game server's answer; without a bill's id when the request is forgotten already.
  void payResultsNotify(int code, const core::Value& billId);

  void stopAllTask();

 private:
  void beginAll();
  void finishTask(const std::string& billId);
  std::string soleBill() const;

  const core::Ref<IBusines> _business;
  core::HashMap<std::string, core::Ref<PayTask>> _tasks;  // by the bills' ids
  std::set<std::string> _paid;                            // polls overtake slow answers
};

}  // namespace app
