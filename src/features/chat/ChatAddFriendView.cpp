/*
 * Fills a card from the chat record of one player and offers two ways on: a friend request or a
 * private talk. Either one closes the card. The record is held for the window's whole life, since
 * the buttons read it long after construction.
 */
#include "features/chat/ChatAddFriendView.h"

#include "data/types/ItemType.h"
#include "game/state/social/ChatUtil.h"
#include "game/state/social/FriendModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/numbers/NumberComp.h"

namespace features::chat {

ChatAddFriendView::ChatAddFriendView(Ref<ChatVO> vo)
    : BaseEquipAlertWin("Chat.AddFriendView"), _vo(std::move(vo)) {
  _panel.text("playerName")->setText(_vo->playerName);
  // Frames count from 1, so VIP level 0 is frame 1.
  _panel.part("vip")->gotoAndStop(_vo->vipLevel + 1);
  numberIn(_panel, "level", "NUM.YellowNum")->setValue(_vo->level);
  numberIn(_panel, "power", "NUM.YellowNum2")->setValue(_vo->fightCapcity);
  cellIn(_panel, "head")->setImgSource(ItemType::CARD, _vo->icon);
  _panel.closeButton("close");
  _panel.button("addFriend", {this, &ChatAddFriendView::addFriend});
  _panel.button("chat", {this, &ChatAddFriendView::talk});
}

void ChatAddFriendView::addFriend() {
  FriendUtil::apply(_vo->playerId);
  Managers::windows().close<ChatAddFriendView>();
}

void ChatAddFriendView::talk() {
  // The private channel is addressed by name, the friend request above by player id.
  ChatOpenUtil::openChatWin(ChannelType::PRIVATE, _vo->playerName);
  Managers::windows().close<ChatAddFriendView>();
}

}  // namespace features::chat
