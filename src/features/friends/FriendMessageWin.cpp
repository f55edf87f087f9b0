#include "features/friends/FriendMessageWin.h"

#include "data/tables/ForbidWordMgr.h"
#include "game/state/Answer.h"
#include "game/widgets/SkinParts.h"

namespace features::friends {

FriendMessageWin::FriendMessageWin(double playerId)
    : BaseEquipAlertWin("Friend.MessageView"), _playerId(playerId) {
  _panel.closeButton("close");
  _panel.button("send", {this, &FriendMessageWin::send});
  _input->tf()->on(Event::FocusIn, {_input.get(), &InputEmfontTF::setText, std::string()});
  _input->tf()->on(Event::FocusOut, {this, &FriendMessageWin::showHint});
  keepWith(_panel, _input);
  showHint();
}

void FriendMessageWin::showHint() {
  constexpr int Hint = 11005;
  if (_input->text().empty()) _input->setText(textOf(Hint));
}

void FriendMessageWin::send() {
  if (ForbidWordMgr::instance().hasForbid(_input->text()))
    return TipsView::showTips("包含非法字符，无法留言");
  request(FriendCmd::LEAVE_A_MESSAGE, _playerId, _input->text());
  Managers::windows().close<FriendMessageWin>();
}

}  // namespace features::friends
