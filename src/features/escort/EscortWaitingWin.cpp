/*
 * Shows a countdown while an invited friend decides. Either button sends CANCEL_INVITE with the
 * friend's id and closes the window, while running out of time closes it without a request.
 */
#include "features/escort/EscortWaitingWin.h"

#include "features/escort/Looks.h"
#include "game/state/Answer.h"
#include "game/state/escort/EscortConfigs.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {

EscortWaitingWin::EscortWaitingWin(double friendId) : BaseEquipAlertWin("Escort.WaitingWin") {
  for (const char* name : {"cancelBtn", "closeBtn"})
    _panel.button(name, {this, &EscortWaitingWin::withdraw, friendId});
  // The countdown takes an end time, not a duration, so the present time is added.
  _time.start(Managers::maintimes().time() + EscortConstant::ESCORT_INVITE_FRIEND_TIME,
              {this, &EscortWaitingWin::showTime}, {this, &Window::close});
}

void EscortWaitingWin::withdraw(double friendId) {
  request(EscortCmd::CANCEL_INVITE, friendId);
  close();
}

void EscortWaitingWin::showTime(double remaining) {
  _panel.text("timeTF")->setText(secondsOf(remaining));
}

}  // namespace features::escort
