/*
 * Binds the page handles `chat` and `chatCard` to the classes that they open.
 */
#include "features/chat/Register.h"

#include "features/chat/ChatAddFriendView.h"
#include "features/chat/ChatWin.h"
#include "game/state/Pages.h"

namespace features::chat {

void registerChat() {
  pages::chat.bind<ChatWin>();
  pages::chatCard.bind<ChatAddFriendView>();
}

}  // namespace features::chat
