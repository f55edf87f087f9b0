/*
 * Ties the friends page and the friend message page to the classes that present them.
 */
#include "features/friends/Register.h"

#include "features/friends/FriendMessageWin.h"
#include "features/friends/FriendView.h"
#include "game/state/Pages.h"

namespace features::friends {

void registerFriends() {
  pages::friends.bind<FriendView>();
  pages::friendMessage.bind<FriendMessageWin>();
}

}  // namespace features::friends
