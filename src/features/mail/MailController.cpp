/*
 * Carries the server's answers about mails into the shared state. A list goes to `MailModel` under
 * the kind that was asked for; a handled mail is deleted there, the player gets a tip, and the new
 * totals are stored.
 */
#include "features/mail/MailController.h"

#include "data/types/ConstantType.h"
#include "game/state/player/UserModel.h"
#include "game/state/social/MailModel.h"
#include "net/commands/MailCmd.h"

namespace features::mail {
namespace {

void mailHandled(const MailUtil::Handling& done) {
  constexpr int Done = 13500;
  MailModel::ins()->delMailByID(done.mailId);
  // A congratulation names the silver it earns; the other operations share one general text.
  TipsView::showTips(done.operation == MailOperateType::CONGRATULATE
                         ? "获得银币" + numberToText(constant(ConstantType::CONGRATULATE_SILVER))
                         : textOf(Done));
}

}  // namespace

void MailController::regist() {
  registHandle(MailCmd::LIST_MAIL_INFOS, &MailController::listMailInfosHandler);
  registHandle(MailCmd::HANDLE_MAIL, &MailController::handlerMailHandler);
}

void MailController::listMailInfosHandler(const Answer& answer) {
  // The answer itself is not asked for its kind: it is what `MailView` gave along with the
  // request.
  const auto kind = answer.sent<int>();
  if (answer.succeededQuietly() && answer[1].list() && kind)
    MailModel::ins()->update(*kind, answer.records<Mail>(1));
}

/// A second answer does not tell which mail it was, but its totals are true.
void MailController::handlerMailHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  if (const auto done = answer.sent<MailUtil::Handling>()) mailHandled(*done);
  storeTotals(answer.records<AttributeVO>(1));
}

}  // namespace features::mail
