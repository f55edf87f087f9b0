/*
 * Shows a friend's plea for protection and sends back yes or no. The constructor fills in the
 * text, ties the three buttons to one answer method and starts the countdown. The number of
 * protections left can only be shown once the player's own escort data is in EscortModel.
 */
#include "features/escort/EscortFriendInviteWin.h"

#include "features/escort/Looks.h"
#include "game/state/Answer.h"
#include "game/state/escort/EscortUtil.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {

EscortFriendInviteWin::EscortFriendInviteWin(const Invitation& invitation)
    : BaseEquipAlertWin("Escort.FriendWin"), _inviter(invitation.playerId) {
  constexpr int Plea = 16001;
  const Ref<EscortConfig> kind = LocalDataMgr::getCfg<EscortConfig>(invitation.type);
  // The text is set as HTML, so the friend's name is escaped to keep markup characters in it from
  // being read as tags. A type without a config leaves the kind's name empty.
  _panel.text("descTF")->setHtmlText(textOf(Plea, StringUtil::escapeHTML(invitation.name),
                                            EscortUtil::getEscortTypeDesc(invitation.type),
                                            kind ? kind->name : ""));
  _panel.button("acceptBtn", {this, &EscortFriendInviteWin::answer, true});
  for (const char* name : {"refuseBtn", "closeBtn"})
    _panel.button(name, {this, &EscortFriendInviteWin::answer, false});
  _time.start(invitation.until, {this, &EscortFriendInviteWin::showTime}, {this, &Window::close});
  if (CmdReqMgr::instance().cmdReqCheck(EscortCmd::LOAD_ESCORT_INFO)) showProtections();
}

void EscortFriendInviteWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ESCORT_PLAYER)) showProtections();
}

void EscortFriendInviteWin::showProtections() {
  // Without the player's own data there is nothing to count, so the field stays as it is until
  // UPDATE_ESCORT_PLAYER calls again.
  if (EscortModel::instance()->myInfo())
    _panel.text("robbesTF")->setText(std::to_string(EscortUtil::protectsLeft()));
}

void EscortFriendInviteWin::showTime(double remaining) {
  _panel.text("timeTF")->setText(secondsOf(remaining));
}

void EscortFriendInviteWin::answer(bool accept) {
  // The choice goes along twice: first as the value carried for the answer's handler, then as an
  // argument of the command, after the inviter's id.
  requestWith(accept, EscortCmd::HANDLER_ESCORT_INVITE, _inviter, accept);
  close();
}

}  // namespace features::escort
