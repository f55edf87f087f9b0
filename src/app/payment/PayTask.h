#pragma once

#include "app/payment/BillInfo.h"

namespace app {

/// Asks the server about a bill, again and again, until it is finished or has asked often enough.
class PayTask : public runtime::Counted {
 public:
  using Expired = core::Callback<const std::string&>;
  static constexpr double BILL_POLL_TIME = 2000;  ///< in milliseconds
  static constexpr int MAX_POLLS = 5;

  /// The callback gets the bill's id when the polls have run out.
  PayTask(core::Ref<BillInfo> billInfo, Expired expiredCallback)
      : _billInfo(std::move(billInfo)), _expiredCallback(std::move(expiredCallback)) {}

  void begin();
  /// Ends it without calling back.
  void finish();

 private:
  void poll();
  void expire();

  core::Ref<BillInfo> _billInfo;  // nothing once it has ended
  Expired _expiredCallback;
  bool _polling = false;
  int _pollTimes = 0;
};

}  // namespace app
