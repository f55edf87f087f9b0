#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Social.h"

namespace features::chat {

/// The card of a player who has said something: to befriend him, or to talk to him alone.
class ChatAddFriendView : public BaseEquipAlertWin {
 public:
  explicit ChatAddFriendView(Ref<ChatVO> vo);

 private:
  void addFriend();
  void talk();

  const Ref<ChatVO> _vo;
};

}  // namespace features::chat
