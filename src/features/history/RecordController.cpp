/*
 * Files loaded records in the model and plays the fight of a requested report. When the fight has
 * ended, an alert is shown; closing it leaves the fight scene and then runs the callback kept in
 * RecordUtil.
 */
#include "features/history/RecordController.h"

#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "game/state/history/RecordUtil.h"
#include "net/commands/RecordCmd.h"

namespace features::history {

void RecordController::regist() {
  registHandle(RecordCmd::LOAD_RECORDS, &RecordController::loadRecordsHandler);
  registHandle(RecordCmd::VIEW_REPORT, &RecordController::viewReportHandler);
}

void RecordController::loadRecordsHandler(const Answer& answer) {
  // The type comes from the request, which tells under which entry the two lists are filed.
  const auto sent = answer.sent<LoadRecords>();
  if (!answer.succeeded() || !sent) return;
  RecordModel::ins()->updateRecord(sent->type, answer.records<RecordInfoVO>(1),
                                   answer.records<RecordInfoVO>(2));
}

void RecordController::viewReportHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  fight::FightMgr::instance().play(
      fight::FightMandUtil::createContestMand(answer.record<FightReport>(1), &fightReportComplete));
}

void RecordController::fightReportComplete() {
  Managers::alerts().show("播放完毕", {AFlagType::SURE}, &fightReportCloseHandler);
}

void RecordController::fightReportCloseHandler() {
  SceneMgr::instance().back();
  // The callback is taken out before it runs, so it runs once and may itself set a new one.
  std::exchange(RecordUtil::recordCallBack, nullptr)();
}

}  // namespace features::history
