/*
 * Hands the server's answers to NoticeModel, where the views find them: notices are set as a whole
 * list, broadcasts are appended.
 */
#include "home/notices/NoticeController.h"

#include "game/state/notices/NoticeModel.h"
#include "net/commands/NoticeCmd.h"

namespace home {

void NoticeController::regist() {
  registHandle(NoticeCmd::LIST_NOTICE_INFO, &NoticeController::listNoticeInfoHandler);
  registHandle(NoticeCmd::SYSTEM_BROADCAST, &NoticeController::systemBroadcastHandler);
}

void NoticeController::listNoticeInfoHandler(const Answer& answer) {
  // A failed answer leaves the notices as they were.
  if (!answer.succeeded()) return;
  const Ref<NoticeModel> model = NoticeModel::instance();
  // The list must be in place before updateNotice() runs.
  model->setNoticeInfos(answer.records<Notice>(1));
  model->updateNotice();
}

void NoticeController::systemBroadcastHandler(const Answer& answer) {
  NoticeModel::instance()->appendBroadcastInfo(answer.records<Broadcast>(0));
}

}  // namespace home
