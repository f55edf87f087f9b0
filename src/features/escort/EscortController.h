/*
 * Declares a controller whose private handlers each take one Answer, apart from showInvitation,
 * which takes the invitation as a Value. Many handler names match the EscortCmd constants that the
 * escort's windows and pages send, so a request made there has its counterpart here.
 */
#pragma once

#include "game/state/Answer.h"
#include "records/Journey.h"

namespace features::escort {

/// Takes the answers and the two pushes of the escort.
class EscortController : public Controller {
 protected:
  void regist() override;

 private:
  void LOAD_ESCORT_INFO(const Answer& answer);
  void FRESH_ESCORT_TYPE(const Answer& answer);
  void START_ESCORT(const Answer& answer);
  void LIST_TARGET(const Answer& answer);
  void VIEW_TARGET(const Answer& answer);
  void ROB(const Answer& answer);
  void LIST_RANK(const Answer& answer);

  void LIST_FRIENDS(const Answer& answer);
  void INVITE_FRIEND_ESCORT(const Answer& answer);
  void CANCEL_INVITE(const Answer& answer);
  void CANCEL_PROTECT(const Answer& answer);
  void HANDLER_ESCORT_INVITE(const Answer& answer);
  void PUSH_ESCORT_INVITE(const Answer& push);
  void PUSH_ACCEPT_INVITE(const Answer& push);
  void showInvitation(int, const Value& invitation);
};

}  // namespace features::escort
