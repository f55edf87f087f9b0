/*
 * Sends a message to the player whose id the window was built with, after a check for forbidden
 * words.
 */
#include "features/friends/FriendMessageWin.h"

#include "data/tables/ForbidWordMgr.h"
#include "game/state/Answer.h"
#include "net/commands/FriendCmd.h"

namespace features::friends {

FriendMessageWin::FriendMessageWin(double playerId)
    : BaseEquipAlertWin("Friend.MessageView"), _playerId(playerId) {
  constexpr int Hint = 11005;
  _panel.closeButton("close");
  _panel.button("send", {this, &FriendMessageWin::send});
  _input->showHint(textOf(Hint));
}

void FriendMessageWin::send() {
  // A refused text leaves the window open, so the player can reword it.
  if (ForbidWordMgr::instance().hasForbid(_input->text()))
    return TipsView::showTips("包含非法字符，无法留言");
  request(FriendCmd::LEAVE_A_MESSAGE, _playerId, _input->text());
  // Closes without awaiting the answer; FriendController shows the tip on success.
  Managers::windows().close<FriendMessageWin>();
}

}  // namespace features::friends
