/*
 * Keeps a PayTask for each open bill, from launch() until the server confirms it, the polls run
 * out or it is stopped. The channel's reports only start the polling or drop a bill; the success
 * alert comes from the server's answer alone.
 */
#include "app/payment/Payment.h"

#include "app/channel/SDKUtil.h"
#include "game/state/player/GoodsInfo.h"
#include "net/SocketMgr.h"
#include "net/commands/SystemCmd.h"
#include "ui/alert/AlertMgr.h"

namespace app {

using core::Managers;

void Payment::launch(double money, const core::Ref<core::Dictionary>& goodsInfo) {
  std::string billId = SDKUtil::getBillId(goodsInfo->at(game::GoodsInfoKey::PAY_TYPE).integer());
  auto bill = core::make<BillInfo>(billId, money, goodsInfo);
  // Stored before the channel is asked to pay, so that a report made during that call finds the
  // task.
  _tasks.put(billId, core::make<PayTask>(bill, PayTask::Expired(this, &Payment::finishTask)));
  Managers::sockets().send(net::SystemCmd::HEART_BEAT);
  _business->pay(*bill);
}

void Payment::sdkPaySuccess() {
  beginAll();
}

void Payment::sdkPayFail() {
  std::string billId = soleBill();
  // With several bills open it is unknown which one failed, so the server is asked about all of
  // them; a sole bill is dropped.
  billId.empty() ? beginAll() : finishTask(billId);
}

void Payment::payResultsNotify(int code, const core::Value& billId) {
  if (code != 0) return;
  std::string paid = billId.isText() ? billId.text() : soleBill();
  // A second answer for the same bill ends here, so the alert is shown once.
  if (paid.empty() || !_paid.insert(paid).second) return;
  finishTask(paid);
  Managers::alerts().show("您的付费已成功！", {ui::AFlagType::SURE});
}

void Payment::stopAllTask() {
  _tasks.eachKey([this](const std::string& billId) { finishTask(billId); });
}

void Payment::beginAll() {
  _tasks.eachValue([](const core::Ref<PayTask>& task) { task->begin(); });
}

void Payment::finishTask(const std::string& billId) {
  if (core::Ref<PayTask> task = _tasks.remove(billId)) task->finish();
}

/// The only open bill; "" when there are none or several.
std::string Payment::soleBill() const {
  return _tasks.length() == 1 ? _tasks.keys().front() : "";
}

}  // namespace app
