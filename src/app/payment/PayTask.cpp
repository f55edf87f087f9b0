/*
 * Polls by timer until finish() removes the timer and drops the bill, which also keeps a later
 * begin() from starting again.
 */
#include "app/payment/PayTask.h"

#include "core/time/SimpleTimer.h"
#include "net/SocketMgr.h"
#include "net/commands/RechargeCmd.h"

namespace app {

using core::Managers;

void PayTask::begin() {
  if (!_billInfo || std::exchange(_polling, true)) return;
  _pollTimes = 0;
  Managers::timers().add({this, &PayTask::poll}, BILL_POLL_TIME);
}

void PayTask::poll() {
  // Calls one to five send a request; the sixth sends none and expires the task.
  if (++_pollTimes > MAX_POLLS) return expire();
  Managers::sockets().send(net::RechargeCmd::GET_RECHARGE_INFO, runtime::list(_billInfo->billNo),
                           _billInfo->billNo);
}

void PayTask::expire() {
  // Both are copied because finish() clears the members they come from.
  std::string billId = _billInfo->billNo;
  Expired expired = _expiredCallback;
  finish();
  expired(billId);
}

void PayTask::finish() {
  Managers::timers().remove({this, &PayTask::poll});
  _billInfo = nullptr;
  _expiredCallback = nullptr;
}

}  // namespace app
